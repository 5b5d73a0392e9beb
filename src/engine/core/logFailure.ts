/** A failure's own words can quote what the user typed, so they stay out of the logs of a released app. */
export function logFailure(what: string, error: unknown): void {
  const details = process.env.NODE_ENV === 'production' ? [] : [error];
  console.error(what, ...details);
}
