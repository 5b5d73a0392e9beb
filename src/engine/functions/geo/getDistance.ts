/*
 * Checks the mode and four coordinates, then either computes the straight distance locally or asks
 * Google for the road. Both ways report metres and kilometres; the road adds an estimated time.
 * Only the road needs a key and a request.
 */
import { readNumber, textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { distance, type Journey } from './distance';
import { getGoogleDistance } from './googleDistance';

type Coordinate = keyof Journey;

/** In the order in which a wrong one is reported. */
const labels: Record<Coordinate, string> = {
  latitudeDestination: 'Destination latitude',
  latitudeOrigin: 'Origin latitude',
  longitudeDestination: 'Destination longitude',
  longitudeOrigin: 'Origin longitude',
};

const noKey =
  'To use this function you need to set a google API key. ' +
  'You can add it in: App dashboard/Settings/App keys/Google API. After add it, reload your app.';

/** How far two points are from each other, straight ("linear") or by road ("route"). */
export const getDistance =
  (google: Device['google']): FunctionType<'mode' | Coordinate, 'success' | 'error'> =>
  async ({ entryVars, report, processor: { root } }) => {
    const { mode } = entryVars;
    if (mode !== 'linear' && mode !== 'route') {
      return root.alert('Error', `Invalid mode to calculate distance: ${textOf(mode)}`);
    }
    const fail = (error: unknown) => report('error', error);
    const succeed = (result: unknown) => report('success', result);

    const journey: Partial<Journey> = {};
    // `labels` must name every coordinate to compile, so the loop covers them all. With both
    // latitudes wrong, the destination's is reported.
    for (const name of Object.keys(labels) as Coordinate[]) {
      journey[name] = readNumber(entryVars[name]);
      // Also turns away undefined, which `readNumber` gives for what it can't read.
      if (!Number.isFinite(journey[name])) {
        return fail(`${labels[name]} should be a number: [${textOf(entryVars[name])}]`);
      }
    }
    // Holds because the loop has returned unless all four are finite numbers.
    const points = journey as Journey;

    if (mode === 'linear') {
      const kilometers = distance({ ...points, unit: 'K' });
      // `toFixed` makes `meters` a text here: 1.5 kilometres give "1500.0". By road it is a
      // number.
      return succeed({ meters: (kilometers / 0.001).toFixed(1), kilometers });
    }
    if (!google.key) return fail(noKey);
    let route: Awaited<ReturnType<typeof getGoogleDistance>>;
    try {
      route = await getGoogleDistance(google, {
        origin: `${points.latitudeOrigin}, ${points.longitudeOrigin}`,
        destination: `${points.latitudeDestination},${points.longitudeDestination}`,
      });
    } catch (error) {
      return fail(error);
    }
    if (!route) return fail(new Error('No road leads there'));
    const { distanceValue: meters, durationValue: estimatedTime } = route;
    // The time is in seconds; 2500 metres become 2.5 kilometres.
    return succeed({ meters, kilometers: meters / 1000, estimatedTime });
  };
