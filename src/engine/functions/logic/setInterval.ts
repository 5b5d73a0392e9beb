import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

const longestTime = 20;

/**
 * Runs `onDone` every few seconds until it is stopped or the page changes, and
 * whenever the app comes back to the front.
 */
export const setInterval: FunctionType<'time', 'onRegister' | 'onDone'> = async ({
  entryVars: { time },
  report,
  processor: { root },
}) => {
  let seconds: number;
  try {
    seconds = getIntegerFromUnknown(time);
  } catch (error) {
    return root.alert('Invalid number', textOf(error));
  }
  if (seconds > longestTime) {
    const message = `Your time ${textOf(time)} must be less than or equal to ${longestTime} seconds`;
    return root.alert('Invalid time', message);
  }
  const handle = root.registerInterval(() => report('onDone'), seconds * 1000);
  return report('onRegister', handle);
};
