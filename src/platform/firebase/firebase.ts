import AsyncStorage from '@react-native-async-storage/async-storage';
import * as auth from 'firebase/auth';
import { settings } from '../../settings';
import type { FirebaseServices } from '../contracts';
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
