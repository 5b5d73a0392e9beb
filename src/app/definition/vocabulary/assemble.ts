import type { BuildOrders, FunctionRecord, PageRecord } from '../../../engine/core/model';
import { processes, processRecord } from '../processes';
import { stepsBelow } from './bindings';
import type { ProcessBody } from './records';

type Parts = Omit<BuildOrders, 'pages' | 'functions' | 'appProcesses'> & {
  pages: PageRecord[];
  processBodies: ProcessBody[];
  /** The steps of processes without a body, by process id. */
  emptyProcesses: Record<string, string[]>;
  /** Records that nothing runs. */
  unusedSteps: FunctionRecord[];
};

const byKey = <T>(entries: [string, T][]) =>
  Object.fromEntries(entries.sort(([a], [b]) => (a < b ? -1 : 1))) as Record<string, T>;

/** Puts the definition together in its stored form: every step under its id, everything else naming ids. */
export function assemble({ pages, processBodies, emptyProcesses, unusedSteps, ...rest }: Parts): BuildOrders {
  const steps = new Map<string, FunctionRecord>();

  /** A plain copy; the steps that travel with the records go into the map of steps. */
  function plain<T>(value: T): T {
    if (typeof value !== 'object' || value === null) return value;
    stepsBelow(value).forEach(add);
    if (Array.isArray(value)) return value.map(plain) as T;
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, plain(member)])) as T;
  }

  function add(step: FunctionRecord) {
    const known = seen.get(step.id);
    if (known === step) return;
    if (known) throw new Error(`Two different steps have the id ${step.id}`);
    seen.set(step.id, step);
    steps.set(step.id, plain(step));
  }
  const seen = new Map<string, FunctionRecord>();

  const bodies = new Map(Object.entries(emptyProcesses));
  for (const { process, steps: body } of processBodies) {
    if (bodies.has(process)) throw new Error(`The process ${process} has two bodies`);
    body.forEach(add);
    bodies.set(
      process,
      body.map((step) => step.id),
    );
  }
  unusedSteps.forEach(add);

  const definition = {
    ...plain(rest),
    pages: byKey(pages.map((page) => [page.id, plain(page)])),
    appProcesses: byKey(
      Object.values(processes).map((process) => {
        const body = bodies.get(process.id);
        if (!body) throw new Error(`The process "${process.name}" (${process.id}) has no steps`);
        return [process.id, processRecord(process, body)];
      }),
    ),
  };
  return { ...definition, functions: byKey([...steps]) };
}
