/*
 * Joins the segments in `updates` into one path and has `storeChange` write null there, which
 * clears it. A wrong path or a missing project ends in `errorProcess` before anything is written.
 */
import { logReason } from '../../core/logFailure';
import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { getDbPathFromArrayOfValues } from './databasePath';
import { storeChange } from './storeChange';

/** Removes a path. Its input is called `updates` and its success is spelt `sucessProcess`. */
export const deleteDataDB: FunctionType<
  'updates' | 'shouldUpdateDbCache',
  'sucessProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const { functionId, entryVars, report, processor, trackWork } = call;
  let path: string;
  try {
    path = getDbPathFromArrayOfValues(entryVars.updates);
    // Called for its throw alone: the id is dropped here, and `storeChange` asks for it again.
    getEnsuredProjectIdFromProcessor('deleteDataDb', processor);
  } catch (error) {
    logReason(functionId, error);
    return report('errorProcess', messageOf(error));
  }

  const change = { updates: { [path]: null }, shouldUpdateDbCache: Boolean(entryVars.shouldUpdateDbCache) };
  const answer = storeChange(call, 'deleteDataDb', change).then((failure) => {
    if (failure) logReason(functionId, failure);
    return report(failure ? 'errorProcess' : 'sucessProcess');
  });
  // Handed over, not awaited: this call resolves while the write may still be open.
  trackWork?.(answer);
};
