/*
 * Wraps the payment service's HTTP interface in one function per request. They all go through
 * send, which adds the headers and turns an error status into a rejection. The access token is
 * shared by the whole client and has to be set before the first request.
 */
import { settings } from '../../../settings';
import { sendRequest } from '../../core/backend/httpRequest';
import type { UnknownRecord } from '../../core/model';
import { makeShortId } from '../../core/shortId';
import { getValueByPathFromUnknown, textOf } from '../../core/values';

export type PaymentClient = ReturnType<typeof buildPaymentClient>;

/** Speaks to the payment service. A refusal rejects with the service's own message; nothing is tried twice. */
export function buildPaymentClient(url = settings.paymentsUrl) {
  // Read anew at each request, so a new token counts from the next one on.
  let accessToken = '';

  const send = async (method: string, path: string, content?: UnknownRecord): Promise<unknown> => {
    const { status, data } = await sendRequest(`${url}/v1/${path}`, {
      method,
      headers: {
        authorization: `Bearer ${accessToken}`,
        'content-type': 'application/json',
        // A request that the network delivers twice charges once.
        'x-idempotency-key': makeShortId(),
      },
      body: content && JSON.stringify(content),
    });
    // A 200 or 201 gives the parsed data; a 404 throws the message in its body or, without one, a
    // text that names the status.
    if (status <= 299) return data;
    const message = getValueByPathFromUnknown(data, ['message']);
    throw new Error(message ? textOf(message) : `The service answered with status ${status}`);
  };

  return {
    setAccessToken: (token: string): void => {
      accessToken = token;
    },
    createPayment: (payload: UnknownRecord) => send('POST', 'payments', payload),
    createCustomer: (customer: UnknownRecord) => send('POST', 'customers', customer),
    searchCustomers: () => send('GET', 'customers/search'),
    // Encoding keeps the id within one path segment: "x/../7" is sent as "x%2F..%2F7".
    removeCustomer: (id: string) => send('DELETE', `customers/${encodeURIComponent(id)}`),
    createCardToken: (card: UnknownRecord) => send('POST', 'card_tokens', card),
  };
}
