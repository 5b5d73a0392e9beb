/*
 * Checks the request that findPlaces builds and the order that sortByTypes gives, without a
 * network. A mock takes the place of the global fetch, and the body it received is parsed and
 * compared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { findPlaces, sortByTypes } from './placeSearch';

afterEach(() => {
  vi.unstubAllGlobals();
});

const point = { location: '19.4,-99.1' };
const center = { latitude: 19.4, longitude: -99.1 };

// The second case has a location but no radius, so no circle is sent. JSON.stringify leaves out
// undefined values, which is why locationBias is missing there altogether.
test.each([
  { by: { components: 'country:MX' }, asks: { includedRegionCodes: ['mx'] } },
  { by: { components: 'country:mx|country:CO', ...point }, asks: { includedRegionCodes: ['mx', 'co'] } },
  // The service refuses a larger circle.
  {
    by: { ...point, radius: 80_000 },
    asks: { includedRegionCodes: [], locationBias: { circle: { center, radius: 50_000 } } },
  },
])('a search by $by asks for $asks', async ({ by, asks }) => {
  const request = vi.fn(async (_address: string, _init: RequestInit) => Response.json({}));
  vi.stubGlobal('fetch', request);
  // The mock answers with an empty object; missing suggestions count as no places.
  expect(await findPlaces('Havre', { key: 'k', language: 'en', sessiontoken: 's', ...by })).toEqual([]);
  const [[, { body }]] = request.mock.calls;
  expect(JSON.parse(String(body))).toEqual({
    input: 'Havre',
    languageCode: 'en',
    sessionToken: 's',
    ...asks,
  });
});

test('places of the wanted types come first, and none is left out', () => {
  const [street, unknown, clinic] = [['route'], undefined, ['health', 'establishment']].map((types, id) => ({
    place_id: String(id),
    description: '',
    types,
  }));
  // Only the clinic, id "2", has a wanted type. The other two keep their order, so the ids run 2,
  // 0, 1.
  expect(sortByTypes([street, unknown, clinic], ['establishment'])).toEqual([clinic, street, unknown]);
});
