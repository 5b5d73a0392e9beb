import { logReason } from '../../core/logFailure';
import type { DatabaseCore, DatabaseReadRequest } from '../../core/processor/processorTypes';
import { closedDialog } from '../../core/store/overlays';
import {
  messageOf,
  objectIsEmpty,
  readInteger,
  valueIsBoolean,
  valueIsNullOrUndef,
  valueIsNumber,
  valueIsObject,
  valueIsString,
} from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../contract';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { buildReport } from '../report';
import { executeProcessesFactory } from '../runner';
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
  | 'howeverLate'
  | 'timeToRefresh'
  | 'shouldUpdateDbCache'
  | 'filter'
  | 'anyOf'
  | 'orderBy'
  | 'limitToFirst'
  | 'limitToLast'
  | 'startAt'
  | 'endAt',
  'successProcess' | 'onNoData' | 'onEnd' | 'errorProcess'
> = async (call) => {
  const { functionId, entryVars, report, processor, trackWork } = call;
  const { root, run } = processor;
  const fail = async (message: string) => {
    logReason(functionId, message);
    await report('errorProcess', message);
    await report('onEnd', undefined);
  };

  const anyOf = keepIf(valueIsObject, entryVars.anyOf);
  // A record or list in the filter's place asks for all records; a missing value must not.
  const hasNoValue = valueIsNullOrUndef(entryVars.filter) || Number.isNaN(entryVars.filter);
  if (!anyOf && 'filter' in entryVars && hasNoValue) return fail('The filter has no value');
  const filter = keepIf(valueIsTextOrNumber, entryVars.filter);
  const filters = anyOf ? [...new Set(Object.values(anyOf).filter(valueIsTextOrNumber))] : [filter];
  const orderBy = keepIf(valueIsString, entryVars.orderBy);
  if ((anyOf || filter) && orderBy === undefined)
    return fail('orderBy is required when the filter is in use');

  let path: string;
  let projectId: string;
  try {
    path = getDbPathFromArrayOfValues(entryVars.pathOnDb);
    projectId = getEnsuredProjectIdFromProcessor('getDataDb', processor);
  } catch (error) {
    return fail(messageOf(error));
  }

  let latest: unknown;
  let isAnswered = false;
  let asked: ReturnType<typeof root.getQuestion>;
  const firstAnswer = new Promise<void>((resolve) => {
    readTogether(root.databaseCore, filters, {
      path,
      projectId,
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
      howeverLate: Boolean(entryVars.howeverLate),
      isDevelopment: root.isInDevelopment,
      shouldUpdateDbCache: Boolean(entryVars.shouldUpdateDbCache),
      sendUpdateToDbCache: (update) => {
        if (!run.hasEnded()) root.updateRenderDBCache(update);
      },
      listener: async (snapshot) => {
        latest = snapshot;
        if (entryVars.untilSignOut) {
          // The device's own changes show at once, and may still be refused.
          await root.databaseCore.whenAnswered();
          if (latest !== snapshot || run.hasEnded()) return;
        }
        // What the failure before has asked, such as whether to try again, is settled.
        if (asked && asked === root.getQuestion()) root.openConfirmAlert(closedDialog);
        asked = undefined;
        const tell = entryVars.untilSignOut && isAnswered ? reportOnOpenPage(call) : report;
        isAnswered = true;
        const value = snapshot.val();
        const hasData = !valueIsNullOrUndef(value) && !objectIsEmpty(value);
        await tell(hasData ? 'successProcess' : 'onNoData', value);
        await tell('onEnd', value);
        resolve();
      },
      onError: async ({ message }) => {
        const before = root.getQuestion();
        await fail(message);
        if (root.getQuestion() !== before) asked = root.getQuestion();
        resolve();
      },
    });
  });
  trackWork?.(firstAnswer);
};

/** For what is heard long after the user may have left the page that asked. */
const reportOnOpenPage = ({ processor, ...call }: Omit<FunctionCallContext, 'report'>) =>
  buildReport({
    ...call,
    executeProcesses: executeProcessesFactory({
      ...call,
      processor: processor.beginRun({ cause: 'answer' }),
    }),
  });

/** A read for each of the filters. The records of all make one answer, as soon as each has its own. */
function readTogether(
  core: DatabaseCore,
  filters: DatabaseReadRequest['filter'][],
  request: DatabaseReadRequest,
): void {
  if (filters.length === 1) {
    core.read({ ...request, filter: filters[0] });
    return;
  }
  const answers = new Map<unknown, unknown>();
  let hasFailed = false;
  const answerIfComplete = () => {
    if (answers.size < filters.length) return;
    hasFailed = false;
    const records = Object.assign({}, ...answers.values());
    request.listener({ val: () => records, exists: () => true });
  };
  for (const filter of filters) {
    core.read({
      ...request,
      filter,
      listener: (snapshot) => {
        answers.set(filter, snapshot.val());
        answerIfComplete();
      },
      onError: (error) => {
        if (!hasFailed) request.onError?.(error);
        hasFailed = true;
      },
    });
  }
  if (filters.length === 0) answerIfComplete();
}

const valueIsTextOrNumber = (value: unknown): value is string | number =>
  valueIsString(value) || valueIsNumber(value);
const valueIsBound = (value: unknown): value is string | number | boolean =>
  valueIsTextOrNumber(value) || valueIsBoolean(value);

const keepIf = <T>(test: (value: unknown) => value is T, value: unknown): T | undefined =>
  test(value) ? value : undefined;
