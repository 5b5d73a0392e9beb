import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { Fault } from '../../../../local-backend/faults';
import { startBackend } from '../../../../local-backend/server';
import { startEngine } from '../../../../test/engine/startEngine';
import type { Outcome } from '../../../../test/engine/steps';
import { buildMemoryStore } from '../../../../test/memoryStore';
import { noMessaging } from '../../../platform/firebase/connectFirebase';
import { settings } from '../../../settings';
import type { FunctionType } from '../contract';
import { openRemote } from './openRemote';
import { pushNotificationRequestPermission } from './pushNotificationRequestPermission';
import { renewCloudMessagingToken } from './registerCloudMessagingToken';
import { sendPush } from './sendPush';
import { triggerAppProcess } from './triggerAppProcess';

const { appId, projectId } = settings;
let isAllowed = true;
let isRegistered = true;
let token = 'device';
const messaging = {
  ...noMessaging,
  requestPermission: async () => isAllowed,
  hasPermission: async () => isAllowed,
  registerDevice: async () => {
    isRegistered = true;
  },
  getToken: async () => {
    if (!isRegistered) throw new Error('not registered yet');
    return token;
  },
};
const notifications = { requestPermission: async () => {} } as never;

const backend = await startBackend({ port: 0 });
const engine = await startEngine({ backendUrl: backend.url, messaging });
const auth = engine.root.firebase.auth();
const register = (keyValueStore = buildMemoryStore()) =>
  engine.call(pushNotificationRequestPermission({ notifications, keyValueStore }));
const fullStore = { ...buildMemoryStore(), set: () => Promise.reject(new Error('disk is full')) };

beforeAll(async () => {
  await auth.signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  await register();
});
afterEach(() => fetch(`${backend.url}/faults`, { method: 'DELETE' }));
afterAll(async () => {
  await engine.stop();
  await backend.stop();
});

const lastMessage = async () => (await (await fetch(`${backend.url}/messages`)).json()).at(-1);
const strike = (fault: Fault) =>
  fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });

const targetAppId = {
  appId,
  appProcessId: 'openChat',
  appProcessParams: { 'id profesional': { source: 'currentUserId' }, absent: { source: 'self' } },
};
const target = { targetAppId, targetUserUid: 'demo-activo' };
const request = { projectId, appId, appProcessId: 'openChat', targetUserUid: 'demo-activo' };

test.each<[type: FunctionType, inputs: object, outcome: Outcome, message: object]>([
  [
    sendPush,
    { ...target, title: 'Nuevo mensaje', body: '', vibrate: true },
    ['onSuccess'],
    {
      ...request,
      title: 'Nuevo mensaje',
      body: '',
      displayNotification: true,
      vibrate: true,
      sendToAll: false,
    },
  ],
  [
    sendPush,
    { ...target, title: '', body: `${'ñ'.repeat(499)}😀${'ñ'.repeat(1400)}` },
    ['onSuccess'],
    { body: 'ñ'.repeat(499) },
  ],
  [openRemote, target, ['onSuccess'], { ...request, displayNotification: false, isOpenRemote: true }],
  [triggerAppProcess, target, ['success'], { ...request, displayNotification: false, sendToAll: false }],
])('%o reaches the user with the values of the sending device', async (type, inputs, outcome, message) => {
  expect(await engine.call(type, { ...inputs })).toEqual({ outcomes: [outcome], alerts: [] });
  const sent = await lastMessage();
  expect(sent).toMatchObject({
    ...message,
    devices: 1,
    appProcessParams: { 'id profesional': 'demo-activo' },
  });
  // The push service refuses a message in which a picture's address is null.
  expect(JSON.stringify(sent)).not.toContain('null');
});

const push = { ...target, title: 'Aviso', body: 'Hola' };
const nobody = { targetAppId, title: 'Aviso', body: 'Hola' };

test.each<[type: FunctionType, inputs: object, message: string]>([
  [sendPush, { ...push, targetAppId: { appId } }, 'Invalid targetAppId param'],
  [
    sendPush,
    { ...push, targetAppId: { ...targetAppId, appProcessParams: { a: 1 } } },
    'Invalid targetAppId param',
  ],
  [sendPush, { ...push, targetUserEmail: null }, 'Invalid target user email'],
  [sendPush, { ...push, targetUserUid: 5 }, 'Invalid target user uid'],
  [sendPush, { ...push, title: undefined }, 'Invalid notification title'],
  [sendPush, { ...push, body: 5 }, 'Invalid notification body'],
  [sendPush, { ...push, androidVisibility: 'Public' }, 'Invalid android visibility'],
  [sendPush, { ...push, largeIconUrl: 5 }, 'Invalid android largeIconUrl'],
  [sendPush, { ...push, bigPictureUrl: 5 }, 'Invalid android bigPictureUrl'],
  // A missing client id must not become a message to everybody.
  [sendPush, nobody, 'No target user'],
  [sendPush, { ...nobody, targetUserUid: '' }, 'No target user'],
  [openRemote, { ...target, targetAppId: { appId } }, 'Invalid targetAppId param'],
  [openRemote, nobody, 'No target user'],
  [
    openRemote,
    { targetAppId, targetUserUid: 'demo-nuevo' },
    'The target user doesn`t have tokens to send a push notification.',
  ],
  [triggerAppProcess, {}, 'Invalid target config undefined'],
  [triggerAppProcess, { targetAppId: { appId: '' } }, 'Invalid appId '],
  [triggerAppProcess, { targetAppId: { appId } }, 'Invalid appProcessId undefined'],
  [triggerAppProcess, nobody, 'No target user'],
])('%o refuses %o', async (type, inputs, message) => {
  const before = await lastMessage();
  const { outcomes, alerts } = await engine.call(type, { ...inputs });
  expect(outcomes).toEqual([[type === triggerAppProcess ? 'error' : 'onError', message]]);
  expect(alerts).toEqual(type === triggerAppProcess ? [[message]] : []);
  if (!message.includes('tokens')) expect(await lastMessage()).toEqual(before);
});

test.each([sendPush, openRemote, triggerAppProcess])('%o tells that the service refused', async (type) => {
  await strike({ kind: 'callable', match: 'generateCloudMessage', mode: 'refuse' });
  const [[outcome, reason]] = (await engine.call(type as FunctionType, push)).outcomes;
  expect(outcome).toMatch(/error/i);
  expect(String(reason)).toContain('PERMISSION_DENIED');
});

test.each([
  { what: 'one that its system has yet to register', isKnown: false },
  { what: 'a full phone, which keeps no mark', store: fullStore },
])('a device gets messages: $what', async ({ isKnown = true, store }) => {
  isRegistered = isKnown;
  const send = vi.spyOn(engine.root.cloud, 'rendererUpdateCloudMessageToken').mockClear();
  expect(await register(store)).toEqual({ outcomes: [['success']], alerts: [] });
  expect(send).toHaveBeenCalledWith({ appId, projectId, messageToken: 'device' });
});

test('upon a return to the front the device is registered only where something has changed', async () => {
  const send = vi.spyOn(engine.root.cloud, 'rendererUpdateCloudMessageToken');
  const { processor } = engine;
  const renew = async () => {
    send.mockClear();
    await renewCloudMessagingToken({ appId, projectId, processor, keyValueStore: buildMemoryStore() });
    return send.mock.calls.map(([{ messageToken }]) => messageToken);
  };
  await register();
  expect(await renew()).toEqual([]);

  token = 'changed';
  isAllowed = false;
  expect(await renew()).toEqual([]);
  isAllowed = true;
  await strike({ kind: 'callable', match: 'rendererUpdateCloudMessageToken', mode: 'refuse' });
  expect(await renew()).toEqual(['changed']);
  await fetch(`${backend.url}/faults`, { method: 'DELETE' });
  expect(await renew()).toEqual(['changed']);
  expect(await renew()).toEqual([]);
});

test.each<{ what: string; before: () => unknown; outcome: Outcome; alerts: string[][] }>([
  {
    what: 'a user who says no',
    before: () => {
      isAllowed = false;
    },
    outcome: ['error', 'User has no permission to use cloud messaging'],
    alerts: [],
  },
  {
    what: 'a service that cannot be reached',
    before: () => strike({ kind: 'callable', match: 'rendererUpdateCloudMessageToken', mode: 'refuse' }),
    outcome: ['success'],
    alerts: [],
  },
  { what: 'nobody signed in', before: () => auth.signOut(), outcome: ['success'], alerts: [] },
])('asking for messages with $what', async ({ before, outcome, alerts }) => {
  await before();
  expect(await register()).toEqual({ outcomes: [outcome], alerts });
  isAllowed = true;
});
