import { playCloudMessaging } from './modules/cloudMessaging';
import type { PhoneOptions } from './start';

/** The app as it is built for a Firebase project, with a key for Google's maps. The local backend answers for both. */
export const projectBuild = {
  bundle: {
    settings: {
      EXPO_PUBLIC_FIREBASE_API_KEY: 'local',
      EXPO_PUBLIC_FIREBASE_PROJECT_ID: 'demo-tarvelio',
      EXPO_PUBLIC_FIREBASE_DATABASE_URL: 'http://127.0.0.1:9000?ns=demo-tarvelio',
      EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET: 'demo-tarvelio.appspot.com',
      EXPO_PUBLIC_GOOGLE_KEY: 'local',
    },
  },
  modules: playCloudMessaging,
} satisfies PhoneOptions;
