import { expect, test } from 'vitest';
import { buildOrders } from '../src/app/definition';
import { emptyProcesses, intendedBlanks } from '../src/app/definition/blanks';
import { pages } from '../src/app/definition/names';
import { flatBuildOrdersControls } from '../src/engine/core/store/controlIndex';

/**
 * Every page, process, control, event and step that the definition names has a
 * record, or stands among the intended blanks with a reason.
 */

type Kind = 'page' | 'process' | 'control' | 'step';
const named: Record<Kind, Map<string, string>> = {
  page: new Map(),
  process: new Map(),
  control: new Map(),
  step: new Map(),
};
const events: string[] = [];

function name(kind: Kind, id: unknown, by: string) {
  if (typeof id === 'string') named[kind].set(id, by);
}

/** Notes down what a stored record names; `by` is the closest record with an id. */
function look(value: unknown, by: string) {
  if (typeof value !== 'object' || value === null) return;
  if (Array.isArray(value)) {
    for (const member of value) look(member, by);
    return;
  }
  const record = value as Record<string, unknown>;
  const here = typeof record.id === 'string' ? record.id : by;
  const subPath = record.subPath as Record<string, unknown> | undefined;
  if (record.source === 'elements') name('control', record.subPath, here);
  if (record.source === 'pageTransition') name('page', subPath?.pageId, here);
  if (record.source === 'outVar') name('step', subPath?.functionId, here);
  if (record.source === 'listInstructions') name('control', subPath?.listControlId, here);
  if (record.appProcessDetails) name('process', (record.appProcessDetails as { id: string }).id, here);
  if (Array.isArray(record.process)) {
    for (const id of record.process) name('step', id, here);
    if (typeof record.type === 'string') events.push(here);
  }
  if (Array.isArray(record.functions)) for (const id of record.functions) name('step', id, here);
  if (record.callback) for (const id of Object.values(record.callback).flat()) name('step', id, here);
  for (const member of Object.values(record)) look(member, here);
}
look(buildOrders, 'the definition');

const controls = flatBuildOrdersControls(buildOrders);
const held: Record<Kind, (id: string) => boolean> = {
  page: (id) => id in buildOrders.pages!,
  process: (id) => id in buildOrders.appProcesses!,
  control: (id) => controls.get(id) !== undefined,
  step: (id) => id in buildOrders.functions!,
};
const blanks = new Set([
  ...emptyProcesses.flatMap(([, ids]) => ids),
  ...Object.values(intendedBlanks).flat(),
]);

test.each(Object.keys(named) as Kind[])('every named %s has a record or is an intended blank', (kind) => {
  const open = [...named[kind]].filter(([id]) => !held[kind](id) && !blanks.has(id));
  expect(open.map(([id, by]) => `${id}, named by ${by}`)).toEqual([]);
});

test('no intended blank has a record, or is named by nothing', () => {
  const isNamed = (id: string) => Object.values(named).some((ids) => ids.has(id));
  const stale = [...blanks].filter((id) => Object.values(held).some((holds) => holds(id)) || !isNamed(id));
  expect(stale).toEqual([]);
});

test('no event id is used twice', () => {
  expect(events.filter((id, index) => events.indexOf(id) !== index)).toEqual([]);
});

test('every id of a step can be a key of the database, where its runs are logged', () => {
  const refused = (id: string) => /[.#$[\]/]/.test(id) || Buffer.byteLength(id) > 768;
  expect(Object.keys(buildOrders.functions!).filter(refused)).toEqual([]);
});

test('the app has one first page', () => {
  const first = Object.values(buildOrders.pages!).filter((page) => page.initialPage);
  expect(first.map((page) => page.id)).toEqual([pages.start]);
});
