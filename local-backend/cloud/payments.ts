import { randomUUID } from 'node:crypto';
import { bearerOf, HttpError, jsonOf, textOf } from '../http';
import type { Handler } from '../services';
import { isBranch, type Tree } from '../tree';

/** Plays the payment service. It takes the access tokens that the real one gives out for tests: "TEST-…". */

const refusal = (status: number, message: string) => new HttpError(status, { status, message });

const withToken =
  (handle: Handler): Handler =>
  (request, services) => {
    if (!bearerOf(request.headers).startsWith('TEST-')) throw refusal(401, 'invalid access token');
    return handle(request, services);
  };

const customersPath = ['payments', 'customers'];

/** `POST /payments/v1/payments`: every amount above nothing is approved. */
export const handleNewPayment = withToken((request) => {
  const payment = jsonOf(request);
  if (!(Number(payment.transaction_amount) > 0)) throw refusal(400, 'Invalid transaction_amount');
  return { status: 201, body: { ...payment, id: randomUUID(), status: 'approved' } };
});

/** `POST /payments/v1/card_tokens`: of the card only its last digits come back, and nothing is kept. */
export const handleNewCardToken = withToken((request) => {
  const { card_number, cardholder } = jsonOf(request);
  return {
    status: 201,
    body: { id: randomUUID(), cardholder, last_four_digits: textOf(card_number).slice(-4) },
  };
});

/** `POST /payments/v1/customers` */
export const handleNewCustomer = withToken((request, { store }) => {
  const customer = { ...jsonOf(request), id: randomUUID() };
  store.set([...customersPath, customer.id], customer as Tree);
  return { status: 201, body: customer };
});

/** `GET /payments/v1/customers/search` */
export const handleCustomers = withToken((_, { store }) => {
  const customers = store.get(...customersPath);
  return { body: { results: isBranch(customers) ? Object.values(customers) : [] } };
});

/** `DELETE /payments/v1/customers/<id>` */
export const handleCustomerRemoval = withToken(({ params: [id] }, { store }) => {
  if (store.get(...customersPath, id) === null) throw refusal(404, 'customer not found');
  store.set([...customersPath, id], null);
  return { body: { id } };
});
