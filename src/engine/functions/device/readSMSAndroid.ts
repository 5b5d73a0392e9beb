import type { PhoneServices } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Listens for one SMS. The steps after this one don't wait for it. */
export const readSMSAndroid =
  (
    phone: Pick<PhoneServices, 'listenForSms'>,
  ): FunctionType<never, 'incomingMessage' | 'failedToGetMessage'> =>
  async ({ report }) => {
    const fail = (reason: string) => report('failedToGetMessage', `There was an error: ${reason}`);
    try {
      await phone.listenForSms((event) =>
        'message' in event ? report('incomingMessage', event.message) : fail(JSON.stringify(event)),
      );
    } catch (error) {
      return fail(textOf(error));
    }
  };
