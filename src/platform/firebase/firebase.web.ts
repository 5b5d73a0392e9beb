/*
 * Connects the app to its backend in browsers, once, as the module loads; the session is kept in
 * IndexedDB, or in local storage where that isn't available.
 */
import { browserLocalPersistence, indexedDBLocalPersistence } from 'firebase/auth';
import { settings } from '../../settings';
import type { FirebaseServices } from '../contracts';
import { connectFirebase } from './connectFirebase';
import { messaging } from './messaging';

export const firebaseServices = connectFirebase({
  project: settings.firebase,
  backendUrl: settings.backendUrl,
  persistence: [indexedDBLocalPersistence, browserLocalPersistence],
  messaging,
}) satisfies FirebaseServices;
