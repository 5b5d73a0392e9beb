import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';

/** Opens a chat with the message typed in, ready to send. */
export const openWhatsApp =
  ({
    links,
    platformOS,
  }: Pick<Device, 'links' | 'platformOS'>): FunctionType<'number' | 'message', 'onError'> =>
  async ({ entryVars: { number, message }, report }) => {
    const phone = typeof number === 'string' ? number.replace(/\D/g, '') : '';
    if (!phone) return report('onError', 'Number is missing');
    const isMissing = message === undefined || message === null || message === 'undefined';
    const text = encodeURIComponent(isMissing ? '' : textOf(message));
    // A browser stays silent where the app isn't installed; this address leads to it or to its web page.
    const address =
      platformOS === 'web'
        ? `https://wa.me/${phone}?text=${text}`
        : `whatsapp://send?text=${text}&phone=${phone}`;
    try {
      await links.open(address);
    } catch (error) {
      return report('onError', textOf(error));
    }
  };
