import type { DatabaseService } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import type { UnknownRecord } from '../model';

/** The database no longer holds what a write was meant for. Nothing was stored. */
export class ChangedMeanwhile extends Error {
  constructor() {
    super('The data has changed meanwhile');
  }
}

/**
 * Runs the write where each path holds its expected value, or one of a list of
 * them. What the device knows may be out of date, and a transaction can't cover
 * paths that lie apart. So the last word is with the database's rules, which have
 * to refuse the write then: a second look tells that refusal from any other.
 */
export async function writeOnlyIf(
  database: DatabaseService,
  expected: UnknownRecord,
  written: UnknownRecord,
  write: () => Promise<void>,
): Promise<void> {
  const findChanges = async () => {
    const read = async (path: string) => ({ path, value: (await database.ref(path).once('value')).val() });
    const found = await withTimeLimit('connection', Promise.all(Object.keys(expected).map(read)), () => []);
    return found.filter(({ path, value }) => ![expected[path] ?? null].flat().includes(value as never));
  };

  if ((await findChanges()).length > 0) throw new ChangedMeanwhile();
  try {
    await write();
  } catch (refusal) {
    const changes = await findChanges().catch(() => []);
    if (changes.length === 0) throw refusal;
    // A write whose answer was lost is sent again, and may then be refused for what it has done itself.
    if (changes.some(({ path, value }) => written[path] !== value)) throw new ChangedMeanwhile();
  }
}
