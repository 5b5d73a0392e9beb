/*
 * Turns the events of a circle query into outcomes that can fire many times during one run.
 * Entering and moving share one handler shape, leaving passes on only the key, and a query error
 * goes to `errorProcess`. The root receives all the registrations as one list.
 */
import { messageOf, textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { queryCircle } from './circle';
import type { GeoFire } from './GeoFire';

/** Reports what enters, moves within and leaves a circle, until the page changes. */
export const geoFireQuery: FunctionType<
  'latitude' | 'longitude' | 'radius' | 'groupName',
  'keyLocationEntered' | 'keyLocationExited' | 'keyLocationMoved' | 'errorProcess'
> = ({ entryVars, report, processor }) => {
  const fail = (message: string) => report('errorProcess', message);
  let query: ReturnType<GeoFire['query']>;
  try {
    query = queryCircle(processor, 'geoFireQuery', entryVars);
  } catch (error) {
    return fail(messageOf(error));
  }
  // The first call fixes the outcome, the second is the event handler. The distance is left out of
  // the report.
  const reportPoint =
    (outcome: 'keyLocationEntered' | 'keyLocationMoved') =>
    (keyLocation: string, [latitude, longitude]: [number, number], _distance: number, data: unknown) => {
      const region = { latitude, longitude };
      report(outcome, { keyLocation, latitude, longitude, region, data });
    };
  processor.root.registerGeoQuery([
    query.on('key_entered', reportPoint('keyLocationEntered')),
    query.on('key_moved', reportPoint('keyLocationMoved')),
    query.on('key_exited', (keyLocation) => {
      report('keyLocationExited', { keyLocation });
    }),
    query.on('error', (error) => fail(textOf(error))),
  ]);
};
