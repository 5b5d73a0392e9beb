import type { PhoneServices } from '../../../platform/contracts';
import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

export const vibration =
  (phone: Pick<PhoneServices, 'vibrate'>): FunctionType<'vibrationTime', never> =>
  ({ entryVars: { vibrationTime }, processor: { root } }) => {
    let milliseconds: number;
    try {
      milliseconds = getIntegerFromUnknown(vibrationTime);
    } catch {
      return root.alert('Invalid vibration time', textOf(vibrationTime));
    }
    phone.vibrate(milliseconds);
  };
