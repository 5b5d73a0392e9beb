/*
 * Writes one profile field of another member through storeChange. The inputs are checked for
 * presence and form, then ensureProfileChange judges the field and its value before a path is
 * built. Whatever fails on the way is reported as errorProcess.
 */
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { storeChange } from '../data/storeChange';
import { getEnsuredAppIdFromProcessor } from '../ids';
import { ensureProfileChange, membersPath } from './memberRecords';

/** Changes the name, phone or photo of another member, in this app or another one of the project. */
export const updateDataFromOtherUser: FunctionType<
  'key' | 'value' | 'userId' | 'targetAppId',
  'successProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const {
    entryVars: { key, value, userId, targetAppId },
    report,
    processor,
  } = call;
  const fail = (error: unknown) => report('errorProcess', error);
  // The value must be truthy, so an empty text is refused here, although setOtherUserCustomData
  // takes one.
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
    // A targetAppId that isn't text passes the check above and counts as not given, so the write
    // goes to the present app.
    const appId = valueIsString(targetAppId)
      ? targetAppId
      : getEnsuredAppIdFromProcessor('updateDataFromOtherUser', processor);
    const members = membersPath(processor, 'updateDataFromOtherUser', appId);
    const outsideData = { [`${members}/${textOf(userId)}/${key}`]: value };
    const failure = await storeChange(call, 'updateDataFromOtherUser', { outsideData });
    if (failure) throw failure;
  } catch (error) {
    return fail(error);
  }
  return report('successProcess');
};
