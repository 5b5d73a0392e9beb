import {
  type AuthProvider,
  browserPopupRedirectResolver,
  FacebookAuthProvider,
  GoogleAuthProvider,
  getAuth,
  type OAuthCredential,
  signInWithPopup,
  type UserCredential,
} from 'firebase/auth';
import { settings } from '../../settings';
import type { SocialSignIn } from '../contracts';

/** What the window in which the user signs in reports when it is closed or opened twice. */
const codes: Record<string, string> = {
  'auth/popup-closed-by-user': 'cancelled',
  'auth/cancelled-popup-request': 'inProgress',
};

async function signInWith(
  provider: AuthProvider,
  credentialOf: (result: UserCredential) => OAuthCredential | null,
): Promise<OAuthCredential | null> {
  if (!settings.firebase) throw new Error('Sign-in with outside accounts needs a Firebase project');
  try {
    return credentialOf(await signInWithPopup(getAuth(), provider, browserPopupRedirectResolver));
  } catch (error) {
    const { code = '', message } = error as { code?: string; message: string };
    throw Object.assign(new Error(message), { code: codes[code] ?? code });
  }
}

export const socialSignIn = {
  google: async () => {
    const credential = await signInWith(new GoogleAuthProvider(), GoogleAuthProvider.credentialFromResult);
    return { idToken: credential?.idToken ?? '' };
  },
  facebook: async () => {
    const credential = await signInWith(
      new FacebookAuthProvider(),
      FacebookAuthProvider.credentialFromResult,
    );
    return { accessToken: credential?.accessToken ?? '' };
  },
  signOut: async () => {},
} satisfies SocialSignIn;
