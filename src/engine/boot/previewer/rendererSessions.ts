import { messageOf } from '../../core/values';
import { buildSignIns, type SessionCollaborators, saveMainToken } from './signIns';

/** The session services for code outside the previewer's context. They also tell the store that nobody came in. */
export function buildRendererSessions(services: SessionCollaborators) {
  const auth = services.getFirebaseAuth();

  const finishRendererLogin = async () => {
    const user = auth.currentUser;
    if (user) await saveMainToken(services);
    services.setRendererCurrentUser(user ?? undefined);
    await services.setAuthUserLocale({ locale: services.getI18nLocale() });
    return auth.currentUser;
  };

  return {
    ...buildSignIns(services, finishRendererLogin),

    /** Apple's own button has signed the user in by then. */
    rendererAppleLogin: finishRendererLogin,

    renderForgotPassword: (email: string): Promise<{ status: boolean; messageError?: string }> =>
      auth.sendPasswordResetEmail(email).then(
        () => ({ status: true }),
        (error: unknown) => ({ status: false, messageError: messageOf(error) }),
      ),
  };
}
