import type { FirebaseServices, SocialSignIn } from '../../../platform/contracts';
import { logFailure } from '../../core/logFailure';

/** Google and Facebook only tell who the user is: afterwards the session is Firebase's alone. */

/** The user is signed in by now: a failure here must not be told as one of the sign-in. */
const endOutsideSession = (socialSignIn: SocialSignIn) =>
  socialSignIn
    .signOut()
    .catch((error: unknown) => logFailure('An outside session could not be ended', error));

export const signInToFirebaseWithGoogle =
  (socialSignIn: SocialSignIn, firebase: FirebaseServices) => async (): Promise<{ idToken: string }> => {
    const result = await socialSignIn.google();
    await firebase.auth().signInWithGoogleIdToken(result.idToken);
    await endOutsideSession(socialSignIn);
    return result;
  };

export const localLoginWithFacebook =
  (socialSignIn: SocialSignIn, firebase: FirebaseServices) => async (): Promise<{ accessToken: string }> => {
    const result = await socialSignIn.facebook();
    await firebase.auth().signInWithFacebookAccessToken(result.accessToken);
    await endOutsideSession(socialSignIn);
    return result;
  };
