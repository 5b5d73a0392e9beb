import { logFailure } from '../../core/logFailure';
import { valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor } from '../ids';
import { deleteFormerToken, markTokenAsFormer } from '../push/formerToken';
import { removeAppToken } from './sessionTokens';

const goOnAnyway = (error: unknown) => logFailure('Messages of the former member may still be shown', error);

/** Signs out and leaves nothing behind for the next person: no typed text, no filled list, no messages. */
export const buildCallableLogout =
  ({
    socialSignIn,
    secureStore,
    keyValueStore,
    notifications,
  }: Pick<Device, 'socialSignIn' | 'secureStore' | 'keyValueStore' | 'notifications'>): FunctionType<
    never,
    'successProcess' | 'errorProcess'
  > =>
  async ({ report, processor }) => {
    const { root } = processor;
    const auth = root.firebase.auth();
    try {
      if (auth.currentUser) {
        await markTokenAsFormer(keyValueStore).catch(goOnAnyway);
        await auth.signOut();
        root.setUserInfo(undefined);
        root.resetDefinition();
        void deleteFormerToken(keyValueStore, root.firebase.messaging());
        await notifications.cancelAll().catch(goOnAnyway);
        await socialSignIn.signOut();
        await removeAppToken(secureStore)(getEnsuredAppIdFromProcessor('logout', processor));
      }
    } catch (error) {
      return report('errorProcess', valueIsRecord(error) ? error : 'Unknown error');
    }
    return report('successProcess');
  };
