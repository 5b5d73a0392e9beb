/*
 * Gathers the platform's facilities into one device object, builds the store and the engine's
 * services around it, and registers the root component. The first import must stay first: it
 * installs crypto.getRandomValues, which modules loaded later may need. Within launch the order
 * matters too: the handler for background messages is set before the store exists, and the
 * messenger, the function definitions and `boot` each need what was made before them.
 */
import 'react-native-get-random-values';
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Dimensions, Platform } from 'react-native';
import { App } from './engine/boot/App';
import type { Boot } from './engine/boot/boot';
import { buildBackgroundMessageHandler } from './engine/boot/push/pushMessages';
import { buildGraphqlClient } from './engine/core/backend/graphql';
import type { BuildOrders } from './engine/core/model';
import { buildMessenger } from './engine/core/store/messages';
import { createAppStore } from './engine/core/store/store';
import type { Device } from './engine/functions/device';
import { buildFunctionDefinitions } from './engine/functions/registry';
import { clipboard } from './platform/device/clipboard';
import { deviceInfo } from './platform/device/deviceInfo';
import { digests } from './platform/device/digests';
import { links } from './platform/device/links';
import { locale } from './platform/device/locale';
import { network } from './platform/device/network';
import { phoneServices } from './platform/device/phoneServices';
import { files } from './platform/files/files';
import { printer } from './platform/files/printer';
import { firebaseServices as firebase } from './platform/firebase/firebase';
import { appState } from './platform/lifecycle/appState';
import { backButton } from './platform/lifecycle/backButton';
import { keepAwake } from './platform/lifecycle/keepAwake';
import { splashScreen } from './platform/lifecycle/splashScreen';
import { location } from './platform/location/location';
import { dismissOldest } from './platform/notifications/dismissOldest';
import { notifications } from './platform/notifications/notifications';
import { socialSignIn } from './platform/signIn/socialSignIn';
import { keyValueStore } from './platform/storage/keyValueStore';
import { secureStore } from './platform/storage/secureStore';
import { googleApiKey, googleUrl, settings } from './settings';

const { appId, projectId, notificationChannel } = settings;

/**
 * showToast is left out because it comes from the messenger, which needs the store; launch adds it
 * for the function definitions.
 */
const device: Omit<Device, 'showToast'> = {
  platformOS: Platform.OS as Device['platformOS'],
  firebase,
  keyValueStore,
  secureStore,
  links,
  clipboard,
  location,
  files,
  printer,
  notifications,
  deviceInfo,
  network,
  digests,
  keepAwake,
  socialSignIn,
  phoneServices,
  google: { url: googleUrl, key: googleApiKey ?? '' },
  // Measured at each call, so the answer is right after a rotation or a resized window too.
  getWindowDimensions: () => Dimensions.get('window'),
};

/** The device, the engine and a definition come together here. */
export function launch(buildOrders: BuildOrders, pushProcesses: readonly string[] = []): void {
  // Works on the key-value store directly, as the app's store isn't created yet. That store later
  // gets the same storage and the same ids.
  const keepMessage = buildBackgroundMessageHandler(keyValueStore, { appId, projectId, pushProcesses });
  // The system may run the app without any screen, only to deliver a message.
  firebase.messaging().setBackgroundMessageHandler(async (message) => {
    // Whoever comes back with a file wants the form that it is for, and not the message's page.
    if (!files.isPicking()) await keepMessage(message);
    // Also runs when an open picker kept the message from being stored, but not when storing it
    // fails: the rejection ends the handler first.
    await dismissOldest();
  });

  // Has to come before the root component is registered, so that the splash screen is already held
  // when the first render happens.
  splashScreen.keep();

  const store = createAppStore({ appId, projectId, buildOrders, storage: keyValueStore });
  const { alert, showToast } = buildMessenger(store);

  // `device` is spread first, so an entry below would win over one of the same name. firebase.auth
  // is passed on uncalled, which leaves it to the client when to ask for the service.
  const boot: Boot = {
    ...device,
    store,
    functionDefinitions: buildFunctionDefinitions({ ...device, showToast }),
    alert,
    graphqlClient: buildGraphqlClient(firebase.auth),
    getLanguageLocale: locale.getDeviceLocale,
    appState,
    backButton,
    splashScreen,
    locale,
    notificationChannel,
    pushProcesses,
  };

  // The root component is registered without props, so this wrapper closes over `boot`; each
  // render of it gets the same object.
  registerRootComponent(() => createElement(App, { boot }));
}
