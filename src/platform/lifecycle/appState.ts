import { AppState as NativeAppState } from 'react-native';
import type { AppState } from '../contracts';

export const appState = {
  onActive: (listener) => {
    const subscription = NativeAppState.addEventListener('change', (state) => {
      if (state === 'active') listener();
    });
    return () => subscription.remove();
  },
} satisfies AppState;
