import { textOf, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';

/**
 * The first number in a text, with its pauses ("," and ";"): a second number or
 * "ext. 102" would make another number of it. Codes with "*" or "#" would
 * change settings of the phone, so those two signs are left out.
 */
function firstNumberIn(text: string): string {
  // Numbers copied from contacts bring invisible marks and hyphens of other kinds.
  const plain = text.replace(/[*#\s\u200b-\u200f\u202a-\u202e]/g, '').replace(/[\u2010-\u2015]/g, '-');
  return /[+(]*\d[\d\-().,;]*/.exec(plain)?.[0].replace(/[-(.,;]+$/, '') ?? '';
}

/** Opens the dialler. */
export const makeCall =
  ({ links, platformOS }: Pick<Device, 'links' | 'platformOS'>): FunctionType<'phoneNumber', 'onError'> =>
  async ({ entryVars: { phoneNumber }, report }) => {
    const number = valueIsObject(phoneNumber) ? '' : firstNumberIn(textOf(phoneNumber));
    if (!number) return report('onError', 'Number is missing');
    try {
      await links.open(`${platformOS === 'ios' ? 'telprompt' : 'tel'}:${number}`);
    } catch (error) {
      return report('onError', textOf(error));
    }
  };
