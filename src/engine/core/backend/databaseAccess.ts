import { timeLimits } from '../../../platform/timeLimits';
import { textOf, valueIsNullOrUndef } from '../values';

/** With a "/" a text would lead to another record; the database refuses the other signs. */
export const forbiddenInKeys = /[/.#$[\]]/;

/** An id that leads to one record. A missing or empty one would address all of them. */
export const isOneKey = (value: unknown): boolean =>
  !valueIsNullOrUndef(value) && textOf(value) !== '' && !forbiddenInKeys.test(textOf(value));

/** An empty key would address the record above. */
export function ensureDatabasePath(path: string): void {
  if (path.split('/').includes('')) throw new Error(`Invalid database path [${path}]`);
}

/**
 * Without a connection the database keeps its answer back until there is one.
 * The user must not stand before a page loader for so long. An answer that comes
 * after all is still handed on: the page may be waiting for it.
 */
export function failAfterLimit(message: string, onError: (error: Error) => void): { stop(): void } {
  const timer = setTimeout(() => onError(new Error(message)), timeLimits.answer);
  return { stop: () => clearTimeout(timer) };
}
