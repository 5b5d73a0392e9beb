/*
 * Checks the rules for writing into the local data tree, then the path from a dispatched change
 * through storage to the listeners. The first test calls the update function directly; the second
 * goes through a store whose device is a plain map.
 */
import { expect, test } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import {
  buildAppAddLocalStorageListenerAction,
  buildAppCleanLocalStorageAction,
  buildAppUpdateLocalStorageAction,
} from './actions';
import { updateLocalData } from './localData';
import { createAppStore } from './store';

// An index up to 9999 makes a list, so 'list/2' fills places 0 and 1 with null, while 10000 and -1
// remain record keys. A record or list given as value is written member by member: ['x'] replaces
// only place 0 of ['p', 'q'], and {} changes nothing.
test.each([
  { data: undefined, updates: { '/a/b/': 1 }, gives: { a: { b: 1 } } },
  { data: undefined, updates: { 'list/2': 'x' }, gives: { list: [null, null, 'x'] } },
  { data: undefined, updates: { 'a/10000': 1, 'a/-1': 2 }, gives: { a: { 10000: 1, '-1': 2 } } },
  { data: { a: { b: 1 } }, updates: { a: { c: 2 } }, gives: { a: { b: 1, c: 2 } } },
  { data: { a: { b: 1 } }, updates: { a: {} }, gives: { a: { b: 1 } } },
  { data: { a: 1, b: 2 }, updates: { a: null }, gives: { b: 2 } },
  { data: { a: ['p', 'q'] }, updates: { a: ['x'] }, gives: { a: ['x', 'q'] } },
  { data: { r: { 0: 'p', 1: 'q' } }, updates: { 'r/1': 'z' }, gives: { r: ['p', 'z'] } },
  { data: { r: { 0: 'p', k: 'q' } }, updates: { 'r/1': 'z' }, gives: { r: { 0: 'p', k: 'q', 1: 'z' } } },
  { data: { l: ['p'] }, updates: { 'l/k': 1 }, gives: { l: { 0: 'p', k: 1 } } },
  { data: undefined, updates: { 0: 'a', 1: 'b' }, gives: { 0: 'a', 1: 'b' } },
  // Keyed by phone numbers: as a list it would have billions of places.
  { data: { r: { 5512345678: 'p' } }, updates: { 'r/1': 'z' }, gives: { r: { 5512345678: 'p', 1: 'z' } } },
])('local data $data with $updates', ({ data, updates, gives }) => {
  const before = structuredClone(data);
  expect(updateLocalData(data, updates)).toEqual(gives);
  // The input tree must stay as it was, since the update builds new records along the written
  // path.
  expect(data).toEqual(before);
});

test('changes reach the device first and the watchers of their paths then', async () => {
  const device = new Map<string, string>();
  const log: unknown[] = [];
  const storage = buildMemoryStore(device);
  const store = createAppStore({ appId: 'app', projectId: 'project', buildOrders: {}, storage });
  for (const path of ['user', 'user/name', 'other']) {
    // Each call notes what the device holds at that moment, which is how the order of saving and
    // notifying becomes visible.
    const listener = (value: unknown) => log.push([path, value, device.get('dbLocalStorage:app')]);
    store.dispatch(buildAppAddLocalStorageListenerAction({ path, listener }));
  }

  store.dispatch(buildAppUpdateLocalStorageAction({ 'user/name': 'Ana' }));
  await new Promise(setImmediate);
  const text = '{"user":{"name":"Ana"}}';
  // Emptying the log here leaves only the calls caused by the cleaning for the last check.
  expect(log.splice(0)).toEqual([
    ['user', { name: 'Ana' }, text],
    ['user/name', 'Ana', text],
  ]);

  store.dispatch(buildAppCleanLocalStorageAction());
  await new Promise(setImmediate);
  expect(log).toEqual(['user', 'user/name', 'other'].map((path) => [path, undefined, undefined]));
});
