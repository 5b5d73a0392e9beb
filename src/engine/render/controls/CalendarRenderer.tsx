import { useContext } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { useValueControl } from './parts/useValueControl';

/** Tag "calendar". The chosen day is written as "2024-12-31". */
export function CalendarRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const change = useValueControl(control);
  return (
    <Render.Calendar
      isAgenda={Boolean(control.isAgenda)}
      style={{ width: style.width, height: style.height }}
      current={control.value as string | undefined}
      minDate={control.minDate as string | undefined}
      maxDate={control.maxDate as string | undefined}
      markedDates={control.markedDates as Record<string, object> | undefined}
      onDayPress={({ dateString }) => change(dateString)}
    />
  );
}
