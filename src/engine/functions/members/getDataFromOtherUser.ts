/*
 * Reads one member below the running app's id, and hands on errors as they were thrown.
 */
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { membersOf, readProfile } from './memberRecords';

/** Another member of this app; an empty record when there is none. */
export const getDataFromOtherUser: FunctionType<'userId', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { userId },
  report,
  processor,
}) => {
  let profile: unknown;
  try {
    // With "eva/customData" the path would lead below the member instead of to one.
    if (!isOneKey(userId)) throw new Error(`Invalid userId ${textOf(userId)}`);
    const appId = processor.root.getAppId();
    if (!appId) throw new Error('getDataFromOtherUserBuilder: appId not found');
    // A member that does not exist has none of the profile fields, which gives the empty record.
    profile = await readProfile(membersOf(processor, 'getDataFromOtherUser', appId).child(textOf(userId)));
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess', profile);
};
