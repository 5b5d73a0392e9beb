import type { KeyValueStore, MessagingService } from '../../../platform/contracts';
import { timeLimits } from '../../../platform/timeLimits';

/**
 * After a sign-out the device's token still leads that member's messages here.
 * Deleting it takes a connection, so the device notes that it is due and tries
 * until it holds, also after a restart. The next member's token is made after that.
 */

const dueKey = 'cloudMessagingTokenToDelete';
const memberKey = 'cloudMessagingTokenOfMember';

/** One deletion at a time on a device: one that ended late would take the next member's token. */
const deletions = new WeakMap<KeyValueStore, Promise<void>>();

/** The devices where it is due. A full phone can't store the mark, and the next member may sign in there all the same. */
const due = new WeakSet<KeyValueStore>();

const isMarked = (key: string) => (store: KeyValueStore) => store.get(key).then(Boolean, () => false);

export const markTokenAsMembers = (store: KeyValueStore): Promise<void> => store.set(memberKey, 'true');
export const hasMemberToken = isMarked(memberKey);

export async function markTokenAsFormer(store: KeyValueStore): Promise<void> {
  due.add(store);
  await store.set(dueKey, 'true');
  await store.remove(memberKey);
}
export const hasFormerToken = async (store: KeyValueStore): Promise<boolean> =>
  due.has(store) || isMarked(dueKey)(store);

/** Resolves once no former token is left, however long that takes. */
export function deleteFormerToken(store: KeyValueStore, messaging: MessagingService): Promise<void> {
  const deleteIfDue = async (): Promise<void> => {
    while (await hasFormerToken(store)) {
      try {
        await messaging.deleteToken();
        await store.remove(dueKey);
        due.delete(store);
      } catch {
        await new Promise((resume) => setTimeout(resume, timeLimits.retry));
      }
    }
  };
  const deletion = Promise.resolve(deletions.get(store)).then(deleteIfDue);
  deletions.set(store, deletion);
  return deletion;
}
