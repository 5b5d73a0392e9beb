/*
 * Copies two parts of the app state to the device whenever an action has changed them. Both
 * effects are Redux middleware made by one builder, which takes the state before and after the
 * action and hands both to a commit function. Dispatch does not wait for the writes. Listeners to
 * local data are told after the write has succeeded, or at once where no write is needed.
 */
import type { Middleware } from 'redux';
import type { KeyValueStore } from '../../../platform/contracts';
import { getValueByPathFromUnknown } from '../values';
import { appActionTypes } from './actions';
import type { AppState } from './appState';
import { type DbCacheEntry, getDbCacheKey } from './dbCache';
import { cleanDatabasePath, getLocalDataKey } from './localData';

/** After each action, what changed of the local data and of the database cache goes to the device. */

type StoreEffect = Middleware<unknown, { appState: AppState }>;

/**
 * The commit gets both states as they were around this one action, so later dispatches can't
 * change what it compares or writes.
 */
const buildEffect =
  (commit: (before: AppState, after: AppState, actionType: unknown) => Promise<void>): StoreEffect =>
  ({ getState }) =>
  (next) =>
  (action) => {
    // Must be read before next, which runs the reducers and replaces the state.
    const before = getState().appState;
    const result = next(action);
    // The device may be slower than the steps; a copy that it can't take is given up until the next change.
    void commit(before, getState().appState, (action as { type?: unknown }).type);
    return result;
  };

export const syncApplicationLocalStorage = (storage: KeyValueStore): StoreEffect =>
  buildEffect((appStateBefore, appStateAfter, actionType) =>
    commitLocalStorage({ appStateBefore, appStateAfter, actionType, storage }),
  );

export const syncApplicationDbCache = (storage: KeyValueStore): StoreEffect =>
  buildEffect(async (before, { appId, dbCache }) => {
    // Compared by reference: a reducer that changed the cache in place would go unnoticed here.
    if (appId && dbCache !== before.dbCache) await commitDbCache(storage, appId, dbCache);
  });

async function commitLocalStorage({
  appStateBefore,
  appStateAfter: { appId, localStorage },
  actionType,
  storage,
}: {
  appStateBefore: AppState;
  appStateAfter: AppState;
  actionType: unknown;
  storage: KeyValueStore;
}): Promise<void> {
  const { data, isUnread, listeners, lastUpdates = {} } = localStorage;
  const before = appStateBefore.localStorage;
  // Most actions leave the local data alone and end here, as does a state without an app id.
  if (!appId || (data === before.data && isUnread === before.isUnread)) return;
  const key = getLocalDataKey(appId);
  // Unread data is not written, and its listeners are called before dispatch returns, since
  // nothing is awaited. Otherwise the data is stored as JSON, or the key is removed where there is
  // no data.
  const isStored =
    isUnread || (await report(data ? storage.set(key, JSON.stringify(data)) : storage.remove(key)));
  // After a failed write the listeners hear nothing, though the state in memory has changed.
  if (!isStored) return;

  if (actionType === appActionTypes.UPDATE_LOCAL_STORAGE) {
    for (const [path, watchers] of Object.entries(listeners)) {
      if (!Object.keys(lastUpdates).some((updated) => updated.startsWith(path))) continue;
      // Read from the new data; a path that leads nowhere hands undefined to its listeners.
      const value = getValueByPathFromUnknown(data, cleanDatabasePath(path).split('/'));
      for (const listener of watchers) listener(value);
    }
  }
  if (actionType === appActionTypes.CLEAN_LOCAL_STORAGE) {
    for (const listener of Object.values(listeners).flat()) listener(undefined);
  }
}

const commitDbCache = (storage: KeyValueStore, appId: string, cache: DbCacheEntry[]): Promise<unknown> =>
  report(storage.set(getDbCacheKey(appId), JSON.stringify(cache)));

/**
 * Turns a rejected write into false, so that a full or failing device causes no unhandled
 * rejection.
 */
const report = (write: Promise<void>): Promise<boolean> =>
  write.then(
    () => true,
    () => false,
  );
