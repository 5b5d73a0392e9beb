/*
 * Offers the database over plain HTTP, with JSON both ways. The method picks the action: GET
 * reads, DELETE writes null, PATCH updates several places, and the others replace the value.
 */
import { bearerOf, HttpError } from '../http';
import type { Handler } from '../services';
import { pathOf, type Tree } from '../tree';
import { PermissionDenied } from './database';
import type { Query } from './query';

/** `?orderBy="Status"&equalTo="activo"` and its relatives; every value is JSON. */
function queryOf(parameters: URLSearchParams): Query | undefined {
  const value = (name: string): Tree | undefined =>
    parameters.has(name) ? JSON.parse(parameters.get(name) as string) : undefined;
  // Without `orderBy` the other parameters are ignored and the whole value is read.
  const orderBy = value('orderBy');
  if (orderBy === undefined) return undefined;
  const equalTo = value('equalTo');
  // "$key" turns into ".key", the form that `select` knows. `equalTo` becomes both ends of the
  // range: "activo" gives `sp` and `ep` "activo".
  return {
    i: String(orderBy).replace(/^\$/, '.'),
    sp: equalTo ?? value('startAt'),
    ep: equalTo ?? value('endAt'),
    l: (value('limitToFirst') ?? value('limitToLast')) as number | undefined,
    vf: parameters.has('limitToLast') ? 'r' : 'l',
  };
}

/** The database's REST form, `/<path>.json`. */
export const handleDatabase: Handler = (request, { database, accounts }) => {
  const auth = accounts.authOf(bearerOf(request.headers));
  const path = pathOf(request.params[0]);
  try {
    if (request.method === 'GET')
      return { body: database.read(auth, path, queryOf(request.url.searchParams)) };
    // Parsed inside the `try`, so a body that is not JSON is answered with 400.
    const sent = request.method === 'DELETE' ? null : JSON.parse(request.body.toString());
    if (request.method === 'PATCH') database.update(auth, path, sent);
    else database.set(auth, path, sent);
    // Never what is stored there: the right to write is no right to read.
    return { body: sent };
  } catch (error) {
    throw new HttpError(error instanceof PermissionDenied ? 401 : 400, { error: (error as Error).message });
  }
};
