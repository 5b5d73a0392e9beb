import {
  getValueByPathFromUnknown,
  readNumber,
  textOf,
  valueIsNullOrUndef,
  valueIsRecord,
  valueIsString,
} from '../../../core/values';

/** What a chosen place leaves in its field's record. */
export interface PlaceAddress {
  formattedAddress?: string;
  location: { latitude?: number; longitude?: number };
  colony?: string;
  description: string;
  details?: Record<string, unknown>;
}

/** Without details, the proposal's text is all that is known of the place. */
export function buildPlaceAddress(description: string, details?: Record<string, unknown>): PlaceAddress {
  const read = (...path: string[]) => getValueByPathFromUnknown(details, path);
  return {
    formattedAddress: read('formatted_address') as string | undefined,
    location: {
      latitude: read('geometry', 'location', 'lat') as number | undefined,
      longitude: read('geometry', 'location', 'lng') as number | undefined,
    },
    colony: read('vicinity') as string | undefined,
    description,
    ...(details && { details }),
  };
}

/** What a field shows for its record's value: a chosen place by its description. */
export function getFieldText(value: unknown): string {
  if (valueIsRecord(value)) return valueIsString(value.description) ? value.description : '';
  return valueIsNullOrUndef(value) ? '' : textOf(value);
}

/** Where the search looks first, in the form of its requests. A coordinate that is no number gives no place. */
export function getLocationBias(near: unknown): { location?: string; radius?: number } {
  if (!valueIsRecord(near)) return {};
  const latitude = readNumber(near.latitude);
  const longitude = readNumber(near.longitude);
  return {
    location: latitude === undefined || longitude === undefined ? undefined : `${latitude},${longitude}`,
    radius: readNumber(near.radius),
  };
}
