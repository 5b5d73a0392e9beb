/**
 * Everything that differs between builds, with defaults that work on a fresh
 * clone. `.env.example` explains each setting. Expo writes the values into the
 * bundle, so each variable has to be named in full here.
 */

const backendUrl = process.env.EXPO_PUBLIC_BACKEND_URL || 'http://127.0.0.1:9000';
const firebaseApiKey = process.env.EXPO_PUBLIC_FIREBASE_API_KEY || '';

export const settings = {
  appId: process.env.EXPO_PUBLIC_APP_ID || 'app_Tq4mZ8vKc2Wn7RbLx5Hd9J',
  projectId: process.env.EXPO_PUBLIC_PROJECT_ID || 'proj_Hn3kVw9TzQ6cYp2XsM8fLb',
  /** Where the app's own collections lie in the database. Empty for the usual place, below the project. */
  dataRoot: process.env.EXPO_PUBLIC_DATA_ROOT || '',

  /** The two other apps of the project, and their processes that this app's push messages start. */
  adminAppId: process.env.EXPO_PUBLIC_ADMIN_APP_ID || 'app_Ad7pWm3XkR9vTc5ZnL2yHq',
  clientAppId: process.env.EXPO_PUBLIC_CLIENT_APP_ID || 'app_Cj8sYb4NfV6wKt9QzP3xGd',
  partnerProcesses: {
    newRegistration: process.env.EXPO_PUBLIC_ADMIN_NEW_REGISTRATION || 'appp_Rg5nXv8WcT2mKq7ZbL4yPd',
    deletionWithdrawn: process.env.EXPO_PUBLIC_ADMIN_DELETION_WITHDRAWN || 'appp_Dw3kHt9VzN6xSf2YcM8rQj',
    newRecharge: process.env.EXPO_PUBLIC_ADMIN_NEW_RECHARGE || 'appp_Nr7bLp4XgW9vZk5TdC3sHm',
    appointmentChanged: process.env.EXPO_PUBLIC_CLIENT_APPOINTMENT_CHANGED || 'appp_Ac2yQf6RjV8nXw4KzT7bMp',
    appointmentConcluded:
      process.env.EXPO_PUBLIC_CLIENT_APPOINTMENT_CONCLUDED || 'appp_Cc9dGs3TkZ5vHx8WnL6rYq',
    newMessage: process.env.EXPO_PUBLIC_CLIENT_NEW_MESSAGE || 'appp_Nm4vJc7XpB2tRk9QzF6wSy',
  },

  /** The local backend that stands in for every service without settings of its own. */
  backendUrl,
  firebase: firebaseApiKey
    ? {
        apiKey: firebaseApiKey,
        authDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN || '',
        // Without an address the client finds the usual one itself; an empty one it refuses.
        databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL || undefined,
        projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID || '',
        storageBucket: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET || '',
        messagingSenderId: process.env.EXPO_PUBLIC_FIREBASE_SENDER_ID || '',
        appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID || '',
      }
    : undefined,
  graphqlUrl: process.env.EXPO_PUBLIC_GRAPHQL_URL || `${backendUrl}/graphql`,
  paymentsUrl: process.env.EXPO_PUBLIC_PAYMENTS_URL || `${backendUrl}/payments`,

  /** Without a key, places, addresses and distances come from the local backend. */
  googleKey: process.env.EXPO_PUBLIC_GOOGLE_KEY || '',
  placesLanguage: process.env.EXPO_PUBLIC_PLACES_LANGUAGE || 'en',
  wazeUrl: process.env.EXPO_PUBLIC_WAZE_URL || 'https://waze.com/ul',
  notificationChannel: process.env.EXPO_PUBLIC_NOTIFICATION_CHANNEL || '3NfkSvf5jbrSVs7u1WDY9f',

  /** Off without a value. src/platform/optionalLibraries.ts has the settings that bring their libraries in. */
  googleClientId: {
    android: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_ANDROID || undefined,
    ios: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS || undefined,
  },
  interstitialAdUnit: {
    android: process.env.EXPO_PUBLIC_ADMOB_INTERSTITIAL_ANDROID || undefined,
    ios: process.env.EXPO_PUBLIC_ADMOB_INTERSTITIAL_IOS || undefined,
  },
  bannerAdUnit: {
    android: process.env.EXPO_PUBLIC_ADMOB_BANNER_ANDROID || undefined,
    ios: process.env.EXPO_PUBLIC_ADMOB_BANNER_IOS || undefined,
  },
};

/** `isRenderer` makes the build that previews apps: accounts go through the cloud, and more failures are shown. */
export const getRenderConfig = () => ({
  isRenderer: process.env.EXPO_PUBLIC_IS_RENDERER === 'true',
  versionNumber: '1.0.0',
});

/** The database node below which a project's collections lie. */
export const getDataRoot = (projectId: string): string => settings.dataRoot || `projects/${projectId}/data`;
export const dataRoot = getDataRoot(settings.projectId);

export const googleUrl = settings.googleKey ? 'https://maps.googleapis.com' : backendUrl;
export const placesUrl = settings.googleKey ? 'https://places.googleapis.com' : backendUrl;
/** The local backend takes any key. A build for a real project has none but its own. */
export const googleApiKey = settings.googleKey || (settings.firebase ? undefined : 'local');
