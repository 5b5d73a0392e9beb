import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';

/** Opens the dialler. Codes with "*" or "#" would change settings of the phone, so they are left out. */
export const makeCall =
  ({ links, platformOS }: Pick<Device, 'links' | 'platformOS'>): FunctionType<'phoneNumber', 'onError'> =>
  async ({ functionId, entryVars: { phoneNumber }, callbacks, executeProcesses }) => {
    const number = typeof phoneNumber === 'string' ? phoneNumber.replace(/[^\d+\-().]/g, '') : '';
    if (!number) return executeProcesses(functionId, callbacks.onError, 'Number is missing');
    try {
      await links.open(`${platformOS === 'ios' ? 'telprompt' : 'tel'}:${number}`);
    } catch (error) {
      return executeProcesses(functionId, callbacks.onError, textOf(error));
    }
  };
