/*
 * Walks the definition as plain data, collects the ids that its records name and compares them
 * with the records that exist. The second half follows the same mentions as links: `live` is what
 * the app can get to from its starting points, `setAside` what hangs on the entries of `unused`. A
 * declared id has to be in one of these sets and not in both. The sets and lists are computed
 * while the module loads, so data that can't be walked fails all tests at once.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { buildOrders } from '../src/app/definition';
import { pages } from '../src/app/definition/names';
import { processes, pushProcesses } from '../src/app/definition/processes';
import { unused } from '../src/app/definition/unused';
import { intendedBlanks } from '../src/app/definition/unused/blanks';
import { flatBuildOrdersControls } from '../src/engine/core/store/controlIndex';

/**
 * Whatever the definition names has a record or is an intended blank, and whatever has a record
 * can be reached or stands in `unused/`.
 */

type Kind = 'page' | 'process' | 'step' | 'output' | 'control' | 'event';
interface Mention {
  kind: Kind;
  id: string;
  /** The closest record with an id. */
  by: string;
}

/** All that a record names, at any depth. */
function mentionsIn(value: unknown, closest: string): Mention[] {
  // Ends the descent at plain values and functions. Nothing guards against cycles, so a record
  // must not contain itself.
  if (typeof value !== 'object' || value === null) return [];
  const record = value as Record<string, unknown>;
  // Arrays and records without an id pass on the one above them. A page P with an event E that
  // runs step S yields the event E and the step S, both with E as `by`.
  const by = typeof record.id === 'string' ? record.id : closest;
  const subPath = record.subPath as Record<string, unknown> | undefined;
  // A condition that doesn't hold leaves `false` or `undefined` here; the test for strings below
  // drops them. Single ids and lists of ids may be mixed, since both are flattened.
  const named: [Kind, unknown][] = [
    ['control', record.source === 'elements' && record.subPath],
    ['control', record.source === 'listInstructions' && subPath?.listControlId],
    ['page', record.source === 'pageTransition' && subPath?.pageId],
    ['output', record.source === 'outVar' && subPath?.functionId],
    ['process', (record.appProcessDetails as { id: string } | undefined)?.id],
    ['event', Array.isArray(record.process) && typeof record.type === 'string' && by],
    ['step', [record.process, record.functions, ...Object.values(record.callback ?? {})].flat()],
  ];
  return [
    ...named.flatMap(([kind, ids]) =>
      [ids].flat().flatMap((id) => (typeof id === 'string' ? [{ kind, id, by }] : [])),
    ),
    ...Object.values(record).flatMap((member) => mentionsIn(member, by)),
  ];
}

const mentions = mentionsIn(buildOrders, 'the definition');
const { functions: steps = {}, appProcesses = {}, pages: pageRecords = {} } = buildOrders;
const records: Record<string, unknown> = { ...steps, ...appProcesses, ...pageRecords };
const controls = flatBuildOrdersControls(buildOrders);

/**
 * An event is its own record, so its mention is held by definition. Controls are nested in pages
 * and not in `records`, which is why they have an index of their own.
 */
const isHeld = ({ kind, id }: Mention) =>
  kind === 'event' || (kind === 'control' ? controls.get(id) !== undefined : id in records);
const blanks = [...unused.emptyProcesses.flatMap(([, ids]) => ids), ...Object.values(intendedBlanks).flat()];

test('whatever is named has a record or is an intended blank', () => {
  expect(mentions.filter((one) => !isHeld(one) && !blanks.includes(one.id))).toEqual([]);
});

test('no intended blank has a record, or is named by nothing', () => {
  // Only mentions without a record get in. A blank therefore fails in both cases: when it has been
  // given a record, and when nothing names it any more.
  const open = new Set(mentions.filter((one) => !isHeld(one)).map(({ id }) => id));
  expect(blanks.filter((id) => !open.has(id))).toEqual([]);
});

test('no event id is used twice', () => {
  const events = mentions.filter(({ kind }) => kind === 'event').map(({ id }) => id);
  // Returns the repeats only: a, b, a gives a, because `indexOf` finds the first one.
  expect(events.filter((id, index) => events.indexOf(id) !== index)).toEqual([]);
});

test('every id of a step can be a key of the database, where its runs are logged', () => {
  // The database limits a key by its bytes in UTF-8, not by its characters: an "ñ" counts as two.
  const refused = (id: string) => /[.#$[\]/]/.test(id) || Buffer.byteLength(id) > 768;
  expect(Object.keys(steps).filter(refused)).toEqual([]);
});

test('the app has one first page', () => {
  const first = Object.values(pageRecords).filter((page) => page.initialPage);
  expect(first.map((page) => page.id)).toEqual([pages.start]);
});

// What runs, and what doesn't

const ledTo = (record: unknown, kinds: Kind[]) =>
  mentionsIn(record, '').flatMap(({ kind, id }) => (kinds.includes(kind) ? [id] : []));

function reach(starts: string[], kinds: Kind[]) {
  const reached = new Set(starts);
  // A set's loop also visits what is added while it runs, so this goes on until nothing new turns
  // up. Ids that are already in aren't visited again, which ends cycles, and an id without a
  // record leads nowhere.
  for (const id of reached) for (const next of ledTo(records[id], kinds)) reached.add(next);
  return reached;
}

/**
 * Mentions as `output` or `control` aren't followed: reading the result of a step doesn't make it
 * run.
 */
const live = reach(
  [
    pages.start,
    // No step opens the lighter page of an appointment, but it is a whole page that works.
    pages.appointmentBrief,
    ...ledTo(buildOrders.menus, ['step']),
    ...pushProcesses,
  ],
  ['step', 'process', 'page'],
);

/**
 * Follows steps only. A step out of use may still open a page that is in use, and that page must
 * not count as set aside.
 */
const setAside = reach(
  [
    ...unused.pages.map(({ id }) => id),
    ...unused.steps.map((step) => step.id!),
    ...unused.processes.map(({ process }) => process.id),
    ...unused.emptyProcesses.map(([process]) => process.id),
  ],
  ['step'],
);

test('nothing in unused/ can be reached: what has come alive moves to its section', () => {
  expect([...setAside].filter((id) => live.has(id))).toEqual([]);
});

test('all else can be reached: what has fallen out of reach moves to unused/', () => {
  // `processes` is added because one that never got into the definition would be missing from
  // `records`.
  const declared = [...Object.keys(records), ...Object.values(processes).map(({ id }) => id)];
  expect(declared.filter((id) => !live.has(id) && !setAside.has(id))).toEqual([]);
});

// A step that nothing holds never gets into the definition, so only its file can tell of it.
test('every id that a section writes is in the definition: a step taken out of use moves to unused/', () => {
  const folder = join(import.meta.dirname, '../src/app');
  // The pattern leaves out `definition/unused/`, whose ids are not live on purpose.
  const written = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(pages|definition\/steps)\/.*\.ts$/.test(file))
    .flatMap((file) => readFileSync(join(folder, file), 'utf8').match(/(?<=')func_\w+(?=')/g) ?? []);
  // If the folders or the way ids are written changed, nothing would be found, and the check below
  // would pass on an empty list.
  expect(written).not.toEqual([]);
  expect(written.filter((id) => !live.has(id))).toEqual([]);
});
