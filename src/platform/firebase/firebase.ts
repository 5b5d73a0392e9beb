import AsyncStorage from '@react-native-async-storage/async-storage';
import * as auth from 'firebase/auth';
import { AppState } from 'react-native';
import { settings } from '../../settings';
import type { FirebaseServices } from '../contracts';
import { timeLimits } from '../timeLimits';
import { connectFirebase } from './connectFirebase';
import { messaging } from './messaging';

/** Only the client's React Native build has this function, and the published types are the browser's. */
const { getReactNativePersistence } = auth as typeof auth & {
  getReactNativePersistence: (storage: typeof AsyncStorage) => auth.Persistence;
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
  persistence: getReactNativePersistence(AsyncStorage),
  messaging,
  readFile,
}) satisfies FirebaseServices;

/**
 * Mobile networks drop a quiet line and tell nobody: the client would wait for an answer on it for minutes.
 * This listens before anything else can, so that whatever reads upon the return has the new line.
 */
let leftAt: number | undefined;
AppState.addEventListener('change', (state) => {
  if (state !== 'active') {
    leftAt ??= Date.now();
    return;
  }
  if (leftAt !== undefined && Date.now() - leftAt >= timeLimits.unwatchedLine) firebaseServices.connectAnew();
  leftAt = undefined;
});
