import { valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { readable } from './readable';

/** A short message that goes by itself. */
export const toastNotification =
  (showToast: Device['showToast']): FunctionType<'message' | 'gravity' | 'duration', never> =>
  ({ entryVars: { message: given, gravity, duration } }) => {
    const message = readable(given);
    if (valueIsUndefined(message)) return;
    showToast(valueIsString(message) ? message : JSON.stringify(message), {
      duration: duration === 'long' ? 'long' : 'short',
      position: gravity === 'top' || gravity === 'center' ? gravity : 'bottom',
    });
  };
