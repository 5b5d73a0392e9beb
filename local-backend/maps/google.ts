/*
 * Answers autocomplete, details, geocoding and distance requests from the fixed list of places.
 * Text goes through `search`, which matches words against the formatted address, while coordinates
 * go through `addressAt`, which borrows the nearest known place. `resultOf` builds the geocoding
 * form, and `handleDetails` renames the fields of that form instead of building its own. The
 * handlers keep no state between requests.
 */
import { jsonOf, type Reply, type Request, textOf } from '../http';
import { addressOf, type Place, places } from './places';

/** Place search, details, addresses and distances in the forms of Google's web services. */

const component = (types: string[], long: string, short = long) => ({
  long_name: long,
  short_name: short,
  types,
});

/**
 * Geocoding replies carry this object as it is and `handleDetails` takes it apart, so a change of
 * a field here reaches both. The viewport extends 0.001 degrees from the point to each side:
 * latitude 19.4189 gives 19.4179 to 19.4199.
 */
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

/**
 * NFD splits a letter from its accent, and the marks are then dropped, so that "Juárez" and
 * "juarez" both become "juarez". Both sides of a comparison must pass through here.
 */
const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

function search(text: string): Place[] {
  const words = fold(text)
    .split(/[\s,]+/)
    .filter(Boolean);
  // Without this, `every` on an empty list would be true and blank input would match all places.
  if (words.length === 0) return [];
  return places.filter((place) => {
    const address = fold(addressOf(place));
    // Words may stand in any order and may be parts of words: "norte oriz" finds Calle Orizaba in
    // Roma Norte.
    return words.every((word) => address.includes(word));
  });
}

/** Kilometres on the sphere. */
function distance(a: [number, number], b: [number, number]): number {
  // The haversine formula needs radians. `h` runs from 0 for equal points to 1 for opposite ones.
  const [φ1, λ1, φ2, λ2] = [...a, ...b].map((degrees) => (degrees * Math.PI) / 180);
  const h = Math.sin((φ2 - φ1) / 2) ** 2 + Math.cos(φ1) * Math.cos(φ2) * Math.sin((λ2 - λ1) / 2) ** 2;
  return 12742 * Math.asin(Math.sqrt(h));
}

const pointOf = (text: string): [number, number] | undefined => {
  // An address such as "Calle Amores, Centro" also splits into two parts, but they become NaN and
  // give undefined. An empty text gives a single part, and so undefined too.
  const numbers = text.split(',').map(Number);
  return numbers.length === 2 && numbers.every(Number.isFinite) ? (numbers as [number, number]) : undefined;
};

/**
 * The nearest known street; the house number follows the point, so that moving
 * the pin changes the address as it would on a real map.
 */
function addressAt([latitude, longitude]: [number, number]): Place | undefined {
  const away = (place: Place) => distance([latitude, longitude], [place.latitude, place.longitude]);
  // On a tie the earlier place wins. `reduce` has no starting value here, so the list of places
  // must not be empty.
  const nearest = places.reduce((best, place) => (away(place) < away(best) ? place : best));
  // Within 300 km the house number grows by one for every 10 metres: 0.25 km from number 9101
  // gives 9126. Farther away the number stays as it is and just the position is replaced.
  if (away(nearest) <= 300) {
    return { ...nearest, number: nearest.number + Math.round(away(nearest) * 100), latitude, longitude };
  }
  // Whoever tries the demo in another country needs an address too. There is none where
  // missing positions lie, in the sea at 0, 0.
  const isAtSea = Math.hypot(latitude, longitude) < 1;
  return isAtSea ? undefined : { ...nearest, latitude, longitude };
}

const refuse = (code: number, status: string, message: string): Reply => ({
  status: code,
  body: { error: { code, message, status } },
});

/** Like Google, it leaves out what is empty: without a match, the whole list. */
export function handleAutocomplete(request: Request): Reply {
  const { input, includedRegionCodes: countries } = jsonOf(request);
  // A missing or empty country list sets no limit. A list without the lower-case "mx" gives no
  // suggestions, because the known places are all in Mexico.
  const isAbroad = Array.isArray(countries) && countries.length > 0 && !countries.includes('mx');
  const found = isAbroad ? [] : search(textOf(input)).slice(0, 5);
  if (found.length === 0) return { body: {} };
  const suggestions = found.map((place) => ({
    placePrediction: {
      place: `places/${place.id}`,
      placeId: place.id,
      text: { text: addressOf(place) },
      structuredFormat: {
        mainText: { text: `${place.street} ${place.number}` },
        secondaryText: { text: `${place.quarter}, ${place.city}, ${place.stateCode}, México` },
      },
      types: ['street_address', 'geocode'],
    },
  }));
  return { body: { suggestions } };
}

/** Answers with the fields that the request names, and refuses one that names none. */
export function handleDetails({ params: [id], headers }: Request): Reply {
  // The mask is a comma-separated list, and blank entries don't count, so "," is refused like a
  // missing header.
  const fields = textOf(headers['x-goog-fieldmask']).split(',').filter(Boolean);
  if (fields.length === 0) return refuse(400, 'INVALID_ARGUMENT', 'FieldMask is a required parameter.');
  const place = places.find((one) => one.id === id);
  if (!place) return refuse(404, 'NOT_FOUND', 'The Place ID is no longer valid.');
  const { geometry, ...result } = resultOf(place);
  const pointAt = ({ lat, lng }: { lat: number; lng: number }) => ({ latitude: lat, longitude: lng });
  const details = {
    id,
    types: result.types,
    formattedAddress: result.formatted_address,
    shortFormattedAddress: `${place.street} ${place.number}, ${place.city}`,
    addressComponents: result.address_components.map(({ long_name, short_name, types }) => ({
      longText: long_name,
      shortText: short_name,
      types,
    })),
    location: pointAt(geometry.location),
    viewport: { low: pointAt(geometry.viewport.southwest), high: pointAt(geometry.viewport.northeast) },
    displayName: { text: result.name },
  };
  // Names must equal the keys of `details` exactly. One that isn't among them is left out without
  // an error.
  return { body: Object.fromEntries(Object.entries(details).filter(([name]) => fields.includes(name))) };
}

export function handleGeocode({ url: { searchParams } }: Request): Reply {
  const point = pointOf(searchParams.get('latlng') ?? '');
  const byId = places.filter(({ id }) => id === searchParams.get('place_id'));
  // A readable point takes precedence over the other parameters. Otherwise a match by id comes
  // before the matches by address. `addressAt` can give undefined, which the next step drops, so
  // that the status becomes ZERO_RESULTS.
  const found = point ? [addressAt(point)] : [...byId, ...search(searchParams.get('address') ?? '')];
  const results = found.flatMap((place) => (place ? [resultOf(place)] : []));
  return { body: { status: results.length > 0 ? 'OK' : 'ZERO_RESULTS', results } };
}

export function handleDistances({ url: { searchParams } }: Request): Reply {
  const [origins, destinations] = ['origins', 'destinations'].map((name) =>
    (searchParams.get(name) ?? '').split('|').map((text) => {
      const [found] = search(text);
      // Coordinates are tried before the first search match. A place found by its text lies 0 km
      // from itself, so `addressAt` returns it with its own house number.
      const point = pointOf(text) ?? (found && ([found.latitude, found.longitude] as [number, number]));
      const place = point && addressAt(point);
      return { point, address: place ? addressOf(place) : '' };
    }),
  );
  const element = (from?: [number, number], to?: [number, number]) => {
    // A text that is neither a point nor a known address still keeps its row or column, so the
    // positions in the table match the order of the request.
    if (!from || !to) return { status: 'NOT_FOUND' };
    // Kilometres become metres with 30 percent added: 10 km gives 13000 metres, then 1857 seconds
    // at 7 metres a second, shown as "13.0 km" and "31 mins".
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
