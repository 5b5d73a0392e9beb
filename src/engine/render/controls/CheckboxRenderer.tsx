/*
 * Draws a checkbox from the record's value and passes clicks to the shared value handling.
 */
import { useContext } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { readText } from './parts/recordFields';
import { useValueControl } from './parts/useValueControl';

/** Tag "checkbox". */
export function CheckboxRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const change = useValueControl(control);
  // Only a stored `true` shows as checked; the text "true" or the number 1 does not. A label that
  // can't be read gives way to a fixed accessible name.
  return (
    <Render.CheckBox
      testID={control.id}
      accessibilityLabel={readText(control.label) ?? 'Activar'}
      isChecked={control.value === true}
      checkColor={style.color}
      onClick={change}
    />
  );
}
