import { valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Runs `onIteration` for each element, as {item, key}, then `onDone`. Each
 * round waits for the one before it (sums build on that) unless `sync` says
 * "async": then they run side by side.
 */
export const forEach: FunctionType<
  'collection' | 'sync',
  'onIteration' | 'onDone' | 'onNonIterableCollection'
> = async ({ functionId, entryVars: { collection, sync }, callbacks, executeProcesses }) => {
  if (!valueIsObject(collection)) {
    return executeProcesses(undefined, callbacks.onNonIterableCollection);
  }
  const iterate = ([key, item]: [string, unknown]) =>
    executeProcesses(functionId, callbacks.onIteration, { item, key });
  const entries = Object.entries(collection);
  if (sync === 'async') {
    await Promise.all(entries.map(iterate));
  } else {
    for (const entry of entries) await iterate(entry);
  }
  return executeProcesses(undefined, callbacks.onDone);
};
