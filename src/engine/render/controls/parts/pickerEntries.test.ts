/*
 * Checks how raw items turn into picker entries and which entry a field shows for its value. The
 * first table runs getPickerEntries over a list, keyed records and empty input; the others hand
 * ready entries to getChosenEntry, with and without a default.
 */
import { expect, test } from 'vitest';
import { getChosenEntry, getPickerEntries } from './pickerEntries';

const hours = [
  { label: '1 :00', value: '1 :00' },
  { label: '9:00', value: '9:00' },
];
const categories = {
  cat1: { Categoria: 'Psicología', CategoriaID: 'cat1', Especialidades: {} },
  cat2: { Categoria: 'Nutrición', CategoriaID: 'cat2' },
};

// A member without a value gives no entry: null is no record, and {} ends with the value null,
// which a picker leaves out.
test.each([
  [
    'a list',
    hours,
    undefined,
    undefined,
    [
      ['1 :00', '1 :00'],
      ['9:00', '9:00'],
    ],
  ],
  [
    'records by key',
    categories,
    'Categoria',
    'CategoriaID',
    [
      ['Psicología', 'cat1'],
      ['Nutrición', 'cat2'],
    ],
  ],
  ['a list with gaps', [null, { Region: 'Centro' }, {}], 'Region', 'Region', [['Centro', 'Centro']]],
  ['nothing to choose', false, 'Region', 'Region', []],
  ['nothing yet', undefined, 'Region', 'Region', []],
])('%s', (_, items, propLabel, propValue, entries) => {
  const found = getPickerEntries(items, propLabel, propValue);
  expect(found.map(({ label, value }) => [label, value])).toEqual(entries);
});

// Only undefined lets the default in. Null and false count as values of their own, so '9:00'
// doesn't come back after a choice was taken back.
test.each([
  ['untouched', undefined, '9:00', '9:00'],
  ['chosen', '1 :00', '9:00', '1 :00'],
  ['taken back', null, '9:00', undefined],
  ['cleared by a step', false, '9:00', undefined],
  ['not among the entries', '10:00', '9:00', undefined],
  ['without a default', undefined, '', undefined],
])('a picker that is %s', (_, value, defaultValue, shown) => {
  expect(getChosenEntry(hours, value, defaultValue)?.value).toBe(shown);
});

/**
 * Entries are compared by content, so a new { days: 5 } must find the second record and not the
 * first.
 */
const answers = [
  { label: 'Siempre', value: { days: 7 } },
  { label: 'Entre semana', value: { days: 5 } },
  { label: 'Una vez', value: '1' },
  { label: 'No', value: false },
  { label: 'Sin decidir', value: '' },
];

test.each([
  ['a record', { days: 5 }, 'Entre semana'],
  ['a number that the entry holds as text', 1, 'Una vez'],
  ['false', false, 'No'],
  ['the empty text', '', 'Sin decidir'],
])('%s finds its entry', (_, value, label) => {
  expect(getChosenEntry(answers, value)?.label).toBe(label);
});
