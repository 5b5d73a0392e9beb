import { Linking } from 'react-native';
import type { Links } from '../contracts';

export const links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  openSettings: () => Linking.openSettings(),
} satisfies Links;
