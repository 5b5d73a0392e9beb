/*
 * Collects the points that a circle query finds and reports them together once the query is ready.
 * The handlers share `found`: `key_entered` fills it and `ready` reads it, so the answer holds
 * what has entered by then.
 */
import type { UnknownRecord } from '../../core/model';
import { messageOf, textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { queryCircle } from './circle';
import type { GeoFire } from './GeoFire';

/** Answers once with everything inside a circle. */
export const geoFireQueryAll: FunctionType<
  'latitude' | 'longitude' | 'radius' | 'groupName',
  'successProcess' | 'noDataProcess' | 'errorProcess'
> = ({ entryVars, report, processor }) => {
  const fail = (message: string) => report('errorProcess', message);
  let query: ReturnType<GeoFire['query']>;
  try {
    query = queryCircle(processor, 'geoFireQueryAll', entryVars);
  } catch (error) {
    return fail(messageOf(error));
  }
  // Keyed by location key, so a key that enters twice keeps its latest entry.
  const found: UnknownRecord = {};
  processor.root.registerGeoQuery([
    query.on('key_entered', (keyLocation, [latitude, longitude], distanceFromCenter, data) => {
      const region = { latitude, longitude };
      found[keyLocation] = { keyLocation, distanceFromCenter, latitude, longitude, region, data };
    }),
    query.on('ready', () => {
      if (Object.keys(found).length > 0) report('successProcess', found);
      else report('noDataProcess');
    }),
    query.on('error', (error) => fail(textOf(error))),
  ]);
};
