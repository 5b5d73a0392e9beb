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
> = async ({ entryVars: { collection, sync }, report }) => {
  if (!valueIsObject(collection)) return report('onNonIterableCollection');
  const iterate = ([key, item]: [string, unknown]) => report('onIteration', { item, key });
  const entries = Object.entries(collection);
  if (sync === 'async') {
    await Promise.all(entries.map(iterate));
  } else {
    for (const entry of entries) await iterate(entry);
  }
  return report('onDone');
};
