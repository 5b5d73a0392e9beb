import { Linking } from 'react-native';
import type { Links } from '../contracts';

export const links = {
  open: async (url) => {
    try {
      await Linking.openURL(url);
    } catch (error) {
      // An iPhone asks before it calls, and says after "Cancelar" that the address can't be opened.
      const wasAsked = url.startsWith('telprompt:') && (await Linking.canOpenURL(url));
      if (!wasAsked) throw error;
    }
  },
  openSettings: () => Linking.openSettings(),
} satisfies Links;
