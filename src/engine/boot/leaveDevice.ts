import { logFailure } from '../core/logFailure';
import { removeAppToken } from '../functions/account/sessionTokens';
import type { Device } from '../functions/device';
import { deleteFormerToken, markTokenAsFormer } from '../functions/push/formerToken';

export type MemberDevice = Pick<
  Device,
  'firebase' | 'keyValueStore' | 'secureStore' | 'notifications' | 'socialSignIn'
>;

/** Takes a former member off the device: their messages and their tokens. A part that fails holds up no other. */
export function leaveDevice(device: MemberDevice, appId: string): void {
  const { firebase, keyValueStore, secureStore, notifications, socialSignIn } = device;
  const parts = [
    markTokenAsFormer(keyValueStore).finally(() => deleteFormerToken(keyValueStore, firebase.messaging())),
    notifications.cancelAll(),
    socialSignIn.signOut(),
    removeAppToken(secureStore)(appId),
  ];
  for (const part of parts) {
    part.catch((error: unknown) => logFailure('Something of the former member stays on the device', error));
  }
}
