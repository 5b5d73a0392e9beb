import type { AppProcess, BuildOrders, FunctionRecord, PageRecord } from '../../../engine/core/model';
import { type Control, wordsIn } from './controls';
import { type Step, stepsBehind } from './stepIds';
import type { ProcessBody, ProcessSignature } from './steps';

/** What one section of the app hands in. Its steps come with the pages and processes that run them. */
export interface Section {
  pages: PageRecord[];
  processes: ProcessBody[];
}

/** What nothing opens or runs. */
export interface Unused {
  pages: PageRecord[];
  processes: ProcessBody[];
  steps: Step[];
  /** Processes without a body, with the ids that they name. */
  emptyProcesses: [ProcessSignature, string[]][];
}

type Parts = Omit<BuildOrders, 'pages' | 'functions' | 'appProcesses'> & {
  sections: Section[];
  unused: Unused;
  /** What the code calls pages and processes. The ids of their steps begin with it. */
  names: { pages: Record<string, string>; processes: Record<string, ProcessSignature> };
};

/** Puts the definition together as the engine reads it: every step under its id, everything else naming ids. */
export function assemble({ sections, unused, names, ...rest }: Parts): BuildOrders {
  const { functions, add, plain } = stepCollector();
  const nameOf = (id: string) =>
    Object.keys(names.pages).find((name) => names.pages[name] === id) ??
    Object.keys(names.processes).find((name) => names.processes[name].id === id) ??
    id;
  const parts = [...sections, unused];
  const pages = parts.flatMap((part) => part.pages);
  const bodies = parts.flatMap((part) => part.processes);

  const definition = {
    ...plain(rest, 'sideMenu'),
    pages: byId(pages.map((page) => [page.id, plain(page, nameOf(page.id))])),
    appProcesses: byId([
      ...bodies.map(({ process, steps }) =>
        processEntry(
          process,
          steps.map((step) => add(step, nameOf(process.id))),
        ),
      ),
      ...unused.emptyProcesses.map(([process, ids]) => processEntry(process, ids)),
    ]),
  };
  for (const step of unused.steps) add(step, 'unused');
  return { ...definition, functions: byId([...functions]) };
}

/**
 * A step without an id gets one that tells the way to it: from the nearest step with
 * an id, or else from its page or process, through each event or outcome and type.
 *
 *   func_signIn:Entrar:onPress:sendAlert
 *   func_statusToConfirm:errorProcess:modifyDOM2   (the second of its type there)
 *
 * Used in several places, it gets a record in each, so that no id depends on who else uses it.
 */
function stepCollector() {
  const functions = new Map<string, FunctionRecord>();
  const owners = new Map<string, Step>();

  function freeId(place: string, type: string) {
    // Steps are logged under their ids, and a key of the database can't hold every sign.
    const id = `func_${place}:${type}`.replace(/[^\w:À-ÿ]+/g, '_');
    let count = 1;
    while (owners.has(count > 1 ? id + count : id)) count++;
    return count > 1 ? id + count : id;
  }

  function add(step: Step, place: string): string {
    const id = step.id ?? freeId(place, step.function);
    if (owners.get(id) === step) return id;
    if (owners.has(id)) throw new Error(`Two different steps have the id ${id}`);
    owners.set(id, step);
    functions.set(id, { ...plain(step, id.slice('func_'.length)), id });
    return id;
  }

  /** A copy that names its steps by their ids. A control's events stand at its first words. */
  function plain<T>(value: T, root: string, place = root): T {
    if (typeof value !== 'object' || value === null) return value;
    const list = stepsBehind(value);
    if (list) return list.steps.map((step) => add(step, `${place}:${list.name}`)) as T;
    if (Array.isArray(value)) return value.map((member) => plain(member, root, place)) as T;
    const here = isControlWithEvents(value) ? `${root}:${wordsIn(value)[0] ?? value.id}` : place;
    return Object.fromEntries(
      Object.entries(value).map(([key, member]) => [key, plain(member, root, here)]),
    ) as T;
  }

  return { functions, add, plain };
}

const isControlWithEvents = (value: object): value is Control =>
  'events' in value && 'tag' in value && value.tag !== 'page';

function byId<T>(entries: [string, T][]): Record<string, T> {
  entries.sort(([a], [b]) => (a < b ? -1 : 1));
  const twice = entries.find(([id], index) => id === entries[index + 1]?.[0]);
  if (twice) throw new Error(`${twice[0]} is handed in twice`);
  return Object.fromEntries(entries);
}

const declared = (names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, { type: 'string' }]));

const processEntry = (process: ProcessSignature, functions: string[]): [string, AppProcess] => [
  process.id,
  {
    ...(process.outcomes.length > 0 && { callbacks: declared(process.outcomes) }),
    ...(process.description !== undefined && { description: process.description }),
    functions,
    ...(process.inputs.length > 0 && { inputData: declared(process.inputs) }),
    name: process.name,
    runingOnCloud: process.runsInCloud ?? false,
  },
];
