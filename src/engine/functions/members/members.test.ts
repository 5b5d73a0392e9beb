import { afterAll, beforeEach, expect, test } from 'vitest';
import { openRules } from '../../../../local-backend/database/rules';
import { startBackend } from '../../../../local-backend/server';
import { startEngine } from '../../../../test/engine/startEngine';
import type { Outcome } from '../../../../test/engine/steps';
import { setTimeLimits } from '../../../../test/timeLimits';
import { dataRoot, settings } from '../../../settings';
import type { FunctionType } from '../contract';
import { setDataDB } from '../data/setDataDB';
import { getAllUsers } from './getAllUsers';
import { getAppUsers } from './getAppUsers';
import { getDataFromOtherUser } from './getDataFromOtherUser';
import { getUserOtherApp } from './getUserOtherApp';
import { setOtherUserCustomData } from './setOtherUserCustomData';
import { setUserCustomData } from './setUserCustomData';
import { updateAuthInfo } from './updateAuthInfo';
import { updateDataFromOtherUser } from './updateDataFromOtherUser';

const backend = await startBackend({ port: 0, rules: openRules });
const engine = await startEngine({ backendUrl: backend.url });
const auth = engine.root.firebase.auth();
afterAll(async () => {
  await engine.stop();
  await backend.stop();
});

const uid = 'demo-nuevo';
const nadia = { name: 'Nadia', customData: { status: 'activo', region: 'Norte' } };
const eva = { name: 'Eva', phone: '55', customData: { region: 'Sur' } };
const secrets = { hashedPassword: 'x', cloudMessagingTokens: { token: true } };

const apps = (init: RequestInit) =>
  fetch(`${backend.url}/projects/${settings.projectId}/apps.json`, {
    ...init,
    headers: { authorization: 'Bearer owner' },
  }).then((response) => response.json());

beforeEach(async () => {
  await auth.signInWithEmailAndPassword('nuevo@example.com', 'tarvelio');
  const members = { [uid]: nadia, eva: { ...eva, ...secrets } };
  const body = { [settings.appId]: { members }, clients: { members: { eva: members.eva } } };
  await apps({ method: 'PUT', body: JSON.stringify(body) });
});

const error = (message: string) => expect.objectContaining({ message });
const incomplete = { message: 'All entry vars are required.' };
const wrongField = error('You can only modify the name, phone and photoURL');

test.each<[type: FunctionType, inputs: object, outcome: Outcome]>([
  [getDataFromOtherUser, { userId: 'eva' }, ['successProcess', eva]],
  [getDataFromOtherUser, { userId: 'nobody' }, ['successProcess', {}]],
  [getDataFromOtherUser, { userId: 'eva/customData' }, ['errorProcess', expect.any(Error)]],
  [getDataFromOtherUser, {}, ['errorProcess', expect.any(Error)]],
  [getUserOtherApp, { appId: 'clients', userId: 'eva' }, ['successProcess', eva]],
  [getUserOtherApp, { appId: 'clients', userId: 'nobody' }, ['errorProcess', 'No user found']],
  [getUserOtherApp, { appId: 'clients', userId: '   ' }, ['errorProcess', 'Empty userId']],
  [getUserOtherApp, { appId: 'clients', userId: 'a/b' }, ['errorProcess', 'Invalid userId a/b']],
  [getUserOtherApp, { appId: 5, userId: 'eva' }, ['errorProcess', 'Invalid appId 5']],
  [getAllUsers, {}, ['successProcess', { [uid]: nadia, eva }]],
  [getAppUsers, { targetAppId: 'clients' }, ['successProcess', { eva }]],
  [getAppUsers, { targetAppId: 'empty' }, ['successProcess', {}]],
  [getAppUsers, { targetAppId: '' }, ['errorProcess', error('Invalid targetAppId ')]],
])('%o reads %o', async (type, inputs, outcome) => {
  expect((await engine.call(type, { ...inputs })).outcomes).toEqual([outcome]);
});

test.each<[type: FunctionType, inputs: object, changed: object]>([
  [
    setUserCustomData,
    { key: 'status', value: 'pendiente' },
    { customData: { ...nadia.customData, status: 'pendiente' } },
  ],
  [setUserCustomData, { key: 'status' }, { customData: { region: 'Norte' } }],
  [updateAuthInfo, { key: 'phone', value: 55 }, { phone: 55 }],
  [updateAuthInfo, { key: 'name', value: 'Ana' }, { name: 'Ana' }],
])('%o stores %o, and later steps read it', async (type, inputs, changed) => {
  const { outcomes } = await engine.call(type, { ...inputs });
  expect(outcomes[0]).toEqual(['then']);
  const stored = await apps({ method: 'GET' });
  expect(stored[settings.appId].members[uid]).toEqual({ ...nadia, ...changed });
  expect(engine.root.userInfo).toMatchObject(changed);
});

test.each<[type: FunctionType, inputs: object, app: string, changed: object]>([
  [
    setOtherUserCustomData,
    { key: 'region', value: 0, userId: 'eva' },
    settings.appId,
    { customData: { region: 0 } },
  ],
  [
    setOtherUserCustomData,
    { key: 'region', value: 'Este', userId: 'eva', appId: 'clients' },
    'clients',
    { customData: { region: 'Este' } },
  ],
  [
    updateDataFromOtherUser,
    { key: 'name', value: 'Eva Paz', userId: 'eva' },
    settings.appId,
    { name: 'Eva Paz' },
  ],
])('%o stores %o', async (type, inputs, app, changed) => {
  expect((await engine.call(type, { ...inputs })).outcomes).toEqual([['successProcess']]);
  expect((await apps({ method: 'GET' }))[app].members.eva).toEqual({ ...eva, ...secrets, ...changed });
});

test.each<[type: FunctionType, inputs: object, outcomes: Outcome[]]>([
  [setUserCustomData, { key: 5 }, [['error', error('Invalid key when setting user custom data [5]')]]],
  // Either would replace all custom data.
  [setUserCustomData, { key: '', value: 1 }, [['error', expect.any(Error)]]],
  [setUserCustomData, { key: '/', value: 1 }, [['error', expect.any(Error)]]],
  [setUserCustomData, { key: 'a.b', value: 1 }, [['error', expect.any(Error)]]],
  [updateAuthInfo, { key: 'email', value: 'a' }, [['error', wrongField], ['finally']]],
  [updateAuthInfo, { key: 5 }, [['error', 'Invalid key to modify 5'], ['finally']]],
  // The app could not read such a record at its next start.
  [updateAuthInfo, { key: 'name', value: 5 }, [['error', expect.any(Error)], ['finally']]],
  [updateAuthInfo, { key: 'photoURL', value: { a: 1 } }, [['error', expect.any(Error)], ['finally']]],
  [setOtherUserCustomData, { key: 'a', value: null, userId: 'eva' }, [['errorProcess', incomplete]]],
  [setOtherUserCustomData, { key: 'a', value: 1, userId: 'eva/x' }, [['errorProcess', incomplete]]],
  [
    setOtherUserCustomData,
    { key: 'a', value: 1, userId: 'eva', appId: 'a/b' },
    [['errorProcess', incomplete]],
  ],
  [updateDataFromOtherUser, { key: 'phone', value: 0, userId: 'eva' }, [['errorProcess', incomplete]]],
  [updateDataFromOtherUser, { key: 'email', value: 'a', userId: 'eva' }, [['errorProcess', wrongField]]],
])('%o refuses %o', async (type, inputs, outcomes) => {
  const before = await apps({ method: 'GET' });
  expect((await engine.call(type, { ...inputs })).outcomes).toEqual(outcomes);
  expect(await apps({ method: 'GET' })).toEqual(before);
});

test('a write without an answer is waiting, and has its outcome when the answer comes', async () => {
  const fault = {
    kind: 'write',
    match: `projects/${settings.projectId}/apps`,
    mode: 'delay',
    ms: 200,
    times: 1,
  };
  await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });
  setTimeLimits({ change: 50 });
  const { outcomes } = await engine.call(setUserCustomData, { key: 'status', value: 'late' });
  expect(outcomes).toEqual([['onWaiting'], ['then']]);
  expect(engine.root.userInfo?.customData).toMatchObject({ status: 'late' });
});

test('the own record and the app’s data change together, or neither does', async () => {
  const change = {
    updates: [['Horarios', 'ana', 'duracion', '30']],
    member: { customData: { duracion: '30' } },
  };
  const stored = async () => [
    (await engine.firebase.database().ref(`${dataRoot}/Horarios/ana/duracion`).once('value')).val(),
    engine.root.userInfo?.customData?.duracion,
  ];
  const fault = { kind: 'write', match: `projects/${settings.projectId}/apps`, mode: 'refuse', times: 1 };
  await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });
  await engine.call(setDataDB, change);
  expect(await stored()).toEqual([null, undefined]);
  await engine.call(setDataDB, change);
  expect(await stored()).toEqual(['30', '30']);
});

test('whoever is not signed in has no data to write', async () => {
  await auth.signOut();
  const refusal: Outcome = ['notLoggedIn', { message: 'No user logged in' }];
  const { outcomes } = await engine.call(setUserCustomData, { key: 'status' });
  expect(outcomes).toEqual([refusal]);
  expect((await engine.call(updateAuthInfo, { key: 'name' })).outcomes).toEqual([refusal, ['finally']]);
});
