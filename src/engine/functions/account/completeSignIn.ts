import { registerAppMember } from './registerAppMember';

export interface SignInOptions {
  /** Keeps the session's token; only in the build that previews apps. */
  onUserLoggedInDevelopment?: (app: { appId: string }) => Promise<void>;
}

/**
 * What follows every way of signing in. Where it fails the user is told that the
 * sign-in did, so nobody stays signed in: the next start would open the account.
 */
export async function completeSignIn(
  member: Parameters<typeof registerAppMember>[0],
  { onUserLoggedInDevelopment }: SignInOptions,
): Promise<void> {
  const { root } = member.processor;
  try {
    await registerAppMember(member);
    if (root.isInDevelopment) await onUserLoggedInDevelopment?.({ appId: member.appId });
  } catch (error) {
    await root.firebase.auth().signOut();
    throw error;
  }
}
