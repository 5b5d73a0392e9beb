/*
 * Keeps the phone's notifications in `device.notifications` and answers the calls that add, list
 * and dismiss them. A tap reaches the script in one of two ways: `reportTap` sends an event to a
 * running app, while an app started by the tap finds it through `getLastNotificationResponse`.
 * Both give the shape that `tapOn` builds.
 */
import type { App } from '../device/app';
import type { ShownNotification } from '../device/device';
import { emitFromExpo } from './expoCore';
import { granted, idle, type Play } from './play';

const tapOn = (request: ShownNotification) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { date: Date.now(), request },
});

/** Tells a running app that one of its notifications was tapped. */
export const reportTap = (app: App, notification: ShownNotification): void =>
  emitFromExpo(app, 'ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', tapOn(notification));

/** How many of an app lie on an Android phone at most. */
const most = 25;

/** The phone's list of notifications, the oldest first. */
export const playNotifications: Play = ({ device: { os, notifications }, launch: { openedBy } }) => ({
  expo: {
    ExpoNotificationScheduler: {
      ...idle('cancelAllScheduledNotificationsAsync'),
      scheduleNotificationAsync: async (
        identifier: string,
        content: ShownNotification['content'],
        trigger: ShownNotification['trigger'],
      ) => {
        // With 25 in the list, a further one is dropped, yet the caller gets its identifier as if
        // it were shown. An iPhone's list has no limit here.
        if (os === 'android' && notifications.length >= most) return identifier;
        // The round trip through JSON makes a copy, so later changes by the script don't reach the
        // list.
        notifications.push(JSON.parse(JSON.stringify({ identifier, content, trigger })));
        return identifier;
      },
    },
    ExpoNotificationPresenter: {
      // The position serves as the date: the oldest has 0, the next 1.
      getPresentedNotificationsAsync: async () => notifications.map((request, date) => ({ date, request })),
      dismissNotificationAsync: async (id: string) => {
        // An unknown identifier changes nothing. The array is edited in place, since the device
        // holds the same one.
        const index = notifications.findIndex(({ identifier }) => identifier === id);
        if (index >= 0) notifications.splice(index, 1);
      },
      dismissAllNotificationsAsync: async () => void notifications.splice(0),
    },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => (openedBy ? tapOn(openedBy) : null) },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
    ExpoNotificationChannelManager: idle('setNotificationChannelAsync'),
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoNotificationsHandlerModule: {},
    ExpoNotificationCategoriesModule: {},
    ExpoNotificationChannelGroupManager: {},
    ExpoBackgroundNotificationTasksModule: {},
    ExpoBadgeModule: {},
    ExpoPushTokenManager: {},
    ExpoTopicSubscriptionModule: {},
  },
});
