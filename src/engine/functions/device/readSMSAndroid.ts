import type { PhoneServices } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Listens for one SMS. The steps after this one don't wait for it. */
export const readSMSAndroid =
  (
    phone: Pick<PhoneServices, 'listenForSms'>,
  ): FunctionType<never, 'incomingMessage' | 'failedToGetMessage'> =>
  async ({ functionId, callbacks, executeProcesses }) => {
    const fail = (reason: string) =>
      executeProcesses(functionId, callbacks.failedToGetMessage, `There was an error: ${reason}`);
    try {
      await phone.listenForSms((event) =>
        'message' in event
          ? executeProcesses(functionId, callbacks.incomingMessage, event.message)
          : fail(JSON.stringify(event)),
      );
    } catch (error) {
      return fail(textOf(error));
    }
  };
