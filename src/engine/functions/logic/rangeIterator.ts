/*
 * Reads the three inputs as whole numbers, then reports the values one by one and finally all of
 * them together.
 */
import { readInteger, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Counts from `start` up to, but without, `end`. Each round waits for the one before it. */
export const rangeIterator: FunctionType<
  'start' | 'end' | 'interval',
  'onIteration' | 'onFinish' | 'onError'
> = async ({ entryVars, report }) => {
  const fail = (message: string) => report('onError', message);

  const start = readInteger(entryVars.start);
  if (start === undefined) return fail(`Invalid start value: [${textOf(entryVars.start)}]`);
  const end = readInteger(entryVars.end);
  if (end === undefined) return fail(`Invalid end value: [${textOf(entryVars.end)}]`);
  if (end < 1) return fail(`Invalid end value: [${end}], should be more than 0`);
  // At least 1, since a step of 0 or less would never reach `end`.
  const interval = Math.max(readInteger(entryVars.interval) ?? 1, 1);

  const values: number[] = [];
  // From 1 to 6 by 2 gives 1, 3 and 5. A start at or past the end goes straight to `onFinish` with
  // an empty list.
  for (let value = start; value < end; value += interval) {
    await report('onIteration', value);
    values.push(value);
  }
  return report('onFinish', values);
};
