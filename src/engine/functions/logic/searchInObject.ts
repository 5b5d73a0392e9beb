import { matchSorter } from 'match-sorter';
import type { UnknownRecord } from '../../core/model';
import { textOf, valueIsNullOrUndef, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { listWithIds } from '../lists/listWithIds';

/** Finds the entries whose named fields fit a text, the best match first. */
export const searchInObject: FunctionType<
  'object' | 'path' | 'valueToMatch',
  'onMatch' | 'onEmpty' | 'onError'
> = async ({ functionId, entryVars: { object, path, valueToMatch }, callbacks, executeProcesses }) => {
  if (typeof path !== 'string' || typeof valueToMatch !== 'string') {
    return executeProcesses(functionId, callbacks.onError, 'Invalid definition');
  }
  if (!valueIsObject(object)) {
    return executeProcesses(functionId, callbacks.onError, 'Invalid data to search');
  }
  // Functions, since the ranking would take a name such as "Tel. casa" or "0.id" for a path.
  const keys = path.split('.').map((field) => (item: UnknownRecord) => textToMatch(item[field]));
  const matches = matchSorter(listWithIds(object), valueToMatch, { keys });
  return executeProcesses(functionId, matches.length > 0 ? callbacks.onMatch : callbacks.onEmpty, matches);
};

const textToMatch = (value: unknown): string | string[] => (valueIsNullOrUndef(value) ? [] : textOf(value));
