import { timeLimits } from '../../../platform/timeLimits';
import { followOwnRecord } from '../backend/userInfo';
import type { RootProcessor } from './processorTypes';

/**
 * Keeps `userInfo` that of whoever is signed in, until the returned function is
 * called. What they change on another device counts here too. A profile that doesn't
 * come is asked for again until it does; meanwhile `userInfo` is missing, never
 * empty. `onReport` gets the first try of each report.
 */
export function followUser(root: RootProcessor, onReport: (load: Promise<void>) => void): () => void {
  const auth = root.firebase.auth;
  let uid: string | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let unfollow: (() => void) | undefined;

  const stopFollowing = () => {
    unfollow?.();
    unfollow = undefined;
  };

  const load = async (): Promise<void> => {
    if (isStopped) return;
    // Here, so that a record which was refused is followed again with the next try.
    unfollow ??= followOwnRecord(root, () => root.databaseCore.whenAnswered().then(load), stopFollowing);
    try {
      await root.loadFirebaseUserInfo();
    } catch {
      clearTimeout(retry);
      if (!isStopped) retry = setTimeout(load, timeLimits.retry);
    }
  };

  const unsubscribe = auth().onAuthStateChanged(() => {
    const former = uid;
    uid = auth().currentUser?.uid;
    if (uid !== former) {
      stopFollowing();
      root.setUserInfo(undefined);
    }
    onReport(load());
  });

  return () => {
    isStopped = true;
    clearTimeout(retry);
    stopFollowing();
    unsubscribe();
  };
}
