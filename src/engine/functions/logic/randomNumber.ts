/*
 * Reports a random whole number between two whole bounds, both included, or an error if either
 * cannot be read.
 */
import { readInteger, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

export const randomNumber: FunctionType<'min' | 'max', 'success' | 'onError'> = async ({
  entryVars: { min, max },
  report,
}) => {
  const lowest = readInteger(min);
  const highest = readInteger(max);
  if (lowest === undefined || highest === undefined) {
    const message = `Invalid min or max: [${textOf(min)},${textOf(max)}]`;
    return report('onError', message);
  }
  // For 1 and 3, a draw of 0.1 gives 1.2 and so 1, while 0.9 gives 2.8 and so 3.
  const result = Math.round(lowest + Math.random() * (highest - lowest));
  return report('success', result);
};
