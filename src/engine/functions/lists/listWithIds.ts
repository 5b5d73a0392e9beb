import type { UnknownRecord } from '../../core/model';

/** The entries of a record or list, each with its key as `id`. Plain values become {data, id}. */
export const listWithIds = (collection: object): UnknownRecord[] =>
  Object.entries(collection).map(([id, value]) =>
    typeof value === 'object' ? { ...value, id } : { data: value, id },
  );
