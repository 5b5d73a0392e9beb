import * as Notifications from 'expo-notifications';
import type { Notifications as Contract } from '../contracts';

let channelId: string | undefined;
let lastOpened: string | undefined;

/** Cloud Messaging's own messages reach the app as such; shown here too, they would appear twice. */
Notifications.setNotificationHandler({
  handleNotification: async ({ request: { trigger } }) => {
    const isOurs = !(trigger && 'type' in trigger && trigger.type === 'push');
    return {
      shouldShowBanner: isOurs,
      shouldShowList: isOurs,
      shouldPlaySound: isOurs,
      shouldSetBadge: false,
    };
  },
});

export const notifications = {
  createChannel: async ({ id, name, sound }) => {
    const importance = Notifications.AndroidImportance.HIGH;
    await Notifications.setNotificationChannelAsync(id, { name, sound, importance, enableVibrate: true });
    channelId = id;
  },
  requestPermission: async () => {
    await Notifications.requestPermissionsAsync();
  },
  show: async ({ title, body, vibrate, data }) => {
    await Notifications.scheduleNotificationAsync({
      content: {
        title,
        body,
        data,
        sound: 'custom.mp3',
        priority: Notifications.AndroidNotificationPriority.MAX,
        vibrate: vibrate ? [0, 250] : undefined,
      },
      trigger: channelId ? { channelId } : null,
    });
  },
  onOpened: (listener) => {
    const open = ({ notification: { request } }: Notifications.NotificationResponse) => {
      if (request.identifier === lastOpened) return;
      lastOpened = request.identifier;
      listener(request.content.data ?? {});
    };
    // The tap that started the app came before anybody could listen.
    const first = Notifications.getLastNotificationResponse();
    if (first) open(first);
    const subscription = Notifications.addNotificationResponseReceivedListener(open);
    return () => subscription.remove();
  },
  cancelAll: async () => {
    await Notifications.cancelAllScheduledNotificationsAsync();
    await Notifications.dismissAllNotificationsAsync();
  },
} satisfies Contract;
