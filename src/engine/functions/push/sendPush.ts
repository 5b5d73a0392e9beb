import { textOf, valueIsString, valueIsUndefined } from '../../core/values';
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

type Input =
  | 'title'
  | 'body'
  | 'targetAppId'
  | 'targetUserEmail'
  | 'targetUserUid'
  | 'sendToAll'
  | 'androidVisibility'
  | 'largeIconUrl'
  | 'bigPictureUrl'
  | 'usesChronometer'
  | 'vibrate';

const isVisibility = (value: unknown) =>
  valueIsUndefined(value) || value === 'public' || value === 'private' || value === 'secret';

/**
 * Sends a notification to one user or to all users of an app of this project.
 * Tapping it runs a process there. The steps after it don't wait for the answer.
 */
export const sendPush: FunctionType<Input, 'onSuccess' | 'onError'> = async ({
  functionId,
  entryVars,
  callbacks,
  executeProcesses,
  processor,
  controlCallerId,
  lastFunctionsOutputs,
  trackWork,
}) => {
  const fail = (message?: string) => executeProcesses(functionId, callbacks.onError, message);
  const { title, body, targetUserEmail, targetUserUid, androidVisibility, largeIconUrl, bigPictureUrl } =
    entryVars;
  const projectId = processor.root.getProjectId();

  const checks: [isFine: unknown, refusal: string][] = [
    [valueIsAppProcessIdWithParams(entryVars.targetAppId), 'Invalid targetAppId param'],
    [isOptionalText(targetUserEmail), 'Invalid target user email'],
    [isOptionalText(targetUserUid), 'Invalid target user uid'],
    [valueIsString(title), 'Invalid notification title'],
    [valueIsString(body), 'Invalid notification body'],
    [isVisibility(androidVisibility), 'Invalid android visibility'],
    [isOptionalText(largeIconUrl), 'Invalid android largeIconUrl'],
    [isOptionalText(bigPictureUrl), 'Invalid android bigPictureUrl'],
    [projectId, getErrorMessageNoProjectIdFoundInApp('sendPush')],
    [targetUserEmail || targetUserUid || entryVars.sendToAll, noReceiver],
  ];
  const refused = checks.find(([isFine]) => !isFine);
  if (refused) return fail(refused[1]);

  const { appId, appProcessId, appProcessParams = {} } = entryVars.targetAppId as AppProcessIdWithParams;
  const request = {
    projectId: projectId as string,
    appId,
    targetUserEmail,
    targetUserUid,
    title,
    body,
    appProcessId,
    appProcessParams: await evaluateObject({
      evaluator: processor.evaluateVarFactory({ controlCallerId, lastFunctionsOutputs, itemContext: {} }),
      entryVarsObject: appProcessParams,
    }),
    displayNotification: true,
    sendToAll: Boolean(entryVars.sendToAll),
    androidVisibility,
    largeIconUrl,
    bigPictureUrl,
    usesChronometer: Boolean(entryVars.usesChronometer),
    vibrate: Boolean(entryVars.vibrate),
  };
  const sending = generateCloudMessage(processor, request).then(
    ({ success, message, noTokensToSend }) => {
      if (success !== true) return fail(message);
      if (noTokensToSend && processor.root.isInDevelopment) {
        return processor.root.alert('Warning', noDevices);
      }
      return executeProcesses(undefined, callbacks.onSuccess);
    },
    (error) => fail(textOf(error)),
  );
  trackWork?.(sending);
};
