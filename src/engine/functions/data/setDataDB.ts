import { ChangedMeanwhile } from '../../core/backend/writeOnlyIf';
import { logReason } from '../../core/logFailure';
import { objectIsEmpty, valueIsArray } from '../../core/values';
import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { readOwnChanges, storeWithOwnChanges } from '../members/ownRecord';
import { readUpdateInstructions } from './databasePath';

/**
 * Writes all updates as one, and with them the fields of the member's own record
 * in `member`. `onlyIf` has the form of `updates` and names what the database
 * must still hold: otherwise `onChanged` runs or, without one, `errorProcess`.
 * `sucessProcess` has this spelling. `onEnd` follows each of the three.
 */
export const setDataDB: FunctionType<
  'updates' | 'member' | 'onlyIf' | 'shouldUpdateDbCache',
  'sucessProcess' | 'errorProcess' | 'onChanged' | 'onWaiting' | 'onEnd'
> = async (call) => {
  const { functionId, entryVars, callbacks, report, processor, trackWork } = call;
  const end = async (failure: unknown) => {
    if (failure) logReason(functionId, failure);
    const otherwise =
      failure instanceof ChangedMeanwhile && callbacks.onChanged ? 'onChanged' : 'errorProcess';
    await (failure ? report(otherwise, failure) : report('sucessProcess'));
    await report('onEnd');
  };

  const { updates: instructions, onlyIf: conditions = [], shouldUpdateDbCache } = entryVars;
  if (!valueIsArray(instructions) || !valueIsArray(conditions))
    return end('Update instructions should be an array');
  const { updates, wrongPaths } = readUpdateInstructions(instructions);
  const onlyIf = readUpdateInstructions(conditions);
  if (wrongPaths || onlyIf.wrongPaths) return end(wrongPaths ?? onlyIf.wrongPaths);
  const member = readOwnChanges(entryVars.member);
  if (objectIsEmpty(updates) && objectIsEmpty(member)) return end('No information to update');
  if (!processor.root.getProjectId()) return end(getErrorMessageNoProjectIdFoundInApp('setDataDB'));

  const change = { updates, onlyIf: onlyIf.updates, shouldUpdateDbCache: Boolean(shouldUpdateDbCache) };
  const answer = storeWithOwnChanges(call, 'setDataDB', member, change).then(end);
  trackWork?.(answer);
};
