import { afterEach, expect, test, vi } from 'vitest';
import { prepareSteps } from '../../../test/engine/steps';
import type { EntryVar, FunctionRecord } from '../core/model';
import type { FunctionType } from './contract';

const outputOf = (functionId: string, path?: string): EntryVar => ({
  source: 'outVar',
  subPath: { functionId, ...(path && { subAtribute: { source: 'string', value: path } }) },
});
const note = (value: EntryVar) => ({ function: 'note', entryVars: { value } });
const text = (value: string): EntryVar => ({ source: 'string', value });

const types: Record<string, FunctionType> = {
  give: ({ entryVars }) => entryVars.value,
  answer: ({ functionId, callbacks, entryVars, executeProcesses }) =>
    executeProcesses(functionId, callbacks.success, entryVars.value),
  fail: () => {
    throw new Error('refused');
  },
};

afterEach(() => vi.restoreAllMocks());

test.each<{ what: string; steps: Record<string, Omit<FunctionRecord, 'id'>>; seen: unknown[] }>([
  {
    what: 'a returned result reaches the steps after it',
    steps: { a: { function: 'give', entryVars: { value: text('Hola') } }, b: note(outputOf('a')) },
    seen: ['Hola'],
  },
  {
    what: 'an answer reaches the outcome that it starts, not the steps beside it',
    steps: {
      a: { function: 'answer', entryVars: { value: text('Hola') }, callback: { success: ['inside'] } },
      b: note(outputOf('a')),
      inside: note(outputOf('a')),
    },
    seen: ['Hola', undefined],
  },
  {
    what: 'disabled, missing and unknown steps are left out',
    steps: {
      a: { ...note(text('off')), executionStatus: 'disabled' },
      b: { function: 'constructor' },
      d: note(outputOf('a')),
    },
    seen: [undefined],
  },
  {
    what: 'a failed step does not keep the next ones from running',
    steps: { a: { function: 'fail' }, b: note(text('loader closed')) },
    seen: ['loader closed'],
  },
])('$what', async ({ steps, seen }) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const app = prepareSteps({ steps, types });
  await app.run(['a', 'b', 'c', 'd']);
  expect(app.seen).toEqual(seen);
});

test('each answer of a live step starts from the outputs that the step was given', async () => {
  let answer: (value: string) => Promise<void> = async () => {};
  const app = prepareSteps({
    types: {
      ...types,
      live: ({ functionId, callbacks, executeProcesses }) => {
        answer = (value) => executeProcesses(functionId, callbacks.change, value);
      },
    },
    steps: {
      a: { function: 'give', entryVars: { value: text('Ana') } },
      b: { function: 'live', callback: { change: ['inside'] } },
      inside: note({
        source: 'tagsString',
        joiner: ' ',
        subPath: [outputOf('a'), outputOf('b'), outputOf('inside')],
      }),
    },
  });
  await app.run(['a', 'b']);
  await answer('1');
  await answer('2');
  expect(app.seen).toEqual(['Ana 1 undefined', 'Ana 2 undefined']);
});
