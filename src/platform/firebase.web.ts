/*
 * Connects the browser's Firebase services. The session is kept in IndexedDB, or in local storage
 * where that is unavailable, and so outlives a reload.
 */
import { browserLocalPersistence, indexedDBLocalPersistence } from 'firebase/auth';
import { settings } from '../settings';
import { connectFirebase } from './connectFirebase';
import type { FirebaseServices } from './contracts';
import { messaging } from './messaging';

export const firebaseServices = connectFirebase({
  project: settings.firebase,
  backendUrl: settings.backendUrl,
  persistence: [indexedDBLocalPersistence, browserLocalPersistence],
  messaging,
}) satisfies FirebaseServices;
