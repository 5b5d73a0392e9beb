import { withTimeLimit } from '../../../platform/timeLimits';
import { placesUrl } from '../../../settings';

export interface PlacePrediction {
  place_id: string;
  description: string;
  types?: string[];
}

/** The details of a place, in the form in which Google's geocoding gives an address. */
export type PlaceDetails = Record<string, unknown>;

/** What every request of one search goes by. */
export interface PlaceQuery {
  key: string;
  language: string;
  /** "country:MX", or several joined by "|" */
  components?: string;
  /** "latitude,longitude". It counts only with a radius. */
  location?: string;
  /** Metres. */
  radius?: number;
  sessiontoken: string;
}

/** The service has answered, but not with places: it's no matter of the connection. */
export class PlaceServiceRefusal extends Error {}

interface Suggestion {
  placePrediction: { placeId: string; text: { text: string }; types?: string[] };
}

export async function findPlaces(input: string, query: PlaceQuery): Promise<PlacePrediction[]> {
  const countries = (query.components ?? '').toLowerCase().matchAll(/country:([a-z]{2})/g);
  const request = {
    input,
    languageCode: query.language,
    includedRegionCodes: Array.from(countries, ([, code]) => code),
    locationBias: getCircle(query),
    sessionToken: query.sessiontoken,
  };
  const answer = await ask<{ suggestions?: Suggestion[] }>('places:autocomplete', query, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(request),
  });
  return (answer.suggestions ?? []).map(({ placePrediction: { placeId, text, types } }) => ({
    place_id: placeId,
    description: text.text,
    types,
  }));
}

const largestRadius = 50_000;

function getCircle({ location, radius }: PlaceQuery) {
  if (!location || !radius) return undefined;
  const [latitude, longitude] = location.split(',').map(Number);
  return { circle: { center: { latitude, longitude }, radius: Math.min(radius, largestRadius) } };
}

interface Point {
  latitude: number;
  longitude: number;
}

interface Place {
  id: string;
  types?: string[];
  displayName?: { text: string };
  formattedAddress?: string;
  shortFormattedAddress?: string;
  addressComponents?: { longText: string; shortText: string; types: string[] }[];
  location: Point;
  viewport?: { low: Point; high: Point };
}

/** The service gives only the fields that are named. */
const placeFields: (keyof Place)[] = [
  'id',
  'types',
  'displayName',
  'formattedAddress',
  'shortFormattedAddress',
  'addressComponents',
  'location',
  'viewport',
];

export async function getPlaceDetails(placeId: string, query: PlaceQuery): Promise<PlaceDetails> {
  const options = new URLSearchParams({ languageCode: query.language, sessionToken: query.sessiontoken });
  const place = await ask<Place>(`places/${encodeURIComponent(placeId)}?${options}`, query, {
    headers: { 'X-Goog-FieldMask': placeFields.join() },
  });
  return {
    place_id: place.id,
    types: place.types,
    name: place.displayName?.text,
    formatted_address: place.formattedAddress,
    vicinity: place.shortFormattedAddress,
    address_components: place.addressComponents?.map(({ longText, shortText, types }) => ({
      long_name: longText,
      short_name: shortText,
      types,
    })),
    geometry: {
      location: getCoordinates(place.location),
      viewport: place.viewport && {
        northeast: getCoordinates(place.viewport.high),
        southwest: getCoordinates(place.viewport.low),
      },
    },
  };
}

const getCoordinates = ({ latitude, longitude }: Point) => ({ lat: latitude, lng: longitude });

/** Places of these types come first. None is left out: the list of types for "address" lacks the streets. */
export function sortByTypes(predictions: PlacePrediction[], placeTypes: string[]): PlacePrediction[] {
  const isWanted = ({ types = [] }: PlacePrediction) => types.some((type) => placeTypes.includes(type));
  return [...predictions.filter(isWanted), ...predictions.filter((prediction) => !isWanted(prediction))];
}

/** A refusal's own words are for developers and may name the project, so they go neither into a message nor a log. */
async function ask<Answer>(
  address: string,
  { key }: PlaceQuery,
  { headers, ...request }: { headers: Record<string, string>; method?: string; body?: string },
): Promise<Answer> {
  const response = await withTimeLimit(
    'request',
    fetch(`${placesUrl}/v1/${address}`, { ...request, headers: { ...headers, 'X-Goog-Api-Key': key } }),
  );
  if (!response.ok) throw new PlaceServiceRefusal(`The place search answered ${response.status}`);
  return response.json();
}
