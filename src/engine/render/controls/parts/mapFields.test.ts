/*
 * Checks how loosely written map fields become coordinates, markers and a zoom, including
 * half-written and impossible values.
 */
import { expect, test } from 'vitest';
import { getCoordinate, getMapZoom, getMarkers } from './mapFields';

// 99.58 would do as a longitude, but as a latitude it exceeds 90, so the whole place is refused.
test.each([
  ['numbers', { latitude: 19.26, longitude: -99.58 }, { latitude: 19.26, longitude: -99.58 }],
  ['texts', { latitude: '19.26', longitude: ' -99.58 ' }, { latitude: 19.26, longitude: -99.58 }],
  ['only one half', { latitude: 19.26 }, undefined],
  ['an empty text', { latitude: '', longitude: -99.58 }, undefined],
  ['no number', { latitude: Number.NaN, longitude: -99.58 }, undefined],
  ['a place off the globe', { latitude: 99.58, longitude: 19.26 }, undefined],
  ['nothing', undefined, undefined],
])('a place given as %s', (_, place, coordinate) => {
  expect(getCoordinate(place)).toEqual(coordinate);
});

test('a marker shows once both halves of its place have been written', () => {
  const image = 'https://example.com/pin.png';
  expect(getMarkers({ Cliente: { latitude: 19.4, image } })).toEqual([]);
  // The null entry is dropped without taking its neighbour along.
  expect(getMarkers({ Cliente: { latitude: 19.4, longitude: -99.1, image }, Otro: null })).toEqual([
    { name: 'Cliente', coordinate: { latitude: 19.4, longitude: -99.1 }, image },
  ]);
});

// The first span above zero wins: the text '0.002' beats the region, a missing zoom falls back to
// 0.0922, and 0 with an empty region ends at 0.01.
test.each([
  ['0.002', { latitudeDelta: 0.0922 }, 0.002],
  [undefined, { latitudeDelta: 0.0922 }, 0.0922],
  [0, {}, 0.01],
])('the zoom %s over the region %o shows %s degrees', (zoom, region, degrees) => {
  expect(getMapZoom(zoom, region)).toBe(degrees);
});
