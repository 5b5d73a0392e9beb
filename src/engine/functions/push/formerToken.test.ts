import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { callStep } from '../../../../test/engine/steps';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { MessagingService } from '../../../platform/contracts';
import { noMessaging } from '../../../platform/firebase/connectFirebase';
import { deleteFormerToken, hasFormerToken, markTokenAsFormer } from './formerToken';
import { pushNotificationRequestPermission } from './pushNotificationRequestPermission';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A phone whose member has signed out. Its push service takes a minute over each deletion. */
async function signedOutPhone() {
  const store = buildMemoryStore();
  const phone = { isOnline: false, token: 'former' as string | undefined, registered: [] as unknown[] };
  const messaging: MessagingService = {
    ...noMessaging,
    getToken: async () => {
      phone.token ??= 'fresh';
      return phone.token;
    },
    deleteToken: async () => {
      if (!phone.isOnline) throw new Error('offline');
      await new Promise((done) => setTimeout(done, 60_000));
      phone.token = undefined;
    },
  };
  await markTokenAsFormer(store);
  return { phone, store, messaging };
}

test('the token of a sign-out without a connection is deleted once there is one', async () => {
  const { phone, store, messaging } = await signedOutPhone();
  void deleteFormerToken(store, messaging);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(await hasFormerToken(store)).toBe(true);

  phone.isOnline = true;
  await vi.runAllTimersAsync();
  expect([phone.token, await hasFormerToken(store)]).toEqual([undefined, false]);
});

test('the next member gets a fresh token, and no late deletion takes it', async () => {
  const { phone, store, messaging } = await signedOutPhone();
  void deleteFormerToken(store, messaging);
  await vi.advanceTimersByTimeAsync(1000);

  phone.isOnline = true;
  const root = {
    firebase: { messaging: () => messaging },
    cloud: {
      rendererUpdateCloudMessageToken: async (sent: { messageToken: string }) =>
        void phone.registered.push(sent.messageToken),
    },
  };
  const device = { keyValueStore: store, notifications: { requestPermission: async () => {} } };
  const asking = callStep(pushNotificationRequestPermission(device as never), {}, { root: root as never });
  await vi.runAllTimersAsync();
  expect((await asking).outcomes).toEqual([['success']]);
  expect(phone).toMatchObject({ token: 'fresh', registered: ['fresh'] });
});
