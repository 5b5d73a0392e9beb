/*
 * Joins the shared sign-ins to a closing step that keeps the main token, puts the user in the
 * store and sends the locale, in that order.
 */
import { appTokensKey, mainTokenKey } from '../../functions/account/sessionTokens';
import { buildSignIns, type SessionCollaborators, saveMainToken } from './signIns';

/** The session service of the previewer's context. Its sibling `rendererSessions.ts` is for code outside it. */
export function buildPreviewerAuthentication(services: SessionCollaborators) {
  const auth = services.getFirebaseAuth();

  const finishRendererLogin = async () => {
    const user = auth.currentUser;
    // With nobody signed in, the store keeps the user it had.
    if (user) {
      await saveMainToken(services);
      services.setRendererCurrentUser(user);
    }
    await services.setAuthUserLocale({ locale: services.getI18nLocale() });
    return user;
  };

  return {
    ...buildSignIns(services, finishRendererLogin),

    renderForgotPassword: (email: string): Promise<void> => auth.sendPasswordResetEmail(email),

    async rendererLogOut(): Promise<void> {
      if (await services.getLocalStorage(appTokensKey)) await services.removeLocalStorage(appTokensKey);
      await services.removeLocalStorage(mainTokenKey);
      // A Google sign-out that fails is ignored, so that the Firebase sign-out after it still
      // runs.
      await services.googleSignOut().catch(() => {});
      await auth.signOut();
    },
  };
}
