import { useContext } from 'react';
import { RenderContext } from './contexts';
import { useEvents, useOnLoad } from './events';
import type { RendererProps } from './RendererProps';
import { useUpdateControl } from './useUpdateControl';

/** Tag "checkbox". */
export function CheckboxRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  return (
    <Render.CheckBox
      testID={control.id}
      accessibilityLabel={(control.label as string | undefined) ?? 'Activar'}
      isChecked={control.value === true}
      checkColor={style.color}
      onClick={(value) => {
        updateControl({ value });
        handlers.onChange?.(value);
      }}
    />
  );
}
