/*
 * Checks how session tokens are kept for each app in one shared record of the secure store. A fake
 * cloud hands out the token, and a memory store shows what was written.
 */
import { expect, test } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { FirebaseServices } from '../../../platform/contracts';
import { appTokensKey, getAppToken, removeAppToken, saveClientAppTokenInPreviewer } from './sessionTokens';

/**
 * `auth` is handed out by reference, so a test can change the user while a token is being
 * requested.
 */
const cloudGiving = (
  customToken: string,
  auth: { currentUser: object | null } = { currentUser: { uid: 'u1' } },
) =>
  ({
    auth: () => auth,
    functions: () => ({ httpsCallable: () => async () => ({ data: { customToken } }) }),
  }) as unknown as FirebaseServices;

test('an app gets its token back, and the other apps keep theirs', async () => {
  const store = buildMemoryStore();
  // Awaited one after the other, since each save reads the whole record and writes it back with
  // its own token added.
  await saveClientAppTokenInPreviewer(store, cloudGiving('one'))({ appId: 'app_1' });
  await saveClientAppTokenInPreviewer(store, cloudGiving('two'))({ appId: 'app_2' });
  expect(await getAppToken(store)('app_1')).toBe('one');
  await removeAppToken(store)('app_1');
  expect(await getAppToken(store)('app_1')).toBeUndefined();
  expect(await getAppToken(store)('app_2')).toBe('two');
});

test('without a token nothing is written', async () => {
  const store = buildMemoryStore();
  await saveClientAppTokenInPreviewer(store, cloudGiving(''))({ appId: 'app_1' });
  expect(await store.get(appTokensKey)).toBeNull();
});

test('a token that comes after the sign-out is not kept', async () => {
  const store = buildMemoryStore();
  const auth: { currentUser: object | null } = { currentUser: { uid: 'u1' } };
  // Not awaited yet: the call has already noted the uid "u1" and is waiting for the cloud when the
  // user is cleared on the next line.
  const saving = saveClientAppTokenInPreviewer(store, cloudGiving('late', auth))({ appId: 'app_1' });
  auth.currentUser = null;
  await saving;
  // Null means that the key was never written, not even with an empty record.
  expect(await store.get(appTokensKey)).toBeNull();
});
