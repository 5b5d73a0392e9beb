/*
 * Checks its input, writes through `storeChange` and reports when the answer comes. The outcome is
 * not awaited but given to `trackWork`, so the call itself ends earlier.
 */
import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { storeChange } from './storeChange';

/** Writes one value at one path text. Null is a value too: it clears the path. */
export const setDataDbDirect: FunctionType<
  'path' | 'data' | 'shouldUpdateDbCache',
  'success' | 'error' | 'onNoData' | 'onWaiting'
> = async (call) => {
  const { entryVars, report, processor, trackWork } = call;
  const { path, data, shouldUpdateDbCache } = entryVars;
  // Only undefined means no data; null, 0 and false are written.
  if (data === undefined || typeof path !== 'string') return report('onNoData');
  if (!processor.root.getProjectId()) {
    const message = getErrorMessageNoProjectIdFoundInApp('setDataDbDirect');
    return report('error', message);
  }

  const change = { updates: { [path]: data }, shouldUpdateDbCache: Boolean(shouldUpdateDbCache) };
  // `success` carries the written value, while `error` comes without a message here.
  const answer = storeChange(call, 'setDataDbDirect', change).then((failure) =>
    failure ? report('error') : report('success', data),
  );
  trackWork?.(answer);
};
