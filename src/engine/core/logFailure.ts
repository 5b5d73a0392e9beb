import { messageOf } from './values';

/** A failure's own words can quote what the user typed, so they stay out of the logs of a released app. */
export function logFailure(what: string, error: unknown): void {
  const details = process.env.NODE_ENV === 'production' ? [] : [error];
  console.error(what, ...details);
}

/** Why a step failed, for its developer: the page can only say that it did. What the reason quotes may be somebody's words. */
export function logReason(functionId: string, failure: unknown): void {
  const reason = messageOf(failure).replace(/".*"|\[.*\]|[({=/].*/gs, '…');
  console.info(`${functionId}: ${reason}`);
}
