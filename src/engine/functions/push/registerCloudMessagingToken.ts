import type { Processor } from '../../core/processor/processorTypes';
import { textOf, valueIsRecord } from '../../core/values';

/** Lets this device get the messages of the signed-in member. It never fails: the app works without them. */
export async function registerCloudMessagingToken({
  appId,
  projectId,
  processor: { root },
}: {
  appId: string;
  projectId: string;
  processor: Processor;
}): Promise<void> {
  const messaging = root.firebase.messaging();
  try {
    const messageToken = await messaging.getToken().catch(async () => {
      await messaging.registerDevice();
      return messaging.getToken();
    });
    if (!messageToken) return;
    const reply = await root.cloud.rendererUpdateCloudMessageToken({ appId, messageToken, projectId });
    if (valueIsRecord(reply) && !reply.success && reply.errorCode !== 'NO_USER_AUTHENTICATED') {
      root.alert('Error when sending', textOf(reply.errorMessage));
    }
  } catch (error) {
    if (root.isInDevelopment) root.alert('Register cloud messaging token error', textOf(error));
  }
}
