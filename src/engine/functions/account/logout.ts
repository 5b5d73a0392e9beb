import { withTimeLimit } from '../../../platform/timeLimits';
import { valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor } from '../ids';
import { removeAppToken } from './sessionTokens';

/** Signs out and leaves nothing behind for the next person: no typed text, no filled list, no messages. */
export const logout =
  ({
    socialSignIn,
    secureStore,
  }: Pick<Device, 'socialSignIn' | 'secureStore'>): FunctionType<never, 'successProcess' | 'errorProcess'> =>
  async ({ functionId, callbacks, executeProcesses, processor }) => {
    const { root } = processor;
    const auth = root.firebase.auth();
    try {
      if (auth.currentUser) {
        await auth.signOut();
        root.setUserInfo(undefined);
        root.resetDefinition();
        await withTimeLimit('tokenDeletion', root.firebase.messaging().deleteToken()).catch(() => {});
        await socialSignIn.signOut();
        await removeAppToken(secureStore)(getEnsuredAppIdFromProcessor('logout', processor));
      }
    } catch (error) {
      return executeProcesses(
        functionId,
        callbacks.errorProcess,
        valueIsRecord(error) ? error : 'Unknown error',
      );
    }
    return executeProcesses(undefined, callbacks.successProcess);
  };
