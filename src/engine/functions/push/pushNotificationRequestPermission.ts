import { goOn, withTimeLimit } from '../../../platform/timeLimits';
import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { deleteFormerToken, markTokenAsMembers } from './formerToken';
import { registerCloudMessagingToken } from './registerCloudMessagingToken';

/** Asks whether notifications may be shown, then registers the device: the only place where that happens. */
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
      await markTokenAsMembers(keyValueStore);
    } catch (error) {
      return report('error', messageOf(error));
    }
    const registration = deleteFormerToken(keyValueStore, messaging).then(() =>
      registerCloudMessagingToken({ appId, projectId, processor }),
    );
    await withTimeLimit('answer', registration, goOn);
    return report('success');
  };
