import { withTimeLimit } from '../../../platform/timeLimits';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { isCustomDataKey, membersOf } from './memberRecords';

/** Stores one value of the signed-in member's own data. Steps after it read the new value at once. */
export const setUserCustomData: FunctionType<'key' | 'value', 'then' | 'notLoggedIn' | 'error'> = async ({
  functionId,
  entryVars: { key, value },
  callbacks,
  executeProcesses,
  processor,
}) => {
  const { root } = processor;
  if (!isCustomDataKey(key)) {
    const title = 'Invalid key when setting user custom data';
    root.alert(title, textOf(key));
    return executeProcesses(functionId, callbacks.error, new Error(`${title} [${textOf(key)}]`));
  }
  const user = root.firebase.auth().currentUser;
  if (!user) return executeProcesses(functionId, callbacks.notLoggedIn, { message: 'No user logged in' });
  try {
    const appId = root.getAppId();
    if (!appId) throw new Error('setUserCustomData: no appId found in app');
    const entry = membersOf(processor, 'setUserCustomData', appId).child(`${user.uid}/customData/${key}`);
    await withTimeLimit('answer', entry.set(value ?? null));
    await withTimeLimit('answer', root.loadFirebaseUserInfo());
  } catch (error) {
    return executeProcesses(functionId, callbacks.error, error);
  }
  return executeProcesses(undefined, callbacks.then);
};
