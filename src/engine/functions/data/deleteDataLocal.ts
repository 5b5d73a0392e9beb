import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getDbPathFromArrayOfValues } from './databasePath';

/** Its failure is `error`, not `errorProcess` as with its siblings. */
export const deleteDataLocal: FunctionType<'updates', 'successProcess' | 'error'> = async ({
  functionId,
  entryVars: { updates },
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  let path: string;
  try {
    path = getDbPathFromArrayOfValues(updates);
  } catch (error) {
    return executeProcesses(functionId, callbacks.error, messageOf(error));
  }
  root.localStorage.update({ [path]: undefined });
  return executeProcesses(undefined, callbacks.successProcess);
};
