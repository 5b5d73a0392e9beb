import type { EntryVar } from '../../core/model';
import { textOf, valueIsFilledText, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import { evaluateObject } from '../evaluateObject';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { generateCloudMessage, isOptionalText, noReceiver } from './cloudMessage';

/** Has a process run on other users' devices, without a notification. */
export const triggerAppProcess: FunctionType<
  'targetAppId' | 'targetUserEmail' | 'targetUserUid' | 'sendToAll',
  'success' | 'error'
> = async ({
  functionId,
  entryVars: { targetAppId, targetUserEmail, targetUserUid, sendToAll },
  callbacks,
  executeProcesses,
  processor,
  controlCallerId,
  lastFunctionsOutputs,
  trackWork,
}) => {
  const fail = (error: unknown) => executeProcesses(functionId, callbacks.error, error);
  const refuse = (message: string) => {
    processor.root.alert(message);
    return fail(message);
  };
  if (!valueIsRecord(targetAppId)) return refuse(`Invalid target config ${textOf(targetAppId)}`);
  if (!isOptionalText(targetUserEmail)) return refuse(`Invalid target user email ${textOf(targetUserEmail)}`);
  if (!isOptionalText(targetUserUid)) return refuse(`Invalid target user uid ${textOf(targetUserUid)}`);
  const { appId, appProcessId, appProcessParams } = targetAppId;
  if (!valueIsFilledText(appId)) return refuse(`Invalid appId ${textOf(appId)}`);
  if (!valueIsFilledText(appProcessId)) return refuse(`Invalid appProcessId ${textOf(appProcessId)}`);
  const projectId = processor.root.getProjectId();
  if (!projectId) return refuse(getErrorMessageNoProjectIdFoundInApp('triggerAppProcess'));
  if (!targetUserEmail && !targetUserUid && !sendToAll) return refuse(noReceiver);

  const request = {
    projectId,
    appId,
    targetUserEmail,
    targetUserUid,
    title: '',
    body: '',
    appProcessId,
    appProcessParams: await evaluateObject({
      evaluator: processor.evaluateVarFactory({ controlCallerId, lastFunctionsOutputs, itemContext: {} }),
      entryVarsObject: (valueIsRecord(appProcessParams) ? appProcessParams : {}) as Record<string, EntryVar>,
    }),
    displayNotification: false,
    sendToAll: Boolean(sendToAll),
  };
  const sending = generateCloudMessage(processor, request).then(
    ({ success, message }) => (success ? executeProcesses(undefined, callbacks.success) : fail(message)),
    fail,
  );
  trackWork?.(sending);
};
