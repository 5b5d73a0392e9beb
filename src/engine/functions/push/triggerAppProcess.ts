import { textOf, valueIsFilledText, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import { isOptionalText, sendCloudMessage, type Target } from './cloudMessage';

/** Has a process run on other users' devices, without a notification. */
export const triggerAppProcess: FunctionType<Target | 'sendToAll', 'success' | 'error'> = (call) => {
  const { entryVars, report, processor } = call;
  const { targetAppId, targetUserEmail, targetUserUid } = entryVars;
  const { appId, appProcessId } = valueIsRecord(targetAppId) ? targetAppId : {};
  const fail = (error: unknown) => report('error', error);
  return sendCloudMessage(
    { ...call, itemContext: {} },
    {
      label: 'triggerAppProcess',
      checks: [
        [valueIsRecord(targetAppId), `Invalid target config ${textOf(targetAppId)}`],
        [isOptionalText(targetUserEmail), `Invalid target user email ${textOf(targetUserEmail)}`],
        [isOptionalText(targetUserUid), `Invalid target user uid ${textOf(targetUserUid)}`],
        [valueIsFilledText(appId), `Invalid appId ${textOf(appId)}`],
        [valueIsFilledText(appProcessId), `Invalid appProcessId ${textOf(appProcessId)}`],
      ],
      message: { sendToAll: Boolean(entryVars.sendToAll) },
      onRefused: (reason) => {
        processor.root.alert(reason);
        return fail(reason);
      },
      onReply: ({ success, message }) => (success ? report('success') : fail(message)),
      onFailure: fail,
    },
  );
};
