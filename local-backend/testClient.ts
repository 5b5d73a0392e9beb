/*
 * Gives a test its own Firebase client whose services all talk to one local backend. Each call
 * makes a separate app, points its services at the backend before any of them is used, signs in if
 * asked, and returns helpers bound to that app.
 */
import { deleteApp, initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithEmailAndPassword } from 'firebase/auth';
import { connectDatabaseEmulator, getDatabase, ref } from 'firebase/database';
import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import { connectStorageEmulator, getStorage } from 'firebase/storage';
import { onTestFinished } from 'vitest';
import { dataRoot, settings } from '../src/settings';
import { password } from './demo';
import type { Backend } from './server';

/**
 * Firebase hands back the existing app for a repeated name and options, so two clients of one test
 * would share a sign-in.
 */
let count = 0;

/** The official client, pointed at a backend as the app does it; signed in when an address is given. */
export async function connect({ url, port }: Pick<Backend, 'url' | 'port'>, email?: string) {
  const app = initializeApp(
    { apiKey: 'local', projectId: settings.projectId, databaseURL: url, storageBucket: 'tarvelio' },
    `client-${count++}`,
  );
  // Registered before the sign-in below, so the app is deleted even when that fails.
  onTestFinished(() => deleteApp(app));
  const [auth, database, storage, functions] = [
    getAuth(app),
    getDatabase(app),
    getStorage(app),
    getFunctions(app),
  ];
  connectAuthEmulator(auth, url, { disableWarnings: true });
  connectDatabaseEmulator(database, '127.0.0.1', port);
  connectStorageEmulator(storage, '127.0.0.1', port);
  connectFunctionsEmulator(functions, '127.0.0.1', port);
  if (email) await signInWithEmailAndPassword(auth, email, password);
  return {
    auth,
    storage,
    /** A place below the app's data. */
    at: (path = '') => ref(database, `${dataRoot}/${path}`),
    member: (uid: string) =>
      ref(database, `projects/${settings.projectId}/apps/${settings.appId}/members/${uid}`),
    call: async (name: string, data: object = {}) => {
      const { projectId, appId } = settings;
      // `data` comes last, so a test can replace either id, as with `{ appId: 'other' }`.
      const result = await httpsCallable(functions, name)({ projectId, appId, ...data });
      return result.data as Record<string, unknown>;
    },
  };
}
