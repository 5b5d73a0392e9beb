import type { PushMessage } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';
import { parseJson, valueIsRecord } from '../../core/values';

/** What a push message carries as JSON text. Anybody may have written it: each field is tested where it is read. */
export interface NotificationParams {
  appProcessId?: unknown;
  appProcessParams?: unknown;
  projectId?: unknown;
  appId?: unknown;
  displayNotification?: unknown;
  title?: unknown;
  body?: unknown;
  largeIconUrl?: unknown;
  bigPictureUrl?: unknown;
  vibrate?: unknown;
  isOpenRemote?: unknown;
}

export function readNotificationParams(
  data: PushMessage['data'] | UnknownRecord,
): NotificationParams | undefined {
  const params = parseJson(data?.notificationParams);
  return valueIsRecord(params) ? params : undefined;
}

/** The app that a message has to be meant for, and the processes that a message may start in it. */
export interface PushTarget {
  projectId: string;
  appId: string;
  pushProcesses: readonly string[];
}

export interface PushProcess {
  appProcessId: string;
  appProcessParams: UnknownRecord;
}

/** The process that the message asks for, when this app may run it. */
export function findPushProcess(
  { appProcessId, appProcessParams, projectId, appId }: NotificationParams,
  target: PushTarget,
): PushProcess | undefined {
  const isForThisApp = projectId === target.projectId && appId === target.appId;
  if (!isForThisApp || typeof appProcessId !== 'string' || !target.pushProcesses.includes(appProcessId)) {
    return undefined;
  }
  return { appProcessId, appProcessParams: valueIsRecord(appProcessParams) ? appProcessParams : {} };
}
