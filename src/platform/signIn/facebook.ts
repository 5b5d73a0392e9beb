/*
 * Signs in to Facebook through its SDK and gives the access token, or signs out where a token is
 * held. The library may be absent from the build: signing in then throws, while signing out does
 * nothing.
 */
import type { SocialSignIn } from '../contracts';
import { facebookLibrary } from '../optionalLibraries';
import { signInFailure } from './signInFailure';

export const signInToFacebook: SocialSignIn['facebook'] = async () => {
  if (!facebookLibrary) throw new Error('This build has no sign-in with Facebook');
  const { AccessToken, LoginManager } = facebookLibrary;
  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
  if (isCancelled) {
    const failure = signInFailure('cancelled', 'USER CANCELLED FACEBOOK LOGIN');
    // The name replaces "Error", and the failure keeps its `code` beside it.
    throw Object.assign(failure, { name: 'FACEBOOK:LOGIN:CANCELLED' });
  }
  const token = await AccessToken.getCurrentAccessToken();
  if (!token) throw new Error('NO TOKEN DATA FOUND WHEN LOGIN WITH FACEBOOK');
  return token;
};

export async function signOutOfFacebook(): Promise<void> {
  if (await facebookLibrary?.AccessToken.getCurrentAccessToken()) facebookLibrary?.LoginManager.logOut();
}
