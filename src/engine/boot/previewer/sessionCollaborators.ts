/*
 * Turns the app's services and a GraphQL client into the flat set of functions on which the
 * sign-in code works. Nothing is called on the device or the network here, apart from the builders
 * that bind each function to its service.
 */
import type { GraphqlClient } from '../../core/backend/graphql';
import { setRendererCurrentUser } from '../../core/store/store';
import { localLoginWithFacebook, signInToFirebaseWithGoogle } from '../../functions/account/socialSessions';
import type { Boot } from '../boot';
import { authUserCreate, setAuthUserLocale } from './accountMutations';
import type { SessionCollaborators } from './signIns';

type Services = Pick<
  Boot,
  'firebase' | 'secureStore' | 'socialSignIn' | 'store' | 'alert' | 'getLanguageLocale'
>;

/**
 * Several methods are handed over without their object, such as `secureStore.get`, so they have to
 * work without `this`.
 */
export const buildSessionCollaborators = (
  { firebase, secureStore, socialSignIn, store, alert, getLanguageLocale }: Services,
  graphqlClient: GraphqlClient,
): SessionCollaborators => ({
  getLocalStorage: secureStore.get,
  setLocalStorage: secureStore.set,
  removeLocalStorage: secureStore.remove,
  getFirebaseFunctions: firebase.functions,
  getFirebaseAuth: firebase.auth,
  setAuthUser: authUserCreate(graphqlClient, alert),
  setAuthUserLocale: setAuthUserLocale(graphqlClient, alert),
  setRendererCurrentUser: setRendererCurrentUser(store),
  signInToFirebaseWithGoogle: signInToFirebaseWithGoogle(socialSignIn, firebase),
  signInToFirebaseWithFacebook: localLoginWithFacebook(socialSignIn, firebase),
  googleSignOut: () => socialSignIn.signOut({ revoke: true }),
  getI18nLocale: getLanguageLocale,
});
