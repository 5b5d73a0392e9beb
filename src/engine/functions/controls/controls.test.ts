/*
 * Runs the steps that change controls inside one engine with a single page, and checks the
 * records, alerts and outcomes they leave. The engine is started once and shared, so tests that
 * change the definition reset it first; extra data is kept under an id of its own. Tables hold an
 * input beside the result it must have, which makes the order of checks in the steps part of what
 * is tested.
 */
import { afterAll, expect, test } from 'vitest';
import { startEngine } from '../../../../test/engine/startEngine';
import type { ControlRecord } from '../../core/model';
import { modifyDOM } from './modifyDOM';
import { setPaletteColors } from './setPaletteColors';
import { triggerEvent } from './triggerEvent';

/**
 * The records carry siblings that a change must keep, such as `fontWeight` and `package`, and a
 * region marked as reported by the map itself.
 */
const controls: ControlRecord[] = [
  { id: 'title', tag: 'text', text: 'Hola', isDynamicLoadingEnabled: true, style: { fontWeight: 'bold' } },
  { id: 'phone', tag: 'ionitem', value: '55' },
  { id: 'place', tag: 'map', region: { latitude: 1, longitude: 2, isFromCallback: true } },
  { id: 'star', tag: 'icon', src: { name: 'star_border', package: 'material' } },
];
const palette = { shadeBases: { primary: '#112233', secondary: '#445566', black: '#000000' } };
const engine = await startEngine({ palette, pages: { home: { controls } } });
afterAll(engine.stop);

test.each<[element: unknown, property: string, data: unknown, changed: object]>([
  // What people read and type stays text, also where it looks like a number.
  ['title', 'text', '15', { text: '15', style: { fontWeight: 'bold' }, isDynamicLoadingEnabled: false }],
  ['title', 'text', undefined, { text: '' }],
  ['title', 'text', null, { text: '' }],
  ['title', 'text', 0, { text: 0 }],
  [{ id: 'phone' }, 'value', '0055', { value: '0055' }],
  [{ id: 'phone' }, 'value', undefined, { value: undefined }],
  [{ id: 'phone' }, 'isHidden', false, { isHidden: false }],
  ['star', 'src.name', 'star', { src: { name: 'star', package: 'material' } }],
  // Numbers and colours come as texts; the control keeps the form that is drawn.
  ['place', 'zoom', '0.002', { zoom: 0.002 }],
  ['place', 'region.latitude', '19.4', { region: { latitude: 19.4, longitude: 2, isFromCallback: false } }],
  ['title', 'style.height.value', '70', { style: { fontWeight: 'bold', height: { value: 70 } } }],
  ['star', 'style.borderBottomWidth', '3', { style: { borderBottomWidth: 3 } }],
  ['star', 'style.whiteSpace.value', 'nowrap', { style: { whiteSpace: { value: 'nowrap' } } }],
  [
    'phone',
    'style.color',
    'palette:secondary:900',
    { style: { color: { type: 'palette', value: { base: 'secondary', shade: 900, alpha: 1 } } } },
  ],
  [
    'phone',
    'style.background',
    { type: 'custom', value: 'transparent' },
    { style: { background: { type: 'custom', value: 'transparent' } } },
  ],
])('modifyDOM %o: %s becomes %o', async (element, property, data, changed) => {
  // Rows share the engine; without the reset, the text set by one row would still stand in the
  // next.
  engine.root.resetDefinition();
  expect(await engine.call(modifyDOM, { element, property, data })).toMatchObject({ alerts: [] });
  const id = typeof element === 'string' ? element : (element as ControlRecord).id;
  // Members that a row doesn't list are ignored, but listed siblings, such as `longitude` beside a
  // new `latitude`, must have survived.
  expect(engine.root.getControlById(id)).toMatchObject(changed);
});

test('modifyDOM keeps extra data beside the control', async () => {
  const element = 'not on any page';
  await engine.call(modifyDOM, { element, property: 'extraData', data: { a: 1 } });
  // The prefix "extraData." is cut off, so this writes at "list.first" beside the `a` of the first
  // call.
  await engine.call(modifyDOM, { element, property: 'extraData.list.first', data: 2 });
  expect(engine.root.controlsExtraData[element]).toEqual({ a: 1, list: { first: 2 } });
});

test('modifyDOM refuses what it cannot change and says so where the control is missing', async () => {
  // The state is taken before all refusals and compared by identity at the end, so even an equal
  // copy would count as a change.
  const before = engine.getState();
  const notFound = ['Modify control error', 'The control to modify was not found'];
  for (const element of [undefined, null, 5, { id: 7 }, { id: '' }]) {
    expect(await engine.call(modifyDOM, { element, property: 'text' })).toMatchObject({ alerts: [notFound] });
  }
  // A text may well be the id of a control that isn't there, so this ends without an alert or a
  // change.
  expect(await engine.call(modifyDOM, { element: 'unknown', property: 'text' })).toMatchObject({
    alerts: [],
  });
  // The element must be valid here, because it is checked before the path and would raise an alert
  // instead of the exception.
  for (const property of [undefined, 'style..color', 'style.', 'my text', '']) {
    await expect(engine.call(modifyDOM, { element: 'title', property })).rejects.toThrow(
      'Your property is not a valid path',
    );
  }
  expect(engine.getState()).toBe(before);
});

const missingControl = ['error', 'The control to execute trigger event was not found.'];

// The third row succeeds although no record fits: just the form of the id is checked. Each row
// looks at `title`, which must stay untouched there.
test.each([
  [{ control: 'title', eventName: 'onPress' }, ['success'], 'onPress'],
  [{ control: { id: 'title' }, eventName: 'onLoad' }, ['success'], 'onLoad'],
  [{ control: 'unknown', eventName: 'onPress' }, ['success'], undefined],
  [{ control: { id: 7 }, eventName: 'onPress' }, missingControl, undefined],
  [{ eventName: 'onPress' }, missingControl, undefined],
  [{ control: 'title' }, ['error', 'Event name must be a string and is required.'], undefined],
])('triggerEvent with %o', async (inputs, outcome, triggeredEvent) => {
  engine.root.resetDefinition();
  expect((await engine.call(triggerEvent, inputs)).outcomes).toEqual([outcome]);
  expect(engine.root.getControlById('title')?.triggeredEvent).toBe(triggeredEvent);
});

test('setPaletteColors takes both new bases from the old palette', async () => {
  engine.root.resetDefinition();
  const colors = { primaryColor: 'palette:secondary:700', secondaryColor: 'custom:#FF0000' };
  expect((await engine.call(setPaletteColors, colors)).outcomes).toEqual([['onSuccess', colors]]);
  const { primary, ...others } = engine.getState().buildOrders?.palette?.shadeBases ?? {};
  // `black` was "#000000" in the fixture; the step writes the word instead.
  expect(others).toEqual({ secondary: '#FF0000', black: 'black' });
  expect(primary).toMatch(/^#[0-9a-f]{6}$/);
});

// The checks run in order: primary, secondary, then whether both can be read. "red" lacks the
// prefix "custom:", so it passes the first two and fails at the last.
test.each([
  [{ primaryColor: 5, secondaryColor: 'custom:red' }, 'Primary color is not valid'],
  [{ primaryColor: 'custom:red' }, 'Secondary color is not valid'],
  [{ primaryColor: 'custom:red', secondaryColor: 'red' }, 'Colors is not valid'],
])('setPaletteColors refuses %o', async (colors, message) => {
  expect((await engine.call(setPaletteColors, colors)).outcomes).toEqual([['onError', message]]);
});
