import { shareAsync } from 'expo-sharing';
import { Keyboard, Platform, Share, Vibration } from 'react-native';
import type { PhoneServices } from '../contracts';

const isFile = (url = '') => /^(file|content):/.test(url);

export const phoneServices = {
  readSms: async () => {
    throw new Error('This build has no SMS retriever');
  },
  vibrate: (pattern) => Vibration.vibrate(pattern),
  share: async ({ url, title, message }) => {
    // Android's sheet for texts takes no address of its own: a file needs the other one, a link goes into the text.
    if (Platform.OS === 'android' && url && isFile(url)) {
      await shareAsync(url, { dialogTitle: title });
      return 'shared';
    }
    const content =
      Platform.OS === 'android'
        ? { title, message: [message, url].filter(Boolean).join('\n') }
        : { title, message, url: url ?? '' };
    const { action } = await Share.share(content, { subject: title, dialogTitle: title });
    return action === Share.dismissedAction ? 'dismissed' : 'shared';
  },
  dismissKeyboard: () => Keyboard.dismiss(),
} satisfies PhoneServices;
