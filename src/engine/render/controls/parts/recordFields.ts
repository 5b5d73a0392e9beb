import { readNumber, valueIsArray, valueIsNumber, valueIsRecord, valueIsString } from '../../../core/values';

/**
 * Steps can write anything into a record, often straight from the database.
 * Renderers read its fields through these: what doesn't fit counts as absent.
 */

export const readText = (value: unknown): string | undefined =>
  valueIsString(value) || valueIsNumber(value) ? String(value) : undefined;

export function readFiniteNumber(value: unknown): number | undefined {
  const number = readNumber(value);
  return Number.isFinite(number) ? number : undefined;
}

export const readOneOf = <const Word>(value: unknown, words: readonly Word[]): Word | undefined =>
  words.find((word) => word === value);

/** The members of a list, or of a record: the database keeps many lists as records. */
export const readList = (value: unknown): unknown[] =>
  valueIsArray(value) ? value : valueIsRecord(value) ? Object.values(value) : [];
