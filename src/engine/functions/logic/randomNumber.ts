import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

export const randomNumber: FunctionType<'min' | 'max', 'success' | 'onError'> = async ({
  functionId,
  entryVars: { min, max },
  callbacks,
  executeProcesses,
}) => {
  let result: number;
  try {
    const lowest = getIntegerFromUnknown(min);
    result = Math.round(lowest + Math.random() * (getIntegerFromUnknown(max) - lowest));
  } catch {
    const message = `Invalid min or max: [${textOf(min)},${textOf(max)}]`;
    return executeProcesses(functionId, callbacks.onError, message);
  }
  return executeProcesses(functionId, callbacks.success, result);
};
