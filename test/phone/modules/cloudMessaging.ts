import type { App } from '../device/app';
import { idle, type Played } from './play';

const token = 'played-phone';
const authorized = async () => 1;

/**
 * Firebase's native libraries, in a build with a service file. Their messages come from the local backend.
 * `tapped` is the one whose notification, shown by the system, has started the app.
 */
export const playCloudMessaging = (app: App, tapped?: object): Played => {
  const deliver = (message: object) => {
    if (app.state === 'active') app.emit('rnfb_messaging_message_received', message);
    else if (app.device.os === 'ios') app.emit('rnfb_messaging_message_received_background', message);
    else app.soon(() => startTask(app.runtime.adopt(message)));
  };
  const startTask = (message: object) =>
    app.runtime.global.RN$AppRegistry.startHeadlessTask(
      1,
      'ReactNativeFirebaseMessagingHeadlessTask',
      message,
    );

  app.network
    .connect(`${app.launch.backendUrl}/push?token=${token}`)
    .on('message', (text) => deliver({ data: JSON.parse(String(text)).data }))
    // The app has ended before the connection stood.
    .on('error', () => {});

  return {
    native: {
      HeadlessJsTaskSupport: idle('notifyTaskFinished'),
      RNFBAppModule: {
        NATIVE_FIREBASE_APPS: [
          { appConfig: { name: '[DEFAULT]' }, options: { appId: 'app', projectId: 'project' } },
        ],
        FIREBASE_RAW_JSON: '{}',
        ...idle('eventsNotifyReady', 'eventsAddListener', 'eventsRemoveListener'),
      },
      RNFBUtilsModule: {},
      RNFBMessagingModule: {
        isRegisteredForRemoteNotifications: true,
        ...idle('signalBackgroundMessageHandlerSet', 'completeNotificationProcessing'),
        requestPermission: authorized,
        hasPermission: authorized,
        getInitialNotification: async () => tapped,
        getToken: async () => token,
        deleteToken: async () => {},
      },
    },
  };
};
