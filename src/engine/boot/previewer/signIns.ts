/*
 * Opens, keeps and switches the sessions of the previewer. A sign-in to the main session first
 * changes the Firebase user and then runs the closing step that the caller passed in, whose answer
 * becomes the result. Opening an app's session leaves that step out, so the store's user and the
 * main token stay as they are while Firebase holds another user. That is what makes it possible to
 * return to the main session later.
 */
import type {
  AuthService,
  AuthUser,
  CallableFunctionsService,
  KeyValueStore,
} from '../../../platform/contracts';
import { getValueByPathFromUnknown } from '../../core/values';
import {
  getAppToken,
  mainTokenKey,
  removeAppToken,
  requestSessionToken,
  saveClientAppTokenInPreviewer,
} from '../../functions/account/sessionTokens';

/** The sessions of the build that previews apps: one of its own, and one for each app that it shows. */

export interface SessionCollaborators {
  /** These three reach the device's secure store. */
  getLocalStorage: KeyValueStore['get'];
  setLocalStorage: KeyValueStore['set'];
  removeLocalStorage: KeyValueStore['remove'];
  getFirebaseFunctions: () => CallableFunctionsService;
  getFirebaseAuth: () => AuthService;
  setAuthUser: (account: Record<string, string>) => Promise<unknown>;
  setAuthUserLocale: (variables: { locale: string }) => Promise<unknown>;
  /**
   * Called without a user, it leaves the store with nobody.
   */
  setRendererCurrentUser: (user?: AuthUser) => void;
  signInToFirebaseWithGoogle: () => Promise<unknown>;
  signInToFirebaseWithFacebook: () => Promise<unknown>;
  googleSignOut: () => Promise<void>;
  getI18nLocale: () => string;
}

const cloudOf = (services: SessionCollaborators) => ({
  auth: services.getFirebaseAuth,
  functions: services.getFirebaseFunctions,
});

/** Keeps the token with which the signed-in user's session is opened again. */
export async function saveMainToken(services: SessionCollaborators): Promise<void> {
  const token = await requestSessionToken(cloudOf(services));
  // When no token comes back, the one stored earlier stays.
  if (token) await services.setLocalStorage(mainTokenKey, token);
}

/** The ways into a session. Each ends in the given step, which tells who has come in. */
export function buildSignIns(
  services: SessionCollaborators,
  finishRendererLogin: () => Promise<AuthUser | null>,
) {
  const auth = services.getFirebaseAuth();
  const store = { get: services.getLocalStorage, set: services.setLocalStorage };
  const cloud = cloudOf(services);

  const signOutIfSignedIn = async (): Promise<void> => {
    if (auth.currentUser) await auth.signOut();
  };

  const rendererEmailLogin = async (email: string, password: string) => {
    await auth.signInWithEmailAndPassword(email, password);
    return finishRendererLogin();
  };

  return {
    saveClientAppTokenInPreviewer: saveClientAppTokenInPreviewer(store, cloud),
    removeAppToken: removeAppToken(store),

    // Signs out first, so that a missing or refused token ends with nobody and not with the app's
    // session that was open. The main token is stored as base64, hence `atob`; text that cannot be
    // decoded is treated like a refused token. The closing step runs in each of these cases and
    // may find no user.
    async loadMainAuthSession() {
      await signOutIfSignedIn();
      try {
        const token = await store.get(mainTokenKey);
        if (token) await auth.signInWithCustomToken(atob(token));
      } catch {
        await signOutIfSignedIn();
      }
      return finishRendererLogin();
    },

    async loadApplicationSession(appId: string): Promise<void> {
      try {
        const token = await getAppToken(store)(appId);
        // An app's token is used as it was read, without the decoding that the main token needs.
        // An app without a token gets no session, not the one open before it.
        await (token ? auth.signInWithCustomToken(token) : auth.signOut());
      } catch {
        // A failed sign-in leaves the earlier user in place, so that session has to be closed
        // here.
        await signOutIfSignedIn();
      }
    },

    async rendererGoogleLogin() {
      await services.signInToFirebaseWithGoogle();
      return finishRendererLogin();
    },

    async rendererFacebookLogin() {
      await services.signInToFirebaseWithFacebook();
      return finishRendererLogin();
    },

    rendererEmailLogin,

    // The checks come before any request, and as the method is async they reach the caller as a
    // rejection. A name of 3 characters fails, one of 4 passes.
    async rendererEmailSignUp(account: { name: string; email: string; password: string; phone: string }) {
      if (account.name.length < 4) throw new Error('The name is invalid');
      if (!account.email) throw new Error('An email is required');
      if (account.password.length < 6) throw new Error('The password is invalid');

      const result = await services.setAuthUser({
        ...account,
        platform: 'mobile',
        typeLogIn: 'Email',
        locale: services.getI18nLocale(),
      });
      // An account that was not created gives undefined and no error. Signing in regardless would
      // try the password on an address that may be somebody else's.
      if (!getValueByPathFromUnknown(result, ['data', 'authUserCreate'])) return undefined;
      const user = await rendererEmailLogin(account.email, account.password);
      // The mail is requested from the signed-in user, so it has to come after the login.
      await user?.sendEmailVerification();
      return user;
    },
  };
}
