import type { FunctionType } from '../contract';

/** Empties the device's own data. */
export const deleteAllDataLocal: FunctionType<never, 'success'> = async ({
  callbacks,
  executeProcesses,
  processor,
}) => {
  processor.root.localStorage.clean();
  return executeProcesses(undefined, callbacks.success);
};
