/*
 * Asks Google's distance matrix for one driving route and returns its length and duration.
 * `request` makes sure of a record with HTTP status 200; after that the service's own two statuses
 * are checked, first of the whole answer and then of the single element.
 */
import { sendRequest } from '../../core/backend/httpRequest';
import type { UnknownRecord } from '../../core/model';
import { getValueByPathFromUnknown, textOf, valueIsNumber, valueIsRecord } from '../../core/values';
import type { Device } from '../device';

interface Route {
  /** Metres. */
  distanceValue: number;
  /** Seconds. */
  durationValue: number;
}

/** The way by road between two "latitude,longitude" texts; none where no road leads there. */
export async function getGoogleDistance(
  google: Device['google'],
  { origin, destination }: { origin: string; destination: string },
): Promise<Route | undefined> {
  const options = {
    index: '',
    origins: origin,
    destinations: destination,
    mode: 'driving',
    units: 'metric',
    language: 'en',
    avoid: '',
    sensor: false,
    batchMode: false,
    key: google.key,
  };
  // Encoding keeps commas, spaces and the key from breaking the query: "19.4, -99.1" becomes
  // "19.4%2C%20-99.1".
  const query = Object.entries(options).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  const answer = await request(`${google.url}/maps/api/distancematrix/json?${query.join('&')}`);
  if (answer.status !== 'OK') {
    throw new Error(`Status error: ${textOf(answer.status)}: ${textOf(answer.error_message)}`);
  }
  // One origin and one destination make one row with one element.
  const element = getValueByPathFromUnknown(answer, ['rows', 0, 'elements', 0]);
  if (!valueIsRecord(element)) return undefined;
  // A status other than OK throws with that status in the message. Undefined is returned for a
  // missing element or values that are no numbers.
  if (element.status !== 'OK') throw new Error(`Result error: ${textOf(element.status)}`);
  const distanceValue = getValueByPathFromUnknown(element, ['distance', 'value']);
  const durationValue = getValueByPathFromUnknown(element, ['duration', 'value']);
  if (!valueIsNumber(distanceValue) || !valueIsNumber(durationValue)) return undefined;
  return { distanceValue, durationValue };
}

/**
 * The `catch` also takes the two errors thrown in its own `try`, so every failure carries the same
 * prefix.
 */
async function request(address: string): Promise<UnknownRecord> {
  try {
    const { status, data } = await sendRequest(address);
    if (status !== 200) throw new Error(`Request failed with status code ${status}`);
    if (!valueIsRecord(data)) throw new Error('The answer is no record');
    return data;
  } catch (error) {
    throw new Error(`Request error: Could not fetch data from Google's servers: ${textOf(error)}`);
  }
}
