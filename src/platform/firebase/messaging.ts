import { AppState, Platform } from 'react-native';
import { settings } from '../../settings';
import type { MessagingService, PushMessage } from '../contracts';
import { keyValueStore } from '../storage/keyValueStore';
import { noMessaging } from './connectFirebase';
import { connectLocalMessaging } from './localMessaging';

/**
 * Cloud Messaging. A build without the project's google-services files has no
 * default Firebase app: the library throws, and the app starts without push.
 */
function connectCloudMessaging(): MessagingService {
  const library: typeof import('@react-native-firebase/messaging') = require('@react-native-firebase/messaging');
  const cloud = library.getMessaging();
  const { AUTHORIZED, PROVISIONAL } = library.AuthorizationStatus;
  const hasPermission = async () => {
    const status = await library.hasPermission(cloud);
    return status === AUTHORIZED || status === PROVISIONAL;
  };
  return {
    requestPermission: async () => {
      await library.requestPermission(cloud, { alert: true, sound: true, announcement: true });
      // On Android the request answers "authorized" without asking; only this one tells the truth.
      return hasPermission();
    },
    hasPermission,
    registerDevice: () => library.registerDeviceForRemoteMessages(cloud),
    getToken: () => library.getToken(cloud),
    deleteToken: () => library.deleteToken(cloud),
    onMessage: (listener) => library.onMessage(cloud, (message) => listener(message as PushMessage)),
    setBackgroundMessageHandler: (handler) => {
      library.setBackgroundMessageHandler(cloud, (message) => handler(message as PushMessage));
      // On iOS the script starts only with a screen, so the closed app first hears of a message when it is tapped.
      if (Platform.OS !== 'ios') return;
      void library.getInitialNotification(cloud).then((tapped) => tapped && handler(tapped as PushMessage));
    },
  };
}

function connect(): MessagingService {
  if (!settings.firebase) {
    return connectLocalMessaging({
      backendUrl: settings.backendUrl,
      storage: keyValueStore,
      isInBackground: () => AppState.currentState === 'background',
    });
  }
  try {
    return connectCloudMessaging();
  } catch (error) {
    console.warn('Cloud Messaging could not start', error);
    return noMessaging;
  }
}

export const messaging = connect() satisfies MessagingService;
