import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from '../../../local-backend/server';
import { dataRoot, settings } from '../../settings';
import type { PushMessage } from '../contracts';
import { connectFirebase } from './connectFirebase';
import { connectLocalMessaging } from './localMessaging';

let backend: Backend;
let isInBackground = false;
let messaging: ReturnType<typeof connectLocalMessaging>;
let firebase: ReturnType<typeof connectFirebase>;

/** The app is started again on the same device: what it stores stays. */
const stored = new Map<string, string>();
const storage = {
  get: async (key: string) => stored.get(key) ?? null,
  set: async (key: string, value: string) => void stored.set(key, value),
  remove: async (key: string) => void stored.delete(key),
};
const connectMessaging = () =>
  connectLocalMessaging({ backendUrl: backend.url, storage, isInBackground: () => isInBackground });

beforeAll(async () => {
  globalThis.WebSocket ??= WebSocket as unknown as typeof globalThis.WebSocket;
  backend = await startBackend({ port: 0 });
  messaging = connectMessaging();
  firebase = connectFirebase({ backendUrl: backend.url, name: 'platform', messaging });
  await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
});
afterAll(async () => {
  messaging.close();
  await firebase.close();
  await backend.stop();
});

test('a user written as JSON carries the profile and no token', () => {
  const text = JSON.stringify(firebase.auth().currentUser);
  expect(Object.keys(JSON.parse(text))).toEqual([
    'uid',
    'email',
    'displayName',
    'phoneNumber',
    'photoURL',
    'emailVerified',
    'providerData',
  ]);
});

test('a live read follows the writes until it is stopped', async () => {
  const reference = firebase.database().ref(`${dataRoot}/Horarios/demo-activo/Probe`);
  const seen: unknown[] = [];
  const listener = reference.on('value', (snapshot) => seen.push(snapshot.val()));
  await reference.set({ a: 1 });
  await reference.update({ b: 2 });
  reference.off('value', listener);
  await reference.remove();
  expect(seen.filter(Boolean)).toEqual([{ a: 1 }, { a: 1, b: 2 }]);
});

test('refused and impossible writes reject', async () => {
  const others = firebase.database().ref('users/somebody-else');
  await expect(others.set({ name: 'x' })).rejects.toThrow(/permission_denied/i);
  await expect(others.set({ name: undefined })).rejects.toThrow('undefined');
});

test('messages reach the open app, the one behind, and the one that was closed', async () => {
  const received: [string, string | undefined][] = [];
  const listen = () => {
    const note = (where: string) => (message: PushMessage) =>
      received.push([where, JSON.parse(message.data?.notificationParams ?? '').title]);
    messaging.onMessage(note('open'));
    messaging.setBackgroundMessageHandler(async (message) => void note('behind')(message));
  };
  const { appId, projectId } = settings;
  const call = (name: string, payload: object) =>
    firebase.functions().httpsCallable(name)({ appId, projectId, ...payload });
  const send = async (title: string) => {
    const uid = firebase.auth().currentUser?.uid;
    await call('generateCloudMessage', { targetUserUid: uid, title, body: '', appProcessId: 'x' });
  };

  listen();
  await call('rendererUpdateCloudMessageToken', { messageToken: await messaging.getToken() });
  await send('one');
  await expect.poll(() => received).toEqual([['open', 'one']]);
  isInBackground = true;
  await send('two');
  await expect.poll(() => received).toHaveLength(2);
  isInBackground = false;
  messaging.close();
  await new Promise((resolve) => setTimeout(resolve, 50));
  await send('three');
  messaging = connectMessaging();
  listen();
  await expect
    .poll(() => received)
    .toEqual([
      ['open', 'one'],
      ['behind', 'two'],
      ['behind', 'three'],
    ]);
});
