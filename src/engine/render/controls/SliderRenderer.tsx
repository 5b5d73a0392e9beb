/*
 * Draws a slider from the record's numbers and passes its changes to useValueControl. The style's
 * colour, or else the app's main one, paints both the thumb and the selected part.
 */
import { useContext } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { useAppColors } from '../style/useAppColors';
import { readFiniteNumber, readText } from './parts/recordFields';
import { useValueControl } from './parts/useValueControl';

/** Tag "slider". */
export function SliderRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const change = useValueControl(control);
  const colors = useAppColors();
  // Only a field without a finite number gets the substitute. A stored 0 is kept, since ?? passes
  // over null and undefined alone.
  const getNumber = (field: string, absent: number) => readFiniteNumber(control[field]) ?? absent;
  return (
    <Render.Slider
      testID={control.id}
      accessibilityLabel={readText(control.label) ?? 'Valor'}
      style={{ width: style.width, height: style.height }}
      value={getNumber('value', 0)}
      min={getNumber('min', 0)}
      max={getNumber('max', 100)}
      step={getNumber('step', 1)}
      thumbColor={style.color ?? colors.main}
      selectionColor={style.color ?? colors.main}
      blankColor={colors.line}
      onValueChanged={change}
    />
  );
}
