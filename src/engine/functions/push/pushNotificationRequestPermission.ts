import { goOn, withTimeLimit } from '../../../platform/timeLimits';
import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { registerCloudMessagingToken } from './registerCloudMessagingToken';

/** Asks whether notifications may be shown, then registers the device. */
export const pushNotificationRequestPermission =
  ({
    notifications,
    keyValueStore,
  }: Pick<Device, 'notifications' | 'keyValueStore'>): FunctionType<never, 'success' | 'error'> =>
  async ({ report, processor }) => {
    const label = 'PushNotificationRequestPermission';
    const appId = getEnsuredAppIdFromProcessor(label, processor);
    const projectId = getEnsuredProjectIdFromProcessor(label, processor);
    const messaging = processor.root.firebase.messaging();
    try {
      await notifications.requestPermission();
      if (!(await messaging.requestPermission())) {
        throw new Error('User has no permission to use cloud messaging');
      }
    } catch (error) {
      return report('error', messageOf(error));
    }
    const registration = registerCloudMessagingToken({ appId, projectId, processor, keyValueStore });
    await withTimeLimit('answer', registration, goOn);
    return report('success');
  };
