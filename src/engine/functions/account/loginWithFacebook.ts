import { textOf, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { registerAppMember } from './registerAppMember';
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
  async ({ functionId, callbacks, executeProcesses, processor }) => {
    const { firebase, isInDevelopment } = processor.root;
    try {
      const projectId = getEnsuredProjectIdFromProcessor('loginWithFacebook', processor);
      const appId = getEnsuredAppIdFromProcessor('loginWithFacebook', processor);
      await localLoginWithFacebook(socialSignIn, firebase)();
      await registerAppMember({ appId, projectId, processor });
      if (isInDevelopment) await saveClientAppTokenInPreviewer(secureStore, firebase)({ appId });
    } catch (error) {
      if (!valueIsRecord(error)) return executeProcesses(functionId, callbacks.errorProcess, 'Unknown error');
      return error.code === 'cancelled'
        ? executeProcesses(functionId, callbacks.signInCancelled, 'User cancelled request')
        : executeProcesses(functionId, callbacks.errorProcess, textOf(error));
    }
    return executeProcesses(undefined, callbacks.successProcess);
  };
