import type { FunctionType } from '../contract';
import { membersOf, readProfiles } from './memberRecords';

/** All members of this app, by id. */
export const getAllUsers: FunctionType<never, 'successProcess' | 'errorProcess'> = async ({
  functionId,
  callbacks,
  executeProcesses,
  processor,
}) => {
  let profiles: unknown;
  try {
    const appId = processor.root.getAppId();
    if (!appId) throw new Error('getAllUsers: no appId found in app');
    profiles = await readProfiles(membersOf(processor, 'getAllUsers', appId));
  } catch (error) {
    return executeProcesses(functionId, callbacks.errorProcess, error);
  }
  return executeProcesses(functionId, callbacks.successProcess, profiles);
};
