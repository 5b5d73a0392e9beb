import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { evaluateObject } from '../evaluateObject';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import {
  type AppProcessIdWithParams,
  generateCloudMessage,
  isOptionalText,
  noDevices,
  noReceiver,
  valueIsAppProcessIdWithParams,
} from './cloudMessage';

/** Sends one user's devices a message that nobody sees and that names a process to open. */
export const openRemote: FunctionType<
  'targetAppId' | 'targetUserEmail' | 'targetUserUid',
  'onSuccess' | 'onError'
> = async ({
  functionId,
  entryVars: { targetAppId, targetUserEmail, targetUserUid },
  callbacks,
  executeProcesses,
  processor,
  controlCallerId,
  lastFunctionsOutputs,
  itemContext,
  trackWork,
}) => {
  const fail = (message?: string) => executeProcesses(functionId, callbacks.onError, message);
  if (!valueIsAppProcessIdWithParams(targetAppId)) return fail('Invalid targetAppId param');
  if (!isOptionalText(targetUserEmail)) return fail('Invalid target user email');
  if (!isOptionalText(targetUserUid)) return fail('Invalid target user uid');
  const projectId = processor.root.getProjectId();
  if (!projectId) return fail(getErrorMessageNoProjectIdFoundInApp('openRemote'));
  if (!targetUserEmail && !targetUserUid) return fail(noReceiver);

  const { appId, appProcessId, appProcessParams = {} } = targetAppId as unknown as AppProcessIdWithParams;
  const request = {
    projectId,
    appId,
    targetUserEmail,
    targetUserUid,
    title: '',
    body: '',
    appProcessId,
    appProcessParams: await evaluateObject({
      evaluator: processor.evaluateVarFactory({ controlCallerId, lastFunctionsOutputs, itemContext }),
      entryVarsObject: appProcessParams,
    }),
    displayNotification: false,
    sendToAll: false,
    isOpenRemote: true,
  };
  const sending = generateCloudMessage(processor, request).then(
    ({ success, message, noTokensToSend }) => {
      if (success !== true) return fail(message);
      if (noTokensToSend) return fail(noDevices);
      return executeProcesses(undefined, callbacks.onSuccess);
    },
    (error) => fail(textOf(error)),
  );
  trackWork?.(sending);
};
