import { useMemo } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { type DateMode, getDatePattern, strDateToDate } from './strDateToDate';

export interface ControlDatePickerProps {
  style?: ViewStyle;
  customStyles?: { dateInput?: ViewStyle; dateText?: TextStyle };
  /** The shown text, read with the pattern of the mode. */
  date?: string;
  /** The point in time itself, for a text in another form. */
  pickedDate?: Date;
  mode?: DateMode;
  minDate?: string;
  maxDate?: string;
  testID?: string;
  /** Told only of what lies within the limits. */
  onDateChange?: (date: Date) => void;
}

const toDate = (text: string | undefined, mode: DateMode): Date | undefined => {
  const date = text ? strDateToDate(text, getDatePattern(mode)) : undefined;
  return date && !Number.isNaN(date.getTime()) ? date : undefined;
};

/** What the platform's picker works with. A text that can't be read opens it at the present moment. */
export function useDates({ date, pickedDate, mode = 'date', minDate, maxDate }: ControlDatePickerProps) {
  return useMemo(
    () => ({
      value: pickedDate ?? toDate(date, mode) ?? new Date(),
      minimumDate: toDate(minDate, mode),
      maximumDate: toDate(maxDate, mode),
    }),
    [date, pickedDate, mode, minDate, maxDate],
  );
}
