import type { UnknownRecord } from '../model';
import { cleanDatabasePath } from '../store/localData';
import {
  getValueByPathFromUnknown,
  objectIsEmpty,
  setObjectPropByPath,
  valueIsArray,
  valueIsObject,
  valueIsRecord,
} from '../values';
import { isOneKey } from './databaseAccess';

/**
 * One value per field, ready for a single write. A record is spread out, so that
 * the other fields of its node stay. The database refuses a write with absent
 * members or with one path inside another, so those are dropped and joined.
 */
export function flattenDatabaseUpdates(updates: UnknownRecord): UnknownRecord {
  const fields = new Map<string, unknown>();
  for (const [pathText, value] of Object.entries(updates)) {
    const path = cleanDatabasePath(pathText);
    if (!valueIsRecord(value)) {
      addField(fields, path, value);
      continue;
    }
    for (const [key, member] of Object.entries(value)) {
      if (!isOneKey(key)) throw new Error(`"${key}" can't be the name of a field`);
      addField(fields, `${path}/${key}`, member);
    }
  }
  return Object.fromEntries(fields);
}

function addField(fields: Map<string, unknown>, path: string, value: unknown): void {
  let field = withoutAbsentMembers(value);
  if (field === undefined) return;
  for (const [other, earlier] of fields) {
    if (path.startsWith(`${other}/`)) {
      const keys = path.slice(other.length + 1).split('/');
      fields.set(other, setObjectPropByPath(valueIsObject(earlier) ? earlier : {}, keys, field));
      return;
    }
    if (other.startsWith(`${path}/`)) {
      const keys = other.slice(path.length + 1).split('/');
      const isUntouched = valueIsObject(field) && !overwrites(field, keys);
      if (isUntouched) field = setObjectPropByPath(field as object, keys, earlier);
      fields.delete(other);
    }
  }
  fields.set(path, field);
}

/** Whether the value says anything of the place that the keys lead to. */
function overwrites(value: unknown, [key, ...rest]: string[]): boolean {
  if (key === undefined || !valueIsObject(value)) return value !== undefined;
  return overwrites(getValueByPathFromUnknown(value, [key]), rest);
}

/** A record of absent members is absent itself: an empty one would remove its node. */
function withoutAbsentMembers(value: unknown): unknown {
  if (valueIsArray(value)) return Array.from(value, (element) => withoutAbsentMembers(element) ?? null);
  if (!valueIsRecord(value)) return value;
  const members = Object.entries(value)
    .map(([key, member]) => [key, withoutAbsentMembers(member)])
    .filter(([, member]) => member !== undefined);
  return members.length > 0 || objectIsEmpty(value) ? Object.fromEntries(members) : undefined;
}
