/*
 * Draws a slider from the numbers in the record. A reported value is first written to the record
 * and then passed to the `onChange` handler.
 */
import { useContext, useRef } from 'react';
import { getNumberFromUnknown } from '../core/values';
import { RenderContext } from './contexts';
import { useEvents, useOnLoad } from './events';
import type { RendererProps } from './RendererProps';
import { useAppColors } from './useAppColors';
import { useUpdateControl } from './useUpdateControl';

/** Tag "slider". */
export function SliderRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  const colors = useAppColors();
  const change = (value: number) => {
    updateControl({ value });
    handlers.onChange?.(value);
  };
  // The slider waits for a pause before it reports, and starts over with every new function.
  const latest = useRef(change);
  // Set again on each render, so `report`, whose identity never changes, reaches the newest
  // `change`. Without this, reports would go on using the record and handlers of the first render.
  latest.current = change;
  const { current: report } = useRef((value: number) => latest.current(value));
  // Only null or undefined gives way to the default, so a stored 0 stays 0. A record without
  // limits runs from 0 to 100 in steps of 1.
  const getNumber = (field: string, absent: number) => getNumberFromUnknown(control[field] ?? absent);
  return (
    <Render.Slider
      testID={control.id}
      style={{ width: style.width, height: style.height }}
      value={getNumber('value', 0)}
      min={getNumber('min', 0)}
      max={getNumber('max', 100)}
      step={getNumber('step', 1)}
      thumbColor={style.color ?? colors.main}
      selectionColor={style.color ?? colors.main}
      blankColor={colors.line}
      onValueChanged={report}
    />
  );
}
