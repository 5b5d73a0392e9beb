import type { FirebaseServices, SocialSignIn } from '../../../platform/contracts';

/** Google and Facebook only tell who the user is: afterwards the session is Firebase's alone. */

export const signInToFirebaseWithGoogle =
  (socialSignIn: SocialSignIn, firebase: FirebaseServices) => async (): Promise<{ idToken: string }> => {
    const result = await socialSignIn.google();
    await firebase.auth().signInWithGoogleIdToken(result.idToken);
    await socialSignIn.signOut();
    return result;
  };

export const localLoginWithFacebook =
  (socialSignIn: SocialSignIn, firebase: FirebaseServices) => async (): Promise<{ accessToken: string }> => {
    const result = await socialSignIn.facebook();
    await firebase.auth().signInWithFacebookAccessToken(result.accessToken);
    await socialSignIn.signOut();
    return result;
  };
