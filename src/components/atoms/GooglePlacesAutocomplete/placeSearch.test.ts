import { expect, test } from 'vitest';
import { sortByTypes } from './placeSearch';

test('places of the wanted types come first, and none is left out', () => {
  const [street, unknown, clinic] = [['route'], undefined, ['health', 'establishment']].map((types, id) => ({
    place_id: String(id),
    description: '',
    types,
  }));
  expect(sortByTypes([street, unknown, clinic], ['establishment'])).toEqual([clinic, street, unknown]);
});
