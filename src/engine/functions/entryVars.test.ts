import { expect, test } from 'vitest';
import { prepareSteps } from '../../../test/engine/steps';
import type { EntryVar } from '../core/model';
import type { RootProcessor } from '../core/processor/processorTypes';
import type { FunctionType } from './contract';

const text = (value: string): EntryVar => ({ source: 'string', value });

const input = { id: 'input', tag: 'ionitem', value: 'Rosa' };
const appointment = { location: { latitude: 19.4 }, 0: { 'Id cita': 'c1' }, list: ['a', 'b'] };

const later: FunctionType = ({ functionId, callbacks, executeProcesses, trackWork }) => {
  const answer = new Promise((resolve) => setTimeout(resolve, 1)).then(() =>
    executeProcesses(functionId, callbacks.success, 'later'),
  );
  trackWork?.(answer);
};

const compute = (...process: string[]): EntryVar => ({ source: 'computeFunction', process });

const { processor } = prepareSteps({
  controls: { input },
  pageParams: { cita: appointment, constructor: undefined },
  root: {
    userInfo: { name: 'Ana', email: null, phone: 55, photoURL: null, customData: { 'stripe id': 'cus_1' } },
    firebase: { auth: () => ({ currentUser: { uid: 'u1' } }) } as unknown as RootProcessor['firebase'],
  },
  types: { later },
  steps: {
    later: { function: 'later', callback: { success: ['returnLater'] } },
    returnLater: {
      function: 'onComputeCallback',
      entryVars: { returnValue: { source: 'outVar', subPath: { functionId: 'later' } } },
    },
    quiet: { function: 'later' },
    returnRow: {
      function: 'onComputeCallback',
      entryVars: { returnValue: { source: 'listItemData', subPath: { subAtribute: text('list.1') } } },
    },
  },
});
const evaluate = processor.evaluateVarFactory({
  controlCallerId: 'input',
  lastFunctionsOutputs: new Map([['read', appointment]]),
  itemContext: { id: 'row', data: appointment },
  eventOutputs: 'typed',
});

const outVar = (path?: string): EntryVar => ({
  source: 'outVar',
  subPath: { functionId: 'read', subAtribute: path === undefined ? '' : text(path) },
});
const recordPath = (itemId: EntryVar): EntryVar => ({
  source: 'dbWritePath',
  path: [{ collectionName: 'Citas' }, { collectionName: 'Configuraciones/0', itemId }],
});

test.each<[string, EntryVar, unknown]>([
  ['a control', { source: 'elements', subPath: 'input', property: '' }, input],
  ['a property of a control', { source: 'elements', subPath: 'input', property: 'value' }, 'Rosa'],
  ['a control that is gone', { source: 'elements', subPath: 'gone', property: 'value' }, undefined],
  ['the control that was touched', { source: 'selfElement' }, input],
  ['a page parameter', { source: 'pageInputData', subPath: 'cita' }, appointment],
  [
    'a member of a page parameter',
    { source: 'pageInputData', subPath: { value: 'cita', subAtribute: text('location.latitude') } },
    19.4,
  ],
  ['an output', outVar(), appointment],
  ['a list element inside an output', outVar('list.0'), 'a'],
  ['a key with a blank inside an output', outVar('0.Id cita'), 'c1'],
  ['a path that leads nowhere', outVar('list.0.name'), undefined],
  [
    'joined texts',
    { source: 'tagsString', joiner: '.', subPath: [text('style'), text('color')] },
    'style.color',
  ],
  ['what the event delivered', { source: 'eventOutputs' }, 'typed'],
  ['custom data of the user', { source: 'userCustomData', value: 'stripe id' }, 'cus_1'],
  ['a colour', { source: 'colorValue', value: 'custom:#fff' }, { type: 'custom', value: '#fff' }],
  ['the path of a record', recordPath(text('u1')), ['Citas', 'Configuraciones/0', 'u1']],
  [
    'a typed id that would reach another record',
    recordPath(text('u1/status')),
    ['Citas', 'Configuraciones/0', undefined],
  ],
  [
    'writes, the value last',
    {
      source: 'updatesDB',
      updates: [{ path: [{ collectionName: 'Citas', itemId: text('c1') }], data: text('x') }],
    },
    [['Citas', 'c1', 'x']],
  ],
  [
    'an update for each element of a list with gaps, and none for no list',
    {
      source: 'updatesDB',
      updates: [Object.assign([], { 0: 'a', 2: 'c' }), null].map((value) => ({
        forEach: { source: 'self', value },
        path: [{ collectionName: 'Dias', itemId: { source: 'listItemId' } }],
        data: { source: 'listItemData' },
      })),
    },
    [
      ['Dias', '0', 'a'],
      ['Dias', '2', 'c'],
    ],
  ],
  [
    'a page to open',
    {
      source: 'pageTransition',
      subPath: {
        pageId: 'page_1',
        transition: { type: 'SlideRight', speed: 'Fast' },
        dataToSend: { id: { source: 'currentUserId' } },
      },
    },
    { pageId: 'page_1', transition: { type: 'SlideRight', speed: 'Fast' }, params: { id: 'u1' } },
  ],
  [
    'list instructions: options evaluated, row changes left for the rows',
    {
      source: 'listInstructions',
      subPath: {
        listControlId: 'list',
        listOptions: { orderByField: text('Time'), selectorProp: '' },
        modifications: { row: { props: { text: text('x') } } },
      },
    },
    {
      listControlId: 'list',
      listOptions: { orderByField: 'Time', selectorProp: '' },
      modifications: { row: { props: { text: text('x') } } },
    },
  ],
  ['a value computed for the row', compute('returnRow'), 'b'],
  ['a value computed from a late answer', compute('later'), 'later'],
  ['a computation that hands nothing over', compute('quiet', 'missing'), undefined],
])('%s', async (_what, binding, value) => {
  expect(await evaluate(binding)).toEqual(value);
});

test('time-based ids are version 1 and never repeat', async () => {
  const ids = await Promise.all(Array.from({ length: 500 }, () => evaluate({ source: 'uuidv1' })));
  expect(ids[0]).toMatch(/^[\da-f]{8}-[\da-f]{4}-1[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(new Set(ids).size).toBe(500);
});
