/*
 * Joins the reader and the writer over one database and one cache, and keeps the state between
 * calls: how to end each running live read, and one promise that covers the writes so far.
 */
import type { DatabaseService } from '../../../platform/contracts';
import { goOn } from '../../../platform/timeLimits';
import type { DatabaseCore } from '../processor/processorTypes';
import type { DbCacheEntry } from '../store/dbCache';
import { getFromDatabaseFunction } from './databaseReader';
import { writeToDatabaseFunction } from './databaseWriter';

/** The app's way to the realtime database. It knows the live reads, so that they end with their page or session. */
export function databaseCore(services: {
  database: DatabaseService;
  getDatabaseCache: () => DbCacheEntry[];
}): DatabaseCore {
  const liveReads = { page: [] as (() => void)[], session: [] as (() => void)[] };
  const store = writeToDatabaseFunction(services);
  let answers: Promise<unknown> = Promise.resolve();
  const write: DatabaseCore['write'] = (request) => {
    // Each write joins the promise of those before it. `whenAnswered` thus covers the writes made
    // until it is called, not later ones.
    answers = Promise.all([answers, store(request)]).then(goOn);
  };
  return {
    read: getFromDatabaseFunction({ ...services, addLiveRead: (span, end) => liveReads[span].push(end) }),
    write,
    delete: ({ path, ...request }) => write({ ...request, updates: { [path]: null } }),
    whenAnswered: () => answers,
    cleanListeners: (span = 'page') => {
      // `splice(0)` empties the list first, so no read is ended twice.
      for (const end of liveReads[span].splice(0)) end();
    },
  };
}
