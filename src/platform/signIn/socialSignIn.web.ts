/*
 * Signs in with Google or Facebook in the browser. The settings choose one way for both at load:
 * Firebase's popup where a Firebase project is set, otherwise a prompt for an address. Either way
 * gives an id token and an access token, and reports cancelling with the same code.
 */
import {
  browserPopupRedirectResolver,
  FacebookAuthProvider,
  GoogleAuthProvider,
  getAuth,
  signInWithPopup,
} from 'firebase/auth';
import { settings } from '../../settings';
import type { SocialSignIn } from '../contracts';
import { signInFailure } from './signInFailure';

const providers = { Google: GoogleAuthProvider, Facebook: FacebookAuthProvider };
type Provider = keyof typeof providers;

async function askInWindow(name: Provider) {
  const provider = providers[name];
  const result = await signInWithPopup(getAuth(), new provider(), browserPopupRedirectResolver).catch(
    (error) => {
      if (error.code === 'auth/popup-closed-by-user') throw signInFailure('cancelled', error.message);
      // Firebase rejects an earlier popup with this code when another one is requested.
      throw error.code === 'auth/cancelled-popup-request'
        ? signInFailure('inProgress', error.message)
        : error;
    },
  );
  // A missing credential, or a token left undefined, becomes an empty text.
  const { idToken = '', accessToken = '' } = provider.credentialFromResult(result) ?? {};
  return { idToken, accessToken };
}

/** The local backend plays both providers, and takes an address for a token. */
async function askForAddress(name: Provider) {
  const address = window.prompt(`Correo de tu cuenta de ${name}`, `${name.toLowerCase()}@example.com`);
  // The prompt gives null when it is dismissed and an empty text when the field was cleared; both
  // count as cancelled.
  if (!address) throw signInFailure('cancelled', `The sign-in with ${name} was cancelled`);
  return { idToken: address, accessToken: address };
}

const ask = settings.firebase ? askInWindow : askForAddress;

export const socialSignIn: SocialSignIn = {
  google: () => ask('Google'),
  facebook: () => ask('Facebook'),
  // Neither way leaves a session with the provider in the app.
  signOut: async () => {},
};
