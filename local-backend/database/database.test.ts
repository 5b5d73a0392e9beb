/*
 * Runs the official Firebase client against a real backend, so that the wire protocol, the queries
 * and the hashes are checked from the client's side. One backend serves all tests, and its data
 * and faults are shared; therefore the tests write to different top-level places, and the last one
 * clears the fault it leaves standing. Each test connects clients of its own. A second client
 * often does the reading, because the writer could answer from what it already holds.
 */
import {
  endAt,
  equalTo,
  get,
  increment,
  limitToFirst,
  limitToLast,
  onValue,
  orderByChild,
  orderByKey,
  type QueryConstraint,
  query,
  remove,
  runTransaction,
  serverTimestamp,
  set,
  startAfter,
  startAt,
  update,
} from 'firebase/database';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { until } from '../../test/until';
import { type Backend, startBackend } from '../server';
import { connect } from '../testClient';
import { openRules } from './rules';

let backend: Backend;
beforeAll(async () => {
  // Port 0 lets the system pick a free one. The open rules ask for nothing but a sign-in, so these
  // places need no rules of their own.
  backend = await startBackend({ port: 0, rules: openRules });
});
afterAll(() => backend.stop());

const alma = 'activo@example.com';
const pablo = 'pendiente@example.com';

test('a live read follows what others write, above, at and below its place', async () => {
  const [reader, writer] = [await connect(backend, alma), await connect(backend, pablo)];
  const seen: unknown[] = [];
  onValue(reader.at('live/room'), (snapshot) => seen.push(snapshot.val()));
  // The first answer has to be in before anything is written, or the leading null might never be
  // seen.
  await until(() => expect(seen).toEqual([null]));

  // Four writes, four more events: one below the place, one that changes two fields in it and a
  // neighbour outside, one above that replaces the room whole, and one that removes it. The two
  // fields must arrive as one event, and `other` must not show.
  await set(writer.at('live/room/name'), 'a');
  await update(writer.at('live'), { 'room/size': 2, 'room/door/open': true, other: true });
  await set(writer.at('live'), { room: { name: 'b' } });
  await remove(writer.at('live'));
  const changed = { name: 'a', size: 2, door: { open: true } };
  const expected = [null, { name: 'a' }, changed, { name: 'b' }, null];
  await until(() => expect(seen).toEqual(expected));
});

test('a live query tells when a record enters, changes and leaves', async () => {
  const client = await connect(backend, alma);
  // The record starts out as someone else's, so the query for "me" selects nothing at first.
  await set(client.at('Citas/x'), { 'Profesional id': 'someone', Status: 'Programada' });
  const seen: unknown[] = [];
  onValue(query(client.at('Citas'), orderByChild('Profesional id'), equalTo('me')), (snapshot) => {
    seen.push(snapshot.val());
  });
  await until(() => expect(seen).toEqual([null]));
  const other = await connect(backend, pablo);
  await set(other.at('Citas/x/Profesional id'), 'me');
  await set(other.at('Citas/x/Status'), 'Cancelada');
  await set(other.at('Citas/x/Profesional id'), 'someone');
  // An empty selection is null and turns into undefined here, which marks the time before the
  // record enters and after it leaves.
  const statuses = () => seen.map((found) => (found as { x: { Status: string } } | null)?.x.Status);
  await until(() => expect(statuses()).toEqual([undefined, 'Programada', 'Cancelada', undefined]));
});

describe('queries select and order as the real service does', () => {
  // The sizes cover a missing value, a truth value, numbers and a text. Two records share the size
  // 3, so that the key has to decide between them.
  const records = {
    10: { size: 3 },
    9: { size: 'b' },
    a: { size: true },
    b: {},
    c: { size: 10 },
    d: { size: 3 },
  };
  // Each case holds its name, the constraints and the keys in the expected order. By size the
  // order is b, a, 10, d, c, 9. `endAt(10)` drops 9, whose size is a text, and the last two of the
  // rest are d and c. `startAfter(3, '10')` passes over the record 10 and leaves d, although both
  // have the size 3.
  const cases: [string, QueryConstraint[], string[]][] = [
    ['whole numbers come first among the keys', [orderByKey()], ['9', '10', 'a', 'b', 'c', 'd']],
    ['a range of keys', [orderByKey(), startAt('10'), endAt('b')], ['10', 'a', 'b']],
    ['nothing, truth values, numbers, texts', [orderByChild('size')], ['b', 'a', '10', 'd', 'c', '9']],
    ['equal values', [orderByChild('size'), equalTo(3)], ['10', 'd']],
    ['one of two equal values', [orderByChild('size'), startAfter(3, '10'), endAt(3)], ['d']],
    ['the first ones', [orderByChild('size'), limitToFirst(2)], ['b', 'a']],
    ['the last ones of a range', [orderByChild('size'), endAt(10), limitToLast(2)], ['d', 'c']],
  ];

  test.each(cases)('%s', async (_, constraints, keys) => {
    const writer = await connect(backend, alma);
    // An empty record can't be stored, so give each one a field beside the one that orders.
    const filled = Object.entries(records).map(([key, record]) => [key, { ...record, filled: 1 }]);
    await set(writer.at('ordered'), Object.fromEntries(filled));
    // Another client, so that the answer is the server's and not the writer's own copy.
    const reader = await connect(backend, pablo);
    const found: (string | null)[] = [];
    // `forEach` goes through the children in the order of the query, which the plain object from
    // `val()` would not keep.
    (await get(query(reader.at('ordered'), ...constraints))).forEach((child) => {
      found.push(child.key);
    });
    expect(found).toEqual(keys);
  });
});

test('two clients that count at the same time lose nothing', async () => {
  const clients = [await connect(backend, alma), await connect(backend, pablo)];
  // The first run finds null and counts from 0. The accented text is part of the hash that guards
  // a transaction, so client and server must encode it alike.
  const add = (value: { n: number; of: string } | null) => ({ n: (value?.n ?? 0) + 1, of: 'ñandú' });
  // Two clients with four transactions each make eight. A run based on an outdated value must be
  // refused and repeated; a lost one would leave the counter below 8.
  const runs = clients.flatMap((client) => [1, 2, 3, 4].map(() => runTransaction(client.at('counter'), add)));
  await Promise.all(runs);
  expect((await get(clients[0].at('counter/n'))).val()).toBe(8);
});

test('the server sets its own time and sums', async () => {
  const client = await connect(backend, alma);
  await set(client.at('sum'), { n: 2 });
  // The client sends instructions, not results: the server adds 3 to the stored 2 and fills in its
  // own clock.
  await update(client.at('sum'), { n: increment(3), time: serverTimestamp() });
  const { n, time } = (await get((await connect(backend, pablo)).at('sum'))).val();
  expect(n).toBe(5);
  expect(Math.abs(Date.now() - time)).toBeLessThan(5000);
});

test('a message longer than one frame arrives whole', async () => {
  const client = await connect(backend, alma);
  // That makes 80,000 characters but 100,000 bytes in UTF-8, as "ñ" takes two, so a mix-up of the
  // two lengths would show.
  const text = 'ñ12 '.repeat(20_000);
  await set(client.at('long'), text);
  expect((await get((await connect(backend, pablo)).at('long'))).val()).toBe(text);
});

test('without a sign-in nothing can be read or written', async () => {
  const client = await connect(backend);
  await expect(get(client.at('Categorias'))).rejects.toThrow(/denied/);
  await expect(set(client.at('Categorias'), null)).rejects.toThrow(/denied/i);
});

test('a live read ends with the session that was allowed to make it', async () => {
  const client = await connect(backend, alma);
  // The first snapshot signs the client out. The server then ends the read, and the client passes
  // the error to the third argument, which resolves the promise.
  const ended = new Promise((resolve) =>
    onValue(client.at('Categorias'), () => client.auth.signOut(), resolve),
  );
  expect(String(await ended)).toMatch(/denied/);
});

describe('faults on demand', () => {
  const fault = (body: object) =>
    fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(body) });

  test('a refused write is rolled back on the client, the next one goes through', async () => {
    const client = await connect(backend, alma);
    await set(client.at('fault/a'), 1);
    const seen: unknown[] = [];
    onValue(client.at('fault/a'), (snapshot) => seen.push(snapshot.val()));
    await until(() => expect(seen).toEqual([1]));
    await fault({ kind: 'write', match: 'fault', mode: 'refuse', times: 1 });
    // The update starts at the root, so the fault can only match through the path in the key.
    await expect(update(client.at(), { 'fault/a': 2 })).rejects.toThrow(/denied/i);
    // The client shows its own 2 at once and goes back to 1 when the refusal arrives.
    expect(seen).toEqual([1, 2, 1]);
    await set(client.at('fault/a'), 3);
  });

  test('reads come late or never, until the faults are cleared', async () => {
    const client = await connect(backend, alma);
    await fault({ kind: 'read', match: 'Regiones', mode: 'delay', ms: 150, times: 1 });
    const start = Date.now();
    await get(client.at('Regiones'));
    // Slightly less than the 150 ms asked for, as timers are not exact to the millisecond.
    expect(Date.now() - start).toBeGreaterThan(140);
    // Without `times` this fault stays until the DELETE below.
    await fault({ kind: 'read', match: 'Regiones', mode: 'drop' });
    const late = new Promise((resolve) => setTimeout(resolve, 100, 'no answer'));
    // A dropped read never settles, so the timer has to win the race.
    expect(await Promise.race([get(client.at('Regiones')), late])).toBe('no answer');
    await fetch(`${backend.url}/faults`, { method: 'DELETE' });
    expect((await get((await connect(backend, alma)).at('Regiones'))).exists()).toBe(true);
  });
});
