/*
 * Turns a read request into a query and brings the answers to its listener, or the failure to its
 * `onError`. The request first becomes a route, which serves both to build the query and to find a
 * cached answer. Then the first way that fits is taken: live, again at each connection, however
 * late, or plain. Only the plain read looks into the cache, so `timeToRefresh` means nothing to
 * the others, though each of them can update it.
 */
import type { DatabaseQuery, DatabaseReference, DatabaseService } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import { getDataRoot } from '../../../settings';
import type { DatabaseReadRequest, LiveSpan } from '../processor/processorTypes';
import { areDbRoutesEqual, type DbCacheEntry, type DbRoute } from '../store/dbCache';
import { cleanDatabasePath } from '../store/localData';
import { getIntegerFromUnknown, valueIsNullOrUndef } from '../values';
import { ensureConnection, ensureDatabasePath, failWithoutFirstAnswer } from './databaseAccess';

type Snapshot = Parameters<DatabaseReadRequest['listener']>[0];

/** Reads once, with one answer or one failure, or at each change until the read is ended. */
export const getFromDatabaseFunction =
  ({
    database,
    getDatabaseCache,
    addLiveRead,
  }: {
    database: DatabaseService;
    getDatabaseCache: () => DbCacheEntry[];
    addLiveRead: (span: LiveSpan, end: () => void) => void;
  }) =>
  (request: DatabaseReadRequest): void => {
    const { projectId, isRealTime, timeToRefresh = 0, listener } = request;
    const onError = (error: Error) => request.onError?.(error);

    let route: DbRoute;
    let query: DatabaseQuery;
    try {
      route = buildRoute(request);
      ensureDatabasePath(route.path);
      query = buildQuery(database.ref(`${getDataRoot(projectId)}/${route.path}`), route);
    } catch (error) {
      // A bad path or limit is reported like a failed read, and nothing is asked of the database.
      onError(error as Error);
      return;
    }
    const onAnswer = (snapshot: Snapshot) => {
      if (request.shouldUpdateDbCache) request.sendUpdateToDbCache({ data: snapshot.val(), route });
      listener(snapshot);
    };

    if (isRealTime) {
      const wait = failWithoutFirstAnswer(onError, ensureConnection(database));
      const onValue = (snapshot: Snapshot) => {
        wait.stop();
        onAnswer(snapshot);
      };
      query.on('value', onValue, (error) => {
        // Stopping the wait here as well keeps the time limit from reporting a second failure
        // after this one.
        wait.stop();
        onError(error);
      });
      addLiveRead(request.liveSpan ?? 'page', () => {
        wait.stop();
        // `off` needs the very function that was given to `on`. Other listeners at the same place
        // stay.
        query.off('value', onValue);
      });
      return;
    }
    const readOnce = () => {
      // Without a connection the client waits longer and longer between its tries. Now somebody asks.
      void database.whenConnected();
      return query.once('value');
    };
    const ask = () => withTimeLimit('answer', readOnce());
    if (request.atEachConnection) {
      const connection = database.ref('.info/connected');
      // The state is false while the connection is down, and then nothing is asked. Each return to
      // true asks anew, with a time limit of its own.
      const onConnection = (state: Snapshot) => state.val() && ask().then(onAnswer, onError);
      connection.on('value', onConnection);
      addLiveRead('session', () => connection.off('value', onConnection));
      return;
    }
    if (request.howeverLate) {
      const connection = request.needsConnection ? ensureConnection(database) : Promise.resolve();
      const answer = readOnce();
      // Running out of time is reported, but the answer is still delivered when it comes, so
      // `onError` and then the listener may both be called for one request.
      connection.then(() => withTimeLimit('answer', answer)).catch(onError);
      // The rejection is dropped here because the chain above already reports it.
      answer.then(onAnswer, () => {});
      return;
    }
    const cached = getDatabaseCache().find((entry) => {
      const age = Date.now() - entry.lastUpdateTimestamp;
      // An age below zero means that the clock was set back, and such an entry isn't used. With
      // 60,000 allowed, an age of 59,999 serves and 60,000 doesn't; the default of 0 rules out
      // every entry.
      return age >= 0 && age < timeToRefresh && areDbRoutesEqual(entry.route, route);
    });
    if (cached) {
      const { data = null } = cached;
      // The microtask lets the caller finish before its listener runs, as with an answer from the
      // database.
      queueMicrotask(() => listener({ val: () => data, exists: () => data !== null }));
    } else {
      // With both handlers in one `then`, an error thrown by the listener isn't taken for a failed
      // read.
      (request.needsConnection ? ensureConnection(database).then(ask) : ask()).then(onAnswer, onError);
    }
  };

function buildRoute(request: DatabaseReadRequest): DbRoute {
  const { path, orderBy, filter, startAt, endAt, limitToFirst, limitToLast } = request;
  return {
    path: cleanDatabasePath(path),
    orderBy,
    // Without a field to compare, an empty filter asks for nothing in particular.
    filter: orderBy === undefined ? undefined : filter,
    startAt,
    endAt,
    limitToFirst: readLimit(limitToFirst),
    limitToLast: readLimit(limitToLast),
  };
}

/**
 * A missing or empty limit means no limit, so it can't reach the conversion.
 */
const readLimit = (value: unknown): number | undefined =>
  valueIsNullOrUndef(value) || value === '' ? undefined : getIntegerFromUnknown(value);

function buildQuery(reference: DatabaseReference, route: DbRoute): DatabaseQuery {
  const { orderBy, filter, startAt, endAt, limitToFirst, limitToLast } = route;
  let query: DatabaseQuery = reference;
  // The order is chosen first because the filter and the bounds compare against it. Without a
  // field, the bounds apply to the keys.
  if (orderBy !== undefined) query = query.orderByChild(orderBy);
  else if (startAt !== undefined || endAt !== undefined) query = query.orderByKey();
  if (filter !== undefined) query = query.equalTo(filter);
  if (startAt !== undefined) query = query.startAt(startAt);
  if (endAt !== undefined) query = query.endAt(endAt);
  if (limitToFirst !== undefined) query = query.limitToFirst(limitToFirst);
  if (limitToLast !== undefined) query = query.limitToLast(limitToLast);
  return query;
}
