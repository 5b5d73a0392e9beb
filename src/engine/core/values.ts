import type { UnknownRecord } from './model';

/** Small checks and conversions that steps, renderers and the store share. */

export const valueIsArray = (value: unknown): value is unknown[] => Array.isArray(value);
export const valueIsString = (value: unknown): value is string => typeof value === 'string';
export const valueIsFilledText = (value: unknown): value is string => valueIsString(value) && value !== '';
export const valueIsBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
export const valueIsNull = (value: unknown): value is null => value === null;
export const valueIsUndefined = (value: unknown): value is undefined => value === undefined;
export const valueIsNullOrUndef = (value: unknown): value is null | undefined =>
  value === null || value === undefined;
export const valueIsNumber = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value);
/** A record or a list. */
export const valueIsObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
export const valueIsRecord = (value: unknown): value is UnknownRecord =>
  valueIsObject(value) && !Array.isArray(value);

/** Fields that the shape does not name are not looked at. */
export const valueIsShapeAssertion =
  (shape: Record<string, (value: unknown) => boolean>) =>
  (value: unknown): value is UnknownRecord =>
    valueIsRecord(value) && Object.entries(shape).every(([key, test]) => test(value[key]));

/** The text form of a value, as it appears in joined texts and in messages. */
export function textOf(value: unknown): string {
  try {
    return String(value);
  } catch {
    // A stored record may have a field named "toString". It reads like any other record.
    return String({});
  }
}

/** What a failure says of itself; its text form where it says nothing. */
export const messageOf = (error: unknown): string =>
  valueIsRecord(error) && valueIsString(error.message) && error.message ? error.message : textOf(error);

/** What a JSON text says; nothing where there is none or it is damaged. */
export function parseJson(text: unknown): unknown {
  if (!valueIsString(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A number, or what a text that holds one stands for; of anything else, nothing. */
export function readNumber(value: unknown): number | undefined {
  if (typeof value === 'number') return value;
  return valueIsString(value) && /^\s*-?\d+(\.\d+)?\s*$/.test(value) ? Number(value) : undefined;
}

/** A fraction is refused rather than cut: nobody means the second that is left of "1.5". */
export function readInteger(value: unknown): number | undefined {
  const number = readNumber(value);
  return Number.isInteger(number) ? number : undefined;
}

export function getNumberFromUnknown(value: unknown): number {
  const number = readNumber(value);
  if (number === undefined) throw new Error(`Cannot convert [${textOf(value)}] to number`);
  return number;
}

export function getIntegerFromUnknown(value: unknown): number {
  const number = readInteger(value);
  if (number === undefined) throw new Error(`Cannot convert [${textOf(value)}] to a whole number`);
  return number;
}

/** A record or list without members. */
export const objectIsEmpty = (value: unknown): boolean =>
  valueIsObject(value) && Object.keys(value).length === 0;

/** Follows the keys through records and lists; a key that leads nowhere gives nothing. */
export function getValueByPathFromUnknown(value: unknown, keys: readonly (string | number)[]): unknown {
  let current = value;
  for (const key of keys) {
    if (!valueIsObject(current) || !Object.hasOwn(current, key)) return undefined;
    current = (current as UnknownRecord)[key];
  }
  return current;
}

/** A copy with the value at the key path; records on the way are copied, missing ones are made. */
export function setObjectPropByPath<T extends object>(
  record: T,
  keys: readonly (string | number)[],
  value: unknown,
): T {
  const [key, ...rest] = keys;
  if (key === undefined) return record;
  const copy = (Array.isArray(record) ? [...record] : { ...record }) as UnknownRecord;
  const child = copy[key];
  const next =
    rest.length === 0 ? value : setObjectPropByPath(valueIsObject(child) ? child : {}, rest, value);
  // A plain assignment to "__proto__" would change the copy's prototype instead of adding a member.
  Object.defineProperty(copy, key, { value: next, enumerable: true, configurable: true, writable: true });
  return copy as T;
}

/** Both records have the same keys, and each key holds the identical value in both. */
export const shallowCompare =
  (a: UnknownRecord) =>
  (b: UnknownRecord): boolean => {
    const keys = Object.keys(a);
    return (
      keys.length === Object.keys(b).length && keys.every((key) => Object.hasOwn(b, key) && a[key] === b[key])
    );
  };
