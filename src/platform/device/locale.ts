import { getLocales } from 'expo-localization';
import type { Locale } from '../contracts';
import { appState } from '../lifecycle/appState';

const getDeviceLocale = () => {
  const [{ languageCode, regionCode }] = getLocales();
  return [languageCode ?? 'es', regionCode].filter(Boolean).join('-');
};

export const locale = {
  getDeviceLocale,
  // The language can only change in the system's settings, so the app notices when it comes back.
  onChange: (listener) => {
    let current = getDeviceLocale();
    return appState.onActive(() => {
      if (getDeviceLocale() === current) return;
      current = getDeviceLocale();
      listener();
    });
  },
} satisfies Locale;
