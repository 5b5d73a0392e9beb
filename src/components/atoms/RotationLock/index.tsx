import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { useEffect } from 'react';

/** Keeps the screen upright while true, lets it turn when false. Without a value the screen stays as it is. */
export function RotationLock({ rotation }: { rotation?: boolean }) {
  useEffect(() => {
    if (rotation === undefined) return;
    const changed = rotation ? lockAsync(OrientationLock.PORTRAIT_UP) : unlockAsync();
    // Browsers and some tablets refuse; the page works in every orientation.
    changed.catch(() => {});
  }, [rotation]);
  return null;
}
