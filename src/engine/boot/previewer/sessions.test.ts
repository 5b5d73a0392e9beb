/*
 * Runs both session services against a real local backend, with memory in place of the device's
 * stores. Each test starts its own backend through `startPreviewer`, so accounts and mails do not
 * carry over. Both services get the same collaborators, which lets a test sign in through one door
 * and look at the effect in Firebase, the secure store or the app's store.
 */
import { expect, onTestFinished, test } from 'vitest';
import { password } from '../../../../local-backend/demo';
import { startBackend } from '../../../../local-backend/server';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { SocialSignIn } from '../../../platform/contracts';
import { connectFirebase } from '../../../platform/firebase/connectFirebase';
import { buildGraphqlClient } from '../../core/backend/graphql';
import { selectCurrentRendererUser } from '../../core/store/selectors';
import { createAppStore } from '../../core/store/store';
import { appTokensKey, mainTokenKey } from '../../functions/account/sessionTokens';
import { buildPreviewerAuthentication } from './previewerAuthentication';
import { buildRendererSessions } from './rendererSessions';
import { buildSessionCollaborators } from './sessionCollaborators';

const email = 'activo@example.com';
/**
 * Passes the sign-up checks: the name has 7 characters where 4 are needed, the password 7 where 6
 * are.
 */
const ida = { name: 'Ida Paz', email: 'ida@example.com', password: 'secreto', phone: '55' };

async function startPreviewer() {
  // Port 0 lets the system choose a free port, so backends can run side by side.
  const backend = await startBackend({ port: 0 });
  const firebase = connectFirebase({ backendUrl: backend.url, name: crypto.randomUUID() });
  // The client closes before the backend that it talks to.
  onTestFinished(async () => {
    await firebase.close();
    await backend.stop();
  });
  const secureStore = buildMemoryStore();
  const store = createAppStore({
    appId: 'app',
    projectId: 'project',
    buildOrders: {},
    storage: buildMemoryStore(),
  });
  const alerts: (string | undefined)[][] = [];
  const collaborators = buildSessionCollaborators(
    {
      firebase,
      secureStore,
      store,
      socialSignIn: { signOut: () => Promise.reject(new Error('Nobody is signed in there')) } as SocialSignIn,
      alert: (title, message) => alerts.push([title, message]),
      getLanguageLocale: () => 'es-MX',
    },
    buildGraphqlClient(firebase.auth, `${backend.url}/graphql`),
  );
  return {
    previewer: buildPreviewerAuthentication(collaborators),
    renderer: buildRendererSessions(collaborators),
    auth: firebase.auth(),
    secureStore,
    alerts,
    userInStore: () => selectCurrentRendererUser(store.getState())?.email,
    mails: async () => (await fetch(`${backend.url}/mails`)).json(),
  };
}

test('the main session and an app’s session are opened again by turns, until the log-out', async () => {
  const { previewer, auth, secureStore, userInStore, alerts } = await startPreviewer();
  await previewer.rendererEmailLogin(email, password);
  // Goes past the service, so the store and the main token still belong to the first user. The
  // token saved next for 'app' is therefore the second user's.
  await auth.signInWithEmailAndPassword('nuevo@example.com', password);
  await previewer.saveClientAppTokenInPreviewer({ appId: 'app' });

  expect((await previewer.loadMainAuthSession())?.email).toBe(email);
  await previewer.loadApplicationSession('app');
  // Opening an app's session changes the Firebase user only; the store still names the main one.
  expect([auth.currentUser?.email, userInStore()]).toEqual(['nuevo@example.com', email]);
  // No token is kept for this id, which leads to a sign-out.
  await previewer.loadApplicationSession('another app');
  expect(auth.currentUser).toBeNull();

  await previewer.loadMainAuthSession();
  // The Google sign-out rejects in this setup, so this also shows that the log-out goes on after
  // it.
  await previewer.rendererLogOut();
  const left = [auth.currentUser, await secureStore.get(mainTokenKey), await secureStore.get(appTokensKey)];
  expect(left).toEqual([null, null, null]);
  expect(alerts).toEqual([]);
});

test('a new account is signed in and gets its mail; a taken address is shown and gives nobody', async () => {
  const { previewer, alerts, mails } = await startPreviewer();
  // 'Ida' has 3 characters, one too few, and is refused before any request.
  await expect(previewer.rendererEmailSignUp({ ...ida, name: 'Ida' })).rejects.toThrow('The name is invalid');
  expect((await previewer.rendererEmailSignUp(ida))?.email).toBe(ida.email);
  expect(await mails()).toHaveLength(1);

  // The refused account gives a result without `data.authUserCreate`, so the method returns before
  // it tries to sign in.
  expect(await previewer.rendererEmailSignUp(ida)).toBeUndefined();
  expect(alerts).toEqual([['Error', 'EMAIL_EXISTS']]);
});

test('outside the context the store hears of whoever came in, also of nobody', async () => {
  const { renderer, auth, secureStore, userInStore } = await startPreviewer();
  await auth.signInWithEmailAndPassword(email, password);
  await renderer.rendererAppleLogin();
  expect(userInStore()).toBe(email);

  // This is valid base64, so decoding succeeds and it is the sign-in that fails. The failure is
  // caught, and the closing step then reports nobody to the store.
  await secureStore.set(mainTokenKey, btoa('no token'));
  expect(await renderer.loadMainAuthSession()).toBeNull();
  expect(userInStore()).toBeUndefined();
});

test('a reset mail that fails is an answer outside the context, and a failure inside', async () => {
  const { renderer, previewer } = await startPreviewer();
  expect(await renderer.renderForgotPassword(email)).toEqual({ status: true });
  // This backend has no account for the address, as the sign-up ran against another one.
  expect(await renderer.renderForgotPassword(ida.email)).toEqual({
    status: false,
    messageError: expect.stringContaining('user-not-found'),
  });
  await expect(previewer.renderForgotPassword(ida.email)).rejects.toThrow('user-not-found');
});
