import { onTestFinished } from 'vitest';
import { timeLimits } from '../src/platform/timeLimits';

/** Other time limits, for the waits that begin from now until the test ends or the result is called. */
export function setTimeLimits(limits: Partial<typeof timeLimits>): () => void {
  const before = { ...timeLimits };
  Object.assign(timeLimits, limits);
  const restore = () => void Object.assign(timeLimits, before);
  onTestFinished(restore);
  return restore;
}

/** All limits at a twentieth. Which of two strikes first is then the same as on a phone. */
export const shortenTimeLimits = () =>
  setTimeLimits(Object.fromEntries(Object.entries(timeLimits).map(([name, limit]) => [name, limit / 20])));
