/*
 * Shows the record's dates as a calendar, or as an agenda where `isAgenda` is set, and hands a
 * pressed day on to be stored. The chosen day and both limits are read in the same way.
 */
import { useContext } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { readDay, readMarkedDates } from './parts/calendarFields';
import { useValueControl } from './parts/useValueControl';

/** Tag "calendar". The chosen day is written as "2024-12-31". */
export function CalendarRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  // Receives only the date text of the pressed day; the other fields of the press are dropped.
  const change = useValueControl(control);
  return (
    <Render.Calendar
      testID={control.id}
      isAgenda={Boolean(control.isAgenda)}
      style={{ width: style.width, height: style.height }}
      current={readDay(control.value)}
      minDate={readDay(control.minDate)}
      maxDate={readDay(control.maxDate)}
      markedDates={readMarkedDates(control.markedDates)}
      onDayPress={({ dateString }) => change(dateString)}
    />
  );
}
