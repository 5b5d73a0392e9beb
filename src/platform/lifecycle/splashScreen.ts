import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { SplashScreen } from '../contracts';

export const splashScreen = {
  keep: () => {
    // Too late to keep it: then it is gone already, and the app's own waiting page shows.
    preventAutoHideAsync().catch(() => {});
  },
  hide: () => hideAsync(),
} satisfies SplashScreen;
