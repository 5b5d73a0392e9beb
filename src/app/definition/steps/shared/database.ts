import {
  type About,
  type Binding,
  constant,
  databasePath,
  type Outcomes,
  type PathParts,
  step,
  text,
  write,
  writes,
} from '../../vocabulary/records';

/** What steps do with the database. The outcomes have their stored names, odd spelling included. */

/** What the administrators set for all apps. */
export const settingsPath: PathParts = ['Configuraciones', text('0')];

interface Query {
  path: PathParts;
  /** Of the records below the path, only those in which this member has the value of `filter`. */
  orderBy?: Binding;
  filter?: Binding;
  isRealTime?: Binding;
  timeToRefresh?: Binding;
  shouldUpdateDbCache?: Binding;
}

export const read = (
  id: string | undefined,
  query: PathParts | Query,
  outcomes?: Outcomes<'getDataDB'>,
  about?: About,
) => {
  const { path, ...rest } = Array.isArray(query) ? { path: query } : query;
  return step(id, 'getDataDB', { pathOnDb: databasePath(...path), ...rest }, outcomes, about);
};

/** Answers again after every change, until another page is on top. */
export const follow = (
  id: string | undefined,
  query: PathParts | Query,
  outcomes?: Outcomes<'getDataDB'>,
) => {
  const parts = Array.isArray(query) ? { path: query } : query;
  return read(id, { ...parts, isRealTime: constant(true) }, outcomes);
};

/** Of a record, only the members in `data` change. */
export const save = (
  id: string | undefined,
  path: PathParts,
  data: Binding,
  outcomes?: Outcomes<'setDataDB'>,
) => step(id, 'setDataDB', { updates: writes(write(path, data)) }, outcomes);

/** Keeps a value in the signed-in member's own data. */
export const keepInMember = (
  id: string | undefined,
  key: string,
  value: Binding,
  outcomes?: Outcomes<'setUserCustomData'>,
) => step(id, 'setUserCustomData', { key: text(key), value }, outcomes);

export const remove = (id: string | undefined, path: PathParts, outcomes?: Outcomes<'deleteDataDB'>) =>
  step(id, 'deleteDataDB', { updates: databasePath(...path) }, outcomes);
