import type { PhoneServices } from '../../../platform/contracts';
import { readInteger, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

export const vibration =
  (phone: Pick<PhoneServices, 'vibrate'>): FunctionType<'vibrationTime', never> =>
  ({ entryVars: { vibrationTime }, processor: { root } }) => {
    const milliseconds = readInteger(vibrationTime);
    if (milliseconds === undefined) return root.alert('Invalid vibration time', textOf(vibrationTime));
    phone.vibrate(milliseconds);
  };
