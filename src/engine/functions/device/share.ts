import type { PhoneServices } from '../../../platform/contracts';
import { textOf, valueIsNullOrUndef } from '../../core/values';
import type { FunctionType } from '../contract';

const optionalText = (value: unknown) => (valueIsNullOrUndef(value) ? undefined : textOf(value));

/** Opens the system's share sheet. Only giving up has an outcome. */
export const share =
  (phone: Pick<PhoneServices, 'share'>): FunctionType<'url' | 'title' | 'message', 'shareWasCancel'> =>
  async ({ entryVars: { url, title, message }, report, processor: { root } }) => {
    const cancel = () => report('shareWasCancel');
    if (typeof url !== 'string') {
      root.alert('Invalid ulr', textOf(url));
      return cancel();
    }
    try {
      const outcome = await phone.share({ url, title: optionalText(title), message: optionalText(message) });
      if (outcome === 'shared') return;
    } catch {
      // A sheet that can't open leaves the user where closing it would.
    }
    return cancel();
  };
