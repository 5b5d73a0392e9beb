import { withTimeLimit } from '../../../platform/timeLimits';
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor } from '../ids';
import { ensureProfileChange, membersOf } from './memberRecords';

/** Changes the name, phone or photo of another member, in this app or another one of the project. */
export const updateDataFromOtherUser: FunctionType<
  'key' | 'value' | 'userId' | 'targetAppId',
  'successProcess' | 'errorProcess'
> = async ({
  functionId,
  entryVars: { key, value, userId, targetAppId },
  callbacks,
  executeProcesses,
  processor,
}) => {
  const fail = (error: unknown) => executeProcesses(functionId, callbacks.errorProcess, error);
  const areUsable =
    userId &&
    isOneKey(userId) &&
    value &&
    key &&
    valueIsString(key) &&
    (!valueIsString(targetAppId) || isOneKey(targetAppId));
  if (!areUsable) return fail({ message: 'All entry vars are required.' });
  try {
    ensureProfileChange(key, value);
    const appId = valueIsString(targetAppId)
      ? targetAppId
      : getEnsuredAppIdFromProcessor('updateDataFromOtherUser', processor);
    const members = membersOf(processor, 'updateDataFromOtherUser', appId);
    await withTimeLimit('answer', members.child(`${textOf(userId)}/${key}`).set(value));
  } catch (error) {
    return fail(error);
  }
  return executeProcesses(undefined, callbacks.successProcess);
};
