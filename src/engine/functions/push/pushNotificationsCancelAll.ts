import type { Notifications } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

/** Takes the app's notifications off the device's screen. */
export const pushNotificationsCancelAll =
  (notifications: Notifications): FunctionType<never, never> =>
  () =>
    notifications.cancelAll();
