/*
 * Writes one value into customData of another member's record. The inputs are checked first, then
 * membersPath gives the place for the named app or, without appId, the present one, and
 * storeChange writes there through outsideData. Refused inputs, a missing app id and a failed
 * write all end in errorProcess.
 */
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsNullOrUndef } from '../../core/values';
import type { FunctionType } from '../contract';
import { storeChange } from '../data/storeChange';
import { isCustomDataKey, membersPath } from './memberRecords';

/** Stores one value of another member's data, in this app or another one of the project. */
export const setOtherUserCustomData: FunctionType<
  'key' | 'value' | 'userId' | 'appId',
  'successProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const {
    entryVars: { key, value, userId, appId },
    report,
    processor,
  } = call;
  const fail = (error: unknown) => report('errorProcess', error);
  // 0, false and an empty text count as values here; null and undefined are refused.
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
    const members = membersPath(processor, 'setOtherUserCustomData', textOf(appId || currentAppId));
    const outsideData = { [`${members}/${textOf(userId)}/customData/${key}`]: value };
    const failure = await storeChange(call, 'setOtherUserCustomData', { outsideData });
    // storeChange returns its failure, so it is thrown here to end in the same catch as the other
    // errors.
    if (failure) throw failure;
  } catch (error) {
    return fail(error);
  }
  return report('successProcess');
};
