import { useContext } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { useValueControl } from './parts/useValueControl';

/** Tag "checkbox". */
export function CheckboxRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const change = useValueControl(control);
  return (
    <Render.CheckBox
      testID={control.id}
      accessibilityLabel={(control.label as string | undefined) ?? 'Activar'}
      isChecked={control.value === true}
      checkColor={style.color}
      onClick={change}
    />
  );
}
