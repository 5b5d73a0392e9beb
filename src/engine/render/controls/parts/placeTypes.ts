import { valueIsArray, valueIsNullOrUndef, valueIsString } from '../../../core/values';

const groups = new Map([
  ['(regions)', ['country', 'geocode', 'locality']],
  ['(cities)', ['postal_town', 'political', 'neighborhood']],
  ['geocode', ['geocode']],
  [
    'address',
    [
      'colloquial_area',
      'intersection',
      'post_box',
      'postal_code',
      'postal_code_prefix',
      'postal_code_suffix',
      'postal_town',
    ],
  ],
  ['establishment', ['establishment']],
]);

const allTypes = `administrative_area_level_1 administrative_area_level_2 administrative_area_level_3
  administrative_area_level_4 administrative_area_level_5 colloquial_area country establishment finance floor
  food general_contractor geocode health intersection locality natural_feature neighborhood place_of_worship
  political point_of_interest post_box postal_code postal_code_prefix postal_code_suffix postal_town premise
  room route street_address street_number sublocality sublocality_level_4 sublocality_level_5
  sublocality_level_3 sublocality_level_2 sublocality_level_1 subpremise`.split(/\s+/);

/** The types of place that a group's name stands for. */
export const getPlaceTypesFromRawType = (group: string): string[] => groups.get(group) ?? [];

/** The types of place that a search is about. Its record names one group, several, or none for all. */
export function autocompleteTypesToFilter(types: unknown): string[] {
  if (valueIsNullOrUndef(types)) return allTypes;
  return (valueIsArray(types) ? types : [types]).filter(valueIsString).flatMap(getPlaceTypesFromRawType);
}
