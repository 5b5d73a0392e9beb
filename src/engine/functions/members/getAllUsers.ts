/*
 * Looks up the id of the running app, reads its members with one request and reports their
 * profiles, while a missing id or a failed reading goes to errorProcess.
 */
import type { FunctionType } from '../contract';
import { membersOf, readProfiles } from './memberRecords';

/** All members of this app, by id. */
export const getAllUsers: FunctionType<never, 'successProcess' | 'errorProcess'> = async ({
  report,
  processor,
}) => {
  let profiles: unknown;
  try {
    const appId = processor.root.getAppId();
    if (!appId) throw new Error('getAllUsers: no appId found in app');
    profiles = await readProfiles(membersOf(processor, 'getAllUsers', appId));
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess', profiles);
};
