import { readInteger, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

export const randomNumber: FunctionType<'min' | 'max', 'success' | 'onError'> = async ({
  functionId,
  entryVars: { min, max },
  callbacks,
  executeProcesses,
}) => {
  const lowest = readInteger(min);
  const highest = readInteger(max);
  if (lowest === undefined || highest === undefined) {
    const message = `Invalid min or max: [${textOf(min)},${textOf(max)}]`;
    return executeProcesses(functionId, callbacks.onError, message);
  }
  const result = Math.round(lowest + Math.random() * (highest - lowest));
  return executeProcesses(functionId, callbacks.success, result);
};
