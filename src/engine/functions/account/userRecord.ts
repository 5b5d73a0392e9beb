import type { AuthUser } from '../../../platform/contracts';

/** What steps may read of the signed-in user. The user object itself also gives out tokens. */
export const userRecord = ({
  uid,
  email,
  emailVerified,
  displayName,
  phoneNumber,
  photoURL,
  providerData,
}: AuthUser) => ({ uid, email, emailVerified, displayName, phoneNumber, photoURL, providerData });
