import type { DatabaseService } from '../../../platform/contracts';
import { getDataRoot } from '../../../settings';
import type { DatabaseWriteRequest } from '../processor/processorTypes';
import { type DbCacheEntry, type DbCacheUpdate, isDbRouteFiltered } from '../store/dbCache';
import { cleanUndefinedFromValue, setValueLikeFirebase } from '../store/localData';
import { ensureDatabasePath, failAfterLimit } from './databaseAccess';
import { flattenDatabaseUpdates } from './databaseUpdates';

/**
 * Writes all updates as one. Without a connection it reports a failure after a
 * while, and once more when the write has gone through after all.
 */
export const writeToDatabaseFunction =
  ({ database, getDatabaseCache }: { database: DatabaseService; getDatabaseCache: () => DbCacheEntry[] }) =>
  async (request: DatabaseWriteRequest): Promise<void> => {
    const { projectId, updates, shouldUpdateDbCache, setRenderDbCache, listener } = request;
    const wait = failAfterLimit('Sin conexión. El cambio se enviará en cuanto vuelva.', listener);
    try {
      const fields = flattenDatabaseUpdates(updates);
      Object.keys(fields).forEach(ensureDatabasePath);
      await database.ref(getDataRoot(projectId)).update(fields);
      if (shouldUpdateDbCache) {
        for (const [path, value] of Object.entries(fields)) {
          setRenderDbCache(buildCacheUpdate(getDatabaseCache(), path, value));
        }
      }
    } catch (error) {
      wait.stop();
      listener(error as Error);
      return;
    }
    wait.stop();
    listener();
  };

/** When a record above the path is cached, it is that record which changes. */
function buildCacheUpdate(cache: DbCacheEntry[], path: string, newValue: unknown): DbCacheUpdate {
  const above = cache.find(({ route }) => !isDbRouteFiltered(route) && path.startsWith(`${route.path}/`));
  if (!above) return { data: newValue, route: { path } };
  const keys = path.slice(above.route.path.length + 1).split('/');
  const data = setValueLikeFirebase({ data: above.data, newValue, path: keys });
  return { data: cleanUndefinedFromValue(data), route: above.route };
}
