/*
 * Reads the delay, alerts if it is no whole number or too long, and otherwise starts a timer
 * without holding up the steps that follow.
 */
import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

const longestDelay = 20;

/** Runs `onDone` after some seconds, even when the page has changed meanwhile. */
export const setTimeOut: FunctionType<'delay', 'onDone'> = ({ entryVars, report, processor, trackWork }) => {
  let delay: number;
  try {
    delay = getIntegerFromUnknown(entryVars.delay);
  } catch (error) {
    processor.root.alert('Invalid number', textOf(error));
    return;
  }
  if (delay > longestDelay) {
    const message = `Your delay ${delay} must be less than or equal to ${longestDelay} seconds`;
    processor.root.alert('Invalid delay', message);
    return;
  }
  // Settles once the steps under `onDone` have ended, not when the timer fires, so whoever tracks
  // the work waits for them too.
  const done = new Promise<void>((resolve) => {
    setTimeout(() => report('onDone').then(resolve), delay * 1000);
  });
  trackWork?.(done);
};
