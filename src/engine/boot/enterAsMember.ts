import type { FirebaseServices, KeyValueStore } from '../../platform/contracts';
import { goOn, withTimeLimit } from '../../platform/timeLimits';
import type { Processor } from '../core/processor/processorTypes';
import { registerAppMember } from '../functions/account/registerAppMember';
import { saveClientAppTokenInPreviewer } from '../functions/account/sessionTokens';

/** Renews the signed-in user's membership. The first page follows in any case, and soon. */
export async function enterAsMember({
  secureStore,
  firebase,
  ...member
}: {
  appId: string;
  projectId: string;
  processor: Processor;
  secureStore: KeyValueStore;
  firebase: FirebaseServices;
}): Promise<void> {
  const enter = async (): Promise<void> => {
    await registerAppMember(member);
    await saveClientAppTokenInPreviewer(secureStore, firebase)(member);
  };
  // Without a signed-in user this fails at every start, and the app shows its sign-in.
  const end = enter().catch(() => {});
  // A profile that didn't come says that the backend is out of reach. The step then ends in its own time.
  if (member.processor.root.userInfo) await withTimeLimit('membership', end, goOn);
}
