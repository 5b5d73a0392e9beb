/*
 * Runs the database steps against a local backend through a Firebase client, so that paths,
 * filters and refusals are tried on a running database. The backend, the sign-in and the core are
 * set up once; before each test the same two appointments are stored again, and after it the
 * listeners are removed. `call` hands a step a root with just the members given there. The tests
 * compare outcomes in their order, stored records or log lines.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { openRules } from '../../../../local-backend/database/rules';
import { type Backend, startBackend } from '../../../../local-backend/server';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import { until } from '../../../../test/until';
import { connectFirebase } from '../../../platform/firebase/connectFirebase';
import { dataRoot, settings } from '../../../settings';
import { databaseCore } from '../../core/backend/databaseCore';
import type { UnknownRecord } from '../../core/model';
import type { FunctionType } from '../contract';
import { deleteDataDB } from './deleteDataDB';
import { getDataDB } from './getDataDB';
import { setDataDB } from './setDataDB';
import { setDataDbDirect } from './setDataDbDirect';

const own = { 'Profesional id': 'demo-activo', Status: 'Confirmada' };
const appointments = { c1: own, c2: { 'Profesional id': 'somebody else' } };

let backend: Backend;
let firebase: ReturnType<typeof connectFirebase>;
let core: ReturnType<typeof databaseCore>;

beforeAll(async () => {
  backend = await startBackend({ port: 0, rules: openRules });
  firebase = connectFirebase({ backendUrl: backend.url, name: 'database steps' });
  await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  core = databaseCore({ database: firebase.database(), getDatabaseCache: () => [] });
});
/**
 * Steps name their paths from "Citas" on, while this reference adds the root itself; both must
 * lead to the same records.
 */
const stored = () => firebase.database().ref(`${dataRoot}/Citas`);
beforeEach(() => stored().set(appointments));
afterEach(() => core.cleanListeners());
afterAll(async () => {
  await firebase.close();
  await backend.stop();
});

/**
 * Passing undefined takes the project of the settings, as a default parameter does, so undefined
 * can't stand for an app without a project.
 */
const call = (
  type: FunctionType,
  inputs: UnknownRecord,
  projectId: string | undefined = settings.projectId,
) =>
  callStep(type, inputs, {
    root: { databaseCore: core, getProjectId: () => projectId, isInDevelopment: false },
  });

/**
 * Asks the backend to refuse one matching read or write. The test has to use the refusal up, or a
 * refused write would hit the `set` before the next test.
 */
const refuse = (kind: 'read' | 'write') =>
  fetch(`${backend.url}/faults`, {
    method: 'POST',
    body: JSON.stringify({ kind, match: 'Citas', mode: 'refuse', times: 1 }),
  });

/**
 * A failed read reports its fault first and then `onEnd` without a value; a read that succeeds
 * hands `onEnd` the same value again.
 */
const failedRead = (message: unknown): Outcome[] => [
  ['errorProcess', message],
  ['onEnd', undefined],
];
const byProfessional = { pathOnDb: ['Citas'], orderBy: 'Profesional id' };

// An absent value gives null, but `anyOf` with no values gives an empty object. The reads of
// `anyOf` end in one result, so a repeated value adds no second record, and a wrong path reports
// one failure rather than one for each value.
test.each<[string, UnknownRecord, Outcome[]]>([
  [
    'a value',
    { pathOnDb: ['Citas', 'c1', 'Status'] },
    [
      ['successProcess', 'Confirmada'],
      ['onEnd', 'Confirmada'],
    ],
  ],
  [
    'nothing',
    { pathOnDb: ['Citas', 'c9'] },
    [
      ['onNoData', null],
      ['onEnd', null],
    ],
  ],
  [
    'the records that fit the filter',
    { ...byProfessional, filter: 'demo-activo' },
    [
      ['successProcess', { c1: own }],
      ['onEnd', { c1: own }],
    ],
  ],
  [
    'nobody’s records for an empty text',
    { ...byProfessional, filter: '' },
    [
      ['onNoData', null],
      ['onEnd', null],
    ],
  ],
  [
    'the records with any of the values, also when one stands there twice',
    { ...byProfessional, anyOf: ['demo-activo', 'somebody else', 'demo-activo'] },
    [
      ['successProcess', appointments],
      ['onEnd', appointments],
    ],
  ],
  [
    'nothing for no values',
    { ...byProfessional, anyOf: [] },
    [
      ['onNoData', {}],
      ['onEnd', {}],
    ],
  ],
  [
    'nothing for several values at a wrong path, and fails once',
    { ...byProfessional, pathOnDb: ['Citas#'], anyOf: ['demo-activo', 'somebody else'] },
    failedRead(expect.stringContaining('Citas#')),
  ],
  [
    'nothing for values without the field to compare',
    { pathOnDb: ['Citas'], anyOf: ['demo-activo'] },
    failedRead('orderBy is required when the filter is in use'),
  ],
  [
    'nothing without the filter’s value',
    { ...byProfessional, filter: undefined },
    failedRead('The filter has no value'),
  ],
  [
    'nothing without the field to compare',
    { pathOnDb: ['Citas'], filter: 'demo-activo' },
    failedRead('orderBy is required when the filter is in use'),
  ],
  [
    'nothing for a missing id: the path would lead to all records',
    { pathOnDb: ['Citas', undefined] },
    failedRead('The path has missing, null or empty values: /Citas/undefined'),
  ],
])('reads %s', async (_, inputs, outcomes) => {
  expect((await call(getDataDB, inputs)).outcomes).toEqual(outcomes);
});

test('a refused read ends too', async () => {
  await refuse('read');
  const { outcomes } = await call(getDataDB, { pathOnDb: ['Citas', 'c1'] });
  expect(outcomes).toEqual(failedRead(expect.stringMatching(/denied/i)));
});

test('a live read answers at each change', async () => {
  const { outcomes } = await call(getDataDB, { pathOnDb: ['Citas', 'c1', 'Status'], isRealTime: true });
  // The first two outcomes belong to the value found at the start, so they are cut off below; the
  // removal must add a second pair.
  await stored().child('c1').remove();
  await until(() =>
    expect(outcomes.slice(2)).toEqual([
      ['onNoData', null],
      ['onEnd', null],
    ]),
  );
});

const wrongPaths = 'Paths must not have undefined, null or empty values. These paths are wrong: \n ';

// The last member of an update is the value, and those before it form the path. In the first row 0
// is a valid part, and the database gives back the numbered key as a list: ["x"]. In the second
// row the good update isn't stored either, because one wrong path stops them all. `deleteDataDB`
// takes a single path instead, and `setDataDbDirect` takes its path as one text.
test.each<{ type: FunctionType; inputs: UnknownRecord; outcomes: Outcome[]; changes?: UnknownRecord }>([
  {
    type: setDataDB,
    inputs: {
      updates: [
        ['Citas', 'c1', { Status: 'Cancelada' }],
        ['Citas', 'c3', 0, 'x'],
      ],
    },
    outcomes: [['sucessProcess'], ['onEnd']],
    changes: { c1: { ...own, Status: 'Cancelada' }, c3: ['x'] },
  },
  {
    type: setDataDB,
    inputs: {
      updates: [
        ['Citas', 'c1', 'x'],
        ['Citas', '', 'x'],
        ['Citas', undefined, 'Status', 'x'],
      ],
    },
    outcomes: [['errorProcess', `${wrongPaths}/Citas/\n/Citas/undefined/Status`], ['onEnd']],
  },
  {
    type: setDataDB,
    inputs: { updates: [] },
    outcomes: [['errorProcess', 'No information to update'], ['onEnd']],
  },
  {
    type: setDataDB,
    inputs: { updates: 'x' },
    outcomes: [['errorProcess', 'Update instructions should be an array'], ['onEnd']],
  },
  {
    type: deleteDataDB,
    inputs: { updates: ['Citas', 'c1'] },
    outcomes: [['sucessProcess']],
    changes: { c1: undefined },
  },
  {
    type: deleteDataDB,
    inputs: { updates: ['Citas', ''] },
    outcomes: [['errorProcess', 'The path has missing, null or empty values: /Citas/']],
  },
  {
    type: setDataDbDirect,
    inputs: { path: 'Citas/c1/Status', data: 'x' },
    outcomes: [['success', 'x']],
    changes: { c1: { ...own, Status: 'x' } },
  },
  {
    type: setDataDbDirect,
    inputs: { path: 'Citas/c1', data: null },
    outcomes: [['success', null]],
    changes: { c1: undefined },
  },
  { type: setDataDbDirect, inputs: { path: 'Citas/', data: null }, outcomes: [['error']] },
  { type: setDataDbDirect, inputs: { path: 'Citas/c1' }, outcomes: [['onNoData']] },
])('$type.name $inputs', async ({ type, inputs, outcomes, changes }) => {
  expect((await call(type, inputs)).outcomes).toEqual(outcomes);
  // `toEqual` passes over undefined members, so `c1: undefined` in a row means that the record
  // must be gone.
  expect((await stored().once('value')).val()).toEqual({ ...appointments, ...changes });
});

test.each<[FunctionType, UnknownRecord, Outcome[], withoutProject: Outcome[]]>([
  [
    setDataDB,
    { updates: [['Citas', 'c1', 'x']] },
    [['errorProcess', expect.any(Error)], ['onEnd']],
    [['errorProcess', 'setDataDB: No projectId found on app'], ['onEnd']],
  ],
  [
    deleteDataDB,
    { updates: ['Citas', 'c1'] },
    [['errorProcess']],
    [['errorProcess', 'deleteDataDb: No projectId found on app']],
  ],
  [
    setDataDbDirect,
    { path: 'Citas/c1', data: 'x' },
    [['error']],
    [['error', 'setDataDbDirect: No projectId found on app']],
  ],
])('a refused write is no success', async (type, inputs, outcomes, withoutProject) => {
  await refuse('write');
  // This call uses up the refusal; the next one fails at the missing project, so neither may
  // change the records.
  expect((await call(type, inputs)).outcomes).toEqual(outcomes);
  expect((await call(type, inputs, '')).outcomes).toEqual(withoutProject);
  expect((await stored().once('value')).val()).toEqual(appointments);
});

// This fault rejects the call instead of reaching `errorProcess`, though the first update is well
// formed.
test('an update that is no list stops the step before anything is written', async () => {
  await expect(call(setDataDB, { updates: [['Citas', 'c1', 'x'], 'Citas/c1'] })).rejects.toThrow(
    'Invalid updateInstruction Citas/c1',
  );
});

const status = ['Citas', 'c1', 'Status'];
/**
 * `onlyIf` has the shape of an update, but its last member is the value that must be stored at
 * present, or a list of allowed ones. "Confirmada" is in this list, so the condition holds for c1.
 */
const finish = { updates: [[...status, 'Concluida']], onlyIf: [[...status, ['Programada', 'Confirmada']]] };

// The array in the second row has no index 1, which methods such as `forEach` pass over; its path
// must still show the gap as undefined. In the third row "Confirmada" is stored where "Programada"
// is asked for, which gives `onChanged` rather than `errorProcess`.
test.each<[string, UnknownRecord, Outcome]>([
  [
    'only absent values',
    { updates: [['Citas', 'c1', { a: undefined }]] },
    ['errorProcess', new Error('No information to update')],
  ],
  [
    'a hole in its path',
    { updates: [Object.assign(['Citas'], { 2: 'Status', 3: 'x' })] },
    ['errorProcess', expect.stringContaining('/Citas/undefined/Status')],
  ],
  [
    'a condition that fails',
    { ...finish, onlyIf: [[...status, 'Programada']] },
    ['onChanged', expect.any(Error)],
  ],
  [
    'a condition on a record that is gone',
    { ...finish, onlyIf: [['Citas', 'c9', 'Status', 'Confirmada']] },
    ['onChanged', expect.any(Error)],
  ],
])('a write with %s stores nothing', async (_, inputs, outcome) => {
  expect((await call(setDataDB, inputs)).outcomes).toEqual([outcome, ['onEnd']]);
  expect((await stored().once('value')).val()).toEqual(appointments);
});

// The stored status is among the allowed ones, so the refusal can't be put down to a change and
// must reach `errorProcess`.
test('a refusal is no change where the condition still holds', async () => {
  await refuse('write');
  expect((await call(setDataDB, finish)).outcomes).toEqual([['errorProcess', expect.any(Error)], ['onEnd']]);
});

// In the log, … takes the place of the path or field name from the inputs, while outcomes
// elsewhere name the whole path.
test.each<[FunctionType, UnknownRecord, reason: string]>([
  [setDataDB, { updates: [['Citas', 'c1', { Nota: undefined }]] }, 'No information to update'],
  [getDataDB, { pathOnDb: ['Citas', undefined] }, 'The path has missing, null or empty values: …'],
  [deleteDataDB, { updates: ['Citas', ''] }, 'The path has missing, null or empty values: …'],
  [setDataDB, { updates: [['Citas', 'c1', { 'Ana.Ruiz': 1 }]] }, "… can't be the name of a field"],
])('a failure is logged with its reason, and nobody’s words', async (type, inputs, reason) => {
  const log = vi.spyOn(console, 'info').mockReturnValue();
  await call(type, inputs);
  expect(log.mock.calls).toEqual([[`step: ${reason}`]]);
  log.mockRestore();
});
