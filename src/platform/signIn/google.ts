/*
 * Signs in to Google and out again through a library that the build may lack. Signing in
 * configures it, checks for Play Services, drops the earlier account and then asks. Cancelling, a
 * sign-in under way and absent Play Services become failures with a code; other errors pass on
 * unchanged.
 */
import { Platform } from 'react-native';
import { settings } from '../../settings';
import type { SocialSignIn } from '../contracts';
import { googleSignInLibrary } from '../optionalLibraries';
import { signInFailure } from './signInFailure';

const scopes = ['email', 'profile'].map((scope) => `https://www.googleapis.com/auth/userinfo.${scope}`);

/** Gives the library, ready for use: it refuses even a sign-out before it has been configured. */
function googleSignInConfig() {
  if (!googleSignInLibrary) throw new Error('This build has no sign-in with Google');
  const { googleClientId } = settings;
  googleSignInLibrary.GoogleSignin.configure({
    scopes,
    webClientId: Platform.select(googleClientId),
    iosClientId: googleClientId.ios,
  });
  return googleSignInLibrary;
}

export const signOutOfGoogle: SocialSignIn['signOut'] = async (options) => {
  if (!googleSignInLibrary) return;
  const { GoogleSignin } = googleSignInConfig();
  // This fails where there is nothing to revoke.
  if (options?.revoke) await GoogleSignin.revokeAccess().catch(() => {});
  if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
};

export const signInToGoogle: SocialSignIn['google'] = async () => {
  const { GoogleSignin, statusCodes } = googleSignInConfig();
  // The handler swallows one error alone, which leaves `hasPlayServices` undefined and leads to
  // the coded failure below.
  const hasPlayServices = await GoogleSignin.hasPlayServices().catch((error) => {
    if (error.code !== statusCodes.PLAY_SERVICES_NOT_AVAILABLE) throw error;
  });
  if (!hasPlayServices) {
    throw signInFailure('playServicesNotAvailable', 'Application should have play services enabled');
  }
  // Otherwise Google would take the last account without asking.
  await signOutOfGoogle({ revoke: true });

  const { data: user } = await GoogleSignin.signIn().catch((error) => {
    throw error.code === statusCodes.IN_PROGRESS ? signInFailure('inProgress', error.message) : error;
  });
  // Cancelling doesn't reject: signIn resolves without a user.
  if (!user) throw signInFailure('cancelled', 'The sign-in with Google was cancelled');
  if (!user.idToken) throw new Error('Google gave no id token');
  // `idToken` is named again because the check above narrows that property alone; the spread by
  // itself would keep the type that allows null.
  return { ...user, idToken: user.idToken };
};
