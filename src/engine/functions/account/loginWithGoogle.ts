/*
 * Signs in through Google, opens the Firebase session with the ID token and completes the sign-in
 * for this app. The steps run strictly in order, and the first one that throws decides the
 * outcome. The error's `code` is translated into the outcome names that a page can react to.
 */
import { valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { completeSignIn } from './completeSignIn';
import { saveClientAppTokenInPreviewer } from './sessionTokens';
import { signInToFirebaseWithGoogle } from './socialSessions';

export const loginWithGoogle =
  ({
    socialSignIn,
    secureStore,
  }: Pick<Device, 'socialSignIn' | 'secureStore'>): FunctionType<
    never,
    'successProcess' | 'signInCancelled' | 'inProgress' | 'PlayServicesNotAvailable' | 'errorProcess'
  > =>
  async ({ report, processor }) => {
    const { firebase } = processor.root;
    const onUserLoggedInDevelopment = saveClientAppTokenInPreviewer(secureStore, firebase);
    try {
      // Looked up before Google opens, so a failing lookup doesn't leave a session behind.
      const appId = getEnsuredAppIdFromProcessor('loginWithGoogle', processor);
      const projectId = getEnsuredProjectIdFromProcessor('loginWithGoogle', processor);
      await signInToFirebaseWithGoogle(socialSignIn, firebase)();
      await completeSignIn({ appId, projectId, processor }, { onUserLoggedInDevelopment });
    } catch (error) {
      // For a thrown value that isn't a record this gives false, which matches no case and falls
      // to the default.
      switch (valueIsRecord(error) && error.code) {
        case 'cancelled':
          return report('signInCancelled', 'You cancel de login operation');
        case 'inProgress':
          return report('inProgress', 'The login operation is already in process');
        case 'playServicesNotAvailable':
          return report('PlayServicesNotAvailable', 'Play services are not available or outdated');
        default:
          // Hands on the error itself, not its text.
          return report('errorProcess', error);
      }
    }
    return report('successProcess');
  };
