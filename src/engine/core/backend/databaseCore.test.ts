/*
 * Checks the database layer in three stages: how updates are flattened into fields, how reads and
 * writes end when the connection is bad, and how both behave against a local backend. The second
 * stage uses fake timers and a reference whose promises hang until the test releases them. The
 * third shares one signed-in client and one `cache` variable between its tests, so the records are
 * rewritten before each test, and live reads and cache are cleared after it.
 */
import {
  afterAll,
  afterEach,
  beforeAll,
  beforeEach,
  describe,
  expect,
  onTestFinished,
  test,
  vi,
} from 'vitest';
import { openRules } from '../../../../local-backend/database/rules';
import { type Backend, startBackend } from '../../../../local-backend/server';
import type { DatabaseReference } from '../../../platform/contracts';
import { connectFirebase } from '../../../platform/firebase/connectFirebase';
import { settings } from '../../../settings';
import type { DatabaseReadRequest } from '../processor/processorTypes';
import { type DbCacheEntry, type DbCacheUpdate, updateDatabaseCache } from '../store/dbCache';
import { databaseCore } from './databaseCore';
import { flattenDatabaseUpdates } from './databaseUpdates';

// The order of the updates counts, because a later one is merged into the fields gathered so far.
// In the case of a path around others, c and d are stored first; then `a` spreads out to the field
// a/b with { e: 3 }, which takes both in and replaces them as a single field.
test.each([
  {
    what: 'the fields of a record, and no absent ones',
    updates: {
      'Solicitudes/u1': { Status: 'activo', Nombre: undefined, Perfil: { Edad: 3, Foto: undefined } },
    },
    fields: { 'Solicitudes/u1/Status': 'activo', 'Solicitudes/u1/Perfil': { Edad: 3 } },
  },
  {
    what: 'a path inside another one',
    updates: { 'a/b': { c: { d: 1 } }, 'a/b/c/e': 2, 'a/b/f': 3 },
    fields: { 'a/b/c': { d: 1, e: 2 }, 'a/b/f': 3 },
  },
  {
    what: 'a path around others',
    updates: { 'a/b/c': 1, 'a/b/d': 2, a: { b: { e: 3 } } },
    fields: { 'a/b': { e: 3, c: 1, d: 2 } },
  },
  {
    what: 'the later of two values for one place',
    updates: { 'a/b/c': 'early', a: { b: { c: 'late' } } },
    fields: { 'a/b': { c: 'late' } },
  },
  { what: 'a removal of what was to be written', updates: { 'a/b': 1, a: null }, fields: { a: null } },
  {
    what: 'nothing that is there',
    updates: { a: { b: undefined, d: { e: undefined } }, c: undefined },
    fields: {},
  },
])('writes $what', ({ updates, fields }) => {
  expect(flattenDatabaseUpdates(updates)).toEqual(fields);
});

test('on a bad connection each one-time read and each write ends once, and truly', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // Holds the resolvers of the hanging promises, so that the test can let the late answers arrive
  // after the time limits have passed.
  const held: (() => void)[] = [];
  const hold = () => new Promise<never>((resolve) => held.push(resolve as () => void));
  const handedOver: string[] = [];
  const reference = {
    // A live read gets no answer from this reference, so its end can only come from the time limit
    // or from being stopped.
    on: () => {},
    off: () => {},
    once: hold,
    update: (values: object) => {
      // Records what reaches the database before the promise hangs. This tells a write that was
      // handed over from one that was given up earlier.
      handedOver.push(...Object.values(values));
      return hold();
    },
  };
  let connection = Promise.resolve();
  // `whenConnected` reads the variable at the moment of the call. A request therefore keeps the
  // connection that was current when it started, and assigning a new one below affects only later
  // requests.
  const core = databaseCore({
    database: { ref: () => reference as unknown as DatabaseReference, whenConnected: () => connection },
    getDatabaseCache: () => [],
  });
  const log: string[] = [];
  // Serves as listener and as `onError` alike: a write reports its failure to the listener as an
  // Error, and its success with no argument.
  const note = (what: string) => (result: unknown) =>
    log.push(result instanceof Error ? `${what} failed` : what);
  const request = { projectId: 'project', isDevelopment: false, shouldUpdateDbCache: false, path: 'a' };
  const read = (what: string, isRealTime: boolean) =>
    core.read({
      ...request,
      isRealTime,
      listener: note(what),
      onError: note(what),
      sendUpdateToDbCache: () => {},
    });
  const write = (what: string, isCancelled?: () => boolean) =>
    core.write({
      ...request,
      updates: { a: what },
      isCancelled,
      listener: note(what),
      setRenderDbCache: () => {},
    });

  read('live read of the page before', true);
  // Ends the live read of the earlier page before its time limit. It must not appear in the log at
  // all, neither as answered nor as failed.
  core.cleanListeners();
  read('read', false);
  read('live read', true);
  // This connection comes after one second, soon enough for both writes that wait for it. The
  // second of them is cancelled by then, which is checked after the wait and just before the
  // update.
  connection = new Promise((resolve) => setTimeout(resolve, 1000));
  write('write while connecting');
  write('write before a sign-out', () => true);
  connection = hold();
  write('write while offline');
  // Long enough for the connection limit and the answer limit to run out. The order in the log
  // follows from that: the cancelled write fails after one second, the offline write at the
  // connection limit, and the two reads at the answer limit.
  await vi.advanceTimersByTimeAsync(60_000);
  // `splice(0)` also empties the log, so the check after the release sees only what was reported
  // later. The write while connecting is missing here because it was handed over and has no time
  // limit.
  expect(log.splice(0)).toEqual([
    'write before a sign-out failed',
    'write while offline failed',
    'read failed',
    'live read failed',
  ]);

  // Now the late answers and the late connection arrive. What has already been reported as failed
  // must stay silent, and the offline write must not be sent after all.
  for (const release of held) release();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(log).toEqual(['write while connecting']);
  expect(handedOver).toEqual(['write while connecting']);
});

describe('with a backend', () => {
  let backend: Backend;
  let firebase: ReturnType<typeof connectFirebase>;
  let cache: DbCacheEntry[] = [];
  let core: ReturnType<typeof databaseCore>;

  // The sign-in has to come first, since this backend refuses reads and writes of a signed-out
  // client. The cache is passed as a function because the tests replace the variable instead of
  // changing the array.
  beforeAll(async () => {
    backend = await startBackend({ port: 0, rules: openRules });
    firebase = connectFirebase({ backendUrl: backend.url, name: 'databaseCore' });
    await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
    core = databaseCore({ database: firebase.database(), getDatabaseCache: () => cache });
  });
  // The null comes first so that the records are merged into it. All three updates become the one
  // field Solicitud_Wallet with `one` and `two` in it, which replaces the whole node and removes
  // whatever the test before had left.
  beforeEach(() =>
    write({
      Solicitud_Wallet: null,
      'Solicitud_Wallet/one': { ID_Usuario_Status: 'a', Size: 1 },
      'Solicitud_Wallet/two': { ID_Usuario_Status: 'b' },
    }),
  );
  // Without a span this ends only the reads of the page. A test that starts a session read has to
  // end it itself.
  afterEach(() => {
    core.cleanListeners();
    cache = [];
  });
  afterAll(async () => {
    await firebase.close();
    await backend.stop();
  });

  const { projectId } = settings;
  const addToCache = (update: DbCacheUpdate) => {
    cache = updateDatabaseCache({ currentCacheData: cache, currentTimeInMillis: Date.now(), ...update });
  };
  // Turns the listener into a promise: an argument means failure, none means success. The sending
  // function is a parameter so that a delete can go the same way as a write.
  const change = (send: typeof core.write, updates: Record<string, unknown>, shouldUpdateDbCache = false) =>
    new Promise<void>((resolve, reject) => {
      send({
        updates,
        projectId,
        isDevelopment: false,
        shouldUpdateDbCache,
        setRenderDbCache: addToCache,
        listener: (failure) => (failure ? reject(failure) : resolve()),
      });
    });
  const write = (updates: Record<string, unknown>, caches?: boolean) => change(core.write, updates, caches);
  const startRead = (path: string, options: Partial<DatabaseReadRequest>) =>
    core.read({
      path,
      projectId,
      isDevelopment: false,
      isRealTime: false,
      shouldUpdateDbCache: false,
      sendUpdateToDbCache: addToCache,
      listener: () => {},
      ...options,
    });
  // The promise settles with the first answer or failure. With `isRealTime` the read itself goes
  // on until the listeners are cleaned.
  const read = (path: string, options: Partial<DatabaseReadRequest> = {}) =>
    new Promise<unknown>((resolve, reject) => {
      startRead(path, { listener: (snapshot) => resolve(snapshot.val()), onError: reject, ...options });
    });

  test('a record is laid over its node, and one path is removed', async () => {
    await write({ 'Solicitud_Wallet/one': { Size: 2, Note: 'x' } });
    expect(await read('Solicitud_Wallet/one')).toEqual({ ID_Usuario_Status: 'a', Size: 2, Note: 'x' });
    // A delete takes a single path instead of updates, so the path is taken from the first key and
    // the null beside it is not used.
    await change(({ updates, ...request }) => core.delete({ ...request, path: Object.keys(updates)[0] }), {
      'Solicitud_Wallet/one': null,
    });
    expect(await read('Solicitud_Wallet')).toEqual({ two: { ID_Usuario_Status: 'b' } });
  });

  // Bounds without `orderBy` apply to the keys, so `endAt: 'one'` leaves out "two". The limit is
  // given as text and converted. An empty filter without a field is dropped, which is why both
  // children come back.
  test.each([
    { query: { orderBy: 'ID_Usuario_Status', filter: 'a' }, keys: ['one'] },
    { query: { orderBy: 'ID_Usuario_Status', startAt: 'b' }, keys: ['two'] },
    { query: { endAt: 'one' }, keys: ['one'] },
    { query: { limitToLast: '1' }, keys: ['two'] },
    { query: { filter: '' }, keys: ['one', 'two'] },
  ])('reads the children that $query asks for', async ({ query, keys }) => {
    expect(Object.keys((await read('Solicitud_Wallet', query)) as object)).toEqual(keys);
  });

  test.each([
    { liveSpan: 'page', sizes: [1, 2] },
    { liveSpan: 'session', sizes: [1, 2, 3] },
  ] as const)('a live read follows the changes until its $liveSpan ends', async ({ liveSpan, sizes }) => {
    const seen: unknown[] = [];
    // Waits for the first answer, so that 1 is seen before the writes begin.
    await new Promise<void>((resolve) => {
      startRead('Solicitud_Wallet/one/Size', {
        isRealTime: true,
        liveSpan,
        // A live read wants the present, whatever the cache holds.
        timeToRefresh: 60_000,
        listener: (snapshot) => {
          seen.push(snapshot.val());
          resolve();
        },
      });
    });
    await write({ 'Solicitud_Wallet/one/Size': 2 });
    // Ends the page reads only: 3 reaches the session read alone, and 4 comes after both have
    // ended.
    core.cleanListeners();
    await write({ 'Solicitud_Wallet/one/Size': 3 });
    core.cleanListeners('session');
    await write({ 'Solicitud_Wallet/one/Size': 4 });
    expect(seen).toEqual(sizes);
  });

  test('a cached answer serves for its time, and knows what this phone wrote since', async () => {
    expect(await read('Solicitud_Wallet/one', { shouldUpdateDbCache: true })).toEqual({
      ID_Usuario_Status: 'a',
      Size: 1,
    });
    // Written without telling the cache, so the next read shows whether it was served from there:
    // it still finds 1, although the database holds 2.
    await write({ 'Solicitud_Wallet/one/Size': 2 });
    const cached = { timeToRefresh: 60_000 };
    expect(await read('Solicitud_Wallet/one', cached)).toEqual({ ID_Usuario_Status: 'a', Size: 1 });
    await write({ 'Solicitud_Wallet/one': { Size: 3 } }, true);
    expect(await read('Solicitud_Wallet/one', cached)).toEqual({ ID_Usuario_Status: 'a', Size: 3 });
    // Makes the entry one millisecond too old for the 60,000 that the read allows.
    cache = cache.map((entry) => ({ ...entry, lastUpdateTimestamp: Date.now() - 60_001 }));
    await write({ 'Solicitud_Wallet/one/Size': 4 });
    // Changes the stale entry, but must not renew its age. If it did, the read below would be
    // served from the cache with Size 3 instead of asking the database and finding 4.
    await write({ 'Solicitud_Wallet/one/Note': 'x' }, true);
    expect(await read('Solicitud_Wallet/one', cached)).toEqual({
      ID_Usuario_Status: 'a',
      Size: 4,
      Note: 'x',
    });
  });

  test('what is refused or would reach another record is reported', async () => {
    // The paths are checked before anything is sent, so a bad one refuses the whole write.
    await expect(write({ 'Solicitud_Wallet/': { x: 1 }, 'Solicitud_Wallet//two': 1 })).rejects.toThrow(
      'Invalid database path',
    );
    await expect(write({ 'Solicitud_Wallet/one': { 'ID_Usuario_Status/deeper': 1 } })).rejects.toThrow(
      'name of a field',
    );
    await expect(read('Solicitud_Wallet//one')).rejects.toThrow('Invalid database path');
    await expect(read('')).rejects.toThrow('Invalid database path');
    // The limit fails while the query is being built. That error reaches `onError` too, instead of
    // being thrown at the caller.
    await expect(read('Solicitud_Wallet', { limitToFirst: 'many' })).rejects.toThrow('many');
    await firebase.auth().signOut();
    await expect(write({ 'Solicitud_Wallet/one': { x: 1 } })).rejects.toThrow(/permission/i);
    await expect(read('Solicitud_Wallet/one')).rejects.toThrow(/permission/i);
    await expect(read('Solicitud_Wallet/one', { isRealTime: true })).rejects.toThrow(/permission/i);
    // The client is shared and signed in only once, so the sign-in is restored for whatever runs
    // after this test.
    await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  });
});
