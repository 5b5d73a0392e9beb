import { cloudFunctions } from '../../core/backend/cloudFunctions';
import type { EntryVar, UnknownRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import { valueIsRecord, valueIsShapeAssertion, valueIsString, valueIsUndefined } from '../../core/values';

/** What the steps that reach other people's devices share. */

/** A process of an app of this project, with its inputs as the sending device will evaluate them. */
export interface AppProcessIdWithParams {
  appId: string;
  appProcessId: string;
  appProcessParams?: Record<string, EntryVar>;
}

const valueIsEntryVar = valueIsShapeAssertion({ source: valueIsString });

export const valueIsAppProcessIdWithParams = valueIsShapeAssertion({
  appId: valueIsString,
  appProcessId: valueIsString,
  appProcessParams: (params) =>
    valueIsUndefined(params) || (valueIsRecord(params) && Object.values(params).every(valueIsEntryVar)),
});

export const isOptionalText = (value: unknown): boolean => valueIsUndefined(value) || valueIsString(value);

export const noReceiver = 'No target user';
export const noDevices = 'The target user doesn`t have tokens to send a push notification.';

export interface CloudMessageRequest {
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

export interface CloudMessageReply {
  success?: boolean;
  message?: string;
  noTokensToSend?: boolean;
}

export async function generateCloudMessage(
  { root }: Processor,
  request: CloudMessageRequest,
): Promise<CloudMessageReply> {
  const reply = await cloudFunctions.generateCloudMessage(root.firebase.functions())(request);
  return valueIsRecord(reply) ? reply : {};
}
