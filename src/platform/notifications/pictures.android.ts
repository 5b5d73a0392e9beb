/*
 * Shows notifications with pictures on Android through a library that the build may lack, and
 * reports presses on them. The native module is looked up at load; without it show rejects and
 * onOpened registers nothing. The data travels as one JSON string under `json`, which show writes
 * and onOpened parses before it calls the listener.
 */
import { TurboModuleRegistry } from 'react-native';
import type { Event, Notification } from 'react-native-notify-kit';
import type { Pictures } from './picturesContract';

/** Expo's library sets no pictures on Android. This one is linked together with Cloud Messaging. */
const library: typeof import('react-native-notify-kit') | undefined = TurboModuleRegistry.get(
  'NotifeeApiModule',
)
  ? require('react-native-notify-kit')
  : undefined;

export const pictures: Pictures = {
  show: async ({ title, body, largeIconUrl, bigPictureUrl, vibrate, data }, { trigger }) => {
    // The channel comes from the trigger of the plain notification, so a request without one is
    // refused before anything is displayed.
    if (!library || !trigger?.channelId) throw new Error("This build can't show pictures in notifications");
    await library.default.displayNotification({
      title,
      body,
      // The library refuses yes, no and null as values.
      data: { json: JSON.stringify(data) },
      android: {
        channelId: trigger.channelId,
        smallIcon: 'notification_icon',
        importance: library.AndroidImportance.HIGH,
        sound: 'custom',
        ...(vibrate && { vibrationPattern: [1, 250] }),
        ...(largeIconUrl && { largeIcon: largeIconUrl }),
        ...(bigPictureUrl && { style: { type: library.AndroidStyle.BIGPICTURE, picture: bigPictureUrl } }),
      },
    });
  },

  onOpened: (listener) => {
    if (!library) return () => {};
    const { default: notifier, EventType } = library;
    // The default covers a start without a notification, and one that carries no `json` text is
    // passed over.
    const open = ({ id, data }: Notification = {}) => {
      if (typeof data?.json === 'string') listener(id, JSON.parse(data.json));
    };
    const openOnPress = async ({ type, detail }: Event) => {
      if (type === EventType.PRESS) open(detail.notification);
    };
    notifier.getInitialNotification().then((first) => open(first?.notification));
    notifier.onBackgroundEvent(openOnPress);
    const stop = notifier.onForegroundEvent(openOnPress);
    return () => {
      stop();
      // An empty handler takes the place of the one above, so that later presses in the background
      // no longer reach the listener.
      notifier.onBackgroundEvent(async () => {});
    };
  },
};
