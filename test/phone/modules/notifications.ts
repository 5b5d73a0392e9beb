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

/** The phone's list of notifications. */
export const playNotifications: Play = ({ device: { notifications }, launch: { openedBy } }) => ({
  expo: {
    ExpoNotificationScheduler: {
      ...idle('cancelAllScheduledNotificationsAsync'),
      scheduleNotificationAsync: async (
        identifier: string,
        content: ShownNotification['content'],
        trigger: ShownNotification['trigger'],
      ) => {
        notifications.push(JSON.parse(JSON.stringify({ identifier, content, trigger })));
        return identifier;
      },
    },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => void notifications.splice(0) },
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
