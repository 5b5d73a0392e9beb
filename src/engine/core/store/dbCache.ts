import type { KeyValueStore } from '../../../platform/contracts';
import { getValueByPathFromUnknown, parseJson, valueIsArray, valueIsRecord, valueIsString } from '../values';
import { buildAppOverwriteDbCacheAction } from './actions';
import { cleanDatabasePath } from './localData';
import type { AppStore } from './store';

/** Results of the database that are kept on the device, each with its query and the time it came. */

export interface DbRoute {
  path: string;
  orderBy?: string;
  filter?: string | number;
  startAt?: string | number | boolean;
  endAt?: string | number | boolean;
  limitToFirst?: number;
  limitToLast?: number;
}

export interface DbCacheUpdate {
  data: unknown;
  route: DbRoute;
  /** When the data came, where that isn't now. */
  lastUpdateTimestamp?: number;
}

export interface DbCacheEntry extends DbCacheUpdate {
  lastUpdateTimestamp: number;
}

const querySettings = ['orderBy', 'filter', 'startAt', 'endAt', 'limitToFirst', 'limitToLast'] as const;

export const isDbRouteFiltered = (route: DbRoute): boolean =>
  querySettings.some((setting) => route[setting] !== undefined);

export const areDbRoutesEqual = (a: DbRoute, b: DbRoute): boolean =>
  cleanDatabasePath(a.path) === cleanDatabasePath(b.path) &&
  querySettings.every((setting) => a[setting] === b[setting]);

const isPathChildrenOf =
  (parentPath: string) =>
  (path: string): boolean =>
    path.startsWith(`${parentPath}/`);

/**
 * The cache with one more result. It also answers for what was cached below its
 * path, except for queries: those are dropped, since it can't be told what they
 * would give now.
 */
export function updateDatabaseCache({
  currentCacheData,
  currentTimeInMillis,
  lastUpdateTimestamp = currentTimeInMillis,
  data,
  route,
}: DbCacheUpdate & { currentCacheData: DbCacheEntry[]; currentTimeInMillis: number }): DbCacheEntry[] {
  const path = cleanDatabasePath(route.path);
  const isBelow = isPathChildrenOf(path);
  const entry: DbCacheEntry = { data, lastUpdateTimestamp, route: { ...route, path } };
  const cache = currentCacheData.flatMap((cached) => {
    if (isDbRouteFiltered(route) || !isBelow(cached.route.path)) return [cached];
    if (isDbRouteFiltered(cached.route)) return [];
    const keys = cached.route.path.slice(path.length + 1).split('/');
    return [{ ...cached, data: getValueByPathFromUnknown(data, keys), lastUpdateTimestamp }];
  });

  const position = cache.findIndex((cached) => areDbRoutesEqual(cached.route, route));
  if (position < 0) return [...cache, entry];
  const { data: earlierData } = cache[position];
  cache[position] = areValuesStrictlyEqual(earlierData)(data) ? { ...entry, data: earlierData } : entry;
  return cache;
}

const areValuesStrictlyEqual =
  (a: unknown) =>
  (b: unknown): boolean => {
    if (a === b) return true;
    if (valueIsArray(a) && valueIsArray(b)) {
      return a.length === b.length && a.every((element, place) => areValuesStrictlyEqual(element)(b[place]));
    }
    if (!valueIsRecord(a) || !valueIsRecord(b)) return false;
    const keys = Object.keys(a);
    return (
      keys.length === Object.keys(b).length &&
      keys.every((key) => Object.hasOwn(b, key) && areValuesStrictlyEqual(a[key])(b[key]))
    );
  };

export const getDbCacheKey = (appId: string): string => `dbCache:${appId}`;

/** Loads what the device kept. A damaged copy counts as none and is written anew. */
export async function bootDbCache(store: AppStore, storage: KeyValueStore, appId: string): Promise<void> {
  const entries = parseJson(await storage.get(getDbCacheKey(appId)));
  store.dispatch(buildAppOverwriteDbCacheAction(valueIsArray(entries) ? entries.filter(valueIsEntry) : []));
}

const valueIsEntry = (value: unknown): value is DbCacheEntry =>
  valueIsRecord(value) && valueIsRecord(value.route) && valueIsString(value.route.path);
