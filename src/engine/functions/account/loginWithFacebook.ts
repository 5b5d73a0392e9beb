/*
 * Signs in through Facebook, opens the Firebase session with the result and completes the sign-in
 * for this app. The device's sign-in and secure store are passed in first, and the function that
 * steps call comes back. Whatever is thrown on the way ends in one catch, which tells a cancelled
 * request from a real failure.
 */
import { textOf, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { completeSignIn } from './completeSignIn';
import { saveClientAppTokenInPreviewer } from './sessionTokens';
import { localLoginWithFacebook } from './socialSessions';

export const loginWithFacebook =
  ({
    socialSignIn,
    secureStore,
  }: Pick<Device, 'socialSignIn' | 'secureStore'>): FunctionType<
    never,
    'successProcess' | 'signInCancelled' | 'errorProcess'
  > =>
  async ({ report, processor }) => {
    const { firebase } = processor.root;
    const onUserLoggedInDevelopment = saveClientAppTokenInPreviewer(secureStore, firebase);
    try {
      // Both ids are looked up before Facebook opens, so that a failure here comes before the
      // person is asked anything.
      const projectId = getEnsuredProjectIdFromProcessor('loginWithFacebook', processor);
      const appId = getEnsuredAppIdFromProcessor('loginWithFacebook', processor);
      await localLoginWithFacebook(socialSignIn, firebase)();
      await completeSignIn({ appId, projectId, processor }, { onUserLoggedInDevelopment });
    } catch (error) {
      if (!valueIsRecord(error)) return report('errorProcess', 'Unknown error');
      return error.code === 'cancelled'
        ? report('signInCancelled', 'User cancelled request')
        : report('errorProcess', textOf(error));
    }
    return report('successProcess');
  };
