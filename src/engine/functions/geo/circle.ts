import type { UnknownRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import type { GeoFire } from './GeoFire';
import { geoIndexOf, looseNumber } from './geoIndex';

/** The points within a circle that a step's inputs describe. Throws where they describe none. */
export function queryCircle(
  processor: Processor,
  label: string,
  { latitude, longitude, radius, groupName }: UnknownRecord,
): ReturnType<GeoFire['query']> {
  const index = geoIndexOf(processor, label, groupName);
  const [y, x, kilometers] = [latitude, longitude, radius].map(looseNumber);
  if (y === undefined || x === undefined || kilometers === undefined) {
    throw new Error('All fields are required and must be numbers.');
  }
  return index.query({ center: [y, x], radius: kilometers });
}
