import type { AuthUser, FirebaseServices, KeyValueStore } from '../../../platform/contracts';
import { getValueByPathFromUnknown } from '../../core/values';
import {
  appTokensKey,
  mainTokenKey,
  readAppToken,
  removeAppToken,
  requestSessionToken,
  saveClientAppTokenInPreviewer,
} from '../../functions/account/sessionTokens';

export interface PreviewerCollaborators {
  secureStore: KeyValueStore;
  firebase: FirebaseServices;
  setAuthUser: (account: Record<string, string>) => Promise<unknown>;
  setAuthUserLocale: (variables: { locale: string }) => Promise<unknown>;
  setRendererCurrentUser: (user: AuthUser) => void;
  signInToFirebaseWithGoogle: () => Promise<unknown>;
  signInToFirebaseWithFacebook: () => Promise<unknown>;
  googleSignOut: () => Promise<void>;
  getI18nLocale: () => string;
}

/** The sessions of the build that previews apps: one of its own, and one for each app that it shows. */
export function buildPreviewerAuthentication({ secureStore, firebase, ...services }: PreviewerCollaborators) {
  const auth = firebase.auth();

  const finishRendererLogin = async (): Promise<AuthUser | null> => {
    const user = auth.currentUser;
    if (user) {
      const token = await requestSessionToken(firebase);
      if (token) await secureStore.set(mainTokenKey, token);
      services.setRendererCurrentUser(user);
    }
    await services.setAuthUserLocale({ locale: services.getI18nLocale() });
    return user;
  };

  const signOutIfSignedIn = async (): Promise<void> => {
    if (auth.currentUser) await auth.signOut();
  };

  const rendererEmailLogin = async (email: string, password: string) => {
    await auth.signInWithEmailAndPassword(email, password);
    return finishRendererLogin();
  };

  return {
    saveClientAppTokenInPreviewer: saveClientAppTokenInPreviewer(secureStore, firebase),
    removeAppToken: removeAppToken(secureStore),

    async loadMainAuthSession() {
      await signOutIfSignedIn();
      try {
        const token = await secureStore.get(mainTokenKey);
        if (token) await auth.signInWithCustomToken(atob(token));
      } catch {
        await signOutIfSignedIn();
      }
      return finishRendererLogin();
    },

    async loadApplicationSession(appId: string): Promise<void> {
      try {
        const token = await readAppToken(secureStore)(appId);
        await (token ? auth.signInWithCustomToken(token) : auth.signOut());
      } catch {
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

    renderForgotPassword: (email: string): Promise<void> => auth.sendPasswordResetEmail(email),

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
      if (!getValueByPathFromUnknown(result, ['data', 'authUserCreate'])) return undefined;
      const user = await rendererEmailLogin(account.email, account.password);
      await user?.sendEmailVerification();
      return user;
    },

    async rendererLogOut(): Promise<void> {
      if (await secureStore.get(appTokensKey)) await secureStore.remove(appTokensKey);
      await secureStore.remove(mainTokenKey);
      await services.googleSignOut().catch(() => {});
      await auth.signOut();
    },
  };
}
