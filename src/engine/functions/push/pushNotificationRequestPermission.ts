import type { Notifications } from '../../../platform/contracts';
import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { registerCloudMessagingToken } from './registerCloudMessagingToken';

/** Asks whether notifications may be shown, then registers the device: the only place where that happens. */
export const pushNotificationRequestPermission =
  (notifications: Notifications): FunctionType<never, 'success' | 'error'> =>
  async ({ functionId, callbacks, executeProcesses, processor }) => {
    const label = 'PushNotificationRequestPermission';
    const appId = getEnsuredAppIdFromProcessor(label, processor);
    const projectId = getEnsuredProjectIdFromProcessor(label, processor);
    try {
      await notifications.requestPermission();
      if (!(await processor.root.firebase.messaging().requestPermission())) {
        throw new Error('User has no permission to use cloud messaging');
      }
    } catch (error) {
      return executeProcesses(functionId, callbacks.error, messageOf(error));
    }
    await registerCloudMessagingToken({ appId, projectId, processor });
    return executeProcesses(undefined, callbacks.success);
  };
