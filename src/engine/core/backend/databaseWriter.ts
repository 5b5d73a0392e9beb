import type { DatabaseService } from '../../../platform/contracts';
import { getDataRoot } from '../../../settings';
import type { UnknownRecord } from '../model';
import type { DatabaseWriteRequest } from '../processor/processorTypes';
import { type DbCacheEntry, type DbCacheUpdate, isDbRouteFiltered } from '../store/dbCache';
import { cleanUndefinedFromValue, setValueLikeFirebase } from '../store/localData';
import { ensureConnection, ensureDatabasePath } from './databaseAccess';
import { flattenDatabaseUpdates } from './databaseUpdates';
import { writeOnlyIf } from './writeOnlyIf';

/**
 * Writes all updates as one, and reports once. The client can't take a write
 * back and would send it whenever the connection returns. So none is handed over
 * without a connection, and one that is handed over has no time limit.
 */
export const writeToDatabaseFunction =
  ({ database, getDatabaseCache }: { database: DatabaseService; getDatabaseCache: () => DbCacheEntry[] }) =>
  async (request: DatabaseWriteRequest): Promise<void> => {
    const { projectId, updates, outsideData, onlyIf = {}, shouldUpdateDbCache, listener } = request;
    const belowDataRoot = (values: UnknownRecord) =>
      Object.fromEntries(
        Object.entries(values).map(([path, value]) => [`${getDataRoot(projectId)}/${path}`, value]),
      );
    try {
      Object.keys(updates).forEach(ensureDatabasePath);
      const fields = flattenDatabaseUpdates(updates);
      const values = { ...belowDataRoot(fields), ...outsideData };
      if (Object.keys(values).length === 0) throw new Error('No information to update');

      await ensureConnection(database);
      await writeOnlyIf(database, belowDataRoot(onlyIf), values, async () => {
        if (request.isCancelled?.()) throw new Error('The write was cancelled');
        await database.ref().update(values);
      });
      if (shouldUpdateDbCache) {
        for (const [path, value] of Object.entries(fields)) {
          request.setRenderDbCache(buildCacheUpdate(getDatabaseCache(), path, value));
        }
      }
    } catch (error) {
      listener(error as Error);
      return;
    }
    listener();
  };

/** When a record above the path is cached, it is that record which changes. Its other fields get no younger by that. */
function buildCacheUpdate(cache: DbCacheEntry[], path: string, newValue: unknown): DbCacheUpdate {
  const above = cache.find(({ route }) => !isDbRouteFiltered(route) && path.startsWith(`${route.path}/`));
  if (!above) return { data: newValue, route: { path } };
  const keys = path.slice(above.route.path.length + 1).split('/');
  const data = setValueLikeFirebase({ data: above.data, newValue, path: keys });
  return { ...above, data: cleanUndefinedFromValue(data) };
}
