/*
 * Joins both sign-ins into one object; signing out waits for Google before it turns to Facebook.
 */
import type { SocialSignIn } from '../contracts';
import { signInToFacebook, signOutOfFacebook } from './facebook';
import { signInToGoogle, signOutOfGoogle } from './google';

export const socialSignIn: SocialSignIn = {
  google: signInToGoogle,
  facebook: signInToFacebook,
  signOut: async (options) => {
    await signOutOfGoogle(options);
    await signOutOfFacebook();
  },
};
