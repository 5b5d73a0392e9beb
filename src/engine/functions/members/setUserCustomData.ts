/*
 * Checks the key, then the sign-in, and leaves the write and the refresh of the user info to
 * storeWithOwnChanges.
 */
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { isCustomDataKey } from './memberRecords';
import { storeWithOwnChanges } from './ownRecord';

/** Stores one value of the signed-in member's own data. Steps after it read the new value at once. */
export const setUserCustomData: FunctionType<
  'key' | 'value',
  'then' | 'notLoggedIn' | 'error' | 'onWaiting'
> = async (call) => {
  const {
    entryVars: { key, value },
    report,
    processor,
  } = call;
  const { root } = processor;
  if (!isCustomDataKey(key)) {
    const title = 'Invalid key when setting user custom data';
    root.alert(title, textOf(key));
    return report('error', new Error(`${title} [${textOf(key)}]`));
  }
  const user = root.firebase.auth().currentUser;
  if (!user) return report('notLoggedIn', { message: 'No user logged in' });
  // The customData/ prefix makes storeWithOwnChanges skip ensureProfileChange, which is for
  // profile fields. An undefined value is written as null.
  const failure = await storeWithOwnChanges(call, 'setUserCustomData', {
    [`customData/${key}`]: value ?? null,
  });
  return failure ? report('error', failure) : report('then');
};
