import { withTimeLimit } from '../../../platform/timeLimits';
import { textOf, valueIsString } from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../contract';
import { ensureProfileChange, membersOf } from './memberRecords';

type Input = 'key' | 'value';
type Outcome = 'then' | 'notLoggedIn' | 'error' | 'finally';

/** Changes the name, phone or photo that the app shows for the signed-in member. */
export const updateAuthInfo: FunctionType<Input, Outcome> = async (context) => {
  await change(context);
  return context.executeProcesses(undefined, context.callbacks.finally);
};

async function change({
  functionId,
  entryVars: { key, value },
  callbacks,
  executeProcesses,
  processor,
}: FunctionCallContext<Input, Outcome>): Promise<void> {
  const { root } = processor;
  const user = root.firebase.auth().currentUser;
  if (!user) return executeProcesses(functionId, callbacks.notLoggedIn, { message: 'No user logged in' });
  if (!valueIsString(key)) {
    return executeProcesses(functionId, callbacks.error, `Invalid key to modify ${textOf(key)}`);
  }
  try {
    ensureProfileChange(key, value);
    const appId = root.getAppId();
    if (!appId) throw new Error('updateAuthInfoBuilder: No app id found');
    const field = membersOf(processor, 'updateAuthInfo', appId).child(`${user.uid}/${key}`);
    await withTimeLimit('answer', field.set(value ?? null));
    await withTimeLimit('answer', root.loadFirebaseUserInfo());
  } catch (error) {
    return executeProcesses(functionId, callbacks.error, error);
  }
  return executeProcesses(undefined, callbacks.then);
}
