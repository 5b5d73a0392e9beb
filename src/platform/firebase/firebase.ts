import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo from '@react-native-community/netinfo';
import * as auth from 'firebase/auth';
import { AppState } from 'react-native';
import { settings } from '../../settings';
import type { FirebaseServices } from '../contracts';
import { timeLimits } from '../timeLimits';
import { connectFirebase } from './connectFirebase';
import { messaging } from './messaging';

type SessionStorage = Pick<typeof AsyncStorage, 'getItem' | 'setItem' | 'removeItem'>;

/** Only the client's React Native build has this function, and the published types are the browser's. */
const { getReactNativePersistence } = auth as typeof auth & {
  getReactNativePersistence: (storage: SessionStorage) => auth.Persistence;
};

const unread = new Set<string>();

/**
 * The client would end a session that it can't store, and erase one that it can't read. So on a full
 * phone a session lasts until the app ends, and one that can't be read now stays for the next start.
 */
const sessionStorage: SessionStorage = {
  getItem: async (key) => {
    unread.add(key);
    const value = await AsyncStorage.getItem(key);
    unread.delete(key);
    return value;
  },
  setItem: async (key, value) => {
    unread.delete(key);
    await AsyncStorage.setItem(key, value).catch(() => {});
  },
  removeItem: async (key) => {
    if (!unread.has(key)) await AsyncStorage.removeItem(key);
  },
};

/**
 * Where iOS gives a request up, React Native tells of a "timeout" only. The storage's client doesn't listen
 * for that, and would wait for ever.
 */
globalThis.XMLHttpRequest = class extends XMLHttpRequest {
  constructor() {
    super();
    this.addEventListener('timeout', () => this.dispatchEvent(new Event('error')));
  }
};

/** `fetch` doesn't read "content:" addresses, and the client uploads only what this request gives. */
const readFile = (uri: string) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error(`Can't read the file ${uri}`));
    request.open('GET', uri);
    request.send();
  });

export const firebaseServices = connectFirebase({
  project: settings.firebase,
  backendUrl: settings.backendUrl,
  persistence: getReactNativePersistence(sessionStorage),
  messaging,
  readFile,
}) satisfies FirebaseServices;

/**
 * Mobile networks drop a quiet line and tell nobody: the client would wait for an answer on it for minutes.
 * This listens before anything else can, so that whatever reads upon the return has the new line.
 * An app that a push message has woken begins in the background, and may be opened only hours later.
 */
let leftAt = AppState.currentState === 'background' ? Date.now() : undefined;
AppState.addEventListener('change', (state) => {
  if (state !== 'active') {
    leftAt ??= Date.now();
    return;
  }
  if (leftAt !== undefined && Date.now() - leftAt >= timeLimits.unwatchedLine) firebaseServices.connectAnew();
  leftAt = undefined;
});

// On an iPhone the library would otherwise ask for a web page each minute, to see whether there is internet.
NetInfo.configure({ reachabilityShouldRun: () => false });

/**
 * Without a signal the client waits longer and longer between its tries, and a line that dies with its network
 * tells nobody. Browsers tell the client that they are online again; phones name the network that they have come to.
 */
let network: string | undefined;
NetInfo.addEventListener(({ type }) => {
  // Android's word until it has looked.
  if (type === 'unknown' || type === network) return;
  if (network !== undefined && type !== 'none') firebaseServices.connectAnew();
  network = type;
});
