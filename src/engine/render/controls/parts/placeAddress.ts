import type { UnknownRecord } from '../../../core/model';
import {
  getValueByPathFromUnknown,
  readNumber,
  textOf,
  valueIsNullOrUndef,
  valueIsRecord,
  valueIsString,
} from '../../../core/values';
import { readText } from './recordFields';

/** What a chosen place leaves in its field's record. */
export interface PlaceAddress {
  formattedAddress?: string;
  location: { latitude?: number; longitude?: number };
  colony?: string;
  description: string;
  details: UnknownRecord;
}

export function buildPlaceAddress(description: string, details: UnknownRecord): PlaceAddress {
  const read = (...path: string[]) => getValueByPathFromUnknown(details, path);
  return {
    formattedAddress: readText(details.formatted_address),
    location: {
      latitude: readNumber(read('geometry', 'location', 'lat')),
      longitude: readNumber(read('geometry', 'location', 'lng')),
    },
    colony: readText(details.vicinity),
    description,
    details,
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
