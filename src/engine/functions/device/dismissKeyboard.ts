import type { PhoneServices } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

export const dismissKeyboard =
  (phone: Pick<PhoneServices, 'dismissKeyboard'>): FunctionType<never, never> =>
  () =>
    phone.dismissKeyboard();
