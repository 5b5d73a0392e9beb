import { timeLimits } from '../../../platform/timeLimits';
import type { RootProcessor } from './processorTypes';

/**
 * Keeps `userInfo` that of whoever is signed in, until the returned function is
 * called. A profile that doesn't come is asked for again until it does; meanwhile
 * `userInfo` is missing, never empty. `onReport` gets the first try of each report.
 */
export function followUser(root: RootProcessor, onReport: (load: Promise<void>) => void): () => void {
  const auth = root.firebase.auth;
  let uid: string | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;

  const load = async (): Promise<void> => {
    try {
      await root.loadFirebaseUserInfo();
    } catch {
      clearTimeout(retry);
      if (!root.userInfo && !isStopped) retry = setTimeout(load, timeLimits.retry);
    }
  };

  const unsubscribe = auth().onAuthStateChanged(() => {
    const former = uid;
    uid = auth().currentUser?.uid;
    if (uid !== former) root.setUserInfo(undefined);
    onReport(load());
  });

  return () => {
    isStopped = true;
    clearTimeout(retry);
    unsubscribe();
  };
}
