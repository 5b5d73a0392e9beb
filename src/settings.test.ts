/*
 * Checks that a key and a project id are enough to connect to Firebase, with nobody signed in.
 */
import { expect, test, vi } from 'vitest';
import { connectFirebase } from './platform/firebase/connectFirebase';

test('with no more than a key and an id, the app starts on a Firebase project', async () => {
  vi.stubEnv('EXPO_PUBLIC_FIREBASE_API_KEY', 'key');
  vi.stubEnv('EXPO_PUBLIC_FIREBASE_PROJECT_ID', 'example');
  vi.stubEnv('EXPO_PUBLIC_FIREBASE_DATABASE_URL', '');
  // The settings read their variables once, at load, hence the import down here, below the stubs.
  const { settings } = await import('./settings');
  const firebase = connectFirebase({ project: settings.firebase, backendUrl: settings.backendUrl });
  expect(firebase.auth().currentUser).toBeNull();
  await firebase.close();
});
