import type { Reply, Request } from '../http';
import { addressOf, type Place, places } from './places';

/** Place search, details, addresses and distances in the forms of Google's web services. */

const component = (types: string[], long: string, short = long) => ({
  long_name: long,
  short_name: short,
  types,
});

const resultOf = (place: Place) => ({
  place_id: place.id,
  name: `${place.street} ${place.number}`,
  formatted_address: addressOf(place),
  types: ['street_address'],
  geometry: {
    location: { lat: place.latitude, lng: place.longitude },
    location_type: 'ROOFTOP',
    viewport: {
      northeast: { lat: place.latitude + 0.001, lng: place.longitude + 0.001 },
      southwest: { lat: place.latitude - 0.001, lng: place.longitude - 0.001 },
    },
  },
  address_components: [
    component(['street_number'], String(place.number)),
    component(['route'], place.street),
    component(['sublocality', 'sublocality_level_1', 'political'], place.quarter),
    component(['locality', 'political'], place.city),
    component(['administrative_area_level_1', 'political'], place.state, place.stateCode),
    component(['country', 'political'], 'México', 'MX'),
    component(['postal_code'], place.postalCode),
  ],
});

const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

function search(text: string): Place[] {
  const words = fold(text)
    .split(/[\s,]+/)
    .filter(Boolean);
  if (words.length === 0) return [];
  return places.filter((place) => {
    const address = fold(addressOf(place));
    return words.every((word) => address.includes(word));
  });
}

/** Kilometres on the sphere. */
function distance(a: [number, number], b: [number, number]): number {
  const [φ1, λ1, φ2, λ2] = [...a, ...b].map((degrees) => (degrees * Math.PI) / 180);
  const h = Math.sin((φ2 - φ1) / 2) ** 2 + Math.cos(φ1) * Math.cos(φ2) * Math.sin((λ2 - λ1) / 2) ** 2;
  return 12742 * Math.asin(Math.sqrt(h));
}

const pointOf = (text: string): [number, number] | undefined => {
  const numbers = text.split(',').map(Number);
  return numbers.length === 2 && numbers.every(Number.isFinite) ? (numbers as [number, number]) : undefined;
};

/**
 * The nearest known street; the house number follows the point, so that moving
 * the pin changes the address as it would on a real map.
 */
function addressAt([latitude, longitude]: [number, number]): Place | undefined {
  const away = (place: Place) => distance([latitude, longitude], [place.latitude, place.longitude]);
  const nearest = places.reduce((best, place) => (away(place) < away(best) ? place : best));
  if (away(nearest) <= 300) {
    return { ...nearest, number: nearest.number + Math.round(away(nearest) * 100), latitude, longitude };
  }
  // Whoever tries the demo in another country needs an address too. There is none where
  // missing positions lie, in the sea at 0, 0.
  const isAtSea = Math.hypot(latitude, longitude) < 1;
  return isAtSea ? undefined : { ...nearest, latitude, longitude };
}

const answer = (name: string, found: unknown[]): Reply => ({
  body: { status: found.length > 0 ? 'OK' : 'ZERO_RESULTS', [name]: found },
});

export function handleAutocomplete({ url: { searchParams } }: Request): Reply {
  const countries = searchParams.get('components')?.toLowerCase();
  const found = !countries || countries.includes('country:mx') ? search(searchParams.get('input') ?? '') : [];
  return answer(
    'predictions',
    found.slice(0, 5).map((place) => ({
      place_id: place.id,
      description: addressOf(place),
      structured_formatting: {
        main_text: `${place.street} ${place.number}`,
        secondary_text: `${place.quarter}, ${place.city}, ${place.stateCode}, México`,
      },
      types: ['street_address', 'geocode'],
      terms: [],
      matched_substrings: [],
    })),
  );
}

export function handleDetails({ url: { searchParams } }: Request): Reply {
  const found = places.find(({ id }) => id === searchParams.get('place_id'));
  return { body: found ? { status: 'OK', result: resultOf(found) } : { status: 'NOT_FOUND' } };
}

export function handleGeocode({ url: { searchParams } }: Request): Reply {
  const point = pointOf(searchParams.get('latlng') ?? '');
  const byId = places.filter(({ id }) => id === searchParams.get('place_id'));
  const found = point ? [addressAt(point)] : [...byId, ...search(searchParams.get('address') ?? '')];
  return answer(
    'results',
    found.flatMap((place) => (place ? [resultOf(place)] : [])),
  );
}

export function handleDistances({ url: { searchParams } }: Request): Reply {
  const [origins, destinations] = ['origins', 'destinations'].map((name) =>
    (searchParams.get(name) ?? '').split('|').map((text) => {
      const [found] = search(text);
      const point = pointOf(text) ?? (found && ([found.latitude, found.longitude] as [number, number]));
      const place = point && addressAt(point);
      return { point, address: place ? addressOf(place) : '' };
    }),
  );
  const element = (from?: [number, number], to?: [number, number]) => {
    if (!from || !to) return { status: 'NOT_FOUND' };
    const metres = Math.round(distance(from, to) * 1300); // streets are longer than the straight line
    const seconds = Math.round(metres / 7);
    return {
      status: 'OK',
      distance: { text: `${(metres / 1000).toFixed(1)} km`, value: metres },
      duration: { text: `${Math.ceil(seconds / 60)} mins`, value: seconds },
    };
  };
  return {
    body: {
      status: 'OK',
      origin_addresses: origins.map(({ address }) => address),
      destination_addresses: destinations.map(({ address }) => address),
      rows: origins.map((from) => ({ elements: destinations.map((to) => element(from.point, to.point)) })),
    },
  };
}
