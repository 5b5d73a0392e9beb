/*
 * Reads the app or project id from the processor's root and throws when it is missing or empty,
 * with the caller's label in front. The separate message builders let `geoFireGetAll` report the
 * same words without throwing.
 */
import type { Processor } from '../core/processor/processorTypes';

export const getErrorMessageNoAppIdFoundInApp = (label: string): string => `${label}: No appId found on app`;

export const getErrorMessageNoProjectIdFoundInApp = (label: string): string =>
  `${label}: No projectId found on app`;

export function getEnsuredAppIdFromProcessor(label: string, processor: Processor): string {
  const appId = processor.root.getAppId();
  if (!appId) throw new Error(getErrorMessageNoAppIdFoundInApp(label));
  return appId;
}

export function getEnsuredProjectIdFromProcessor(label: string, processor: Processor): string {
  const projectId = processor.root.getProjectId();
  if (!projectId) throw new Error(getErrorMessageNoProjectIdFoundInApp(label));
  return projectId;
}
