import type { FunctionType } from '../contract';

/** Empties the device's own data. */
export const deleteAllDataLocal: FunctionType<never, 'success'> = async ({ report, processor }) => {
  processor.root.localStorage.clean();
  return report('success');
};
