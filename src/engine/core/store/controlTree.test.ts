/*
 * Checks that changes to controls keep a definition and its index in agreement while copying no
 * more than they must. One nested fixture, with controls in pages, a bottom sheet, a top bar and
 * the side menu, serves all tests and must stay unchanged. The first tests call the tree functions
 * directly; the list tests dispatch actions to a new store and read its state. `findRecord` and
 * `expectAgreement` judge the results by walking the definition itself, so a wrong index cannot
 * vouch for itself.
 */
import { describe, expect, test, vi } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { BuildOrders, ControlRecord, FlattedControl } from '../model';
import {
  buildAppAddItemsToFlatListAction,
  buildAppUpdateControlByIdAction,
  buildAppUpdateControlPropByPathIfExistAction,
  buildAppUpdateControlToListAction,
  buildAppUpdateSwiperContentAction,
} from './actions';
import { flatBuildOrdersControls, flatControlsArray } from './controlIndex';
import { addControlsToParent, type Definition, updateControlById } from './controlTree';
import { createAppStore } from './store';

const text = (id: string): ControlRecord => ({ id, tag: 'text' });
/**
 * Takes the children as further arguments, so nested calls show the tree as it will be.
 */
const box = (id: string, ...controls: ControlRecord[]): ControlRecord => ({ id, tag: 'View', controls });

/**
 * Paths count positions in `controls` from the page down: `label` is child 0 of `inner`, which is
 * child 0 of `outer`, which is child 1 of `home`, hence [1, 0, 0].
 */
const buildOrders: BuildOrders = {
  functions: { step: { id: 'step', function: 'log' } },
  menus: { sideMenu: { id: 'menu', tag: 'sideMenu', controls: [box('menuBox', text('menuText'))] } },
  pages: {
    home: {
      id: 'home',
      tag: 'page',
      isDynamicLoadingEnabled: true,
      controls: [text('title'), box('outer', box('inner', text('label'), text('other')), text('beside'))],
      bottomMenuSheet: {
        id: 'sheet',
        tag: 'bottomMenuSheet',
        controls: [box('sheetBox', text('sheetText'))],
      },
      topNavigationBar: { id: 'bar', tag: 'topNavBar', controls: [text('barText')] },
    },
    second: { id: 'second', tag: 'page', controls: [box('list', box('sample', text('sampleText')))] },
  },
};
const definition: Definition = { buildOrders, flattedControls: flatBuildOrdersControls(buildOrders) };
/**
 * A deep copy taken before any test runs. Comparing with it later reveals a write into the shared
 * fixture.
 */
const snapshot = structuredClone(buildOrders);

/** The record as it stands in the definition itself, found without the index. */
function findRecord(value: unknown, id: string): ControlRecord | undefined {
  // `typeof null` is 'object', so null needs its own check before its members are read.
  if (typeof value !== 'object' || value === null) return undefined;
  if ((value as ControlRecord).id === id) return value as ControlRecord;
  // Goes through all members, not just `controls`, and so reaches sheets, bars and menus as well.
  // The first match in depth-first order wins, which is why the fixture's ids must be unique.
  for (const member of Object.values(value)) {
    const found = findRecord(member, id);
    if (found) return found;
  }
  return undefined;
}

/** Every entry of the index holds the very record that stands in the definition. */
function expectAgreement({ buildOrders, flattedControls }: Definition) {
  // The reference is an index built from the updated definition. The walk starts from the
  // definition, so entries left in the index for dropped controls do not count against it.
  const fresh = flatBuildOrdersControls(buildOrders);
  const look = (record: ControlRecord) => {
    // Compares path, context and parent along with the record.
    expect(flattedControls.get(record.id)).toEqual(fresh.get(record.id));
    // Identity is asked for because an equal copy would pass `toEqual` while the index and the
    // definition had already parted.
    expect(flattedControls.get(record.id)?.control).toBe(record);
    record.controls?.forEach(look);
  };
  for (const page of Object.values(buildOrders.pages ?? {})) {
    look(page);
    // The sheet and the bar are members of the page, not of its `controls`, so `look` does not
    // reach them by itself.
    if (page.bottomMenuSheet) look(page.bottomMenuSheet);
    if (page.topNavigationBar) look(page.topNavigationBar);
  }
  look(buildOrders.menus!.sideMenu!);
}

describe('an update changes the record, its ancestors and nothing else', () => {
  // `renewed` names the record and its ancestors. For `label`, these are `inner`, `outer` and
  // `home`, while siblings such as `other` and `beside` must remain the same objects.
  test.each([
    { id: 'home', renewed: ['home'] },
    { id: 'label', renewed: ['home', 'outer', 'inner', 'label'] },
    { id: 'sheet', renewed: ['home', 'sheet'] },
    { id: 'sheetText', renewed: ['home', 'sheet', 'sheetBox', 'sheetText'] },
    { id: 'bar', renewed: ['home', 'bar'] },
    { id: 'barText', renewed: ['home', 'bar', 'barText'] },
    { id: 'menu', renewed: ['menu'] },
    { id: 'menuText', renewed: ['menu', 'menuBox', 'menuText'] },
  ])('$id', ({ id, renewed }) => {
    const updated = updateControlById({ ...definition, controlId: id, dataToUpdate: { isHidden: true } });
    // The update passes `isHidden` only; the `false` for dynamic loading is set by
    // `updateControlById`. The page `home` starts with `true`, so its row shows that the value is
    // really overwritten.
    expect(findRecord(updated.buildOrders, id)).toMatchObject({
      isHidden: true,
      isDynamicLoadingEnabled: false,
    });
    expectAgreement(updated);
    const all =
      'home title outer inner label other beside sheet sheetBox sheetText bar barText second list menu menuBox';
    // Compares by reference, so a record that was copied without need shows up as changed.
    const changed = [...all.split(' '), 'menuText'].filter(
      (one) => findRecord(updated.buildOrders, one) !== findRecord(buildOrders, one),
    );
    // Both sides are sorted because the order of `all` need not match that of the table.
    expect(changed.sort()).toEqual([...renewed].sort());
    expect(updated.buildOrders.functions).toBe(buildOrders.functions);
    // The order of the pages has to survive the replacement of one of them.
    expect(Object.keys(updated.buildOrders.pages!)).toEqual(['home', 'second']);
    // Whoever still holds the former definition sees it unchanged.
    expect(buildOrders).toEqual(snapshot);
    // The former index must still give the former record, although the new index was derived from
    // it.
    expect(definition.flattedControls.get(id)?.control.isHidden).toBeUndefined();
  });
});

// The first row fails in the index. The others use the full index with an empty definition, so the
// control is found but its page or menu is missing, with one row for each kind of place.
test.each([
  { wrong: { buildOrders, id: 'nobody' }, message: 'Control with id nobody not found' },
  { wrong: { buildOrders: {}, id: 'label' }, message: 'No updated page found' },
  { wrong: { buildOrders: {}, id: 'sheetText' }, message: /no pages to search for a bottom menu control/ },
  { wrong: { buildOrders: {}, id: 'menuText' }, message: 'No side menu found' },
])('an update without its place is refused: $message', ({ wrong: { buildOrders, id }, message }) => {
  const { flattedControls } = definition;
  // Wrapped in a function so that `toThrow` can make the call and catch the error.
  const update = () => updateControlById({ buildOrders, flattedControls, controlId: id, dataToUpdate: {} });
  expect(update).toThrow(message);
});

test('new children are found at once, and the former ones still by their id', () => {
  const changed = addControlsToParent({
    ...definition,
    parentId: 'inner',
    controlsToAdd: [text('first'), box('next', text('below'))],
  });
  expectAgreement(changed);
  // The new controls replace the old ones: `next` is child 1 of `inner`, not child 3, so `below`
  // lies at [1, 0, 1, 0].
  expect(changed.flattedControls.get('below')).toMatchObject({ path: [1, 0, 1, 0], parentControlId: 'next' });

  // A value for a dropped control may still be on its way. It must not land in the control now at that place.
  const late = updateControlById({ ...changed, controlId: 'label', dataToUpdate: { text: 'late' } });
  // `label` was at [1, 0, 0], where `first` stands now. Its late value reaches the index entry,
  // and the definition keeps its content.
  expect(late.flattedControls.get('label')?.control.text).toBe('late');
  expect(late.buildOrders).toEqual(changed.buildOrders);
});

// In the last row, the path is [0, 1] although only one child counts: positions are those of the
// raw list, with the null included.
test.each([
  { controls: null, found: [] },
  { controls: { first: text('child') }, found: [] },
  { controls: [null, text('child')], found: [[0, 1]] },
])('of the children $controls only the records of a list count', ({ controls, found }) => {
  const odd = { id: 'odd', tag: 'View', controls } as unknown as ControlRecord;
  const index = flatBuildOrdersControls({ pages: { home: { id: 'home', tag: 'page', controls: [odd] } } });
  expect(flatControlsArray(index.get('odd')!).map(({ path }) => path)).toEqual(found);
});

describe('lists', () => {
  const openStore = () => {
    const store = createAppStore({
      appId: 'app',
      projectId: 'project',
      buildOrders,
      storage: buildMemoryStore(),
    });
    // The cast is possible because the store starts with a definition; in the state type, both
    // members are optional.
    const getDefinition = () => store.getState().appState as Definition;
    // `find` reads the state at each call, so it sees the result of the latest dispatch.
    return { store, getDefinition, find: (id: string) => getDefinition().flattedControls.get(id)?.control };
  };
  // Builds the payload for `count` rows. `offset` is the number of rows already in the list, and
  // it shifts ids and paths alike.
  const rowsOf = (count: number, offset = 0) => {
    const listId = 'list';
    const controls = Array.from({ length: count }, (_, row) =>
      box(`row${offset + row}`, text(`${listId}Text${offset + row}`)),
    );
    const listControlsInfo: Record<string, FlattedControl> = {};
    const list = definition.flattedControls.get(listId)!;
    controls.forEach((control, row) => {
      // The list is at [0] on its page, so row 5 gets [0, 5] and its text [0, 5, 0].
      const path = [...list.path!, offset + row];
      const entry = { control, path, context: list.context, parentControlId: listId };
      // The list actions index only what the payload names, so the descendants of each row must be
      // in it too.
      for (const one of [entry, ...flatControlsArray(entry)]) listControlsInfo[one.control.id] = one;
    });
    return { controlId: listId, controls, listControlsInfo };
  };

  test('rows come in batches and can be changed one by one', () => {
    const { store, getDefinition, find } = openStore();
    store.dispatch(buildAppUpdateControlToListAction({ ...rowsOf(5), shouldAddTabsToList: true }));
    // Three more rows from offset 5 make the ids run from `row0` to `row7` without a gap or
    // repeat.
    store.dispatch(buildAppAddItemsToFlatListAction(rowsOf(3, 5)));
    expect(find('list')).toMatchObject({ tag: 'sectionList', isHorizontal: false });
    expect(find('list')?.controls?.map(({ id }) => id)).toEqual(
      [0, 1, 2, 3, 4, 5, 6, 7].map((row) => `row${row}`),
    );

    const untouched = find('row3');
    store.dispatch(
      buildAppUpdateControlByIdAction({ control: { id: 'listText6' }, dataToUpdate: { text: 'x' } }),
    );
    expect(find('list')?.controls?.[6].controls?.[0].text).toBe('x');
    // Changing a text in row 6 must not copy row 3.
    expect(find('row3')).toBe(untouched);
    expectAgreement(getDefinition());
  });

  test('the style of the first row stays with the list when it is filled again', () => {
    const styled = {
      ...buildOrders.pages!.second.controls![0],
      controls: [{ ...text('a'), style: { flex: 1 } }],
    };
    const { store, find } = openStore();
    store.dispatch(buildAppUpdateControlByIdAction({ control: { id: 'list' }, dataToUpdate: styled }));
    // The first fill takes the style from the child `a`. The rows it brings have no style, so the
    // second fill can get `flex: 1` only from the list itself.
    store.dispatch(buildAppUpdateControlToListAction(rowsOf(2)));
    store.dispatch(buildAppUpdateControlToListAction(rowsOf(1)));
    expect(find('list')).toMatchObject({ tag: 'flatList', contentContainerStyle: { flex: 1 } });
  });

  test('a swiper takes its pages hidden', () => {
    const { store, getDefinition, find } = openStore();
    store.dispatch(
      buildAppUpdateSwiperContentAction({ controlId: 'list', controls: [text('a'), text('b')] }),
    );
    expect(find('list')).toMatchObject({ tag: 'Swiper', isHidden: true });
    // The payload has no index entries, so finding `b` shows that they were made from the
    // controls.
    expect(find('b')).toBe(find('list')?.controls?.[1]);
    expectAgreement(getDefinition());
  });

  test('what names no control, or brings nothing new, leaves the state as it is', () => {
    const { store } = openStore();
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const before = store.getState();
    store.dispatch(buildAppUpdateControlToListAction({ ...rowsOf(1), controlId: 'nobody' }));
    store.dispatch(buildAppAddItemsToFlatListAction({ ...rowsOf(1), controlId: 'nobody' }));
    // The control `label` has no `style`, so the value at this path is already `undefined` and
    // setting it changes nothing.
    const prop = { propPath: ['style', 'flex'], value: undefined };
    store.dispatch(buildAppUpdateControlPropByPathIfExistAction({ ...prop, controlId: 'nobody' }));
    store.dispatch(buildAppUpdateControlPropByPathIfExistAction({ ...prop, controlId: 'label' }));
    // `toBe` asks for the same state object, not for an equal one.
    expect(store.getState()).toBe(before);
    // Four actions had no effect, but only the conversion to a list warns about a missing control.
    expect(warn).toHaveBeenCalledOnce();
    const swiper = buildAppUpdateSwiperContentAction({ controlId: 'nobody', controls: [] });
    // A swiper for an unknown id throws instead, and since the reducer returns nothing then, the
    // store keeps its former state.
    expect(() => store.dispatch(swiper)).toThrow('Control with id nobody not found');
    expect(store.getState()).toBe(before);
  });
});
