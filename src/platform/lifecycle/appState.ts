import { AppState as NativeAppState } from 'react-native';
import type { AppState } from '../contracts';

const farAhead = 2e12;
const month = 30 * 24 * 60 * 60 * 1000;

/**
 * Hermes keeps the hours of the old time zone for the 32 stretches of time that it has met last, and nobody tells it
 * of a new one. So it is asked for more of them than that: far ahead, since in the past many zones had the same hours.
 */
function noticeTimeZone() {
  for (let months = 0; months < 40; months++) new Date(farAhead + months * month).getTimezoneOffset();
}

export const appState = {
  onActive: (listener) => {
    const subscription = NativeAppState.addEventListener('change', (state) => {
      if (state === 'active') listener();
    });
    return () => subscription.remove();
  },
} satisfies AppState;

// Before all other listeners, and also where a push message has woken the app before there were any.
appState.onActive(noticeTimeZone);
