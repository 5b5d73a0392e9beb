/*
 * Checks the search, the grouping by category and the column count on four small records. The rows
 * carry little more than an id, so the names and cities come from the stub processor, which looks
 * that id up in `clients`.
 */
import { expect, test } from 'vitest';
import type { ControlRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import { buildControlsByCategory, getColumnCount, getRows } from './listRows';

/**
 * `damaged` holds a string instead of a record. Its name and city therefore read as '', so it
 * matches no letters, stays in an unfiltered list and is grouped under the empty title.
 */
const clients: Record<string, unknown> = {
  ana: { name: 'Ana García', city: 'Puebla' },
  luis: { name: 'Luis', city: 'León' },
  eva: { name: 'Eva Garcés', city: 'Puebla' },
  damaged: 'no record',
};
const processor = {
  root: { getControlRunContext: (id: string) => ({ itemContext: { id, data: clients[id] } }) },
} as unknown as Processor;

const list: ControlRecord = {
  id: 'list',
  tag: 'flatList',
  controls: Object.keys(clients).map((id) => ({ id, tag: 'View' })),
  filterEnabled: true,
  filterProperty: 'name',
  categoryField: 'city',
};

// In the last case the empty `filterProperty` turns the filter off, so "luis" still finds all four
// rows.
test.each([
  { search: 'garc', change: {}, finds: ['ana', 'eva'] },
  { search: 'GARCÍA', change: {}, finds: ['ana'] },
  { search: '', change: {}, finds: ['ana', 'luis', 'eva', 'damaged'] },
  { search: 'luis', change: { filterProperty: '' }, finds: ['ana', 'luis', 'eva', 'damaged'] },
])('searching "$search" with $change finds $finds', ({ search, change, finds }) => {
  expect(getRows({ ...list, ...change }, search, processor).map(({ key }) => key)).toEqual(finds);
});

test('rows stand below the category of their items', () => {
  const sections = buildControlsByCategory(list, '', processor);
  expect(sections.map(({ title, data }) => [title, data.map(({ key }) => key)])).toEqual([
    ['Puebla', ['ana', 'eva']],
    ['León', ['luis']],
    ['', ['damaged']],
  ]);
});

test.each([
  [1, 1],
  [2.5, 1],
  ['3', 1],
  [3, 3],
])('numColumns %s gives %i columns', (numColumns, columns) => {
  expect(getColumnCount(numColumns)).toBe(columns);
});
