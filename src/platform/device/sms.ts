import type { PhoneServices } from '../contracts';
import { smsLibrary } from '../optionalLibraries';

/** After five minutes the library hands this on as if it were a message. */
const timeout = 'Timeout Error.';

export const listenForSms: PhoneServices['listenForSms'] = async (listener) => {
  if (!smsLibrary) throw new Error('This build has no SMS retriever');
  const { addListener, getOtp, removeListener } = smsLibrary;
  if (!(await getOtp())) return;
  addListener((message) => {
    removeListener();
    listener(message && message !== timeout ? { message } : { error: message });
  });
};
