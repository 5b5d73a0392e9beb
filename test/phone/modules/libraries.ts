/*
 * Answers for the native side of the smaller libraries, listed by module for `installModules` to
 * link. The answers keep little of their own: stored values lie in the device's storage, fonts and
 * the splash screen in `app.screen`, and the network in `app.network`. Callbacks are run through
 * `app.soon`, while the async methods answer with promises.
 */
import { randomBytes } from 'node:crypto';
import type { App } from '../device/app';
import { readFace } from '../screen/fontFile';
import { granted, idle, type Play } from './play';

type Done = (error: null, result?: unknown) => void;

/** The libraries that need only a few answers. One that is `{}` must be there, but nothing has called it yet. */
export const playLibraries: Play = (app) => {
  const { storage } = app.device;
  const { loaded } = app.screen.fonts;
  // Both stores share one map, and the prefix keeps them apart: a secure "session" lies under
  // "keychain:session" and can't overwrite a plain "session".
  const secret = (key: string) => `keychain:${key}`;
  const showSplash = (showsSplash: boolean) => void Object.assign(app.screen, { showsSplash });

  return {
    native: {
      RNCAsyncStorage: {
        multiGet: (keys: string[], done: Done) => {
          // Gives one pair for each key, in the order asked, with null for a missing one: ["a",
          // "b"] with just a = "1" stored gives [["a", "1"], ["b", null]].
          const pairs = keys.map((key) => [key, storage.get(key) ?? null]);
          app.soon(() => done(null, pairs));
        },
        multiSet: (pairs: [string, string][], done: Done) => {
          // Stored at once and not in the callback, so a `multiGet` called right afterwards
          // already finds the values.
          for (const [key, value] of pairs) storage.set(key, value);
          app.soon(() => done(null));
        },
        multiRemove: (keys: string[], done: Done) => {
          for (const key of keys) storage.delete(key);
          app.soon(() => done(null));
        },
      },
      RNGetRandomValues: { getRandomBase64: (length: number) => randomBytes(length).toString('base64') },
      RNCNetInfo: playNetInfo(app),
      RNCSafeAreaContext: {},
      RNCWebViewModule: {},
      RNMapsAirModule: {},
      RNSVGSvgViewModule: {},
      RNSVGRenderableModule: {},
      RNCDatePicker: {},
      RNCTimePicker: {},
      RNCMaterialDatePicker: {},
      RNCMaterialTimePicker: {},
    },
    expo: {
      ExponentConstants: { manifest: JSON.stringify({ scheme: 'tarvelio' }), executionEnvironment: 'bare' },
      ExpoAsset: { downloadAsync: async (uri: string) => uri },
      ExpoFontLoader: {
        getLoadedFonts: () => [...loaded.keys()],
        // The font must be an asset of the bundle, or the promise is rejected. Its face goes into
        // the map that `getLoadedFonts` lists.
        loadAsync: async (name: string, uri: string) => {
          const file = app.launch.bundle.findAsset(uri);
          if (!file) throw new Error(`There is no font file ${uri}`);
          loaded.set(name, readFace(file));
        },
      },
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => storage.get(secret(key)) ?? null,
        // The value comes before the key here.
        setValueWithKeyAsync: async (value: string, key: string) => void storage.set(secret(key), value),
        deleteValueWithKeyAsync: async (key: string) => void storage.delete(secret(key)),
      },
      ExpoLocalization: {
        getLocales: () => [{ languageCode: 'es', regionCode: 'MX', languageTag: 'es-MX' }],
      },
      ExpoLocation: {
        // Stays `undetermined` even after a request, so the app has to ask whenever it checks
        // first.
        getForegroundPermissionsAsync: async () => ({ status: 'undetermined', canAskAgain: true }),
        requestForegroundPermissionsAsync: granted,
        ...idle('enableNetworkProviderAsync'),
        getCurrentPositionAsync: async () => ({ coords: { latitude: 19.43, longitude: -99.13 } }),
      },
      ExpoClipboard: { setStringAsync: async () => true },
      ExpoSplashScreen: { preventAutoHideAsync: async () => showSplash(true), hide: () => showSplash(false) },
      ExpoScreenOrientation: idle('lockAsync'),
      ExpoKeepAwake: idle('activate', 'deactivate'),
      ExpoApplication: {},
      ExpoBattery: {},
      ExpoDevice: {},
      ExpoPrint: {},
    },
  };
};

/** Android begins to look when the module is first used, and knows no network until it has. */
function playNetInfo(app: App) {
  const isAndroid = app.device.os === 'android';
  let type: string = isAndroid ? 'unknown' : app.network.type;
  const getState = () => {
    // "wifi" counts as connected, "none" and "unknown" don't. On iOS the spread of `false` adds
    // nothing, so `isInternetReachable` is absent there.
    const isConnected = type !== 'unknown' && type !== 'none';
    return { type, isConnected, details: {}, ...(isAndroid && { isInternetReachable: isConnected }) };
  };
  const tell = () => {
    // The type has to be taken over first, since `getState` reads it for the event.
    type = app.network.type;
    app.emit('netInfo.networkStatusDidChange', getState());
  };
  app.network.onNewType = tell;
  return {
    ...idle('configure'),
    getCurrentState: async () => {
      // The first answer on Android is thus "unknown" and not connected; the real type follows as
      // an event, and later calls return it directly.
      if (type === 'unknown') app.soon(tell);
      return getState();
    },
  };
}
