/*
 * Rejects at once, so the listener is never called.
 */
import type { PhoneServices } from '../contracts';

export const listenForSms: PhoneServices['listenForSms'] = async () => {
  throw new Error('Browsers have no SMS retriever');
};
