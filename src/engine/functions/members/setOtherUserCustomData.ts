import { withTimeLimit } from '../../../platform/timeLimits';
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsNullOrUndef } from '../../core/values';
import type { FunctionType } from '../contract';
import { isCustomDataKey, membersOf } from './memberRecords';

/** Stores one value of another member's data, in this app or another one of the project. */
export const setOtherUserCustomData: FunctionType<
  'key' | 'value' | 'userId' | 'appId',
  'successProcess' | 'errorProcess'
> = async ({
  functionId,
  entryVars: { key, value, userId, appId },
  callbacks,
  executeProcesses,
  processor,
}) => {
  const fail = (error: unknown) => executeProcesses(functionId, callbacks.errorProcess, error);
  const areUsable =
    userId &&
    isOneKey(userId) &&
    !valueIsNullOrUndef(value) &&
    isCustomDataKey(key) &&
    (!appId || isOneKey(appId));
  if (!areUsable) return fail({ message: 'All entry vars are required.' });
  try {
    const currentAppId = processor.root.getAppId();
    if (!currentAppId) throw new Error('setOtherUserCustomData: no appId found in app');
    const members = membersOf(processor, 'setOtherUserCustomData', textOf(appId || currentAppId));
    await withTimeLimit('answer', members.child(`${textOf(userId)}/customData/${key}`).set(value));
  } catch (error) {
    return fail(error);
  }
  return executeProcesses(undefined, callbacks.successProcess);
};
