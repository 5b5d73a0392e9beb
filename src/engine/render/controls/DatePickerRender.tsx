import moment from 'moment';
import { useContext, useEffect } from 'react';
import { pickBorderWidths } from '../../../components/atoms/stylePicks';
import { valueIsFilledText, valueIsString } from '../../core/values';
import { RenderContext } from '../contexts';
import { useEvents } from '../events';
import type { RendererProps } from '../RendererProps';
import { readOneOf } from './parts/recordFields';
import { useUpdateControl } from './parts/useUpdateControl';

/** The earliest and latest points in time that each kind of picker offers. */
const limits = {
  date: { minDate: '01-01-1000', maxDate: '01-01-3000' },
  datetime: { minDate: '01-01-1000 01:00:00', maxDate: '01-01-3000 23:59:59' },
  time: { minDate: '01:00:00', maxDate: '23:59:59' },
};

/** Tag "datePicker": `value` holds the picked time as text, `date` the point in time itself. */
export function DatePickerRender({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  const updateControl = useUpdateControl(control);
  const { date, value } = control;
  const mode = readOneOf(control.modeDate, ['date', 'datetime', 'time']) ?? 'date';
  const dateFormat = valueIsString(control.dateFormat) ? control.dateFormat : undefined;
  const format = (time?: Date) => moment(time).format(dateFormat);
  const text = valueIsFilledText(value) ? value : format();
  // The text may say less than the point in time, but where a step has written another text, that one counts.
  const shown = date instanceof Date && format(date) === text ? moment(date) : moment(text, dateFormat);

  // The limits of a time are those of today, on whichever day it was picked.
  if (mode === 'time') shown.year(moment().year()).dayOfYear(moment().dayOfYear());

  // biome-ignore lint/correctness/useExhaustiveDependencies: an empty record is filled whenever it changes
  useEffect(() => {
    if (!value) updateControl({ value: format() });
  }, [control]);

  const { width, height, background, color, borderColor, textAlign, fontSize } = style;
  return (
    <Render.DatePicker
      testID={control.id}
      mode={mode}
      {...limits[mode]}
      date={text}
      pickedDate={shown.isValid() ? shown.toDate() : undefined}
      style={{ width, height, backgroundColor: background, borderColor }}
      customStyles={{
        dateInput: { ...pickBorderWidths(style), borderColor, justifyContent: 'center' },
        dateText: { color, textAlign: textAlign ?? 'center', fontSize },
      }}
      onDateChange={(picked) => {
        updateControl({ date: picked, value: format(picked) });
        handlers.onDateChange?.(format(picked));
      }}
    />
  );
}
