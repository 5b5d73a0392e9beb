import { registrationFields as fields } from '../../controlNames/registration';
import { computed, contentOf, inOneText, outputOf, result } from '../../vocabulary';
import { convert } from '../shared/values';

/**
 * The chosen country code and the typed number as one that can be called from anywhere. Contacts and
 * autofill bring the code along once more, and people write in front of a number what they dial at home.
 */

/** By country code: what may stand between the code and the number, and the number itself. */
const numbers: [code: string, between: RegExp, number: RegExp][] = [
  // Dialled until 2019, and still in many contacts: a 1 after the code, at home 044, 045 or 01.
  ['52', /(?:\+|00)?521?|04[45]|01/, /[2-9]\d{9}/],
  ['1', /(?:\+|00)?1/, /[2-9]\d{9}/],
  ['57', /(?:\+|00)?57/, /[36]\d{9}/],
  ['503', /(?:\+|00)?503/, /[267]\d{7}/],
  // Mobile numbers have nine digits, all others eight.
  ['593', /(?:(?:\+|00)?593)?0?/, /(?:9\d{8}|[2-7]\d{7})/],
];

const whatStandsBetween = numbers
  .map(([code, between, number]) => `(?<=^\\+${code})(?:${between.source})(?=${number.source}$)`)
  .join('|');

export const completeNumber = numbers.map(([code, , number]) => `\\+${code}${number.source}`).join('|');

const signs = outputOf('func_phoneSigns');
const number = outputOf('func_phoneNumber');

export const phoneNumber = computed(
  convert(
    signs.id,
    inOneText(contentOf(fields.countryCode), contentOf(fields.phone)),
    ['string', '[^\\d+]'],
    'removeMatches',
  ),
  convert(number.id, signs.value, ['string', whatStandsBetween], 'removeMatches'),
  result(number.value),
);
