import { logReason } from '../../core/logFailure';
import {
  messageOf,
  objectIsEmpty,
  readInteger,
  valueIsBoolean,
  valueIsNullOrUndef,
  valueIsNumber,
  valueIsString,
} from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { getDbPathFromArrayOfValues } from './databasePath';

/**
 * Reads a path once, or again at each change: with `isRealTime` until the page
 * changes, with `untilSignOut` on every page. Whatever the answer is, `onEnd`
 * follows: page loaders close there.
 */
export const getDataDB: FunctionType<
  | 'pathOnDb'
  | 'isRealTime'
  | 'untilSignOut'
  | 'needsConnection'
  | 'atEachConnection'
  | 'timeToRefresh'
  | 'shouldUpdateDbCache'
  | 'filter'
  | 'orderBy'
  | 'limitToFirst'
  | 'limitToLast'
  | 'startAt'
  | 'endAt',
  'successProcess' | 'onNoData' | 'onEnd' | 'errorProcess'
> = async ({ functionId, entryVars, report, processor, trackWork }) => {
  const { root, run } = processor;
  const fail = async (message: string) => {
    logReason(functionId, message);
    await report('errorProcess', message);
    await report('onEnd', undefined);
  };

  // A record or list in the filter's place asks for all records; a missing value must not.
  const hasNoValue = valueIsNullOrUndef(entryVars.filter) || Number.isNaN(entryVars.filter);
  if ('filter' in entryVars && hasNoValue) return fail('The filter has no value');
  const filter = keepIf(valueIsTextOrNumber, entryVars.filter);
  const orderBy = keepIf(valueIsString, entryVars.orderBy);
  if (filter && orderBy === undefined) return fail('orderBy is required when the filter is in use');

  let path: string;
  let projectId: string;
  try {
    path = getDbPathFromArrayOfValues(entryVars.pathOnDb);
    projectId = getEnsuredProjectIdFromProcessor('getDataDb', processor);
  } catch (error) {
    return fail(messageOf(error));
  }

  const firstAnswer = new Promise<void>((resolve) => {
    root.databaseCore.read({
      path,
      projectId,
      filter,
      orderBy,
      startAt: keepIf(valueIsBound, entryVars.startAt),
      endAt: keepIf(valueIsBound, entryVars.endAt),
      limitToFirst: entryVars.limitToFirst,
      limitToLast: entryVars.limitToLast,
      timeToRefresh: readInteger(entryVars.timeToRefresh),
      ...(entryVars.untilSignOut
        ? { isRealTime: true, liveSpan: 'session' }
        : // After the user has left, no change of page would end it in time.
          { isRealTime: Boolean(entryVars.isRealTime) && run.isInFront() }),
      needsConnection: Boolean(entryVars.needsConnection),
      atEachConnection: Boolean(entryVars.atEachConnection),
      isDevelopment: root.isInDevelopment,
      shouldUpdateDbCache: Boolean(entryVars.shouldUpdateDbCache),
      sendUpdateToDbCache: (update) => {
        if (!run.hasEnded()) root.updateRenderDBCache(update);
      },
      listener: async (snapshot) => {
        const value = snapshot.val();
        const hasData = !valueIsNullOrUndef(value) && !objectIsEmpty(value);
        await report(hasData ? 'successProcess' : 'onNoData', value);
        await report('onEnd', value);
        resolve();
      },
      onError: async ({ message }) => {
        await fail(message);
        resolve();
      },
    });
  });
  trackWork?.(firstAnswer);
};

const valueIsTextOrNumber = (value: unknown): value is string | number =>
  valueIsString(value) || valueIsNumber(value);
const valueIsBound = (value: unknown): value is string | number | boolean =>
  valueIsTextOrNumber(value) || valueIsBoolean(value);

const keepIf = <T>(test: (value: unknown) => value is T, value: unknown): T | undefined =>
  test(value) ? value : undefined;
