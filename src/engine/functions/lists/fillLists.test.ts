/*
 * Fills lists and swipers through their steps and checks what the store holds afterwards. Most
 * tests use `startList`, whose small root keeps one list control and records the calls that change
 * it; those about ids and run contexts across a page use a real engine. A fill can still be at
 * work when its step returns, so the tests wait for rows or for a noted outcome before they
 * compare.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { startEngine } from '../../../../test/engine/startEngine';
import { prepareSteps } from '../../../../test/engine/steps';
import { until } from '../../../../test/until';
import type {
  ControlRecord,
  EntryVar,
  FlattedControl,
  ListInstructions,
  UnknownRecord,
} from '../../core/model';
import type { ListUpdater, RootProcessor } from '../../core/processor/processorTypes';
import type { FunctionType } from '../contract';
import { generateSwiperContent } from './generateSwiperContent';
import { pushCollectionDOM } from './pushCollectionDOM';

const text = (value: string): EntryVar => ({ source: 'string', value });
const value = (stored: unknown): EntryVar => ({ source: 'self', value: stored });
const item = (field: string): EntryVar => ({ source: 'listItemData', subPath: { subAtribute: text(field) } });
const label = (id: string): ControlRecord => ({ id, tag: 'text', text: 'Example' });

/**
 * The nested `status` shows that changes reach controls below the first level. Dynamic loading is
 * on here so that a test can see it turned off in the built rows.
 */
const row: ControlRecord = {
  id: 'row',
  tag: 'View',
  isDynamicLoadingEnabled: true,
  controls: [label('name'), { id: 'box', tag: 'View', controls: [label('status')] }],
};
const listOf = (...templates: ControlRecord[]): ControlRecord => ({
  id: 'list',
  tag: 'View',
  controls: [{ id: 'frame', tag: 'View', controls: templates }],
});

/** A list on a page, and a step "fill" that fills it. Shows what the store then holds. */
function startList({
  list = listOf(row),
  type = pushCollectionDOM,
  inputs = {},
  instructions = {},
  types = {},
  whenRowsCome = () => {},
}: {
  list?: ControlRecord;
  type?: FunctionType;
  inputs?: UnknownRecord;
  instructions?: Partial<ListInstructions>;
  types?: Record<string, FunctionType>;
  /**
   * Called in the middle of a store update, after the batch is recorded, so that a test can start
   * another fill while one is at work.
   */
  whenRowsCome?: () => void;
}) {
  // The only control this root knows. `update` replaces it with a changed copy, so a reference
  // taken earlier keeps showing the older state.
  let control = list;
  let updater: ListUpdater | undefined;
  const lateValues: unknown[] = [];
  // The place in the page that was handed over for each control id, collected over all batches.
  const indexedPaths: Record<string, number[] | undefined> = {};
  // The number of rows in each store update, in order of arrival. It shows both how a fill was
  // split and whether a cancelled one went on.
  const batches: number[] = [];
  const itemsOfRows: UnknownRecord = {};
  const update = (changes: Partial<ControlRecord>) => {
    control = { ...control, ...changes };
  };
  const addRows = (listControlsInfo: Record<string, FlattedControl>, rows: ControlRecord[]) => {
    for (const [id, { path }] of Object.entries(listControlsInfo)) indexedPaths[id] = path;
    batches.push(rows.length);
    whenRowsCome();
  };
  const root: Partial<RootProcessor> = {
    // `app` is declared further down. That works because an alert can only come once a step runs,
    // and by then `app` is set.
    alert: (...words) => app.seen.push(words.join(': ')),
    getControlInfoById: (id) =>
      id === 'list' ? { control, context: { type: 'pageControl', pageId: 'page_1' }, path: [2] } : undefined,
    controlsRunContext: {},
    // A later fill overwrites the entry of the same row, so this tells whose item a row stands for
    // at the end.
    setControlRunContext: (id, { itemContext }) => {
      itemsOfRows[id] = itemContext.data;
    },
    // The updater before is cancelled first, then replaced. The tests about a second fill depend
    // on this: without the cancel both fills would add their rows.
    registerListUpdater: (_, next) => {
      updater?.cancel();
      updater = next;
    },
    // Replaces all rows, while `addItemsToFlatList` appends to them. A fill has to begin with this
    // one, or the rows of the fill before would stay.
    updateControlToList: ({ controls, listControlsInfo, listItemControlTemplate }) => {
      update({ controls, listItemControlTemplate });
      addRows(listControlsInfo, controls);
    },
    addItemsToFlatList: ({ controls, listControlsInfo }) => {
      update({ controls: [...(control.controls ?? []), ...controls] });
      addRows(listControlsInfo, controls);
    },
    updateSwiperContent: ({ controls }) => update({ tag: 'Swiper', isHidden: true, controls }),
    updateControlById: ({ dataToUpdate }) => update(dataToUpdate),
    // A late value is recorded only if its row is a direct child of the list at that moment; one
    // for a row that is gone is dropped.
    updateControlPropByPathIfExist: (change) => {
      if (control.controls?.some(({ id }) => id === change.controlId)) lateValues.push(change);
    },
  };
  const app = prepareSteps({
    root,
    types: { fill: type, ...types },
    steps: {
      fill: {
        function: 'fill',
        entryVars: {
          listData: { source: 'pageInputData', subPath: 'data' },
          data: { source: 'pageInputData', subPath: 'data' },
          ...Object.fromEntries(Object.entries(inputs).map(([name, input]) => [name, value(input)])),
          [type === pushCollectionDOM ? 'listInstructions' : 'swiperGenerationInstruction']: {
            source: 'listInstructions',
            subPath: { listControlId: 'list', ...instructions },
          },
        },
        callback: { onDone: ['done'], onError: ['error'] },
      },
      done: { function: 'note', entryVars: { value: text('done') } },
      error: {
        function: 'note',
        entryVars: { value: { source: 'outVar', subPath: { functionId: 'fill' } } },
      },
      slow: { function: 'slow', callback: { done: ['returnSlow'] } },
      returnSlow: { function: 'onComputeCallback', entryVars: { returnValue: text('late') } },
    },
  });
  return {
    ...app,
    batches,
    lateValues,
    itemsOfRows,
    indexedPaths,
    // A function, since `control` is replaced with each update and a plain property would keep the
    // first one.
    list: () => control,
    rowIds: () => control.controls?.map(({ id }) => id),
    leavePage: () => updater?.cancel(),
    // The data travels as page input of a copied processor, so fills that overlap each read their
    // own data.
    fill: (data: unknown) => {
      const params: UnknownRecord = { data };
      return app.run(['fill'], { processor: app.processor.copyProcessorWithContext(params) });
    },
    // Waits for the first note or alert. `seen` is not emptied between fills, so after a second
    // fill a test has to wait for its rows or batches instead.
    settled: () => until(() => expect(app.seen).not.toEqual([])),
  };
}

const people = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`p${index}`, { Nombre: `Ana ${index}` }]));

afterEach(() => vi.restoreAllMocks());

test('each row shows its own item', async () => {
  const onPress = [{ id: 'evn_1', type: 'onPress', process: ['open'] }];
  const page = startList({
    instructions: {
      listOptions: { orderByEnabled: true, orderByField: text('Time'), selectorProp: '' },
      modifications: {
        row: { events: onPress },
        name: { persist: true, props: { text: item('Nombre'), 'style|color': value('red') } },
        status: { props: { text: item('Status') } },
      },
    },
    inputs: { listReverse: true },
  });
  // By `Time` the order is a (9), b (10), and `listReverse` turns it round. The null entry gets no
  // row.
  await page.fill({
    a: { Nombre: 'Ana', Time: 9 },
    b: { Nombre: 'Eva', Status: 'Confirmada', Time: 10 },
    c: null,
  });
  await page.settled();

  const rows = page.list().controls;
  expect(rows).toMatchObject([
    {
      id: 'list/b',
      events: onPress,
      isDynamicLoadingEnabled: false,
      controls: [{ text: 'Eva', style: { color: 'red' } }, { controls: [{ text: 'Confirmada' }] }],
    },
    // The example text of the design must not show for a field that the item lacks.
    { id: 'list/a', controls: [{ text: 'Ana' }, { controls: [{ text: undefined }] }] },
  ]);
  const ids = rows?.flatMap(({ controls }) => controls?.map(({ id }) => id));
  // Two rows with two direct children each make 4 ids, and the template's own two make 6. A
  // smaller set would mean that copies share an id with each other or with the template.
  expect(new Set([...(ids ?? []), 'name', 'box']).size).toBe(6);
  expect(page.seen).toEqual(['done']);
});

test('a value that fails leaves its row and the rest of the list', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The evaluation of this binding fails. `evaluateOrLog` turns that into an empty value, so the
  // rows are still built and the fill ends as done.
  const broken = { source: 'tagsString' } as unknown as EntryVar;
  const page = startList({ instructions: { modifications: { name: { props: { text: broken } } } } });
  await page.fill(['x', 'y']);
  await page.settled();
  expect(page.rowIds()).toEqual(['list/0', 'list/1']);
  expect(page.seen).toEqual(['done']);
});

test('a long list arrives in batches, the first screen ahead of all', async () => {
  const page = startList({});
  await page.fill(people(301));
  await page.settled();
  // The first 20 rows come alone, 130 more fill up to 150, then come up to 150 at a time: 20 + 130
  // + 150 + 1 = 301.
  expect(page.batches).toEqual([20, 130, 150, 1]);
  // Row 150 is the first of the third batch. Its path goes on from the rows already there instead
  // of starting again at 0, below the list's own path [2].
  expect(page.indexedPaths[page.rowIds()?.[150] ?? '']).toEqual([2, 150]);

  // A list that already has rows must not shrink to one screen while it is filled again.
  await page.fill(people(60));
  await until(() => expect(page.batches).toEqual([20, 130, 150, 1, 60]));

  // An empty collection clears the list, so the next fill counts as a first one again and starts
  // with a batch of 20.
  await page.fill({});
  await until(() => expect(page.rowIds()).toEqual([]));
  await page.fill(people(30));
  await until(() => expect(page.batches.slice(-2)).toEqual([20, 10]));
});

test('a second fill wins, whole', async () => {
  const page = startList({
    // The first one has shown its first rows, the next is still at work on its own.
    whenRowsCome: () => {
      // The fills started here bring batches too. Without this guard each of them would start
      // further fills.
      if (page.batches.length > 1) return;
      // Not awaited, so the last fill starts while this one is still preparing its rows. No batch
      // of 100 people may show up.
      page.fill(people(100));
      page.fill({ p9: 'x' });
    },
  });
  await page.fill(people(400));
  await page.settled();
  // Time for rows of the two cancelled fills to arrive, if any still would. Without the pause the
  // check could pass too early.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(page.batches).toEqual([20, 1]);
  expect(page.seen).toEqual(['done']);
  // A press on the row is about the item that it shows.
  expect(page.itemsOfRows['list/p9']).toBe('x');
});

test('no row of a fill comes after its person has signed out', async () => {
  const engine = await startEngine({ pages: { home: { controls: [listOf(row)] } } });
  // 400 rows take several batches, so work is left over when the definition is reset.
  const inputs = { listData: people(400), listInstructions: { listControlId: 'list' } };
  await engine.call(pushCollectionDOM, inputs);
  engine.root.resetDefinition();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(engine.root.getControlById('list')).toEqual(listOf(row));
  await engine.stop();
});

/** Fills the list in the real store, and waits for its rows. */
async function fillInEngine(
  engine: Awaited<ReturnType<typeof startEngine>>,
  listData: UnknownRecord,
  listControlId = 'list',
) {
  await engine.call(pushCollectionDOM, { listData, listInstructions: { listControlId } });
  // A row is recognised by the data key in its run context, because its own id also carries the id
  // of the list.
  const keyOf = ({ id }: ControlRecord) => engine.root.getControlRunContext(id)?.itemContext.id;
  const rows = () => engine.root.getControlById(listControlId)?.controls ?? [];
  // Compares the order as well, so callers have to give the keys in the order in which the list
  // shows them.
  await until(() => expect(rows().map(keyOf)).toEqual(Object.keys(listData)));
  return rows();
}

test('a key never stands for a control of the page', async () => {
  const engine = await startEngine({ pages: { home: { controls: [label('title'), listOf(row)] } } });
  // The keys equal the ids of the page, the list and a label. Rows get ids such as "list/title",
  // so the label is still found under "title" and gets no run context.
  await fillInEngine(engine, { home: 1, list: 2, title: 3 });
  expect(engine.root.getControlById('title')).toEqual(label('title'));
  expect(engine.root.getControlRunContext('title')).toBeUndefined();
  await fillInEngine(engine, { next: 1 });
  await engine.stop();
});

test('two lists may show items with the same keys', async () => {
  const other = {
    id: 'other',
    tag: 'View',
    controls: [{ id: 'box', tag: 'View', controls: [label('one')] }],
  };
  const engine = await startEngine({ pages: { home: { controls: [listOf(label('two')), other] } } });
  // Both lists use the key "a" with different data. If the rows shared an id, the second context
  // would replace the first and both would read 2.
  const rows = [
    ...(await fillInEngine(engine, { a: 1 })),
    ...(await fillInEngine(engine, { a: 2 }, 'other')),
  ];
  expect(rows.map(({ id }) => engine.root.getControlRunContext(id)?.itemContext.data)).toEqual([1, 2]);
  await engine.stop();
});

test('nothing is kept of the rows that a refill replaces', async () => {
  const engine = await startEngine({ pages: { home: { controls: [listOf(row)] } } });
  const [gone] = await fillInEngine(engine, { a: 1 });
  await fillInEngine(engine, { b: 1 });
  expect(engine.root.getControlRunContext(gone.id)).toBeUndefined();
  // The copies inside a row have ids of their own, so each has to leave the index along with the
  // row.
  for (const { id } of [gone, ...(gone.controls ?? [])]) expect(engine.root.getControlById(id)).toBeNull();
  await engine.stop();
});

test('a page change stops the fill, which then is not done', async () => {
  const page = startList({});
  await page.fill(people(400));
  page.leavePage();
  // The second batch still arrives after the page is left, since the fill was already at work on
  // it. The third one and `onDone` do not follow.
  await until(() => expect(page.batches).toEqual([20, 130]));
  // One more turn of the timers, in which a further batch could have arrived.
  await new Promise((resolve) => setTimeout(resolve));
  expect([page.batches, page.seen]).toEqual([[20, 130], []]);
});

test('values left for later follow their row', async () => {
  // Ends through its `done` callback, where `returnSlow` supplies the value "late".
  const slow: FunctionType = ({ callbacks, executeProcesses }) => executeProcesses(undefined, callbacks.done);
  const binding: EntryVar = { source: 'computeFunction', process: ['slow'], executeAfterRender: true };
  const page = startList({
    types: { slow },
    instructions: { modifications: { row: { props: { 'style|color': binding } } } },
  });
  await page.fill({ a: 'x' });
  // The change names the template's `row`, but the value has to arrive under the id of the built
  // row, with "style|color" split into its keys.
  const late = { controlId: 'list/a', propPath: ['style', 'color'], value: 'late' };
  await until(() => expect(page.lateValues).toEqual([late]));
});

test('without a selector, a refill keeps the controls of the rows that stay', async () => {
  const page = startList({});
  await page.fill({ a: 'x' });
  await page.settled();
  const [kept] = page.list().controls ?? [];
  await page.fill({ a: 'y', b: 'y' });
  await until(() => expect(page.rowIds()).toEqual(['list/a', 'list/b']));
  // Children get a fresh id whenever a template is copied, so an equal id proves that the old row
  // was used again. The row's own id would not: it follows from the list and the key.
  expect(page.list().controls?.[0].controls?.[0].id).toBe(kept.controls?.[0].id);
});

test('a field of the item chooses among several templates', async () => {
  const page = startList({
    list: listOf(label('sent'), label('received')),
    instructions: {
      listOptions: { selectorProp: 'kind' },
      modifications: {
        sent: { selectorValue: 1, itemModifications: { sent: { props: { text: text('>') } } } },
        received: { selectorValue: 2, itemModifications: { received: { props: { text: text('<') } } } },
      },
    },
  });
  // The first item has kind 2, which equals the `selectorValue` under `received`, so it takes that
  // template and its text '<'. The rows follow the items, not the order of the templates.
  await page.fill([{ kind: 2 }, { kind: 1 }]);
  await page.settled();
  expect(page.list().controls).toMatchObject([{ text: '<' }, { text: '>' }]);
});

test('a swiper shows its pages once they are in', async () => {
  const page = startList({ list: { id: 'list', tag: 'View', controls: [row] }, type: generateSwiperContent });
  await page.fill(['x', 'y']);
  await page.settled();
  // The pages are put in while the swiper is hidden; it is shown only when the fill has ended.
  expect(page.list()).toMatchObject({
    tag: 'Swiper',
    isHidden: false,
    controls: [{ id: 'list/0' }, { id: 'list/1' }],
  });
});

const noSelector = 'When using a selector, the list must have more than one list';
// Each case ends in exactly one message. Missing data counts as an empty list and is done, whereas
// a text is refused. The cases with an empty list show that the instructions are checked even when
// there is no row to build. Errors about templates come from building a row and therefore need an
// item.
test.each<[string, Parameters<typeof startList>[0], data: unknown, seen: string]>([
  ['no data', {}, null, 'done'],
  ['data that is no collection', {}, 'abc', 'Invalid list of data'],
  [
    'options of the wrong kind',
    { instructions: { listOptions: { numColumnsField: '2' } } },
    [],
    'Invalid list instructions',
  ],
  [
    'a list without an id',
    { instructions: { listControlId: undefined } },
    [],
    'Invalid listControlId, should be a string',
  ],
  ['a list that is gone', { instructions: { listControlId: 'gone' } }, [1], 'The list gone was not found'],
  [
    'a list without an example',
    { list: { id: 'list', tag: 'View' } },
    [1],
    'The listItemControl was not found',
  ],
  ['several examples and no selector', { list: listOf(row, row) }, [1], 'List item should be a control'],
  [
    'a selector and one example',
    {
      instructions: {
        listOptions: { selectorProp: 'kind' },
        modifications: { row: { selectorValue: 1, itemModifications: {} } },
      },
    },
    [{ kind: 1 }],
    noSelector,
  ],
  ['a swiper without data', { type: generateSwiperContent }, 5, 'Invalid list of data: 5'],
])('%s', async (_, page, data, seen) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const list = startList(page);
  await list.fill(data);
  await list.settled();
  expect(list.seen).toEqual([seen]);
});
