import type { UnknownRecord } from '../../core/model';
import { textOf, valueIsArray, valueIsFilledText, valueIsNumber } from '../../core/values';

const valueIsPathSegment = (value: unknown): value is string | number =>
  valueIsNumber(value) || valueIsFilledText(value);

/** `every` alone would pass over the holes of a list. */
const isWholePath = (segments: unknown[]) =>
  segments.length > 0 && Array.from(segments).every(valueIsPathSegment);

/** The path as messages show it: a wrong segment stays visible in its place. */
const describePath = (segments: readonly unknown[]): string =>
  Array.from(segments, (segment) => `/${textOf(segment)}`).join('');

/** "Horarios/<uid>" for an evaluated list of segments. A wrong segment throws: it would address another record. */
export function getDbPathFromArrayOfValues(segments: unknown): string {
  if (!valueIsArray(segments) || segments.length === 0) throw new Error('The path has no segments');
  if (!isWholePath(segments)) {
    throw new Error(`The path has missing, null or empty values: ${describePath(segments)}`);
  }
  return segments.join('/');
}

/**
 * An instruction is a list: the segments of its path, then the value. A later one
 * for the same path wins. `wrongPaths` is the message about those that have a wrong segment.
 */
export function readUpdateInstructions(instructions: unknown[]): {
  updates: UnknownRecord;
  wrongPaths?: string;
} {
  const updates = new Map<string, unknown>();
  const wrong: string[] = [];
  for (const instruction of instructions) {
    if (!valueIsArray(instruction)) throw new Error(`Invalid updateInstruction ${textOf(instruction)}`);
    const segments = instruction.slice(0, -1);
    if (!isWholePath(segments)) wrong.push(describePath(segments));
    // Its place among the others counts too: paths can lie inside each other.
    updates.delete(segments.join('/'));
    updates.set(segments.join('/'), instruction.at(-1));
  }
  if (wrong.length === 0) return { updates: Object.fromEntries(updates) };
  const wrongPaths = `Paths must not have undefined, null or empty values. These paths are wrong: \n ${wrong.join('\n')}`;
  return { updates: {}, wrongPaths };
}
