/*
 * Checks ordering, looping, walking and filtering of collections with tables of cases. The
 * ordering helper is called directly and the loops through `callStep`, whose outcomes are compared
 * in sequence. The filter needs a small program of steps, because its callback has to compute an
 * answer for each element.
 */
import { expect, test } from 'vitest';
import { callStep, type Outcome, prepareSteps } from '../../../../test/engine/steps';
import type { ControlRecord, EntryVar } from '../../core/model';
import type { FunctionType } from '../contract';
import { conditional } from '../logic/conditional';
import { collectionFilter } from './collectionFilter';
import { forEach } from './forEach';
import { iterateChildren } from './iterateChildren';
import { orderListItems } from './orderListItems';

// Numbers compare as numbers (9, 10, 100), while keys compare as texts, so "10" comes before "2".
// 'A' and 'a' tie and stay in the order of their entries. An entry of null is dropped, but 0 is a
// value and stays.
test.each<[string, object | null, unknown[] | undefined, string[]]>([
  [
    'keys as texts',
    Array(12).fill('x'),
    undefined,
    ['0', '1', '10', '11', '2', '3', '4', '5', '6', '7', '8', '9'],
  ],
  ['numbers by value', { a: 100, b: 9, c: 10 }, [100, 9, 10], ['b', 'c', 'a']],
  ['texts without regard to case', { x: 'b', y: 'A', z: 'a' }, ['b', 'A', 'a'], ['y', 'z', 'x']],
  ['nothing for empty entries', { a: null, b: 0 }, undefined, ['b']],
  ['nothing for no collection', null, undefined, []],
])('a list is ordered by %s', (_, collection, orderValues, keys) => {
  const entries = orderListItems(collection, (key, value) => (orderValues ? value : key));
  expect(entries.map(([key]) => key)).toEqual(keys);
});

const icon = (name: string, controls: ControlRecord[] = []): ControlRecord => ({
  id: name,
  tag: 'icon',
  name,
  controls,
});
/**
 * `badge` sits inside a control that matches itself, and `week` inside one that does not. A walk
 * that stops at a match, or at the first level, would miss one of them.
 */
const tabs: ControlRecord = {
  id: 'tabs',
  tag: 'View',
  controls: [icon('day', [icon('badge')]), { id: 'box', tag: 'View', controls: [icon('week')] }],
};

test.each<[string, FunctionType, Record<string, unknown>, Outcome[]]>([
  [
    'each element, then the end',
    forEach,
    { collection: { b: 'x', 1: 'y' }, sync: 'async' },
    [['onIteration', { item: 'y', key: '1' }], ['onIteration', { item: 'x', key: 'b' }], ['onDone']],
  ],
  ['no elements', forEach, { collection: [] }, [['onDone']]],
  ['no collection', forEach, { collection: null }, [['onNonIterableCollection']]],
  [
    'controls of a tag at any depth',
    iterateChildren,
    { parent: tabs, tags: ['icon'] },
    ['day', 'badge', 'week'].map((name) => ['onIteration', expect.objectContaining({ name })]),
  ],
])('%s', async (_, type, inputs, outcomes) => {
  expect((await callStep(type, inputs)).outcomes).toEqual(outcomes);
});

// The steps keep what is more than 2. The list with gaps has keys 0, 2, 3, 4 and indexes 0, 1, 2,
// 3: by key 'c' and 'd' pass, by index only 'd'.
test.each([
  ['a list', 'item', [3, 8, 1], [3, 8]],
  ['a record', 'item', { b: 9, a: 1, c: 3 }, { b: 9, c: 3 }],
  ['a list with gaps', 'key', Object.assign([], { 0: 'a', 2: 'b', 3: 'c', 4: 'd' }), ['c', 'd']],
  ['a list with gaps', 'index', Object.assign([], { 0: 'a', 2: 'b', 3: 'c', 4: 'd' }), ['d']],
])('%s is filtered by what its steps compute of each %s', async (_, compared, collection, kept) => {
  const outputOf = (functionId: string, field = ''): EntryVar => ({
    source: 'outVar',
    subPath: { functionId, subAtribute: field && { source: 'string', value: field } } as never,
  });
  // For each element `isMore` compares and `return` hands its result back as the answer of
  // `onIteration`. `note` then records what the filter gives to `onDone`.
  const { run, seen } = prepareSteps({
    types: { collectionFilter, conditional },
    steps: {
      filter: {
        function: 'collectionFilter',
        entryVars: { collection: { source: 'self', value: collection } },
        callback: { onIteration: ['isMore', 'return'], onDone: ['note'] },
      },
      isMore: {
        function: 'conditional',
        entryVars: {
          a: outputOf('filter', compared),
          operator: { source: 'string', value: '>' },
          b: { source: 'string', value: '2' },
        },
      },
      return: { function: 'onComputeCallback', entryVars: { returnValue: outputOf('isMore') } },
      note: { function: 'note', entryVars: { value: outputOf('filter') } },
    },
  });
  await run(['filter']);
  expect(seen).toEqual([kept]);
});
