import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** One timer for all steps of this type: whichever comes last is the one that runs. */
let pending: ReturnType<typeof setTimeout> | undefined;

/** Waits until it has not been called for a while, such as a map that stops moving. */
export const debounce: FunctionType<'timeMilliSeconds', 'onActivated' | 'onError'> = async ({
  functionId,
  entryVars: { timeMilliSeconds },
  callbacks,
  executeProcesses,
}) => {
  let delay: number;
  try {
    delay = getIntegerFromUnknown(timeMilliSeconds);
  } catch (error) {
    return executeProcesses(functionId, callbacks.onError, textOf(error));
  }
  clearTimeout(pending);
  pending = setTimeout(() => executeProcesses(undefined, callbacks.onActivated), delay);
};
