import moment from 'moment';
import { valueIsRecord, valueIsString } from '../../../core/values';

/** A day that exists, written as "2024-12-31". */
export const readDay = (value: unknown): string | undefined =>
  valueIsString(value) && moment(value, 'YYYY-MM-DD', true).isValid() ? value : undefined;

/** Day -> how it is marked. */
export const readMarkedDates = (value: unknown): Record<string, object> =>
  Object.fromEntries(
    Object.entries(valueIsRecord(value) ? value : {}).flatMap(([day, mark]) =>
      valueIsRecord(mark) ? [[day, mark]] : [],
    ),
  );
