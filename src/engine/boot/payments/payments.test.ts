import { afterEach, expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/callStep';
import type { DatabaseService } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';
import { type PaymentClient, paymentAccess, paymentCreateBuilder, unknownIsPaymentPayload } from './payments';
import { bootPerAppSdks } from './perAppSdks';

const payload = { transaction_amount: 250, payment_method_id: 'visa' };
const client = {
  setAccessToken: () => {},
  createPayment: async (payment: UnknownRecord) => ({ paid: payment.transaction_amount }),
} as unknown as PaymentClient;

const bootWith = (settings: unknown) => {
  const reference = { child: () => reference, once: async () => ({ val: () => settings }) };
  return bootPerAppSdks({ ref: () => reference } as unknown as DatabaseService, 'app_1');
};

afterEach(() => {
  paymentAccess.token = '';
});

test.each([
  { what: 'an enabled SDK', sdk: { enabled: true, sdkKey: 'key' }, outcome: ['onSuccess', { paid: 250 }] },
  {
    what: 'a disabled SDK',
    sdk: { enabled: false, sdkKey: 'key' },
    outcome: ['onError', 'No Mercado pago Id found'],
  },
  { what: 'no settings', sdk: undefined, outcome: ['onError', 'No Mercado pago Id found'] },
])('with $what a payment answers $outcome.0', async ({ sdk, outcome }) => {
  await bootWith(sdk && { sdk_pUdd8bdCkXAEiQY5MrCi88: sdk });
  expect((await callStep(paymentCreateBuilder(client), { payload })).outcomes).toEqual([outcome]);
});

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
