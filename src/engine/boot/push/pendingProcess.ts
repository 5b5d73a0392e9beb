import type { KeyValueStore } from '../../../platform/contracts';
import { valueIsRecord } from '../../core/values';
import type { NotificationParams } from './notificationParams';

/**
 * The process of a message that arrived in the background, kept on the device
 * until the app is next in front. One only: a later message takes its place.
 */

const idKey = 'pushNotificationAppProcessId';
const paramsKey = 'pushNotificationAppProcessParams';
const targetKey = 'pushNotificationAppProcessTarget';

export const buildPendingProcess = (store: KeyValueStore) => {
  const removeMessagePushNotification = async (): Promise<void> => {
    try {
      await store.remove(idKey);
      await store.remove(paramsKey);
      await store.remove(targetKey);
    } catch {
      // A process that stays behind runs once more; nobody can act on this failure.
    }
  };

  return {
    removeMessagePushNotification,

    async setMessagePushNotification(params: NotificationParams): Promise<void> {
      const { appProcessId, appProcessParams, projectId, appId } = params;
      if (typeof appProcessId !== 'string') return;
      try {
        // The id counts as the message. It is missing while the rest is written,
        // so that no process ever gets the parameters of another message.
        await store.remove(idKey);
        await store.set(paramsKey, JSON.stringify(valueIsRecord(appProcessParams) ? appProcessParams : {}));
        await store.set(targetKey, JSON.stringify({ projectId, appId }));
        await store.set(idKey, appProcessId);
      } catch {
        // No screen may exist to tell anybody, and the message itself is still in the notification list.
      }
    },

    async getMessagePushNotification(): Promise<NotificationParams | undefined> {
      try {
        const appProcessId = await store.get(idKey);
        if (!appProcessId) return undefined;
        const target: unknown = JSON.parse((await store.get(targetKey)) ?? '{}');
        const appProcessParams: unknown = JSON.parse((await store.get(paramsKey)) ?? '{}');
        return { ...(valueIsRecord(target) ? target : {}), appProcessId, appProcessParams };
      } catch {
        return undefined;
      }
    },
  };
};
