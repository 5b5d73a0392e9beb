/*
 * Runs the payment steps against the local backend's payment service, through one real client that
 * all tests share. bootWith plays the app's start with given settings, which may fill
 * paymentAccess; answer then builds a step with the client, calls it and gives its first outcome.
 * Tests that aren't about the start set the token directly.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { startBackend } from '../../../../local-backend/server';
import { callStep } from '../../../../test/engine/steps';
import type { DatabaseService } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';
import { buildPaymentClient } from './paymentClient';
import {
  createCardToken,
  customerCreateBuilder,
  customerDeleteBuilder,
  customerListBuilder,
  paymentAccess,
  paymentCreateBuilder,
  unknownIsPaymentPayload,
} from './payments';
import { bootPerAppSdks } from './perAppSdks';

const payload = { transaction_amount: 250, payment_method_id: 'visa' };
const backend = await startBackend({ port: 0 });
const client = buildPaymentClient(`${backend.url}/payments`);
afterAll(backend.stop);

/**
 * An outcome is a pair of name and value, such as ['onError', 'customer not found'].
 */
const answer = async (build: typeof paymentCreateBuilder, inputs: UnknownRecord = {}) =>
  (await callStep(build(client), inputs)).outcomes[0];

/**
 * The fake reference returns itself from child, so whatever path is asked for, the given settings
 * come back.
 */
const bootWith = (settings: unknown) => {
  const reference = { child: () => reference, once: async () => ({ val: () => settings }) };
  return bootPerAppSdks({ ref: () => reference } as unknown as DatabaseService, 'app_1');
};

// The token outlives a test because it belongs to the module. Without this reset the disabled SDK
// would still pay with the key of the case before it.
afterEach(() => {
  paymentAccess.token = '';
});

test.each([
  {
    what: 'an enabled SDK',
    sdk: { enabled: true, sdkKey: 'TEST-1' },
    outcome: ['onSuccess', expect.objectContaining({ ...payload, status: 'approved' })],
  },
  {
    what: 'a wrong key',
    sdk: { enabled: true, sdkKey: 'key' },
    outcome: ['onError', 'invalid access token'],
  },
  {
    what: 'a disabled SDK',
    sdk: { enabled: false, sdkKey: 'TEST-1' },
    outcome: ['onError', 'No Mercado pago Id found'],
  },
  { what: 'no settings', sdk: undefined, outcome: ['onError', 'No Mercado pago Id found'] },
])('with $what a payment answers $outcome.0', async ({ sdk, outcome }) => {
  // Without an sdk the settings themselves are undefined, as for an app that has none stored.
  await bootWith(sdk && { sdk_pUdd8bdCkXAEiQY5MrCi88: sdk });
  expect(await answer(paymentCreateBuilder, { payload })).toEqual(outcome);
});

// The identification type comes without a number, so no identification is sent, while the phone
// has both its parts and is.
test('a customer is made, listed and removed', async () => {
  paymentAccess.token = 'TEST-1';
  const ana = { email: 'ana@example.com', firstName: 'Ana', phoneAreaCode: '55', identificationType: 'INE' };
  const [, customer] = await answer(customerCreateBuilder, { ...ana, phoneNumber: '1234' });
  expect(customer).toEqual({
    id: expect.any(String),
    email: ana.email,
    first_name: 'Ana',
    phone: { area_code: '55', number: '1234' },
  });
  expect(await answer(customerListBuilder)).toEqual(['onSuccess', [customer]]);

  const { id } = customer as { id: string };
  // An id is one part of the address: it can't lead to another.
  expect(await answer(customerDeleteBuilder, { customerId: `x/../${id}` })).toEqual([
    'onError',
    'customer not found',
  ]);
  // The step drops the service's answer to a removal, so success carries undefined.
  expect(await answer(customerDeleteBuilder, { customerId: id })).toEqual(['onSuccess', undefined]);
  expect(await answer(customerListBuilder)).toEqual(['onSuccess', []]);
});

test('a card gives a token only with all its fields', async () => {
  paymentAccess.token = 'TEST-1';
  const card = {
    card_number: '4111111111111234',
    cardholder: 'Ana',
    expiration_month: '1',
    expiration_year: '2031',
  };
  // The security code is missing, so the step refuses before it sends a request.
  expect(await answer(createCardToken, card)).toEqual(['onError', 'Invalid body request ']);
  expect(await answer(createCardToken, { ...card, security_code: '123' })).toEqual([
    'onSuccess',
    { id: expect.any(String), cardholder: { name: 'Ana' }, last_four_digits: '1234' },
  ]);
});

// An amount must be a number other than zero, and the same check holds for the identification
// number: 7 passes, the text '7' doesn't. A payer may be left out, but one that is given needs an
// email.
test.each([
  [payload, true],
  [{ ...payload, payer: { email: 'ana@example.com', identification: { type: 'INE', number: 7 } } }, true],
  [{ ...payload, transaction_amount: 0 }, false],
  [{ ...payload, payment_method_id: '' }, false],
  [{ ...payload, payer: { email: '' } }, false],
  [{ ...payload, payer: { email: 'ana@example.com', identification: { type: 'INE', number: '7' } } }, false],
])('%j can be paid: %s', (value, isValid) => {
  expect(unknownIsPaymentPayload(value)).toBe(isValid);
});
