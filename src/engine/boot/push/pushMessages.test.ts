/*
 * Drives the push handling through a fake device and looks at which processes ran. The fakes keep
 * the listeners that `followPushMessages` registers, so a test can deliver a message, tap a
 * notification, bring the app to the front or open a page by calling them. Messages from the
 * background go through the real background handler into the same key-value store that the app
 * reads. `seen` gets one entry for each run: the client's name, or undefined when the process ran
 * without it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { prepareSteps } from '../../../../test/engine/steps';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { Notifications, PushMessage, ShownNotification } from '../../../platform/contracts';
import { noMessaging } from '../../../platform/firebase/connectFirebase';
import type { UnknownRecord } from '../../core/model';
import type { RouteRequest } from '../../core/processor/processorTypes';
import { markTokenAsFormer } from '../../functions/push/formerToken';
import { buildBackgroundMessageHandler, followPushMessages } from './pushMessages';

const target = { projectId: 'proj_1', appId: 'app_1', pushProcesses: ['openChat'] };

/**
 * The given fields win over the defaults. One given as undefined is dropped by `JSON.stringify`,
 * so the message arrives without it.
 */
const message = (params: UnknownRecord): PushMessage => ({
  data: {
    notificationParams: JSON.stringify({
      projectId: 'proj_1',
      appId: 'app_1',
      appProcessId: 'openChat',
      appProcessParams: { 'id cliente': 'Rosa' },
      ...params,
    }),
  },
});

/**
 * Starts the app on a fake device. Without `openPage` it is a fresh start, which holds processes
 * back until a page other than 'start' opens; with 'home' it counts as past the start at once.
 */
function startDevice({
  isSignedIn = true,
  keyValueStore = buildMemoryStore(),
  openPage = undefined as string | undefined,
  tellFirstTap = (_tap: (data: UnknownRecord) => void) => {},
} = {}) {
  // Never settles, so code that waits for the deletion does not get further during a test.
  const deleteToken = vi.fn(() => new Promise(() => {}));
  const shown: ShownNotification[] = [];
  // These do nothing until `followPushMessages` puts its listeners in their place.
  const device = {
    receive: (_message: PushMessage) => {},
    tap: (_data: UnknownRecord) => {},
    becomeActive: () => {},
    openPage: (_route: RouteRequest) => {},
    // Looks up `openPage` when called, so it reaches the listener registered later. 'home' is not
    // the initial page and so releases what is waiting.
    openFirstPage: () => device.openPage({ pageId: 'home' }),
  };
  const app = prepareSteps({
    steps: {
      open: { function: 'note', entryVars: { value: { source: 'pageInputData', subPath: 'id cliente' } } },
    },
    appProcesses: {
      openChat: { name: 'Nuevo mensaje', functions: ['open'] },
      deleteAccount: { name: 'Eliminar cuenta', functions: ['open'] },
    },
    pages: { start: { id: 'start', tag: 'page', initialPage: true } },
    root: {
      firebase: {
        auth: () => ({ currentUser: isSignedIn ? { uid: 'u1' } : null }),
        messaging: () => noMessaging,
      },
      routing: {
        getCurrentPageId: () => openPage,
        subscribe: (listener: typeof device.openPage) => {
          device.openPage = listener;
        },
      },
    } as never,
  });
  followPushMessages({
    processor: app.processor,
    functionDefinitions: app.functionDefinitions,
    target,
    keyValueStore,
    notificationChannel: 'channel',
    messaging: {
      deleteToken,
      onMessage: (listener: typeof device.receive) => {
        device.receive = listener;
        return () => {};
      },
    } as never,
    notifications: {
      createChannel: async () => {},
      show: async (notification) => void shown.push(notification),
      onOpened: (listener) => {
        device.tap = listener;
        // Lets a test send a tap while the app is still subscribing.
        tellFirstTap(listener);
        return () => {};
      },
    } as Partial<Notifications> as Notifications,
    appState: {
      onActive: (listener) => {
        device.becomeActive = listener;
        return () => {};
      },
    },
  });
  return {
    ...app,
    device,
    shown,
    deleteToken,
    // The id is written last and removed first, so null here means that no message is kept.
    getPendingId: () => keyValueStore.get('pushNotificationAppProcessId'),
    receiveInBackground: buildBackgroundMessageHandler(keyValueStore, target),
  };
}

/**
 * Showing and taking a message both wait for the store; this pause lets those promise chains
 * finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

afterEach(() => vi.restoreAllMocks());

// `[undefined]` means that the process ran without a name, `[]` that it did not run.
// 'deleteAccount' does exist in the app, so it is the list of push processes that keeps it from
// running.
test.each([
  { what: 'the right message', params: {}, seen: ['Rosa'] },
  { what: 'one without parameters', params: { appProcessParams: undefined }, seen: [undefined] },
  { what: 'one for another app', params: { appId: 'app_2' }, seen: [] },
  { what: 'one for another project', params: { projectId: 'proj_2' }, seen: [] },
  { what: 'one that names a process of another kind', params: { appProcessId: 'deleteAccount' }, seen: [] },
])('$what runs as it should, tapped or kept from the background', async ({ params, seen }) => {
  const tapped = startDevice();
  tapped.device.openFirstPage();
  tapped.device.receive(message({ ...params, displayNotification: true, title: 'Nuevo', body: 'Hola' }));
  await settle();
  // The notification appears in all five cases, since the app, project and process are checked
  // only at the tap.
  tapped.device.tap(tapped.shown[0].data);
  await settle();
  expect(tapped.seen).toEqual(seen);

  const resumed = startDevice();
  resumed.device.openFirstPage();
  await resumed.receiveInBackground(message(params));
  // Two looks in a row must give one run: they are queued, and the first removes the message
  // before the second reads. The later call shows that nothing comes back.
  resumed.device.becomeActive();
  resumed.device.becomeActive();
  await settle();
  resumed.device.becomeActive();
  await settle();
  expect(resumed.seen).toEqual(seen);
  expect(await resumed.getPendingId()).toBeNull();
});

test('each notification runs its own process', async () => {
  const { device, shown, seen } = startDevice();
  device.openFirstPage();
  for (const client of ['Rosa', 'Luis']) {
    device.receive(message({ displayNotification: true, appProcessParams: { 'id cliente': client } }));
  }
  await settle();
  // Only the first of two notifications is tapped. 'Rosa' shows that its data were not replaced by
  // those of the later one.
  device.tap(shown[0].data);
  await settle();
  expect(seen).toEqual(['Rosa']);
});

test('a later message never gets the parameters of an earlier one', async () => {
  const { device, receiveInBackground, seen } = startDevice();
  device.openFirstPage();
  await receiveInBackground(message({}));
  // This message has no parameters, so an empty record has to overwrite Rosa's. A single undefined
  // also shows that only the later message was kept.
  await receiveInBackground(message({ appProcessParams: undefined }));
  device.becomeActive();
  await settle();
  expect(seen).toEqual([undefined]);
});

test('a message that was kept in the background and is then tapped runs once', async () => {
  const { device, receiveInBackground, seen } = startDevice();
  device.openFirstPage();
  await receiveInBackground(message({}));
  // The tap queues the removal of the kept copy before the app's return queues its look, so that
  // look finds nothing.
  device.tap({ ...message({}).data });
  device.becomeActive();
  await settle();
  expect(seen).toEqual(['Rosa']);
});

test('with the app closed the message waits until the start page has led on', async () => {
  const { device, receiveInBackground, seen } = startDevice();
  await receiveInBackground(message({}));
  // Has no effect yet, for no page has opened. The next line opens the initial page, which does
  // not count either.
  device.becomeActive();
  device.openPage({ pageId: 'start' });
  await settle();
  expect(seen).toEqual([]);
  device.openFirstPage();
  await settle();
  expect(seen).toEqual(['Rosa']);
});

test('drawn anew with a page open, the app runs kept and tapped messages at once', async () => {
  const keyValueStore = buildMemoryStore();
  await buildBackgroundMessageHandler(keyValueStore, target)(message({}));
  const { device, seen } = startDevice({ keyValueStore, openPage: 'home' });
  await settle();
  // These data hold the fields directly, without `notificationParams`, and are then read as they
  // are.
  device.tap({ ...target, appProcessId: 'openChat', appProcessParams: { 'id cliente': 'Luis' } });
  await settle();
  expect(seen).toEqual(['Rosa', 'Luis']);
});

// The look at the kept message begins first, but it compares the number of taps after reading the
// store. It finds 1 where it began with 0 and gives up, whether the tap came during the
// subscription or just after it.
test.each<[when: string, soon: (tell: () => void) => void]>([
  ['at once', (tell) => tell()],
  ['a moment later', queueMicrotask],
])('drawn anew by a tap that it hears of %s, the app drops what was kept', async (_when, soon) => {
  const keyValueStore = buildMemoryStore();
  await buildBackgroundMessageHandler(keyValueStore, target)(message({}));
  const tapped = { ...target, appProcessId: 'openChat', appProcessParams: { 'id cliente': 'Luis' } };
  const { seen, getPendingId } = startDevice({
    keyValueStore,
    openPage: 'home',
    tellFirstTap: (tap) => soon(() => tap(tapped)),
  });
  await settle();
  expect([seen, await getPendingId()]).toEqual([['Luis'], null]);
});

test('while nobody is signed in no message is shown or run, neither a kept nor a tapped one', async () => {
  const { device, receiveInBackground, shown, seen, getPendingId } = startDevice({ isSignedIn: false });
  // The background handler does not ask who is signed in, so this message is kept. The tap below
  // runs nothing, yet still clears it.
  await receiveInBackground(message({}));
  device.openFirstPage();
  device.receive(message({ displayNotification: true }));
  device.tap({ ...target, appProcessId: 'openChat' });
  await settle();
  expect([shown, seen]).toEqual([[], []]);
  expect(await getPendingId()).toBeNull();
});

test('a start goes on deleting the former member’s token; until then the next one gets nothing of theirs', async () => {
  const keyValueStore = buildMemoryStore();
  // The mark closes both ways: the background handler keeps nothing, and a message in front is not
  // shown even though somebody is signed in.
  await markTokenAsFormer(keyValueStore);
  const { device, receiveInBackground, shown, seen, deleteToken } = startDevice({ keyValueStore });
  await receiveInBackground(message({}));
  device.openFirstPage();
  device.receive(message({ displayNotification: true }));
  await settle();
  expect([shown, seen]).toEqual([[], []]);
  expect(deleteToken).toHaveBeenCalledOnce();
});

// The three stop at the same check: one lacks `displayNotification`, one holds JSON that cannot be
// parsed, and one has no data at all.
test.each([
  { what: 'hidden ones', received: message({}) },
  { what: 'broken ones', received: { data: { notificationParams: '{' } } },
  { what: 'foreign ones', received: {} },
])('in front of the user $what show nothing', async ({ received }) => {
  const { device, shown } = startDevice();
  device.receive(received);
  await settle();
  expect(shown).toEqual([]);
});
