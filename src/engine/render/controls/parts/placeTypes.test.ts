/*
 * Checks which place types a search's group names expand to.
 */
import { expect, test } from 'vitest';
import { autocompleteTypesToFilter } from './placeTypes';

// Unknown names and the number 7 add nothing. Groups keep their order and repeats, so 'geocode'
// appears twice in the last row.
test.each([
  { types: '(cities)', gives: ['postal_town', 'political', 'neighborhood'] },
  { types: ['a', 'd', 7, 'constructor', 'establishment'], gives: ['establishment'] },
  { types: ['geocode', '(regions)'], gives: ['geocode', 'country', 'geocode', 'locality'] },
])('a search for $types is about $gives', ({ types, gives }) => {
  expect(autocompleteTypesToFilter(types)).toEqual(gives);
});

test('a search that names no group is about every type of place', () => {
  expect(autocompleteTypesToFilter(undefined)).toHaveLength(38);
});
