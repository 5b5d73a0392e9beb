/*
 * Checks the backend from outside, mostly through the Firebase client SDK and otherwise by plain
 * HTTP and raw WebSockets. One backend in memory serves the whole file and is reset before each
 * test, so the tests can share demo accounts without building on each other's changes. Each
 * `connect` gives a client of its own, signed in if an address is passed, which lets a test play
 * several people or devices at once.
 */
import { once } from 'node:events';
import http from 'node:http';
import {
  createUserWithEmailAndPassword,
  deleteUser,
  sendPasswordResetEmail,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  updateEmail,
  updatePassword,
  updateProfile,
  verifyBeforeUpdateEmail,
} from 'firebase/auth';
import { get, onDisconnect, onValue, runTransaction, set } from 'firebase/database';
import { deleteObject, getDownloadURL, ref, uploadBytes, uploadBytesResumable } from 'firebase/storage';
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import WebSocket from 'ws';
import { settings } from '../src/settings';
import { until } from '../test/until';
import { type Backend, startBackend } from './server';
import { connect } from './testClient';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
beforeEach(async () => {
  await fetch(`${backend.url}/reset`, { method: 'POST' });
});
afterAll(() => backend.stop());

const alma = 'activo@example.com';
const json = async (path: string) => (await fetch(`${backend.url}/${path}`)).json();

describe('accounts', () => {
  // A wrong password and an unknown address get the same code, so this answer does not tell which
  // of the two was wrong.
  test.each([
    { email: alma, password: 'wrong!', code: 'auth/invalid-credential' },
    { email: 'nobody@example.com', password: 'tarvelio', code: 'auth/invalid-credential' },
  ])('$email with "$password" is refused', async ({ email, password, code }) => {
    const { auth } = await connect(backend);
    await expect(signInWithEmailAndPassword(auth, email, password)).rejects.toMatchObject({ code });
  });

  // The capitals in the first case show that addresses are compared without regard to case: it
  // collides with the demo account in small letters.
  test.each([
    { email: 'ACTIVO@example.com', password: 'tarvelio', code: 'auth/email-already-in-use' },
    { email: 'no address', password: 'tarvelio', code: 'auth/invalid-email' },
    { email: 'new@example.com', password: 'short', code: 'auth/weak-password' },
  ])('no account for $email with "$password"', async ({ email, password, code }) => {
    const { auth } = await connect(backend);
    await expect(createUserWithEmailAndPassword(auth, email, password)).rejects.toMatchObject({ code });
  });

  test('a new account keeps its profile, and its new password counts', async () => {
    const { auth } = await connect(backend);
    const { user } = await createUserWithEmailAndPassword(auth, 'new@example.com', 'first-one');
    await updateProfile(user, { displayName: 'Nora' });
    await updatePassword(user, 'second-one');
    await user.getIdToken(true);
    // A second client has nothing cached, so the name and the uid it shows must come from the
    // backend.
    const again = await connect(backend);
    await signInWithEmailAndPassword(again.auth, 'new@example.com', 'second-one');
    expect(again.auth.currentUser).toMatchObject({ uid: user.uid, displayName: 'Nora' });
    await expect(signInWithEmailAndPassword(auth, 'new@example.com', 'first-one')).rejects.toThrow();
  });

  test('what the service does not do, it refuses', async () => {
    const { auth, at } = await connect(backend, alma);
    const user = auth.currentUser!;
    // Settled together instead of awaited one by one, so a call that wrongly succeeds shows up by
    // its place in the list.
    const refusals = await Promise.allSettled([
      deleteUser(user),
      updateEmail(user, 'other@example.com'),
      verifyBeforeUpdateEmail(user, 'other@example.com'),
      updateProfile(user, { photoURL: 'photo.png' }),
      onDisconnect(at('Categorias')).remove(),
    ]);
    expect(refusals.map(({ status }) => status)).toEqual(refusals.map(() => 'rejected'));
  });

  test('the link in the reset mail sets a new password, once', async () => {
    const { auth } = await connect(backend);
    await expect(sendPasswordResetEmail(auth, 'nobody@example.com')).rejects.toMatchObject({
      code: 'auth/user-not-found',
    });
    await sendPasswordResetEmail(auth, alma);
    const [{ link, to }] = await json('mails');
    expect(to).toBe(alma);
    const send = (password: string) =>
      fetch(link, { method: 'POST', body: new URLSearchParams({ password }) });
    // The short password is refused without using up the link, `brand-new` uses it up, and
    // `too-late` changes nothing. The replies are not looked at; the sign-in below proves the
    // outcome.
    await send('short');
    await send('brand-new');
    await send('too-late');
    await signInWithEmailAndPassword(auth, alma, 'brand-new');
  });

  test('a session can be carried on with a custom token', async () => {
    const { customToken } = await (await connect(backend, alma)).call('rendererRequestLogAuth');
    const { auth } = await connect(backend);
    await signInWithCustomToken(auth, String(customToken));
    expect(auth.currentUser?.email).toBe(alma);
    await expect(signInWithCustomToken(auth, `${customToken}x`)).rejects.toThrow();
  });
});

describe('files', () => {
  // The SDK sends a resumable upload of up to 256 KiB (262144 bytes) in a single request; 700000
  // bytes make it use the protocol with several pieces.
  test.each([
    { how: 'at once', send: uploadBytes, size: 1000 },
    { how: 'in pieces', send: uploadBytesResumable, size: 700_000 },
  ])('uploaded $how come back as they were', async ({ send, size }) => {
    const { storage } = await connect(backend, alma);
    // Runs 0, 7, 14 and so on, and wraps at index 37 (259 % 256 = 3). In 256 steps it meets every
    // byte value, so a detour through text would show.
    const bytes = Uint8Array.from({ length: size }, (_, index) => (index * 7) % 256);
    // Slash, space and `ñ` in the name have to survive the encoding in the address.
    const place = ref(storage, `media/año 1/${size}.jpg`);
    await send(place, bytes, { contentType: 'image/jpeg' });
    const response = await fetch(await getDownloadURL(place));
    expect(response.headers.get('content-type')).toBe('image/jpeg');
    expect(Buffer.from(await response.arrayBuffer()).equals(Buffer.from(bytes))).toBe(true);
  });

  test('are written once, and removed only by whoever uploaded them', async () => {
    const [own, others] = [await connect(backend, alma), await connect(backend, 'nuevo@example.com')].map(
      ({ storage }) => ref(storage, 'receipt'),
    );
    await uploadBytes(own, Uint8Array.of(1));
    const refusal = { code: 'storage/unauthorized' };
    await expect(uploadBytes(others, Uint8Array.of(2))).rejects.toMatchObject(refusal);
    // Not even the owner may write again, and the size takes this attempt through the resumable
    // way as well.
    await expect(uploadBytesResumable(own, new Uint8Array(700_000))).rejects.toMatchObject(refusal);
    await expect(deleteObject(others)).rejects.toMatchObject(refusal);
    const address = await getDownloadURL(own);
    expect(await (await fetch(address)).text()).toBe('\x01');
    await deleteObject(own);
    expect((await fetch(address)).status).toBe(404);
  });

  // Types that a browser could run as a page are served as plain bytes instead; the third puts one
  // behind an image type in a list.
  test.each(['text/html', 'image/svg+xml', 'image/png,text/html'])(
    'of type %s are no pages',
    async (contentType) => {
      const place = ref((await connect(backend, alma)).storage, 'page');
      await uploadBytes(place, Buffer.from('<script></script>'), { contentType });
      const { headers } = await fetch(await getDownloadURL(place));
      expect(headers.get('content-type')).toBe('application/octet-stream');
    },
  );

  test('need a sign-in to be uploaded', async () => {
    const { storage } = await connect(backend);
    await expect(uploadBytes(ref(storage, 'a'), new Uint8Array(1))).rejects.toMatchObject({
      code: 'storage/unauthorized',
    });
  });
});

describe('saveMemberData', () => {
  // `User name` counts as no name: the second call may replace it with `Nora`, and the third, with
  // the same words and a null phone, takes nothing away. The fourth shows that real values, once
  // stored, are not overwritten.
  test('fills what is missing and keeps what is stored', async () => {
    const { auth, call, member } = await connect(backend);
    const { user } = await createUserWithEmailAndPassword(auth, 'new@example.com', 'password');
    const save = (data: object) => call('saveMemberData', { uid: user.uid, email: user.email, ...data });
    await save({ name: 'User name', phone: null });
    await save({ name: 'Nora', phone: '+525500000099' });
    await save({ name: 'User name', phone: null });
    await save({ name: 'Other', phone: '1' });
    const stored = { email: 'new@example.com', name: 'Nora', phone: '+525500000099' };
    expect((await get(member(user.uid))).val()).toEqual(stored);
  });
});

describe('push messages', () => {
  const message = {
    title: 'Hola',
    body: 'Texto',
    appProcessId: 'p',
    appProcessParams: { a: 1 },
    displayNotification: true,
  };

  // Plays a phone that listens for pushes under its token. The notification is JSON inside JSON,
  // hence the second parse; `background` lies outside it and is added to the record.
  const device = (token: string) => {
    const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/push?token=${token}`);
    const received: { title: string; background?: boolean }[] = [];
    socket.on('message', (text) => {
      const { data, background } = JSON.parse(text.toString());
      received.push({ ...JSON.parse(data.notificationParams), background });
    });
    return {
      received,
      close: () => socket.close(),
      opened: new Promise((resolve) => socket.on('open', resolve)),
    };
  };

  test('reach a device at once, or when it is back', async () => {
    const { call } = await connect(backend, alma);
    await call('rendererUpdateCloudMessageToken', { messageToken: 'phone' });
    const send = (title: string) =>
      call('generateCloudMessage', { ...message, title, targetUserEmail: alma });
    // The token is registered, so there is somewhere to send to although no phone is connected;
    // the message waits.
    expect(await send('while away')).toEqual({ success: true, noTokensToSend: false });

    const phone = device('phone');
    await until(() => expect(phone.received).toHaveLength(1));
    expect(phone.received[0]).toMatchObject({ title: 'while away', background: true, appId: settings.appId });
    await send('at once');
    await until(() => expect(phone.received).toHaveLength(2));
    // Equal but for the title and the missing `background`, which marks a message that had to
    // wait.
    expect(phone.received[1]).toEqual({ ...phone.received[0], title: 'at once', background: undefined });
    phone.close();
  });

  test('no longer reach a device that somebody else has signed in on', async () => {
    // The order counts: the second person registers the same token and so takes the device over
    // from Alma.
    for (const email of [alma, 'pendiente@example.com']) {
      const { call } = await connect(backend, email);
      await call('rendererUpdateCloudMessageToken', { messageToken: 'shared' });
    }
    const phone = device('shared');
    await phone.opened;
    const { call } = await connect(backend, alma);
    const reply = await call('generateCloudMessage', { ...message, targetUserUid: 'demo-activo' });
    expect(reply).toEqual({ success: true, noTokensToSend: true });
    const administrator = await connect(backend, 'admin@example.com');
    // The message to all serves as an end mark: had the one for Alma reached this phone, its title
    // `Hola` would stand in the list as well.
    await administrator.call('generateCloudMessage', { ...message, title: 'to all', sendToAll: true });
    await until(() => expect(phone.received.map(({ title }) => title)).toEqual(['to all']));
    phone.close();
  });

  test('go to nobody unless somebody is named, and need a sender', async () => {
    const { call } = await connect(backend, alma);
    expect(await call('generateCloudMessage', message)).toMatchObject({ success: false });
    const anonymous = await connect(backend);
    const sending = anonymous.call('generateCloudMessage', { ...message, sendToAll: true });
    await expect(sending).rejects.toMatchObject({ code: 'functions/unauthenticated' });
    // Two ways of refusing: sending without a sign-in throws, while registering a token answers
    // normally with an `errorCode`.
    expect(await anonymous.call('rendererUpdateCloudMessageToken', { messageToken: 'x' })).toMatchObject({
      errorCode: 'NO_USER_AUTHENTICATED',
    });
    expect(await json('messages')).toEqual([]);
  });
});

test('the search index follows the request, on the server', async () => {
  const { call } = await connect(backend, alma);
  const run = (id: string) =>
    call('executeAppProcess', { appProcessId: 'appp_4Ucd65UnprxaUAJzcMJMBT', entryVars: { id } });
  expect(await run('demo-activo')).toEqual({ callbackKey: 'Exito' });
  expect(await json('search-index')).toMatchObject({ 'demo-activo': { Nombre: 'Alma' } });
  // As a member of every object, this name would answer with the backend's whole store.
  const unknown = call('executeAppProcess', { appProcessId: 'constructor' });
  await expect(unknown).rejects.toMatchObject({ code: 'functions/not-found' });
});

// A foreign `Origin` means a page of another site, a foreign `Host` a name from outside that leads
// to this machine. Both are turned away, whatever the `Authorization` header says.
test.each([{ Origin: 'https://example.com' }, { Host: 'foreign.example' }])(
  '%o gets nothing',
  async (foreign) => {
    const headers = { ...foreign, Authorization: 'Bearer owner' };
    for (const [method, path] of [
      ['GET', '.json'],
      ['POST', 'reset'],
    ]) {
      const [response] = await once(
        http.request(`${backend.url}/${path}`, { method, headers }).end(),
        'response',
      );
      expect(response.statusCode).toBe(403);
    }
    const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/.ws?v=5`, { headers });
    // `ws` reports a refused handshake as an error event; 401 is its answer when `verifyClient`
    // returns false.
    expect(String(await once(socket, 'error'))).toMatch(/401/);
  },
);

test('a write answers with what was sent, and nothing that is stored', async () => {
  // An empty change at the root: answering with the stored state would hand out the whole
  // database.
  expect(await (await fetch(`${backend.url}/.json`, { method: 'PATCH', body: '{}' })).json()).toEqual({});
});

test.each([
  ['no JSON', Buffer.from('hello, there')],
  ['no request', Buffer.from('{"t":"d"}')],
  ['no text', Buffer.of(0xff)],
])('a message that is %s closes its own connection alone', async (_, bytes) => {
  const other = await connect(backend, alma);
  const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/.ws?v=5`);
  await once(socket, 'open');
  // Sent as a text frame, in which the single byte 0xff is not valid UTF-8; that case fails in the
  // WebSocket layer, the other two in the handling of the message.
  socket.send(bytes, { binary: false });
  await once(socket, 'close');
  expect((await get(other.at('Regiones'))).exists()).toBe(true);
});

test.each([
  ['cita-3', 'Confirmada'],
  ['gone', undefined],
])('the rules let a transaction on the appointment %s come to its end', async (id, status) => {
  const { at } = await connect(backend, alma);
  // The first try runs on the device's copy, which holds nothing yet.
  const { snapshot } = await runTransaction(
    at(`Citas/${id}`),
    (now) => now && { ...now, Status: 'Confirmada' },
  );
  // Returning null for null keeps the transaction going, where undefined would abort it. For
  // `cita-3` the backend then supplies the real value and the function runs again; for `gone` null
  // is the truth and stays.
  expect(snapshot.val()?.Status).toBe(status);
});

test('whoever waits at a free key is not shown the appointment that is booked there', async () => {
  const [stranger, client] = [
    await connect(backend, alma),
    await connect(backend, 'cliente-ana@example.com'),
  ];
  const seen: unknown[] = [];
  const ended = new Promise((resolve) =>
    onValue(stranger.at('Citas/next'), (now) => seen.push(now.val()), resolve),
  );
  // The listener must have seen the empty key first; otherwise the booking could come before the
  // listening.
  await until(() => expect(seen).toEqual([null]));
  await set(client.at('Citas/next'), { 'Usuario id': 'cliente-ana', 'Profesional id': 'demo-sinhorario' });
  // The booking names Alma neither as client nor as professional, so her listener is cancelled
  // with an error, which `onValue` passes to its third argument.
  expect(String(await ended)).toMatch(/denied/);
  expect(seen).toEqual([null]);
});

test.each([
  { kind: 'callable', match: 'saveMemberData', mode: 'refuse', code: 'functions/permission-denied' },
  { kind: 'callable', match: 'saveMemberData', mode: 'drop', code: 'functions/internal' },
])('a callable fails on demand: $mode', async ({ code, ...fault }) => {
  const { call } = await connect(backend, alma);
  // `times: 1` uses the fault up at the first call, so the identical second call goes through.
  await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify({ ...fault, times: 1 }) });
  await expect(call('saveMemberData', { uid: 'demo-activo' })).rejects.toMatchObject({ code });
  await call('saveMemberData', { uid: 'demo-activo' });
});

test('an address is found by its words, by its id and by a point near it', async () => {
  const find = async (includedRegionCodes: string[]) => {
    const body = JSON.stringify({ input: 'amsterdam hipo', includedRegionCodes });
    return (await fetch(`${backend.url}/v1/places:autocomplete`, { method: 'POST', body })).json();
  };
  const { suggestions } = await find(['mx']);
  expect(suggestions).toHaveLength(1);
  const { placeId, text } = suggestions[0].placePrediction;
  // The field mask limits the reply to these two fields, and `toEqual` would fail on any further
  // one.
  const headers = { 'X-Goog-FieldMask': 'formattedAddress,location' };
  const details = await (await fetch(`${backend.url}/v1/places/${placeId}`, { headers })).json();
  const { latitude: lat, longitude: lng } = details.location;
  expect(details).toEqual({ formattedAddress: text.text, location: { latitude: lat, longitude: lng } });
  const { results } = await json(`maps/api/geocode/json?&latlng=${lat},${lng}&key=x`);
  expect(results[0].formatted_address).toBe(text.text);
  // With another country there is no `suggestions` key at all, not an empty list.
  expect(await find(['pe'])).toEqual({});
  // The space after the comma (`%20`) has to be accepted in a pair of coordinates.
  const { rows } = await json(
    `maps/api/distancematrix/json?origins=19.4189,-99.1607&destinations=${lat},%20${lng}`,
  );
  expect(rows[0].elements[0].distance.value).toBeGreaterThan(1000);
  expect(rows[0].elements[0].distance.value).toBeLessThan(3000);
});
