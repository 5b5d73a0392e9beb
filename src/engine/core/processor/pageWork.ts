/*
 * Collects the cancel handles of what a page leaves running, grouped by kind, and ends them on
 * request. `registrations` is spread into the root processor, where steps add their handles; the
 * two cancel functions are for that processor's own cleaning, which ends the database reads
 * between them. After both have run, the collections are empty and ready for the next page.
 */
import type { DatabaseListener, FirebaseServices } from '../../../platform/contracts';
import type { ListUpdater, RootProcessor } from './processorTypes';

/** What the steps of a page start and nobody else would stop. All of it ends when the page changes. */
export function buildPageWork({ database }: Pick<FirebaseServices, 'database'>) {
  const listUpdaters = new Map<string, ListUpdater>();
  const geoQueries = new Set<{ cancel(): void }>();
  const timers = new Set<ReturnType<typeof setTimeout>>();
  const geoFireListeners = new Set<{ path: string; listener: DatabaseListener }>();
  const intervals = new Map<ReturnType<typeof setInterval>, () => void>();

  /** Ends all of a kind. Whatever that starts in turn belongs to the next page. */
  const endAll = <Entry>(
    entries: { values(): Iterable<Entry>; clear(): void },
    end: (entry: Entry) => void,
  ) => {
    // The copy has to come before `clear`, which would leave nothing to go through. What `end`
    // registers lands in the emptied collection and stays running.
    const running = [...entries.values()];
    entries.clear();
    running.forEach(end);
  };

  const registrations = {
    registerListUpdater: (controlId, updater) => {
      // The map holds one updater for each control, so a second one for the same control must
      // cancel the first before taking its place.
      listUpdaters.get(controlId)?.cancel();
      listUpdaters.set(controlId, updater);
    },
    registerGeoQuery: (subscriptions) => {
      for (const subscription of subscriptions) geoQueries.add(subscription);
    },
    registerTimer: ({ timer }) => {
      timers.add(timer);
    },
    registerGeoFireListener: (entry) => {
      geoFireListeners.add(entry);
    },
    registerInterval: (callback, milliseconds, onReturn = callback) => {
      const handle = setInterval(() => callback(), milliseconds);
      intervals.set(handle, onReturn);
      return handle;
    },
    stopInterval: (handle) => {
      clearInterval(handle);
      intervals.delete(handle);
    },
    runIntervals: () => {
      for (const onReturn of intervals.values()) onReturn();
    },
  } satisfies Partial<RootProcessor>;

  return {
    registrations,
    cancelListUpdaters: () => endAll(listUpdaters, (updater) => updater.cancel()),
    cancelRest: () => {
      endAll(geoQueries, (query) => query.cancel());
      endAll(timers, clearTimeout);
      endAll(geoFireListeners, ({ path, listener }) => database().ref(path).off('value', listener));
      // Deleting the current key while going through a Map is allowed and skips no other.
      for (const handle of intervals.keys()) registrations.stopInterval(handle);
    },
  };
}
