import { valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';

/** Signs out. What the person leaves behind ends with the session: see `endSession` in the root processor. */
export const buildCallableLogout =
  (): FunctionType<never, 'successProcess' | 'errorProcess'> =>
  async ({ report, processor: { root } }) => {
    const auth = root.firebase.auth();
    const session = root.getSession();
    try {
      if (auth.currentUser) {
        session.phase = 'signingOut';
        await auth.signOut();
      }
    } catch (error) {
      session.phase = undefined;
      return report('errorProcess', valueIsRecord(error) ? error : 'Unknown error');
    }
    return report('successProcess');
  };
