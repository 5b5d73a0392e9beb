import type { FunctionType } from '../contract';
import { userRecord } from './userRecord';

/** An account without a password, such as a Google account, has its address verified by the provider. */
export const isCurrentUserEmailVerified: FunctionType<
  never,
  'isVerified' | 'isNotVerified' | 'userIsNotLoggedIn'
> = ({ functionId, callbacks, executeProcesses, processor }) => {
  const user = processor.root.firebase.auth().currentUser;
  if (!user) return executeProcesses(undefined, callbacks.userIsNotLoggedIn);
  const hasPassword = user.providerData.some((provider) => provider?.providerId === 'password');
  return hasPassword && !user.emailVerified
    ? executeProcesses(undefined, callbacks.isNotVerified)
    : executeProcesses(functionId, callbacks.isVerified, userRecord(user));
};
