import { textOf, valueIsArray } from '../../core/values';
import type { FunctionType } from '../contract';

/** Writes into the device's own data. Steps after it read the new values at once. */
export const setDataLocal: FunctionType<'updates', 'successProcess' | 'errorProcess'> = async ({
  functionId,
  entryVars: { updates: instructions },
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  if (!valueIsArray(instructions)) {
    root.alert('Invalid update instruction when setting local data', textOf(instructions));
    return executeProcesses(functionId, callbacks.errorProcess, 'Invalid update instructions');
  }
  const updates = instructions.map((instruction): [string, unknown] => {
    if (!valueIsArray(instruction)) throw new Error(`Invalid updateInstruction ${textOf(instruction)}`);
    return [instruction.slice(0, -1).join('/'), instruction.at(-1)];
  });
  root.localStorage.update(Object.fromEntries(updates));
  return executeProcesses(undefined, callbacks.successProcess);
};
