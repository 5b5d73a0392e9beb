import type { UnknownRecord } from '../model';
import { getValueByPathFromUnknown, valueIsArray, valueIsObject, valueIsRecord } from '../values';

/**
 * The data that an app keeps on the device: one tree, read and written by paths
 * under the rules of the realtime database. Records with whole numbers for keys
 * turn into lists, and nothing is kept under an empty value.
 */

export const getLocalDataKey = (appId: string): string => `dbLocalStorage:${appId}`;

export const cleanDatabasePath = (path: string): string => path.replace(/^\//, '').replace(/\/$/, '');

/** The tree with all values of the map written; none once nothing is left to keep. */
export function updateLocalData(
  data: UnknownRecord | undefined,
  updates: UnknownRecord,
): UnknownRecord | undefined {
  let result = data;
  const write = (path: string[], newValue: unknown) => {
    // On top there is always a record, whatever its keys.
    const [key, ...rest] = path;
    const data = getValueByPathFromUnknown(result, [key]) || null;
    result = { ...result, [key]: setValueLikeFirebase({ data, newValue, path: rest }) };
  };
  for (const [pathText, value] of Object.entries(updates)) {
    const path = cleanDatabasePath(pathText).split('/');
    if (valueIsObject(value)) {
      for (const [key, member] of Object.entries(value)) write([...path, key], member);
    } else {
      write(path, value);
    }
  }
  const cleaned = result && cleanUndefinedFromValue(result);
  return valueIsRecord(cleaned) ? cleaned : undefined;
}

const highestIndex = 9999;
/** A record with a larger number among its keys stays a record: the list would be nearly all holes. */
const longestList = 100_000;

export function setValueLikeFirebase({
  data,
  newValue,
  path,
}: {
  data: unknown;
  newValue: unknown;
  path: readonly (string | number)[];
}): unknown {
  if (path.length === 0) return newValue;
  const [key, ...rest] = path;
  const index = readWholeNumber(key);
  const setIn = (value: unknown) => setValueLikeFirebase({ data: value || null, newValue, path: rest });

  if (index === undefined || index > highestIndex) {
    const members = typeof data === 'object' ? data : {};
    return { ...members, [key]: setIn(getValueByPathFromUnknown(members, [key])) };
  }
  if (!valueIsRecord(data)) return setElement(valueIsArray(data) ? data : [], index, setIn);

  const members = Object.entries(data).map(([name, value]) => ({ place: readWholeNumber(name), value }));
  const isList = members.length > 0 && members.every(({ place = longestList }) => place < longestList);
  if (!isList) return { ...data, [key]: setIn(getValueByPathFromUnknown(data, [key])) };
  const list: unknown[] = [];
  for (const { place, value } of members) list[place!] = value;
  return setElement(list, index, setIn);
}

function setElement(list: unknown[], index: number, setIn: (value: unknown) => unknown): unknown[] {
  const length = Math.max(list.length, index + 1);
  return Array.from({ length }, (_, place) => (place === index ? setIn(list[place]) : (list[place] ?? null)));
}

function readWholeNumber(key: string | number): number | undefined {
  const text = String(key).trim();
  const number = /^-?\d+$/.test(text) ? Number(text) : -1;
  return number >= 0 ? number : undefined;
}

/** Without the members that hold nothing. The elements of a list keep their places. */
export function cleanUndefinedFromValue(value: unknown): unknown {
  if (valueIsArray(value)) {
    const elements = Array.from(value, cleanUndefinedFromValue);
    return elements.every((element, place) => element === value[place]) ? value : elements;
  }
  if (valueIsRecord(value)) {
    const members = Object.entries(value).map(
      ([key, member]) => [key, cleanUndefinedFromValue(member)] as const,
    );
    const isClean = members.every(([key, member]) => member !== null && member === value[key]);
    return isClean ? value : Object.fromEntries(members.filter(([, member]) => member !== null));
  }
  return value ?? null;
}
