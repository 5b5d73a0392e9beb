import type { SocialSignIn } from '../contracts';

const missing = async () => {
  throw new Error('This build has no sign-in with outside accounts');
};

/** The app offers e-mail and password only, so its phone builds carry neither Google's nor Facebook's library. */
export const socialSignIn = {
  google: missing,
  facebook: missing,
  signOut: async () => {},
} satisfies SocialSignIn;
