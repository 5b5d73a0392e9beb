import { cloudFunctions } from '../../core/backend/cloudFunctions';
import type { EntryVar, UnknownRecord } from '../../core/model';
import { valueIsRecord, valueIsShapeAssertion, valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionCallContext } from '../contract';
import { evaluateObject } from '../evaluateObject';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';

/** What the steps that reach other people's devices share. */

/** A process of an app of this project, with its inputs as the sending device will evaluate them. */
interface AppProcessIdWithParams {
  appId: string;
  appProcessId: string;
  appProcessParams?: Record<string, EntryVar>;
}

const valueIsEntryVar = valueIsShapeAssertion({ source: valueIsString });

const valueIsAppProcessIdWithParams = valueIsShapeAssertion({
  appId: valueIsString,
  appProcessId: valueIsString,
  appProcessParams: (params) =>
    valueIsUndefined(params) || (valueIsRecord(params) && Object.values(params).every(valueIsEntryVar)),
});

export const isOptionalText = (value: unknown): boolean => valueIsUndefined(value) || valueIsString(value);

export const noDevices = 'The target user doesn`t have tokens to send a push notification.';

export type Target = 'targetAppId' | 'targetUserEmail' | 'targetUserUid';
type Call = FunctionCallContext<Target, never>;
type Check = [isFine: unknown, refusal: string];

export const checkTarget = ({ entryVars }: Call): Check[] => [
  [valueIsAppProcessIdWithParams(entryVars.targetAppId), 'Invalid targetAppId param'],
  [isOptionalText(entryVars.targetUserEmail), 'Invalid target user email'],
  [isOptionalText(entryVars.targetUserUid), 'Invalid target user uid'],
];

interface CloudMessageRequest {
  projectId: string;
  appId: string;
  targetUserEmail: unknown;
  targetUserUid: unknown;
  title: unknown;
  body: unknown;
  appProcessId: string;
  appProcessParams: UnknownRecord;
  displayNotification: boolean;
  sendToAll: boolean;
  isOpenRemote?: boolean;
  androidVisibility?: unknown;
  largeIconUrl?: unknown;
  bigPictureUrl?: unknown;
  usesChronometer?: boolean;
  vibrate?: boolean;
}

interface Sending {
  /** The step's type, for messages. */
  label: string;
  checks: Check[];
  /** What sets it apart from a message that nobody sees, to one user. */
  message: Partial<CloudMessageRequest>;
  onRefused(reason: string): unknown;
  onReply(reply: { success?: boolean; message?: string; noTokensToSend?: boolean }): unknown;
  onFailure(error: unknown): unknown;
}

/** The callables' client sends what is absent as null, and the push service refuses a picture's address that is null. */
const withoutAbsent = (request: CloudMessageRequest): CloudMessageRequest =>
  JSON.parse(JSON.stringify(request, (_, value) => value ?? undefined));

/** Ends once the request is on its way: the steps after it don't wait for the reply. */
export async function sendCloudMessage(call: Call, { label, checks, message, ...answers }: Sending) {
  const { entryVars, processor, controlCallerId, lastFunctionsOutputs, itemContext, trackWork } = call;
  const { targetUserEmail, targetUserUid } = entryVars;
  const projectId = processor.root.getProjectId() ?? '';
  const allChecks: Check[] = [
    ...checks,
    [projectId, getErrorMessageNoProjectIdFoundInApp(label)],
    // A missing id must not turn into a message to everybody.
    [targetUserEmail || targetUserUid || message.sendToAll, 'No target user'],
  ];
  const refused = allChecks.find(([isFine]) => !isFine);
  if (refused) return answers.onRefused(refused[1]);

  const { appId, appProcessId, appProcessParams } = entryVars.targetAppId as AppProcessIdWithParams;
  const request: CloudMessageRequest = {
    projectId,
    appId,
    targetUserEmail,
    targetUserUid,
    title: '',
    body: '',
    appProcessId,
    appProcessParams: await evaluateObject({
      evaluator: processor.evaluateVarFactory({ controlCallerId, lastFunctionsOutputs, itemContext }),
      entryVarsObject: valueIsRecord(appProcessParams) ? appProcessParams : {},
    }),
    displayNotification: false,
    sendToAll: false,
    ...message,
  };
  const sending = cloudFunctions
    .generateCloudMessage(processor.root.firebase.functions())(withoutAbsent(request))
    .then((reply) => answers.onReply(valueIsRecord(reply) ? reply : {}), answers.onFailure);
  trackWork?.(sending);
}
