/*
 * Stops an interval by the handle that was reported when it was registered, then reports `done`,
 * or `error` if stopping it throws.
 */
import type { RootProcessor } from '../../core/processor/processorTypes';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Taken from `stopInterval` itself, so the two types cannot drift apart.
 */
type IntervalHandle = Parameters<RootProcessor['stopInterval']>[0];

export const stopSetInterval: FunctionType<'intervalId', 'done' | 'error'> = async ({
  entryVars: { intervalId },
  report,
  processor,
}) => {
  try {
    processor.root.stopInterval(intervalId as IntervalHandle);
  } catch {
    const message = `Invalid internal id: ${textOf(intervalId)}. It must to have only numbers`;
    return report('error', message);
  }
  return report('done');
};
