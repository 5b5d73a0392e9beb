import { googleUrl, settings } from '../../../settings';

export interface PlacePrediction {
  place_id: string;
  description: string;
}

/** The details of a place, in Google's form. */
export type PlaceDetails = Record<string, unknown>;

/** Sent with every request of one search; empty entries are left out. */
export interface PlaceQuery {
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

/** Nothing when the details can't be had: the prediction alone still names the place. */
export async function getPlaceDetails(placeId: string, query: PlaceQuery): Promise<PlaceDetails | undefined> {
  try {
    const { result } = await ask('details', { ...query, place_id: placeId });
    return result as PlaceDetails | undefined;
  } catch {
    return undefined;
  }
}

/** The address holds the key and what the user typed, so it never goes into a message or a log. */
async function ask(service: string, parameters: Record<string, string | number | undefined>) {
  const search = new URLSearchParams();
  for (const [name, value] of Object.entries({ ...parameters, key: settings.googleKey })) {
    if (value !== undefined && value !== '') search.set(name, String(value));
  }
  const response = await fetch(`${googleUrl}/maps/api/place/${service}/json?${search}`);
  if (!response.ok) throw new Error(`The place search failed with ${response.status}`);
  return (await response.json()) as Record<string, unknown>;
}
