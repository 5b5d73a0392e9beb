import type { DatabaseService } from '../../../platform/contracts';
import type { DatabaseCore } from '../processor/processorTypes';
import type { DbCacheEntry } from '../store/dbCache';
import { getFromDatabaseFunction } from './databaseReader';
import { writeToDatabaseFunction } from './databaseWriter';

/** The app's way to the realtime database. It knows the live reads, so that a page change can end them. */
export function databaseCore(services: {
  database: DatabaseService;
  getDatabaseCache: () => DbCacheEntry[];
}): DatabaseCore {
  const liveReads = new Set<() => void>();
  const write = writeToDatabaseFunction(services);
  return {
    read: getFromDatabaseFunction({ ...services, addLiveRead: (end) => liveReads.add(end) }),
    write,
    delete: ({ path, ...request }) => write({ ...request, updates: { [path]: null } }),
    cleanListeners: () => {
      for (const end of liveReads) end();
      liveReads.clear();
    },
  };
}
