import type { FunctionType } from '../contract';
import { userRecord } from './userRecord';

/** An account without a password, such as a Google account, has its address verified by the provider. */
export const isCurrentUserEmailVerified: FunctionType<
  never,
  'isVerified' | 'isNotVerified' | 'userIsNotLoggedIn'
> = ({ report, processor }) => {
  const user = processor.root.firebase.auth().currentUser;
  if (!user) return report('userIsNotLoggedIn');
  const hasPassword = user.providerData.some((provider) => provider?.providerId === 'password');
  return hasPassword && !user.emailVerified
    ? report('isNotVerified')
    : report('isVerified', userRecord(user));
};
