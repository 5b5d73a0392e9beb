/*
 * Checks the steps that read, write and delete the device's own data, mostly against a small store
 * kept in `data`. Writes pass through the real `updateLocalData`, so the tables show both what a
 * step reports and what is left afterwards. Listeners are only collected in `listeners`, and a
 * test calls them itself to play a later change. `beforeEach` renews both variables, which the
 * store reads at each call.
 */
import { beforeEach, expect, test } from 'vitest';
import { startEngine } from '../../../../test/engine/startEngine';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import type { LocalDataListener } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { updateLocalData } from '../../core/store/localData';
import type { FunctionType } from '../contract';
import { deleteAllDataLocal } from './deleteAllDataLocal';
import { deleteDataLocal } from './deleteDataLocal';
import { getDataLocal } from './getDataLocal';
import { setDataDbLocalDirect } from './setDataDbLocalDirect';
import { setDataLocal } from './setDataLocal';

let data: UnknownRecord | undefined;
let listeners: LocalDataListener[];
beforeEach(() => {
  data = { user: { name: 'Ana' }, 'no letters': {} };
  listeners = [];
});
const localStorage: RootProcessor['localStorage'] = {
  getData: () => data,
  // Replaces `data` with the result, so tests must read the variable again after a step.
  update: (updates) => {
    data = updateLocalData(data, updates);
  },
  clean: () => {
    data = undefined;
  },
  // The path is ignored: a listener stored here hears whatever the test hands it.
  addListener: ({ listener }) => listeners.push(listener),
  cleanListeners: () => {},
};
const call = (type: FunctionType, inputs: UnknownRecord) =>
  callStep(type, inputs, { root: { localStorage } });

const wrongPath = 'The path has missing, null or empty values: /user/undefined';

/**
 * The rows below share this one object. One row deletes the name and a later one expects 'Ana'
 * again, so an update must copy the record and not change it in place.
 */
const user = { name: 'Ana', age: 3 };

// The first two rows carry a wrong segment in two forms: an explicit undefined, and a hole at
// index 1. The last item is the value, so the second list has the path /user/undefined/name. Both
// must show the wrong place in the message and leave the data as it was.
test.each<{
  type: FunctionType;
  inputs: UnknownRecord;
  outcome: Outcome;
  kept: UnknownRecord | undefined;
  alert?: string[];
}>([
  ...[['user', undefined, 'lost'], Object.assign(['user'], { 2: 'name', 3: 'lost' })].map((instruction) => ({
    type: setDataLocal,
    inputs: { updates: [instruction] },
    outcome: ['errorProcess', expect.stringContaining('/user/undefined')] as Outcome,
    kept: { user },
  })),
  {
    type: setDataLocal,
    // A later value for the same path wins.
    inputs: { updates: ['Eva', 'Ida'].map((name) => ['user', 'name', name]) },
    outcome: ['successProcess'],
    kept: { user: { name: 'Ida', age: 3 } },
  },
  {
    type: setDataLocal,
    inputs: { updates: 'text' },
    outcome: ['errorProcess', 'Invalid update instructions'],
    kept: { user },
    alert: ['Invalid update instruction when setting local data', 'text'],
  },
  {
    type: setDataDbLocalDirect,
    inputs: { path: 'user/name', data: 'Eva' },
    outcome: ['successProcess'],
    kept: { user: { name: 'Eva', age: 3 } },
  },
  {
    type: setDataDbLocalDirect,
    inputs: { path: 'user/name' },
    outcome: ['successProcess'],
    kept: { user: { age: 3 } },
  },
  {
    type: setDataDbLocalDirect,
    inputs: { path: 5 },
    outcome: ['errorProcess', 'Invalid path'],
    kept: { user },
    alert: ['Invalid path to set data db local direct', '5'],
  },
  {
    type: setDataDbLocalDirect,
    inputs: { path: 'user/' },
    outcome: ['errorProcess', 'Invalid path'],
    kept: { user },
    alert: ['Invalid path to set data db local direct', 'user/'],
  },
  {
    type: deleteDataLocal,
    inputs: { updates: ['user', 'age'] },
    outcome: ['successProcess'],
    kept: { user: { name: 'Ana' } },
  },
  {
    type: deleteDataLocal,
    inputs: { updates: ['user', undefined] },
    outcome: ['error', wrongPath],
    kept: { user },
  },
  { type: deleteAllDataLocal, inputs: {}, outcome: ['success'], kept: undefined },
])('$type.name $inputs', async ({ type, inputs, outcome, kept, alert }) => {
  data = { user };
  // A row without `alert` also demands that the user was shown nothing.
  expect(await call(type, inputs)).toMatchObject({ outcomes: [outcome], alerts: alert ? [alert] : [] });
  expect(data).toEqual(kept);
});

// `onEnd` closes each read with the value as it was found: an empty record counts as no data, yet
// `onEnd` still receives {}.
test.each<[unknown[], Outcome[]]>([
  [
    ['user', 'name'],
    [
      ['successProcess', 'Ana'],
      ['onEnd', 'Ana'],
    ],
  ],
  [['no letters'], [['onNoData'], ['onEnd', {}]]],
  [['nobody'], [['onNoData'], ['onEnd', undefined]]],
  [
    ['user', undefined],
    [
      ['errorProcess', wrongPath],
      ['onEnd', undefined],
    ],
  ],
])('reading %j', async (pathOnLS, outcomes) => {
  expect((await call(getDataLocal, { pathOnLS })).outcomes).toEqual(outcomes);
  // Without `isRealTime`, a read must leave no listener behind.
  expect(listeners).toEqual([]);
});

// Plain objects inherit `constructor` from Object.prototype, so a lookup that followed the
// prototype chain would report `successProcess` with a function. This runs on a started engine,
// not on the store above.
test('a live read of "constructor" finds nothing that every record inherits', async () => {
  const engine = await startEngine();
  const { outcomes } = await engine.call(getDataLocal, { pathOnLS: ['constructor'], isRealTime: true });
  expect(outcomes.map(([name]) => name)).toEqual(['onNoData', 'onEnd']);
  await engine.stop();
});

test('a live read answers again', async () => {
  const { outcomes } = await call(getDataLocal, { pathOnLS: ['user', 'name'], isRealTime: true });
  await listeners[0]('Eva');
  // The first two outcomes belong to the read itself. `outcomes` has to be the list that reports
  // keep adding to after the step has returned.
  expect(outcomes.slice(2)).toEqual([
    ['successProcess', 'Eva'],
    ['onEnd', 'Eva'],
  ]);
});
