import { matchSorter } from 'match-sorter';
import type { UnknownRecord } from '../../core/model';
import { textOf, valueIsNullOrUndef, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { listWithIds } from '../lists/listWithIds';

/** Finds the entries whose named fields fit a text, the best match first. */
export const searchInObject: FunctionType<
  'object' | 'path' | 'valueToMatch',
  'onMatch' | 'onEmpty' | 'onError'
> = async ({ entryVars: { object, path, valueToMatch }, report }) => {
  if (typeof path !== 'string' || typeof valueToMatch !== 'string') {
    return report('onError', 'Invalid definition');
  }
  if (!valueIsObject(object)) return report('onError', 'Invalid data to search');
  // Functions, since the ranking would take a name such as "Tel. casa" or "0.id" for a path.
  const keys = path.split('.').map((field) => (item: UnknownRecord) => textToMatch(item[field]));
  const matches = matchSorter(listWithIds(object), valueToMatch, { keys });
  return report(matches.length > 0 ? 'onMatch' : 'onEmpty', matches);
};

const textToMatch = (value: unknown): string | string[] => (valueIsNullOrUndef(value) ? [] : textOf(value));
