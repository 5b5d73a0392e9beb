/*
 * Checks both ids before anything is read, then loads the one profile. Errors are reported as
 * plain texts here, not as error objects.
 */
import { isOneKey } from '../../core/backend/databaseAccess';
import { messageOf, textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { membersOf, readProfile } from './memberRecords';

/** A member of another app of the project. */
export const getUserOtherApp: FunctionType<'appId' | 'userId', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { appId, userId },
  report,
  processor,
}) => {
  let profile: unknown;
  try {
    if (!valueIsString(appId) || !isOneKey(appId)) throw new Error(`Invalid appId ${textOf(appId)}`);
    if (!valueIsString(userId)) throw new Error(`Invalid userId ${textOf(userId)}`);
    // Spaces alone get their own message, so this has to come before the check for a key.
    if (userId.trim() === '') throw new Error('Empty userId');
    if (!isOneKey(userId)) throw new Error(`Invalid userId ${userId}`);
    profile = await readProfile(membersOf(processor, 'getAppUser', appId).child(userId));
    // readProfile gives an empty record for an unknown member, and this step turns that into an
    // error, unlike getDataFromOtherUser.
    if (Object.keys(profile as object).length === 0) throw new Error('No user found');
  } catch (error) {
    return report('errorProcess', messageOf(error));
  }
  return report('successProcess', profile);
};
