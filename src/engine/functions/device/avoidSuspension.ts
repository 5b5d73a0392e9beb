import type { KeepAwake } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

export const avoidSuspension =
  (keepAwake: KeepAwake): FunctionType<'onlyEnable', 'onSuccess' | 'onError'> =>
  async ({ functionId, entryVars: { onlyEnable }, callbacks, executeProcesses }) => {
    try {
      await (onlyEnable ? keepAwake.activate() : keepAwake.deactivate());
    } catch (error) {
      return executeProcesses(functionId, callbacks.onError, error);
    }
    return executeProcesses(undefined, callbacks.onSuccess);
  };
