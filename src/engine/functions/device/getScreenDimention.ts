import type { FunctionType } from '../contract';
import type { Device } from '../device';

export const getScreenDimention =
  (getWindowDimensions: Device['getWindowDimensions']): FunctionType<never, 'success'> =>
  ({ report }) => {
    const { width, height } = getWindowDimensions();
    return report('success', { width, height });
  };
