import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { storeChange } from './storeChange';

/** Writes one value at one path text. Null is a value too: it clears the path. */
export const setDataDbDirect: FunctionType<
  'path' | 'data' | 'shouldUpdateDbCache',
  'success' | 'error' | 'onNoData' | 'onWaiting'
> = async (call) => {
  const { functionId, entryVars, callbacks, executeProcesses, processor, trackWork } = call;
  const { path, data, shouldUpdateDbCache } = entryVars;
  if (data === undefined || typeof path !== 'string') return executeProcesses(undefined, callbacks.onNoData);
  if (!processor.root.getProjectId()) {
    const message = getErrorMessageNoProjectIdFoundInApp('setDataDbDirect');
    return executeProcesses(functionId, callbacks.error, message);
  }

  const change = { updates: { [path]: data }, shouldUpdateDbCache: Boolean(shouldUpdateDbCache) };
  const answer = storeChange(call, 'setDataDbDirect', change).then((failure) =>
    failure
      ? executeProcesses(undefined, callbacks.error)
      : executeProcesses(functionId, callbacks.success, data),
  );
  trackWork?.(answer);
};
