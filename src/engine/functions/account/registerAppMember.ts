import { withTimeLimit } from '../../../platform/timeLimits';
import { flatAppUser } from '../../core/backend/userInfo';
import type { Processor } from '../../core/processor/processorTypes';

/**
 * Makes the signed-in user a member of the app and loads what is stored of
 * them. Runs after every sign-in and at every start.
 */
export async function registerAppMember({
  appId,
  projectId,
  processor: { root },
  optionalUserValues = {},
}: {
  appId: string;
  projectId: string;
  processor: Processor;
  optionalUserValues?: { name?: string; phone?: string };
}): Promise<void> {
  const user = root.firebase.auth().currentUser;
  if (!user) throw new Error('User is not loged');
  const { email, displayName, phoneNumber } = flatAppUser(user);
  if (!email) throw new Error('User has no email');

  // Right after a sign-in nothing is known yet of this user. An account without
  // a name of its own would then send the default over the stored one.
  if (root.userInfo?.email !== email) await root.loadFirebaseUserInfo();
  const stored = root.userInfo;

  const member = {
    email,
    name: optionalUserValues.name || stored?.name || displayName || 'User name',
    phone: optionalUserValues.phone || stored?.phone || phoneNumber || null,
    projectId,
    appId,
    uid: user.uid,
  };
  await withTimeLimit('answer', root.cloud.saveMemberData(member));
  await root.loadFirebaseUserInfo();
}
