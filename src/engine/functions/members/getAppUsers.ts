/*
 * Checks the given app id, then reads the members below it in the same project.
 */
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { membersOf, readProfiles } from './memberRecords';

/** All members of another app of the project, by id. */
export const getAppUsers: FunctionType<'targetAppId', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { targetAppId },
  report,
  processor,
}) => {
  let profiles: unknown;
  try {
    // The id becomes part of a database path, so it has to be a single key and must not lead to
    // another place.
    if (!valueIsString(targetAppId) || !isOneKey(targetAppId)) {
      throw new Error(`Invalid targetAppId ${textOf(targetAppId)}`);
    }
    profiles = await readProfiles(membersOf(processor, 'getAppUsers', targetAppId));
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess', profiles);
};
