/*
 * Checks how a new database result is merged into the cached ones and how the stored copy is read
 * at start-up. The merge tests pass plain entries to a function; the loading test runs a whole
 * store and looks at both its state and the text left in storage. Cached entries carry time 1 and
 * merges happen at time 9, so a refreshed entry can be told from an untouched one.
 */
import { expect, test } from 'vitest';
import { bootDbCache, type DbCacheEntry, type DbRoute, updateDatabaseCache } from './dbCache';
import { createAppStore } from './store';

const entry = (data: unknown, route: DbRoute, lastUpdateTimestamp = 1): DbCacheEntry => ({
  data,
  route,
  lastUpdateTimestamp,
});
const filter = { orderBy: 'Status', filter: 'x' };

// In the first case '/a/' is cleaned to 'a'. The entry at 'a/b' takes 2 out of the new data, the
// query there is dropped, and 'ab' stays because it does not begin with 'a/'.
test.each([
  {
    what: 'a result also answers for what lies below it, but not for queries there',
    cache: [entry(1, { path: 'a/b' }), entry([], { path: 'a/b', ...filter }), entry(3, { path: 'ab' })],
    result: { data: { b: 2 }, route: { path: '/a/' } },
    gives: [entry(2, { path: 'a/b' }, 9), entry(3, { path: 'ab' }), entry({ b: 2 }, { path: 'a' }, 9)],
  },
  {
    what: 'a result leaves what lies above it',
    cache: [entry({ b: 1 }, { path: 'a' })],
    result: { data: 2, route: { path: 'a/b' } },
    gives: [entry({ b: 1 }, { path: 'a' }), entry(2, { path: 'a/b' }, 9)],
  },
  {
    what: 'a query answers only for itself',
    cache: [entry(1, { path: 'a' }), entry([1], { path: 'a', ...filter }), entry(2, { path: 'a/b' })],
    result: { data: [2], route: { path: 'a', ...filter } },
    gives: [entry(1, { path: 'a' }), entry([2], { path: 'a', ...filter }, 9), entry(2, { path: 'a/b' })],
  },
])('$what', ({ cache, result, gives }) => {
  expect(updateDatabaseCache({ currentCacheData: cache, currentTimeInMillis: 9, ...result })).toEqual(gives);
});

test('an equal result keeps the data object, so that nothing is drawn again', () => {
  const data = { list: [{ a: 1 }] };
  const [updated] = updateDatabaseCache({
    currentCacheData: [entry(data, { path: 'a' })],
    currentTimeInMillis: 9,
    data: structuredClone(data),
    route: { path: 'a' },
  });
  // The clone is equal but another object, so only an identity check shows that the earlier one
  // was kept.
  expect(updated.data).toBe(data);
  expect(updated.lastUpdateTimestamp).toBe(9);
});

test.each([
  { stored: null, loaded: [] },
  { stored: '{}', loaded: [] },
  { stored: '[{"data":', loaded: [] },
  { stored: JSON.stringify([entry(1, { path: 'a' }), null]), loaded: [entry(1, { path: 'a' })] },
])('the copy on the device, $stored, loads as $loaded', async ({ stored, loaded }) => {
  let copy = stored;
  const storage = {
    get: async () => copy,
    set: async (_key: string, text: string) => {
      copy = text;
    },
    remove: async () => {},
  };
  const store = createAppStore({ appId: 'app', projectId: 'project', buildOrders: {}, storage });
  await bootDbCache(store, storage, 'app');
  expect(store.getState().appState.dbCache).toEqual(loaded);
  // The filtered list must also be back in storage once the boot resolves, so null and '{}' both
  // end as '[]'.
  expect(copy).toBe(JSON.stringify(loaded));
});
