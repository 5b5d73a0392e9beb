/*
 * Checks what a chosen place and a search area turn into: the text that a field shows and the
 * location and radius of a request.
 */
import { expect, test } from 'vitest';
import { buildPlaceAddress, getFieldText, getLocationBias } from './placeAddress';

// Numbers may come as text. One bad coordinate drops the whole location, while the radius stays;
// without a record there is neither.
test.each([
  {
    near: { latitude: '19.4', longitude: -99.1, radius: '500' },
    gives: { location: '19.4,-99.1', radius: 500 },
  },
  { near: { latitude: 'norte', longitude: -99.1, radius: 500 }, gives: { location: undefined, radius: 500 } },
  { near: undefined, gives: {} },
])('a search near $near asks with $gives', ({ near, gives }) => {
  expect(getLocationBias(near)).toEqual(gives);
});

test('a chosen place is shown by its description', () => {
  const place = buildPlaceAddress('Torre Médica', { formatted_address: 'Reforma 1, Ciudad de México' });
  expect(getFieldText(place)).toBe('Torre Médica');
});

test.each([
  { value: null, text: '' },
  { value: 0, text: '0' },
  { value: { latitude: 1 }, text: '' },
])('a field with the value $value shows "$text"', ({ value, text }) => {
  expect(getFieldText(value)).toBe(text);
});
