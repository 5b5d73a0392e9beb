import type { PhoneServices } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Waits for one SMS. */
export const readSMSAndroid =
  (phone: Pick<PhoneServices, 'readSms'>): FunctionType<never, 'incomingMessage' | 'failedToGetMessage'> =>
  async ({ functionId, callbacks, executeProcesses }) => {
    let message: string;
    try {
      message = await phone.readSms();
    } catch (error) {
      const failure = `There was an error: ${textOf(error)}`;
      return executeProcesses(functionId, callbacks.failedToGetMessage, failure);
    }
    return executeProcesses(functionId, callbacks.incomingMessage, message);
  };
