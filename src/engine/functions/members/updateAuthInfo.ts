import { textOf, valueIsString } from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../contract';
import { ensureProfileChange } from './memberRecords';
import { storeWithOwnChanges } from './ownRecord';

type Input = 'key' | 'value';
type Outcome = 'then' | 'notLoggedIn' | 'error' | 'onWaiting' | 'finally';

/** Changes the name, phone or photo that the app shows for the signed-in member. */
export const updateAuthInfo: FunctionType<Input, Outcome> = async (context) => {
  await change(context);
  return context.executeProcesses(undefined, context.callbacks.finally);
};

async function change(call: FunctionCallContext<Input, Outcome>): Promise<void> {
  const {
    functionId,
    entryVars: { key, value },
    callbacks,
    executeProcesses,
    processor,
  } = call;
  const { root } = processor;
  const user = root.firebase.auth().currentUser;
  if (!user) return executeProcesses(functionId, callbacks.notLoggedIn, { message: 'No user logged in' });
  if (!valueIsString(key)) {
    return executeProcesses(functionId, callbacks.error, `Invalid key to modify ${textOf(key)}`);
  }
  try {
    ensureProfileChange(key, value);
    const failure = await storeWithOwnChanges(call, 'updateAuthInfo', { [key]: value ?? null });
    if (failure) throw failure;
  } catch (error) {
    return executeProcesses(functionId, callbacks.error, error);
  }
  return executeProcesses(undefined, callbacks.then);
}
