/*
 * Asks Google's geocoding service for the address at a point and reduces its first result to the
 * formatted address, location, quarter and raw details. `ask` deals with the transport and
 * `readAnswer` with the shape of the body. Both throw `GeocodingError`, which the step turns into
 * an alert and the `error` outcome.
 */
import { sendRequest } from '../../core/backend/httpRequest';
import type { UnknownRecord } from '../../core/model';
import { getNumberFromUnknown, textOf, valueIsArray, valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';

const quarterTypes = ['sublocality', 'sublocality_level_1'];

/** The address at a point. Failures show an alert besides their outcome. */
export const geocoding =
  (google: Device['google']): FunctionType<'latitude' | 'longitude', 'success' | 'error'> =>
  async ({ entryVars, report, processor: { root } }) => {
    let found: UnknownRecord;
    try {
      const latitude = getNumberFromUnknown(entryVars.latitude);
      const longitude = getNumberFromUnknown(entryVars.longitude);
      if (!google.key) throw new GeocodingError('An api key is required!');
      const address = `${google.url}/maps/api/geocode/json?&latlng=${latitude},${longitude}`;
      found = readAnswer(await ask(`${address}&key=${encodeURIComponent(google.key)}`));
    } catch (error) {
      // Other errors, such as one from reading the coordinates, go through `textOf` first.
      const message = error instanceof GeocodingError ? error.message : textOf(error);
      root.alert('Error', message);
      return report('error', message);
    }
    return report('success', found);
  };

/** Carries a message that is shown as it stands. */
class GeocodingError extends Error {}

/** People without a connection meet this one; the others are for whoever sets the app up. */
const noAnswer = 'No se pudo consultar la dirección. Revisa tu conexión e inténtalo de nuevo.';

async function ask(address: string): Promise<unknown> {
  // A failed request becomes undefined, so it meets the same message as a status other than 200.
  const answer = await sendRequest(address).catch(() => undefined);
  if (answer?.status !== 200) throw new GeocodingError(noAnswer);
  return answer.data;
}

function readAnswer(body: unknown): UnknownRecord {
  if (!valueIsRecord(body)) throw new GeocodingError('Error to retrieve json response');
  // Comes before the check of `results`, so that the service's own explanation is the one shown.
  if (valueIsString(body.error_message)) throw new GeocodingError(body.error_message);
  if (!valueIsArray(body.results)) throw new GeocodingError('Geocoding results are not in response format');
  // Only the first result counts. An empty list leaves `details` undefined and fails the next
  // check.
  const [details] = body.results;
  if (!valueIsRecord(details) || !valueIsRecord(details.geometry)) {
    throw new GeocodingError('Details doesn`t have correct format');
  }
  // The defaults cover only absent fields: without components `colony` is undefined, while
  // components of another type throw.
  const { address_components: components = [], formatted_address: formattedAddress } = details;
  if (!valueIsArray(components)) throw new GeocodingError('Address components is not an array');
  const { location = {} } = details.geometry;
  if (!valueIsRecord(location)) throw new GeocodingError('Location is not an object');
  return {
    formattedAddress,
    location: { latitude: getNumberFromUnknown(location.lat), longitude: getNumberFromUnknown(location.lng) },
    colony: components.filter(valueIsRecord).find(isQuarter)?.long_name,
    details,
  };
}

/**
 * One matching type is enough: a component with the types "political" and "sublocality" matches,
 * and the first match gives its `long_name` as `colony`.
 */
const isQuarter = ({ types }: UnknownRecord) =>
  valueIsArray(types) && types.some((type) => quarterTypes.includes(textOf(type)));
