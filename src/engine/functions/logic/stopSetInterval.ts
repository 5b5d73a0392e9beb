import type { RootProcessor } from '../../core/processor/processorTypes';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

type IntervalHandle = Parameters<RootProcessor['stopInterval']>[0];

export const stopSetInterval: FunctionType<'intervalId', 'done' | 'error'> = async ({
  functionId,
  entryVars: { intervalId },
  callbacks,
  executeProcesses,
  processor,
}) => {
  try {
    processor.root.stopInterval(intervalId as IntervalHandle);
  } catch {
    const message = `Invalid internal id: ${textOf(intervalId)}. It must to have only numbers`;
    return executeProcesses(functionId, callbacks.error, message);
  }
  return executeProcesses(undefined, callbacks.done);
};
