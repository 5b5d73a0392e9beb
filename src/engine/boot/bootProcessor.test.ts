/*
 * Runs whole starts of the engine against a local backend, with memory stores and small fakes in
 * place of the device. preparePhone builds one phone, and its boot function does what a launch
 * does: buildBootProcessor first, then enterAsMember on the processor that came out. The start
 * cases go through start, which sets up faults and stored data before booting. The sign-out cases
 * use the phone itself, because they boot it again to see what a later launch finds.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { password } from '../../../local-backend/demo';
import type { Fault } from '../../../local-backend/faults';
import { startBackend } from '../../../local-backend/server';
import { callStep } from '../../../test/engine/steps';
import { buildMemoryStore } from '../../../test/memoryStore';
import { until } from '../../../test/until';
import type { Notifications, SocialSignIn } from '../../platform/contracts';
import { connectFirebase, noMessaging } from '../../platform/firebase/connectFirebase';
import { settings } from '../../settings';
import { createAppStore } from '../core/store/store';
import { buildCallableLogout } from '../functions/account/logout';
import { appTokensKey } from '../functions/account/sessionTokens';
import { markTokenAsMembers } from '../functions/push/formerToken';
import { buildBootProcessor } from './bootProcessor';
import { enterAsMember } from './enterAsMember';

const { appId, projectId } = settings;
let count = 0;

/** A phone on which the approved demo account is signed in, or nobody. */
async function preparePhone({ isSignedIn = true, deleteToken = noMessaging.deleteToken } = {}) {
  const backend = await startBackend({ port: 0 });
  // The counter gives each phone its own connection name, such as "boot 1" and "boot 2", since
  // several are made in one run.
  count += 1;
  const messaging = { ...noMessaging, deleteToken };
  const firebase = connectFirebase({ backendUrl: backend.url, name: `boot ${count}`, messaging });
  onTestFinished(async () => {
    // The client closes before the backend that it talks to stops.
    await firebase.close();
    await backend.stop();
  });
  if (isSignedIn) await firebase.auth().signInWithEmailAndPassword('activo@example.com', password);

  // The fakes add a line here on each call, so a repeated clean-up shows up as a repeated entry.
  const ended: string[] = [];
  const device = {
    firebase,
    keyValueStore: buildMemoryStore(),
    secureStore: buildMemoryStore(),
    notifications: { cancelAll: async () => void ended.push('notifications') } as Notifications,
    socialSignIn: { signOut: async () => void ended.push('outside sessions') } as SocialSignIn,
  };
  const alerts: string[] = [];
  // Each call is a new launch on the same phone: the store and the processor are new, while both
  // memory stores and the Firebase session carry over.
  const boot = async () => {
    const processor = await buildBootProcessor({
      ...device,
      store: createAppStore({ appId, projectId, buildOrders: {}, storage: device.keyValueStore }),
      functionDefinitions: {},
      alert: (title) => alerts.push(title),
      platformOS: 'android',
      getLanguageLocale: () => 'es-MX',
    })(appId);
    onTestFinished(processor.destroy);
    await enterAsMember({ ...device, appId, projectId, processor });
    return processor;
  };
  return { ...device, backend, alerts, ended, boot };
}

async function start({
  fault,
  localData,
  isSignedIn,
}: {
  fault?: Fault;
  localData?: string;
  isSignedIn?: boolean;
}) {
  const { backend, keyValueStore, alerts, boot } = await preparePhone({ isSignedIn });
  // The fault is set after preparePhone has signed in, so it hits the start and not the sign-in.
  // Local data likewise has to be stored before boot reads it.
  if (fault) await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });
  if (localData) await keyValueStore.set(`dbLocalStorage:${appId}`, localData);
  const { root } = await boot();
  return { alerts, name: root.userInfo?.name, localData: root.localStorage.getData() };
}

/**
 * The refused read below matches this path, which leaves the processor without a user and so leads
 * to the alert.
 */
const members = `projects/${projectId}/apps/${appId}/members`;

// The settings of outside SDKs are for members only. When reading them fails, the boot warns only
// if somebody is signed in.
test('a start without a user warns of nothing', async () => {
  const warn = vi.spyOn(console, 'warn');
  await start({ isSignedIn: false });
  expect(warn).not.toHaveBeenCalled();
});

// With nobody signed in the name is null, not undefined: a userInfo still exists, so no alert is
// due. In the two fault cases userInfo is missing, the name is undefined and the alert appears.
// Damaged local data counts as empty and stays silent.
test.each([
  { what: 'a signed-in user', name: 'Alma Muestra', localData: '{"filtro":"hoy"}', kept: { filtro: 'hoy' } },
  { what: 'nobody signed in', isSignedIn: false, name: null },
  { what: 'damaged local data', name: 'Alma Muestra', localData: '{"filtro"' },
  {
    what: 'a user record that is refused',
    fault: { kind: 'read', match: members, mode: 'refuse' } as const,
    alerts: ['No pudimos cargar tus datos'],
  },
  {
    what: 'a backend that never answers',
    fault: { kind: 'read', match: '', mode: 'drop' } as const,
    alerts: ['No pudimos cargar tus datos'],
  },
])('the start ends with $what', async ({ name, kept = {}, alerts = [], ...conditions }) => {
  expect(await start(conditions)).toEqual({ name, localData: kept, alerts });
});

test('local data that cannot be read at a start stay on the device', async () => {
  const { keyValueStore, boot } = await preparePhone();
  const kept = '{"filtro":"hoy"}';
  await keyValueStore.set(`dbLocalStorage:${appId}`, kept);
  // Each read of this store now rejects, so the boot hands on undefined instead of an empty
  // record.
  const read = vi.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('The storage is locked'));
  const { root } = await boot();
  // As each change of page does.
  root.cleanListeners();
  // This change may live in memory only. Written to the device, it would replace data that was
  // never read.
  root.localStorage.update({ orden: 'hora' });
  expect(root.localStorage.getData()).toEqual({ orden: 'hora' });
  // The real read has to be back before the next line can look at what is stored.
  read.mockRestore();
  expect(await keyValueStore.get(`dbLocalStorage:${appId}`)).toBe(kept);
});

type Phone = Awaited<ReturnType<typeof preparePhone>>;

const signOut = async (phone: Phone) => {
  const processor = await phone.boot();
  const { outcomes } = await callStep(buildCallableLogout(), {}, { processor });
  expect(outcomes).toEqual([['successProcess']]);
};

// While the app runs, the processor's onLoggedOut starts the clean-up. After a sign-out with the
// app closed, the boot itself starts it, on finding no current user but a token still marked as a
// member's.
test.each<[string, (phone: Phone) => Promise<unknown>]>([
  ['a step', signOut],
  ['the service', (phone) => phone.boot().then(phone.firebase.auth().signOut)],
  ['the service while the app is closed', (phone) => phone.firebase.auth().signOut().then(phone.boot)],
])('a session that is ended by %s leaves nothing on the device', async (_, end) => {
  const deleteToken = vi.fn(async () => {});
  const phone = await preparePhone({ deleteToken });
  // Without this mark the boot in the third case would see nothing to clean up.
  await markTokenAsMembers(phone.keyValueStore);
  await phone.secureStore.set(appTokensKey, JSON.stringify({ [appId]: 'a', other: 'b' }));

  await end(phone);
  // leaveDevice doesn't wait for its parts, so the test polls until the token is deleted.
  await until(() => expect(deleteToken).toHaveBeenCalledOnce());
  expect(await phone.secureStore.get(appTokensKey)).toBe('{"other":"b"}');
  // The next start finds nothing left to do.
  await phone.boot();
  // One entry of each kind after two or more launches shows that the clean-up ran once.
  expect(phone.ended).toEqual(['notifications', 'outside sessions']);
});

// leaveDevice catches and logs the rejected deletion, so the step still ends in successProcess.
test('without a connection to the push service people can still sign out', async () => {
  await signOut(await preparePhone({ deleteToken: () => Promise.reject(new Error('offline')) }));
});
