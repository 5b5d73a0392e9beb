import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { checkTarget, noDevices, sendCloudMessage, type Target } from './cloudMessage';

/** Sends one user's devices a message that nobody sees and that names a process to open. */
export const openRemote: FunctionType<Target, 'onSuccess' | 'onError'> = (call) => {
  const { report } = call;
  const fail = (message?: string) => report('onError', message);
  return sendCloudMessage(call, {
    label: 'openRemote',
    checks: checkTarget(call),
    message: { isOpenRemote: true },
    onRefused: fail,
    onReply: ({ success, message, noTokensToSend }) => {
      if (success !== true) return fail(message);
      if (noTokensToSend) return fail(noDevices);
      return report('onSuccess');
    },
    onFailure: (error) => fail(textOf(error)),
  });
};
