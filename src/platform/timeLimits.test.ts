/*
 * Checks withTimeLimit against a promise that never settles, with and without `goOn`, and against
 * one already done.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { goOn, noAnswer, timeLimits, withTimeLimit } from './timeLimits';

test('work that is never done fails in the end, or is done without', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const never = new Promise(() => {});
  const ends = Promise.allSettled([
    withTimeLimit('answer', never),
    withTimeLimit('answer', never, goOn),
    withTimeLimit('answer', Promise.resolve('answer')),
  ]);
  // The limit is waited for in ten parts, here ten of 2,000 ms, and the asynchronous advance also
  // runs timers that earlier timers set.
  await vi.advanceTimersByTimeAsync(timeLimits.answer);
  expect(await ends).toMatchObject([
    { reason: new Error(noAnswer) },
    { value: undefined },
    { value: 'answer' },
  ]);
});
