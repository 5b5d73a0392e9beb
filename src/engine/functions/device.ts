import type * as platform from '../../platform/contracts';
import type { ShowToast } from '../core/store/messages';

/** What function types use of the device. The entry file hands in the real one, tests a small one of theirs. */
export interface Device {
  platformOS: 'ios' | 'android' | 'web';
  firebase: platform.FirebaseServices;
  keyValueStore: platform.KeyValueStore;
  secureStore: platform.KeyValueStore;
  links: platform.Links;
  clipboard: platform.Clipboard;
  location: platform.Location;
  files: platform.Files;
  printer: platform.Printer;
  notifications: platform.Notifications;
  deviceInfo: platform.DeviceInfo;
  network: platform.Network;
  digests: platform.Digests;
  keepAwake: platform.KeepAwake;
  socialSignIn: platform.SocialSignIn;
  phoneServices: platform.PhoneServices;
  /** The web services for addresses and distances. */
  google: { url: string; key: string };
  getWindowDimensions: () => { width: number; height: number };
  showToast: ShowToast;
}
