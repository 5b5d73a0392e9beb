import type { FunctionType } from '../contract';
import { geoIndexOf } from './geoIndex';

export const geoFireRemove: FunctionType<
  'keyLocation' | 'groupName',
  'successProcess' | 'errorProcess'
> = async ({ functionId, entryVars: { keyLocation, groupName }, callbacks, executeProcesses, processor }) => {
  try {
    await geoIndexOf(processor, 'geoFireRemove', groupName).remove(keyLocation);
  } catch (error) {
    return executeProcesses(functionId, callbacks.errorProcess, error);
  }
  return executeProcesses(undefined, callbacks.successProcess);
};
