import { textOf, valueIsArray, valueIsFilledText, valueIsNumber } from '../../core/values';

export const valueIsPathSegment = (value: unknown): value is string | number =>
  valueIsNumber(value) || valueIsFilledText(value);

/** The path as messages show it: a wrong segment stays visible in its place. */
export const describePath = (segments: readonly unknown[]): string =>
  segments.map((segment) => `/${textOf(segment)}`).join('');

/** "Horarios/<uid>" for an evaluated list of segments. A wrong segment throws: it would address another record. */
export function getDbPathFromArrayOfValues(segments: unknown): string {
  if (!valueIsArray(segments) || segments.length === 0) throw new Error('The path has no segments');
  if (!segments.every(valueIsPathSegment)) {
    throw new Error(`The path has missing, null or empty values: ${describePath(segments)}`);
  }
  return segments.join('/');
}
