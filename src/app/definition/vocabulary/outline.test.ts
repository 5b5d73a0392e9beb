/*
 * Lays one outline over variants of a small page and checks which edits leave the ids at their
 * controls and which make `page` throw.
 */
import { expect, test } from 'vitest';
import { button, type Control, inner, label, page, wrapper } from '.';

const ids = `
page onLoad=loaded
  wrapper row
    inner "Hola" first
    inner "Entrar" onPress=pressed
  text "Adiós" last
`;

const greeting = inner({}, [label('Hola')]);
const entry = inner({}, [button('Entrar')], { onPress: [] });
const pageOf = (cells: Control[]) =>
  page('page_a', { name: 'A', onLoad: [], controls: [wrapper({}, cells), label('Adiós')], ids });

test.each([
  ['nothing has changed', greeting],
  ['words are rewritten', inner({}, [label('Buenos días')])],
  ['a line is added where no id stands', inner({}, [label('Nuevo'), label('Hola')])],
])('the ids stay at their controls when %s', (_, first) => {
  // The second cell's line names no id, so its place gives one: cell 1 of control 0.
  expect(pageOf([first, entry])).toMatchObject({
    events: [{ id: 'loaded' }],
    controls: [
      { id: 'row', controls: [{ id: 'first' }, { id: 'page_a:0.1', events: [{ id: 'pressed' }] }] },
      { id: 'last' },
    ],
  });
});

// A wrong number of cells is reported at the wrapper, since a line is checked before those below
// it.
test.each<[string, Control[], RegExp]>([
  ['added', [inner({}), greeting, entry], /line 3 .* lists 2 controls, and the page has 3/],
  ['removed', [entry], /line 3 .* lists 2 controls, and the page has 1: inner "Entrar"/],
  ['swapped with its like', [entry, greeting], /line 4 .* "Hola" stands elsewhere/],
  ['put into another', [wrapper({}, [greeting]), entry], /line 4 .* the page has wrapper "Hola"/],
  ['given an id of its own', [{ ...greeting, id: 'own' }, entry], /line 4 .* an id of its own/],
  ['left without its event', [greeting, inner({}, [button('Entrar')])], /line 5 .* no onPress/],
])('the page is refused when a box is %s', (_, cells, message) => {
  expect(() => pageOf(cells)).toThrow(message);
});
