import type { KeyValueStore } from '../../../platform/contracts';
import { goOn } from '../../../platform/timeLimits';
import type { Processor } from '../../core/processor/processorTypes';
import { textOf, valueIsRecord } from '../../core/values';
import { deleteFormerToken, markTokenAsMembers } from './formerToken';

interface Registration {
  appId: string;
  projectId: string;
  processor: Processor;
  keyValueStore: KeyValueStore;
}

/** Lets this device get the messages of the signed-in member. It never fails: the app works without them. */
export async function registerCloudMessagingToken({
  appId,
  projectId,
  processor: { root },
  keyValueStore,
  isRenewal,
}: Registration & { isRenewal?: boolean }): Promise<void> {
  const messaging = root.firebase.messaging();
  const session = root.getSession();
  try {
    await deleteFormerToken(keyValueStore, messaging);
    const messageToken = await messaging.getToken().catch(async () => {
      await messaging.registerDevice();
      return messaging.getToken();
    });
    if (!messageToken || (isRenewal && messageToken === session.messageToken)) return;
    // A full phone can't keep the mark, and gets its messages all the same.
    await markTokenAsMembers(keyValueStore).catch(goOn);
    const reply = await root.cloud.rendererUpdateCloudMessageToken({ appId, messageToken, projectId });
    if (!valueIsRecord(reply) || reply.success) session.messageToken = messageToken;
    else if (reply.errorCode !== 'NO_USER_AUTHENTICATED' && !isRenewal) {
      root.alert('Error when sending', textOf(reply.errorMessage));
    }
  } catch (error) {
    if (root.isInDevelopment && !isRenewal) {
      root.alert('Register cloud messaging token error', textOf(error));
    }
  }
}

/**
 * For each return to the front: the permission may have been given in the settings, the
 * system may have changed the token, or the registration before may have failed.
 */
export async function renewCloudMessagingToken(registration: Registration): Promise<void> {
  const { firebase } = registration.processor.root;
  if (!firebase.auth().currentUser || !(await firebase.messaging().hasPermission())) return;
  await registerCloudMessagingToken({ ...registration, isRenewal: true });
}
