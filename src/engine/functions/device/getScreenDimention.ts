import type { FunctionType } from '../contract';
import type { Device } from '../device';

export const getScreenDimention =
  (getWindowDimensions: Device['getWindowDimensions']): FunctionType<never, 'success'> =>
  ({ functionId, callbacks, executeProcesses }) => {
    const { width, height } = getWindowDimensions();
    return executeProcesses(functionId, callbacks.success, { width, height });
  };
