import moment from 'moment';
import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import { useTextStyle } from '../useGlobalFontFamily';
import { type ControlDatePickerProps, useDates } from './useDates';

const inputs = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
  time: { type: 'time', format: 'HH:mm' },
};

/** The browser's own date field. */
export function ControlDatePicker(props: ControlDatePickerProps) {
  const { style, customStyles, mode = 'date', onDateChange } = props;
  const { value, minimumDate, maximumDate } = useDates(props);
  const { type, format } = inputs[mode];
  const write = (date?: Date) => date && moment(date).format(format);
  const textStyle = useTextStyle(customStyles?.dateText);
  const drawn = StyleSheet.flatten([customStyles?.dateInput, style, textStyle]);
  return (
    <input
      type={type}
      aria-label="Fecha"
      value={write(value)}
      min={write(minimumDate)}
      max={write(maximumDate)}
      style={{ borderStyle: 'solid', borderWidth: 0, boxSizing: 'border-box', ...(drawn as CSSProperties) }}
      onChange={({ target }) => target.value && onDateChange?.(moment(target.value, format).toDate())}
    />
  );
}
