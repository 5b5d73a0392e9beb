import type {
  AppState,
  KeyValueStore,
  MessagingService,
  Notifications,
  PushMessage,
} from '../../../platform/contracts';
import { logFailure } from '../../core/logFailure';
import type { Processor } from '../../core/processor/processorTypes';
import { findInitialPageId } from '../../core/processor/routing';
import { textOf } from '../../core/values';
import type { FunctionDefinitions } from '../../functions/contract';
import { executeAppProcess } from '../../functions/processes/executeAppProcess';
import { deleteFormerToken, hasFormerToken } from '../../functions/push/formerToken';
import { renewCloudMessagingToken } from '../../functions/push/registerCloudMessagingToken';
import {
  findPushProcess,
  type NotificationParams,
  type PushProcess,
  type PushTarget,
  readNotificationParams,
} from './notificationParams';
import { buildPendingProcess } from './pendingProcess';

/** For messages that arrive while the app is in the background or closed. No screen may exist then. */
export const buildBackgroundMessageHandler =
  (keyValueStore: KeyValueStore, target: PushTarget) =>
  async ({ data }: PushMessage): Promise<void> => {
    const params = readNotificationParams(data);
    if (!params || params.isOpenRemote || !findPushProcess(params, target)) return;
    if (await hasFormerToken(keyValueStore)) return;
    await buildPendingProcess(keyValueStore).setMessagePushNotification(params);
  };

/** Shows messages and runs their processes until the returned function is called. */
export function followPushMessages({
  processor,
  functionDefinitions,
  target,
  messaging,
  notifications,
  appState,
  keyValueStore,
  notificationChannel,
}: {
  processor: Processor;
  functionDefinitions: FunctionDefinitions;
  target: PushTarget;
  messaging: MessagingService;
  notifications: Notifications;
  appState: AppState;
  keyValueStore: KeyValueStore;
  notificationChannel: string;
}): () => void {
  const { root } = processor;
  const pending = buildPendingProcess(keyValueStore);
  let isStopped = false;
  const isPastStart = (pageId?: string) =>
    pageId !== undefined && pageId !== findInitialPageId(root.getBuildOrders()?.pages);
  // The app may have been drawn anew with its pages open.
  let hasOpenedPage = isPastStart(root.routing.getCurrentPageId());

  // The messages are for the member of this device. After a sign-out there is none.
  const hasMember = () => root.firebase.auth().currentUser !== null;

  const run = ({ appProcessId, appProcessParams }: PushProcess): void => {
    if (!hasMember()) return;
    void executeAppProcess(functionDefinitions)({
      appProcessId,
      processor: processor.beginRun({ cause: 'message' }),
      entryVars: appProcessParams,
    });
  };

  let taps = 0;
  const takePending = async (tapsBefore: number): Promise<void> => {
    const params = await pending.getMessagePushNotification();
    // A tap that has brought the app to the front may be heard only now.
    if (!params || isStopped || taps > tapsBefore) return;
    const process = findPushProcess(params, target);
    if (process) run(process);
    await pending.removeMessagePushNotification();
  };
  // One look at a time: two at once would both find the process.
  let taking = Promise.resolve();
  const runPending = (): void => {
    const tapsBefore = taps;
    taking = taking.then(() => takePending(tapsBefore));
  };

  /** What was kept is often the same message, and its page would cover the one that the user wants. */
  const runTapped = (process: PushProcess): void => {
    taps++;
    taking = taking.then(pending.removeMessagePushNotification);
    run(process);
  };

  const show = async (params: NotificationParams): Promise<void> => {
    if ((await hasFormerToken(keyValueStore)) || !hasMember()) return;
    await notifications.show({
      title: textOf(params.title ?? ''),
      body: textOf(params.body ?? ''),
      largeIconUrl: asText(params.largeIconUrl),
      bigPictureUrl: asText(params.bigPictureUrl),
      vibrate: Boolean(params.vibrate),
      // Each notification carries its own process: several may be waiting to be opened.
      // As text, since iOS shows none whose data hold null.
      data: { notificationParams: JSON.stringify(params) },
    });
  };

  // The start page leads on to the page that fits the account. A process that
  // opened its own page before that would see it replaced at once.
  let opened: PushProcess | undefined;
  root.routing.subscribe(({ pageId }) => {
    if (hasOpenedPage || isStopped || !isPastStart(pageId)) return;
    hasOpenedPage = true;
    if (opened) runTapped(opened);
    else runPending();
  });
  if (hasOpenedPage) runPending();

  void notifications
    .createChannel({ id: notificationChannel, name: notificationChannel, sound: 'custom.mp3' })
    .catch((error: unknown) => logFailure('The notification channel could not be made', error));

  void deleteFormerToken(keyValueStore, messaging);

  const subscriptions = [
    notifications.onOpened((data) => {
      const process = findPushProcess(readNotificationParams(data) ?? data, target);
      if (process && hasOpenedPage) runTapped(process);
      else opened = process;
    }),
    messaging.onMessage(({ data }) => {
      const params = readNotificationParams(data);
      if (!params?.displayNotification) return;
      show(params).catch((error: unknown) => logFailure('A message could not be shown', error));
    }),
    appState.onActive(() => {
      if (!hasOpenedPage) return;
      runPending();
      renewCloudMessagingToken({ ...target, processor, keyValueStore }).catch((error: unknown) =>
        logFailure('The device could not be registered for messages', error),
      );
    }),
  ];

  return () => {
    isStopped = true;
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);
