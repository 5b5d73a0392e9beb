import { type StyleWords, styleRecord } from '../../src/app/definition/vocabulary/controls';
import type {
  ControlRecord,
  EntryVar,
  FunctionRecord,
  PageRecord,
  UnknownRecord,
} from '../../src/engine/core/model';

/** What the gallery's pages are written with. */

/** Every step of the gallery, by its id. */
export const functions: Record<string, FunctionRecord> = {};

/** Adds a step to the gallery and gives its id. */
export function step(type: string, entryVars: Record<string, EntryVar> = {}): string {
  const id = `step ${Object.keys(functions).length}`;
  functions[id] = { id, function: type, entryVars };
  return id;
}

export const constant = (value: unknown): EntryVar => ({ source: 'self', value });

/** What the event brought along, or the member of it at the path. */
export const eventValue = (path = ''): EntryVar => ({
  source: 'eventOutputs',
  subPath: { subAtribute: constant(path) },
});

const fieldOf = (id: string, property: string): EntryVar => ({ source: 'elements', subPath: id, property });

export const write = (id: string, property: string, data: EntryVar) =>
  step('modifyDOM', { element: constant(id), property: constant(property), data });

/** One step for each of these properties, in their order. */
export const writeAll = (id: string, values: UnknownRecord) =>
  Object.entries(values).map(([property, value]) => write(id, property, constant(value)));

export const logOf = (id: string) => `${id}:log`;

/** Adds "[name value …]" to the log of an exhibit. */
export function log(id: string, name: string, ...values: EntryVar[]) {
  const join = (joiner: string, ...subPath: EntryVar[]): EntryVar => ({
    source: 'tagsString',
    joiner,
    subPath,
  });
  const entry = join(' ', constant(name), ...values);
  return write(logOf(id), 'text', join('', fieldOf(logOf(id), 'text'), constant('['), entry, constant(']')));
}

export interface Fields extends UnknownRecord {
  style?: StyleWords;
  /** Event type -> its steps. */
  on?: Record<string, string[]>;
}

export const control = (
  tag: string,
  id: string,
  { style = {}, on = {}, ...fields }: Fields = {},
): ControlRecord => ({
  id,
  tag,
  style: styleRecord(style),
  events: Object.entries(on).map(([type, process]) => ({ id: `${id}:${type}`, type, process })),
  ...fields,
});

export const ink = { color: 'black:900', fontSize: 14 } as const;
export const framed = { ...ink, width: '100%', height: 40, border: 1, borderColor: 'black:300' } as const;

export const text = (id: string, words: unknown, style: StyleWords = {}) =>
  control('text', id, { text: words, style: { ...ink, ...style } });

export const box = (id: string, style: StyleWords, controls: ControlRecord[], fields: Fields = {}) =>
  control('View', id, { style, controls, ...fields });

export const button = (id: string, label: string, onPress: string[], style: StyleWords = {}) =>
  control('button', id, {
    label,
    on: { onPress },
    style: {
      width: 116,
      height: 32,
      margin: 2,
      radius: 6,
      background: 'black:100',
      ...ink,
      fontSize: 12,
      ...style,
    },
  });

interface Trials {
  /** Events to log: each with the members of its value that are shown, "" for the value itself. */
  logs?: Record<string, string[]>;
  /** Buttons, by label: each writes these properties into the control, or runs these steps. */
  buttons?: Record<string, UnknownRecord | string[]>;
  /** Fields of the record that the button "Leer <id>" logs, as a step finds them. */
  reads?: string[];
}

/** A control on show: below it stand the buttons that work on it, and the log of what it has done. */
export function exhibit(tag: string, id: string, fields: Fields = {}, trials: Trials = {}): ControlRecord {
  const { logs = {}, buttons = {}, reads } = trials;
  const on = { ...fields.on };
  for (const [event, paths] of Object.entries(logs)) {
    on[event] = [log(id, event, ...paths.map(eventValue)), ...(on[event] ?? [])];
  }
  const read = reads && { [`Leer ${id}`]: [log(id, 'read', ...reads.map((field) => fieldOf(id, field)))] };
  const row = Object.entries({ ...buttons, ...read }).map(([label, does]) =>
    button(`${id}:${label}`, label, Array.isArray(does) ? does : writeAll(id, does)),
  );
  return box(`${id}:exhibit`, { width: '100%', padding: [6, 12, 2, 12] }, [
    control(tag, id, { ...fields, on }),
    ...rowsOf(`${id}:buttons`, row),
    text(logOf(id), '', { color: 'black:300', fontSize: 11 }),
  ]);
}

/** The controls, three side by side. */
export const rowsOf = (id: string, controls: ControlRecord[]) =>
  Array.from({ length: Math.ceil(controls.length / 3) }, (_, row) =>
    box(`${id}:${row}`, { flexDirection: 'row' }, controls.slice(row * 3, row * 3 + 3)),
  );

/** A page under a bar with its name. The name is also its id, and the label of the button that opens it. */
export const page = (name: string, controls: ControlRecord[], fields: Fields = {}): PageRecord => ({
  ...control('page', name, { controls, ...fields }),
  tag: 'page',
  topNavigationBar: control('topNavBar', `${name}:bar`, {
    active: true,
    style: {
      width: '100%',
      height: 44,
      padding: [0, 12, 0, 12],
      alignItems: 'center',
      background: 'primary:800',
    },
    controls: [
      control('icon', `${name}:back`, {
        src: { name: 'arrow_back' },
        style: { fontSize: 24, margin: [0, 12, 0, 0] },
        on: { onPress: [step('backSreen')] },
      }),
      text(`${name}:title`, name, { color: 'primary:50', fontSize: 17 }),
    ],
  }),
});

/** A page whose body scrolls. */
export const scrollingPage = (name: string, controls: ControlRecord[]) =>
  page(name, [control('ScrollView', `${name}:body`, { style: { width: '100%', height: '100%' }, controls })]);
