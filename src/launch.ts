import 'react-native-get-random-values';
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Dimensions, Platform } from 'react-native';
import { App } from './engine/boot/App';
import type { Boot } from './engine/boot/boot';
import { buildBackgroundMessageHandler } from './engine/boot/pushMessages';
import type { BuildOrders } from './engine/core/model';
import { createAppStore } from './engine/core/store/store';
import type { Device } from './engine/functions/device';
import { buildFunctionDefinitions } from './engine/functions/registry';
import { showAlert, showToast } from './engine/render/overlays/messageQueue';
import { appState } from './platform/appState';
import { backButton } from './platform/backButton';
import { clipboard } from './platform/clipboard';
import { deviceInfo } from './platform/deviceInfo';
import { digests } from './platform/digests';
import { files } from './platform/files';
import { firebaseServices as firebase } from './platform/firebase';
import { keepAwake } from './platform/keepAwake';
import { keyValueStore } from './platform/keyValueStore';
import { links } from './platform/links';
import { locale } from './platform/locale';
import { location } from './platform/location';
import { network } from './platform/network';
import { notifications } from './platform/notifications';
import { phoneServices } from './platform/phoneServices';
import { printer } from './platform/printer';
import { secureStore } from './platform/secureStore';
import { socialSignIn } from './platform/socialSignIn';
import { splashScreen } from './platform/splashScreen';
import { googleUrl, settings } from './settings';

const { appId, projectId, notificationChannel } = settings;

const device: Device = {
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
  // The local backend takes any key.
  google: { url: googleUrl, key: settings.googleKey || 'local' },
  getWindowDimensions: () => Dimensions.get('window'),
  showToast,
};

/** The device, the engine and a definition come together here. */
export function launch(buildOrders: BuildOrders, pushProcesses: readonly string[] = []): void {
  // The system may run the app without any screen, only to deliver a message.
  firebase
    .messaging()
    .setBackgroundMessageHandler(
      buildBackgroundMessageHandler(keyValueStore, { appId, projectId, pushProcesses }),
    );

  splashScreen.keep();

  const boot: Boot = {
    ...device,
    store: createAppStore({ appId, projectId, buildOrders, storage: keyValueStore }),
    functionDefinitions: buildFunctionDefinitions(device),
    alert: showAlert,
    getLanguageLocale: locale.getDeviceLocale,
    appState,
    backButton,
    splashScreen,
    locale,
    notificationChannel,
    pushProcesses,
  };

  registerRootComponent(() => createElement(App, { boot }));
}
