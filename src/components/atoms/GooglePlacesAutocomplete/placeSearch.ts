import { withTimeLimit } from '../../../platform/timeLimits';
import { googleUrl } from '../../../settings';

export interface PlacePrediction {
  place_id: string;
  description: string;
  types?: string[];
}

/** The details of a place, in Google's form. */
export type PlaceDetails = Record<string, unknown>;

/** Sent with every request of one search; empty entries are left out. */
export interface PlaceQuery {
  key: string;
  language?: string;
  components?: string;
  /** "latitude,longitude" */
  location?: string;
  radius?: number;
  sessiontoken?: string;
}

export async function findPlaces(input: string, query: PlaceQuery): Promise<PlacePrediction[]> {
  const { status, predictions } = await ask('autocomplete', { ...query, input });
  if (status === 'ZERO_RESULTS') return [];
  if (status !== 'OK' || !Array.isArray(predictions)) throw new Error(`The place search answered ${status}`);
  return predictions;
}

export async function getPlaceDetails(placeId: string, query: PlaceQuery): Promise<PlaceDetails> {
  const { status, result } = await ask('details', { ...query, place_id: placeId });
  if (status !== 'OK' || !result) throw new Error(`The place's details were answered with ${status}`);
  return result as PlaceDetails;
}

/** Places of these types come first. None is left out: the list of types for "address" lacks the streets. */
export function sortByTypes(predictions: PlacePrediction[], placeTypes: string[]): PlacePrediction[] {
  const isWanted = ({ types = [] }: PlacePrediction) => types.some((type) => placeTypes.includes(type));
  return [...predictions.filter(isWanted), ...predictions.filter((prediction) => !isWanted(prediction))];
}

/** The address holds the key and what the user typed, so it never goes into a message or a log. */
async function ask(service: string, parameters: Record<string, string | number | undefined>) {
  const search = new URLSearchParams();
  for (const [name, value] of Object.entries(parameters)) {
    if (value !== undefined && value !== '') search.set(name, String(value));
  }
  const response = await withTimeLimit(
    'request',
    fetch(`${googleUrl}/maps/api/place/${service}/json?${search}`),
  );
  if (!response.ok) throw new Error(`The place search failed with ${response.status}`);
  return (await response.json()) as Record<string, unknown>;
}
