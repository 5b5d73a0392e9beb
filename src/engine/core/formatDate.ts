import moment from 'moment';
import 'moment/locale/es';
import { textOf } from './values';

/** Weeks start on Monday and week 01 holds 4 January: the keys that the clients' app writes. */
moment.updateLocale('es', { week: { dow: 1, doy: 4 } });

/**
 * A date in the patterns of the definition ("x" for milliseconds, "MMYYYY",
 * "wwYYYY", "dddd DD"). A value that does not fit the pattern gives nothing.
 */
export function formatDate(value: unknown, fromPattern: string, toPattern: string): string | undefined {
  const input =
    typeof value === 'number' || value instanceof Date
      ? moment(value)
      : // Of "13:00" the milliseconds would be 13.
        moment(textOf(value), fromPattern, fromPattern === 'x');
  return input.isValid() ? input.locale('es').format(toPattern) : undefined;
}
