/*
 * Builds the steps that an app calls to pay and to manage customers and cards. Each is an
 * operation wrapped by baseFunction, which takes the client first and the call's context later.
 * The wrapper checks for a token, hands it to the client, runs the operation and reports onSuccess
 * or onError. Operations therefore signal bad input simply by throwing, before they call the
 * client. The token comes from paymentAccess, which the app's start fills.
 */
import type { UnknownRecord } from '../../core/model';
import {
  getValueByPathFromUnknown,
  messageOf,
  textOf,
  valueIsFilledText,
  valueIsNumber,
  valueIsRecord,
} from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../../functions/contract';
import type { PaymentClient } from './paymentClient';

/**
 * Steps that take payments. The registry offers none of them; an app that sells
 * adds them, each built with the payment service's client.
 */

/** Filled at start from the app's settings. It stays in memory and out of every log. */
export const paymentAccess: { token: string } = { token: '' };

/**
 * What it resolves to becomes the value of onSuccess, and the message of what it throws that of
 * onError.
 */
type Operation = (client: PaymentClient, context: FunctionCallContext) => Promise<unknown>;

export const baseFunction =
  (operation: Operation) =>
  (client: PaymentClient): FunctionType =>
  async (context) => {
    const { report } = context;
    if (!paymentAccess.token) return report('onError', 'No Mercado pago Id found');
    let result: unknown;
    try {
      // Set at each call, because a client can be built before the start has filled the token.
      client.setAccessToken(paymentAccess.token);
      result = await operation(client, context);
    } catch (error) {
      return report('onError', messageOf(error));
    }
    // This stands outside the try, so a failure while reporting success isn't reported as a failed
    // payment too.
    return report('onSuccess', result);
  };

/**
 * Any falsy value counts as nothing, null and the empty text included.
 */
const isTextOrNothing = (value: unknown): boolean => !value || typeof value === 'string';
const isAmount = (value: unknown): boolean => valueIsNumber(value) && value !== 0;

const isIdentification = (value: unknown): boolean =>
  valueIsRecord(value) && valueIsFilledText(value.type) && isAmount(value.number);

/**
 * Names and identification are optional, but an identification that is given must be complete.
 */
const isPayer = (value: unknown): boolean =>
  valueIsRecord(value) &&
  valueIsFilledText(value.email) &&
  isTextOrNothing(value.first_name) &&
  isTextOrNothing(value.last_name) &&
  (!value.identification || isIdentification(value.identification));

export const unknownIsPaymentPayload = (value: unknown): value is UnknownRecord =>
  valueIsRecord(value) &&
  isTextOrNothing(value.description) &&
  isAmount(value.transaction_amount) &&
  valueIsFilledText(value.payment_method_id) &&
  (!value.payer || isPayer(value.payer));

/**
 * The payload goes to the service as it came; the check adds and removes nothing.
 */
export const paymentCreateBuilder = baseFunction(async (client, { entryVars: { payload } }) => {
  if (!unknownIsPaymentPayload(payload)) throw new Error('Payload is not a valid PaymentPayload');
  return client.createPayment(payload);
});

export const customerCreateBuilder = baseFunction(async (client, { entryVars }) => {
  const { email, firstName, lastName, defaultAddress } = entryVars;
  const texts = { email, firstName, lastName, defaultAddres: defaultAddress };
  for (const [name, value] of Object.entries(texts)) {
    // Only undefined counts as left out: null is refused like a number.
    if (value !== undefined && typeof value !== 'string') throw new Error(`Invalid ${name} ${textOf(value)}`);
  }
  const { phoneAreaCode, phoneNumber, identificationType, identificationNumber } = entryVars;
  // Phone and identification go only as full pairs. An area code '55' without a number sends no
  // phone at all, since spreading false adds nothing.
  return client.createCustomer({
    email,
    first_name: firstName,
    last_name: lastName,
    ...(valueIsFilledText(phoneAreaCode) &&
      valueIsFilledText(phoneNumber) && { phone: { area_code: phoneAreaCode, number: phoneNumber } }),
    ...(valueIsFilledText(identificationType) &&
      valueIsFilledText(identificationNumber) && {
        identification: { type: identificationType, number: identificationNumber },
      }),
    default_address: defaultAddress,
  });
});

export const createCardToken = baseFunction(async (client, { entryVars }) => {
  const { card_number, cardholder, expiration_month, expiration_year, security_code, card_id } = entryVars;
  const required = [card_number, cardholder, expiration_month, expiration_year, security_code];
  // All five must be filled texts, so a month given as the number 1 is refused while '1' passes.
  // card_id is optional and isn't checked.
  if (!required.every(valueIsFilledText)) throw new Error('Invalid body request ');
  return client.createCardToken({
    card_number,
    cardholder: { name: cardholder },
    expiration_month,
    expiration_year,
    security_code,
    card_id,
  });
});

export const customerListBuilder = baseFunction(async (client) =>
  getValueByPathFromUnknown(await client.searchCustomers(), ['results']),
);

export const customerDeleteBuilder = baseFunction(async (client, { entryVars: { customerId } }) => {
  // An empty id would leave the request pointing at the customers path instead of at one customer.
  if (!valueIsFilledText(customerId)) throw new Error(`Invalid customer id ${textOf(customerId)}`);
  await client.removeCustomer(customerId);
});

export const cardTokenCreate = baseFunction(async (_client, { entryVars: { cardNumber } }) => {
  if (!cardNumber) throw new Error('A card number is required to create the card token');
});
