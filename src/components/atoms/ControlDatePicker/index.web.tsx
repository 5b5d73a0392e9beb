/*
 * Draws the date field as a browser input whose type and text format follow the mode. Dates from
 * useDates are written in that format, and an entry is parsed back with it. Only an entry the
 * browser finds valid reaches onDateChange; another one stays in the field until the field loses
 * focus.
 */
import moment from 'moment';
import { type CSSProperties, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTextStyle } from '../useGlobalFontFamily';
import { type ControlDatePickerProps, useDates } from './useDates';

/**
 * Each format is the form its input type reads and gives back, so the two have to change together.
 */
const inputs = {
  date: { type: 'date', format: 'YYYY-MM-DD', label: 'Fecha' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm', label: 'Fecha y hora' },
  time: { type: 'time', format: 'HH:mm', label: 'Hora' },
};

/** The browser's own date field. */
export function ControlDatePicker(props: ControlDatePickerProps) {
  const { style, customStyles, mode = 'date', testID, onDateChange } = props;
  const { value, minimumDate, maximumDate } = useDates(props);
  const { type, format, label } = inputs[mode];
  const write = (date?: Date) => date && moment(date).format(format);
  // On the way to the year 2031 the field holds 2, 20 and 203: these stand in it, but nobody is told.
  const [outOfLimits, setOutOfLimits] = useState<string>();
  const textStyle = useTextStyle(customStyles?.dateText);
  const drawn = StyleSheet.flatten([customStyles?.dateInput, style, textStyle]);
  return (
    <input
      type={type}
      data-testid={testID}
      aria-label={label}
      value={outOfLimits ?? write(value)}
      min={write(minimumDate)}
      max={write(maximumDate)}
      style={{ borderStyle: 'solid', borderWidth: 0, boxSizing: 'border-box', ...(drawn as CSSProperties) }}
      onChange={({ target }) => {
        // Validity covers min and max: with a minimum of 2020-01-01, a year that so far reads 0203
        // is held in the field and not reported.
        const isOffered = target.value !== '' && target.validity.valid;
        setOutOfLimits(isOffered ? undefined : target.value);
        if (isOffered) onDateChange?.(moment(target.value, format).toDate());
      }}
      onBlur={() => setOutOfLimits(undefined)}
    />
  );
}
