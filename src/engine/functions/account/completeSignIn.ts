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
  const { root, run } = member.processor;
  const session = root.getSession();
  // The user had given an attempt up and made another. Whichever has got in stays, and of two under way the later one.
  const { openedBy, phase } = session;
  if (openedBy && !phase) return;
  if (openedBy && openedBy.order > run.order) throw new Error('Another sign-in was quicker');
  session.openedBy = run;
  session.phase = 'signingIn';
  // The user may have given this attempt up and made another.
  const isOwnSession = () => root.getSession().openedBy === run;
  try {
    await registerAppMember(member);
    if (root.isInDevelopment) await onUserLoggedInDevelopment?.({ appId: member.appId });
  } catch (error) {
    if (isOwnSession()) await root.firebase.auth().signOut();
    throw error;
  }
  if (!isOwnSession()) throw new Error('The session has ended meanwhile');
  session.phase = undefined;
}
