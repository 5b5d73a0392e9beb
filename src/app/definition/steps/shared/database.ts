import {
  type About,
  type Binding,
  constant,
  databasePath,
  type Outcomes,
  optionalId,
  type PathParts,
  step,
  text,
  type Write,
  write,
  writes,
} from '../../vocabulary';

/** What steps do with the database. The outcomes have the engine's names, odd spelling included. */

/** What the administrators set for all apps. */
export const settingsPath: PathParts = ['Configuraciones', text('0')];

interface Query {
  path: PathParts;
  /** Of the records below the path, only those in which this member has the value of `filter`. */
  orderBy?: Binding;
  filter?: Binding;
  /** A list or record of values: those with any of them. Without one, `filter` holds. */
  anyOf?: Binding;
  isRealTime?: Binding;
  /** Answers again after every change, whichever page is on top. */
  untilSignOut?: Binding;
  /** Answers again whenever the connection is back, whichever page is on top. */
  atEachConnection?: Binding;
  needsConnection?: Binding;
  howeverLate?: Binding;
  timeToRefresh?: Binding;
}

const asQuery = (query: PathParts | Query): Query => (Array.isArray(query) ? { path: query } : query);

export const read = optionalId(
  (query: PathParts | Query, outcomes?: Outcomes<'getDataDB'>, about?: About) => {
    const { path, ...rest } = asQuery(query);
    return step('getDataDB', { pathOnDb: databasePath(...path), ...rest }, outcomes, about);
  },
);

/** Answers again after every change, until another page is on top. */
export const follow = optionalId(
  (query: PathParts | Query, outcomes?: Outcomes<'getDataDB'>, about?: About) =>
    read({ ...asQuery(query), isRealTime: constant(true) }, outcomes, about),
);

/** For a read that a press waits for. Without a connection it fails as soon as a write does. */
export const readAtOnce = optionalId(
  (query: PathParts | Query, outcomes?: Outcomes<'getDataDB'>, about?: About) =>
    read({ ...asQuery(query), needsConnection: constant(true) }, outcomes, about),
);

/** For what a page only shows: an answer that comes after the read has failed still counts. */
export const readHoweverLate = optionalId(
  (query: PathParts | Query, outcomes?: Outcomes<'getDataDB'>, about?: About) =>
    read({ ...asQuery(query), howeverLate: constant(true) }, outcomes, about),
);

/** Of a record, only the members in `data` change. */
export const save = optionalId((path: PathParts, data: Binding, outcomes?: Outcomes<'setDataDB'>) =>
  saveTogether({ writes: [write(path, data)] }, outcomes),
);

interface Change {
  writes: Write[];
  /** Fields of the member's own record: `recordOf({ name, customData: recordOf({ duracion }) })`. */
  member?: Binding;
  /** Otherwise `onChanged` runs. The database's rules have to refuse the write then: they have the last word. */
  onlyIf?: Write[];
}

/** What belongs together, in one write: all of it is stored, or nothing. */
export const saveTogether = optionalId((change: Change, outcomes?: Outcomes<'setDataDB'>) =>
  step(
    'setDataDB',
    {
      updates: writes(...change.writes),
      member: change.member,
      onlyIf: change.onlyIf && writes(...change.onlyIf),
    },
    outcomes,
  ),
);

/** For `onlyIf`: the path holds this plain value or, of a list, one of its values. */
export const holds = (path: PathParts, expected: Binding) => write(path, expected);

/** Keeps a value in the signed-in member's own data. */
export const keepInMember = optionalId(
  (key: string, value: Binding, outcomes?: Outcomes<'setUserCustomData'>) =>
    step('setUserCustomData', { key: text(key), value }, outcomes),
);

export const remove = optionalId((path: PathParts, outcomes?: Outcomes<'deleteDataDB'>) =>
  step('deleteDataDB', { updates: databasePath(...path) }, outcomes),
);
