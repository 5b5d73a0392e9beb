import type { DatabaseService } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import { textOf, valueIsNullOrUndef } from '../values';

/** With a "/" a text would lead to another record; the database refuses the other signs. */
export const forbiddenInKeys = /[/.#$[\]]/;

/** An id that leads to one record. A missing or empty one would address all of them. */
export const isOneKey = (value: unknown): boolean =>
  !valueIsNullOrUndef(value) && textOf(value) !== '' && !forbiddenInKeys.test(textOf(value));

/** A path text that was joined with a missing id, such as "Citas/": it would address the record above. */
export const lacksAKey = (path: string) => path === '' || path.endsWith('/') || path.includes('//');

export function ensureDatabasePath(path: string): void {
  if (lacksAKey(path)) throw new Error(`Invalid database path [${path}]`);
}

/** Fails soon without a connection. The line to the database is the one that the device can tell of. */
export const ensureConnection = (database: DatabaseService): Promise<void> =>
  withTimeLimit('connection', database.whenConnected(), () =>
    Promise.reject(new Error('Sin conexión con la base de datos.')),
  );

/**
 * A live read fails when its first answer takes too long, or when the connection
 * that it waits for fails. It goes on all the same: the page is still there to
 * show the answer.
 */
export function failWithoutFirstAnswer(
  onError: (error: Error) => void,
  connection: Promise<void> = Promise.resolve(),
): { stop(): void } {
  let stop = () => {};
  const firstAnswer = new Promise<void>((resolve) => {
    stop = resolve;
  });
  Promise.race([firstAnswer, connection])
    .then(() => withTimeLimit('answer', firstAnswer))
    .catch(onError);
  return { stop };
}
