import type {
  ControlEvent,
  DbPathSegment,
  DbUpdate,
  EntryVar,
  ListInstructions,
} from '../../../engine/core/model';
import { idsToCome, type Step, type StepId } from './stepIds';

/**
 * Where the inputs of a step come from. Each helper gives one kind of binding.
 */

export type Binding = EntryVar;

/** A control that steps read or change: its id and, for the reader, its kind. */
export interface ControlName {
  id: string;
  tag: string;
}

/** Fixed words; numbers are written as texts too. */
export const text = (value: string): Binding => ({ source: 'string', value });
/** A fixed value of any other kind. */
export const constant = (value: unknown): Binding => ({ source: 'self', value });
/** The texts of the parts, one after another. */
export const inOneText = (...parts: Binding[]): Binding => ({
  source: 'tagsString',
  joiner: '',
  subPath: parts,
});
/** An operator such as "==". */
export const operator = (value: string): Binding => ({ source: 'text', subPath: value });
/** A property of a control, such as "text" or "style.color". */
export const property = (path: string): Binding => ({
  source: 'tagsString',
  joiner: '.',
  subPath: [{ source: 'text', subPath: path, isProp: true }],
});

/** The control itself, to be changed or handed on. */
export const control = ({ id, tag }: ControlName): Binding => ({
  source: 'elements',
  subPath: id,
  controlTag: tag,
});
/** What a control holds now: the typed text, the choice, the picture. */
export const contentOf = ({ id, tag }: ControlName, name = 'value'): Binding => ({
  source: 'elements',
  subPath: id,
  controlTag: tag,
  property: name,
});
/** The control whose event runs the step. */
export const thisControl: Binding = { source: 'selfElement' };

/** What the page was opened with, or was set on it since. */
export const pageValue = (name: string, path?: string | Binding): Binding => ({
  source: 'pageInputData',
  subPath:
    path === undefined ? name : { value: name, subAtribute: typeof path === 'string' ? text(path) : path },
});
/** Inside a process the same binding reads what the process was called with. */
export const input = pageValue;

/** A place in `memory.ts`. */
export interface Slot {
  key: string;
  entry?: Binding;
}
export const remembered = (slot: Slot): Binding => ({ source: 'appValue', ...slot });

/** Tells this opening of the run's page from any other. */
export const thisRoute: Binding = { source: 'routeKey' };
/** For a step that opens a page: the run's own, with the values that it was opened with. */
export const thisPageAgain: Binding = { source: 'routeOpening' };

export interface Output {
  id: StepId;
  value: Binding;
  /** One member of the result, such as "0.Id cita". */
  at: (path: string) => Binding;
}

/** The result of an earlier step: write the id here, and the step with `step(name.id, …)`. */
export const outputOf = (id: StepId): Output => ({
  id,
  value: { source: 'outVar', subPath: { functionId: id, subAtribute: '' } },
  at: (path) => ({ source: 'outVar', subPath: { functionId: id, subAtribute: text(path) } }),
});

/** The data of the list row that the step runs for, whole or one member of it. */
export const rowValue = (path?: string): Binding =>
  path === undefined
    ? { source: 'listItemData' }
    : { source: 'listItemData', subPath: { subAtribute: text(path) } };
export const rowKey: Binding = { source: 'listItemId' };
/** What the event brought along, such as the chosen place. */
export const eventValue = (path?: string): Binding =>
  path === undefined
    ? { source: 'eventOutputs' }
    : { source: 'eventOutputs', subPath: { subAtribute: text(path) } };

/** The value of the `result` step that these steps reach. */
export const computed = (...steps: Step[]): Binding => ({
  source: 'computeFunction',
  process: idsToCome('computed', steps),
});

export const recordOf = (members: Record<string, Binding>): Binding => ({
  source: 'objectOfEntryVars',
  subPath: members,
});

/** Parts of a database path: a text is a fixed name, a binding the id below the name before it. */
export type PathParts = (string | Binding)[];

function pathSegments(parts: PathParts): DbPathSegment[] {
  const segments: DbPathSegment[] = [];
  for (const part of parts) {
    if (typeof part === 'string') segments.push({ collectionName: part });
    else segments[segments.length - 1].itemId = part;
  }
  return segments;
}

export const databasePath = (...parts: PathParts): Binding => ({
  source: 'dbWritePath',
  path: pathSegments(parts),
});

export type Write = DbUpdate;
/** Where `onlyWith` has no value, the entry is left out. `forEach` repeats it, with `rowKey` and `rowValue`. */
type WriteOptions = Pick<Write, 'onlyWith' | 'forEach'>;

/** One entry of a write: where it goes and what is stored there. Of a record, only the members in `data` change. */
export const write = (parts: PathParts, data: Binding, options?: WriteOptions): Write => ({
  path: pathSegments(parts),
  data,
  ...options,
});
/** An entry that removes its path. Later entries may fill paths below it anew. */
export const erase = (parts: PathParts, options?: WriteOptions) => write(parts, constant(null), options);
export const writes = (...updates: Write[]): Binding => ({ source: 'updatesDB', updates });

export const openPage = (pageId: string, dataToSend?: Record<string, Binding>): Binding => ({
  source: 'pageTransition',
  subPath: dataToSend ? { pageId, dataToSend } : { pageId },
});

export const listInstructions = (instructions: ListInstructions): Binding => ({
  source: 'listInstructions',
  subPath: instructions,
});

/** For `events` in a list's changes: what a press on a row runs. */
export const rowPress = (eventId: string, steps: Step[]): ControlEvent[] => [
  { id: eventId, type: 'onPress', process: idsToCome('onPress', steps) },
];

/** "palette:secondary:900" or "custom:#ebeb11". */
export const color = (value: string): Binding => ({ source: 'colorValue', value });

export const userId: Binding = { source: 'currentUserId' };
export const userEmail: Binding = { source: 'email' };
export const userName: Binding = { source: 'name' };
export const userPhone: Binding = { source: 'userPhone' };
export const userPhoto: Binding = { source: 'currentUserProfilePicUrl' };
export const userData = (key: string): Binding => ({ source: 'userCustomData', value: key });
/** Until it is, the values above but the id are missing, which is not the same as empty. */
export const isProfileLoaded = ({ waits = false } = {}): Binding => ({ source: 'isProfileLoaded', waits });
export const now: Binding = { source: 'currentTimestamp' };
