import * as Notifications from 'expo-notifications';
import type { Notifications as Contract } from '../contracts';
import { dismissOldest } from './dismissOldest';
import { pictures } from './pictures';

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
  show: async (notification) => {
    const { title, body, vibrate, data, largeIconUrl, bigPictureUrl } = notification;
    const plain = {
      content: {
        title,
        body,
        data,
        sound: 'custom.mp3',
        priority: Notifications.AndroidNotificationPriority.MAX,
        vibrate: vibrate ? [0, 250] : undefined,
      },
      trigger: channelId ? { channelId } : null,
    };
    const showPlain = () => Notifications.scheduleNotificationAsync(plain);
    // A picture that can't be had must not cost the message.
    await (largeIconUrl || bigPictureUrl ? pictures.show(notification, plain).catch(showPlain) : showPlain());
    await dismissOldest();
  },
  onOpened: (listener) => {
    const openOnce = (id: string | undefined, data: Record<string, unknown>) => {
      if (id === lastOpened) return;
      lastOpened = id;
      listener(data);
    };
    const open = ({ notification: { request } }: Notifications.NotificationResponse) => {
      const { identifier, content, trigger } = request;
      // iOS gives a message that it has shown by itself, and of which the app never heard.
      const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
      openOnce(identifier, message ?? content.data ?? {});
    };
    // The tap that started the app came before anybody could listen.
    const first = Notifications.getLastNotificationResponse();
    if (first) open(first);
    const subscription = Notifications.addNotificationResponseReceivedListener(open);
    const stopPictures = pictures.onOpened(openOnce);
    return () => {
      subscription.remove();
      stopPictures();
    };
  },
  cancelAll: async () => {
    await Notifications.cancelAllScheduledNotificationsAsync();
    await Notifications.dismissAllNotificationsAsync();
  },
} satisfies Contract;
