/*
 * Checks and stores one profile field through storeWithOwnChanges, and reports finally after
 * whichever outcome change has reported.
 */
import { textOf, valueIsString } from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../contract';
import { ensureProfileChange } from './memberRecords';
import { storeWithOwnChanges } from './ownRecord';

type Input = 'key' | 'value';
type Outcome = 'then' | 'notLoggedIn' | 'error' | 'onWaiting' | 'finally';

/** Changes the name, phone or photo that the app shows for the signed-in member. */
export const updateAuthInfo: FunctionType<Input, Outcome> = async (context) => {
  await change(context);
  return context.report('finally');
};

/**
 * Failures of the check and of the write are reported here rather than thrown, so that the caller
 * gets on to finally.
 */
async function change(call: FunctionCallContext<Input, Outcome>): Promise<void> {
  const {
    entryVars: { key, value },
    report,
    processor,
  } = call;
  const { root } = processor;
  const user = root.firebase.auth().currentUser;
  if (!user) return report('notLoggedIn', { message: 'No user logged in' });
  if (!valueIsString(key)) return report('error', `Invalid key to modify ${textOf(key)}`);
  try {
    // Needed besides the check in storeWithOwnChanges, which passes over paths that begin with
    // customData/: such a key is checked here alone.
    ensureProfileChange(key, value);
    const failure = await storeWithOwnChanges(call, 'updateAuthInfo', { [key]: value ?? null });
    if (failure) throw failure;
  } catch (error) {
    return report('error', error);
  }
  return report('then');
}
