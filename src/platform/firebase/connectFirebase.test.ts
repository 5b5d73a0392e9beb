/*
 * Runs connectFirebase and the local messaging against a local backend started for these tests.
 * One connection, signed in once beforehand, serves most of them; the mail test opens its own. The
 * push test changes shared state: it flips isInBackground and replaces the messaging connection,
 * so afterAll closes whichever is current.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from '../../../local-backend/server';
import { buildMemoryStore } from '../../../test/memoryStore';
import { until } from '../../../test/until';
import { dataRoot, settings } from '../../settings';
import type { PushMessage } from '../contracts';
import { connectFirebase } from './connectFirebase';
import { connectLocalMessaging } from './localMessaging';

let backend: Backend;
let isInBackground = false;
let messaging: ReturnType<typeof connectLocalMessaging>;
let firebase: ReturnType<typeof connectFirebase>;

/** The app is started again on the same device: what it stores stays. */
const storage = buildMemoryStore();
/**
 * The flag is passed as a function, so that a later change counts for a connection that is already
 * open.
 */
const connectMessaging = () =>
  connectLocalMessaging({ backendUrl: backend.url, storage, isInBackground: () => isInBackground });

/** The device's latest line to the push service. A message is sent only once it is open, or closed. */
let pushLine: WebSocket | undefined;
class WatchedSocket extends WebSocket {
  constructor(url: string) {
    super(url);
    if (url.includes('/push')) pushLine = this;
  }
}

beforeAll(async () => {
  // Replaced before anything connects, or the first push line would go unwatched.
  vi.stubGlobal('WebSocket', WatchedSocket);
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
  // JSON.stringify reads the getters of authUser and drops its functions, getIdToken among them.
  // The order of the keys counts here too.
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

test('the mail for a new password is asked for in Spanish', async () => {
  const languages: unknown[] = [];
  // A bare server takes the backend's place, because only the header of the request matters.
  const service = createServer(({ headers }, response) => {
    languages.push(headers['x-firebase-locale']);
    response.end('{}');
  }).listen(0, '127.0.0.1');
  await once(service, 'listening');
  const { port } = service.address() as AddressInfo;
  // Firebase refuses a second app with the same name but other options, and the one from beforeAll
  // is still open.
  const { auth, close } = connectFirebase({ backendUrl: `http://127.0.0.1:${port}`, name: 'mails' });
  await auth().sendPasswordResetEmail('activo@example.com');
  expect(languages).toEqual(['es']);
  await close();
  service.close();
});

test('a live read follows the writes until it is stopped', async () => {
  const reference = firebase.database().ref(`${dataRoot}/Horarios/demo-activo/Probe`);
  const seen: unknown[] = [];
  const listener = reference.on('value', (snapshot) => seen.push(snapshot.val()));
  await reference.set({ a: 1 });
  await reference.update({ b: 2 });
  reference.off('value', listener);
  await reference.remove();
  // The empty path is reported as null, which the filter drops. The update merges into what set
  // wrote, so the second value holds both keys.
  expect(seen.filter(Boolean)).toEqual([{ a: 1 }, { a: 1, b: 2 }]);
});

test('refused and impossible writes reject', async () => {
  const others = firebase.database().ref('users/somebody-else');
  await expect(others.set({ name: 'x' })).rejects.toThrow(/permission_denied/i);
  // The client throws on undefined before it sends anything. The async wrapper around set turns
  // that into a rejection; without it the throw would escape before expect could look at a
  // promise.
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
  await until(() => expect(pushLine?.readyState).toBe(WebSocket.OPEN));
  await send('one');
  await until(() => expect(received).toEqual([['open', 'one']]));
  isInBackground = true;
  await send('two');
  // Waits for 'two' before the flag goes back, or the message could be counted as reaching the
  // open app.
  await until(() => expect(received).toHaveLength(2));
  isInBackground = false;
  messaging.close();
  await until(() => expect(pushLine?.readyState).toBe(WebSocket.CLOSED));
  // Sent while the device has no line. It has to arrive after the next connection, and through the
  // background handler, although isInBackground is false again by then.
  await send('three');
  messaging = connectMessaging();
  // The handlers were registered on the closed connection; the new one starts without them.
  listen();
  await until(() =>
    expect(received).toEqual([
      ['open', 'one'],
      ['behind', 'two'],
      ['behind', 'three'],
    ]),
  );
});
