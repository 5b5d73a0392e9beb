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
  // Read leniently, "13:00" would be 13 milliseconds.
  const isStrict = fromPattern === 'x';
  const input =
    typeof value === 'number' || value instanceof Date
      ? moment(value)
      : moment(textOf(value), fromPattern, isStrict);
  return input.isValid() ? input.locale('es').format(toPattern) : undefined;
}
