/*
 * Runs the geo steps against a local backend, which also plays the map service, and compares the
 * outcomes they report. The tests of the index share one signed-in connection and one database
 * whose contents stay between tests, so they store under group names of their own. Their order
 * matters at the end: the last test signs the shared connection out.
 */
import { afterAll, beforeAll, describe, expect, onTestFinished, test } from 'vitest';
import { openRules } from '../../../../local-backend/database/rules';
import { type Backend, startBackend } from '../../../../local-backend/server';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import { openLine } from '../../../../test/line';
import { setTimeLimits } from '../../../../test/timeLimits';
import { until } from '../../../../test/until';
import { connectFirebase } from '../../../platform/firebase/connectFirebase';
import type { FunctionType } from '../contract';
import { distance } from './distance';
import { geocoding } from './geocoding';
import { geoFireGet } from './geoFireGet';
import { geoFireGetAll } from './geoFireGetAll';
import { geoFireListenItem } from './geoFireListenItem';
import { geoFireQuery } from './geoFireQuery';
import { geoFireQueryAll } from './geoFireQueryAll';
import { geoFireRemove } from './geoFireRemove';
import { geoFireSet } from './geoFireSet';
import { geoFireSetMultiple } from './geoFireSetMultiple';
import { getDistance } from './getDistance';
import { isCoordinateInsidePoligon } from './isCoordinateInsidePoligon';

let backend: Backend;
let firebase: ReturnType<typeof connectFirebase>;
let google: { url: string; key: string };

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address has to be read from the started
  // backend.
  backend = await startBackend({ port: 0, rules: openRules });
  google = { url: backend.url, key: 'local' };
  firebase = connectFirebase({ backendUrl: backend.url, name: 'geo' });
  await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
});
// The client closes first, while the server it is connected to still runs.
afterAll(async () => {
  await firebase.close();
  await backend.stop();
});

const centre = { latitude: 19.4326, longitude: -99.1332 };

describe('geocoding', () => {
  test('gives the address with its quarter, and the parts that the country is found in', async () => {
    // The latitude is text with spaces around it, yet the expected location holds plain numbers:
    // the step has to convert its inputs.
    const { outcomes, alerts } = await callStep(geocoding(google), { ...centre, latitude: ' 19.4326 ' });
    expect(alerts).toEqual([]);
    expect(outcomes).toEqual([
      [
        'success',
        {
          formattedAddress: expect.stringContaining('México'),
          location: centre,
          colony: expect.any(String),
          details: expect.objectContaining({ address_components: expect.any(Array) }),
        },
      ],
    ]);
  });

  // A row gives the name, the inputs, what changes in the service settings, and the message. The
  // same message must reach both the step's error outcome and the alert to the user.
  const failures: [string, Record<string, unknown>, Partial<typeof google>, string][] = [
    ['in the ocean', { latitude: 0, longitude: 0 }, {}, 'Details doesn`t have correct format'],
    ['without a key', centre, { key: '' }, 'An api key is required!'],
    ['without a position', {}, {}, 'Error: Cannot convert [undefined] to number'],
  ];
  test.each(failures)('tells the user and the step that it failed %s', async (_, inputs, change, message) => {
    const { outcomes, alerts } = await callStep(geocoding({ ...google, ...change }), inputs);
    expect([outcomes, alerts]).toEqual([[['error', message]], [['Error', message]]]);
  });

  test('reports a refused request', async () => {
    // Limited to one request, so that later calls to the service are answered again.
    const fault = { kind: 'http', match: 'maps/api/geocode/json', mode: 'refuse', times: 1 };
    await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });
    const { outcomes } = await callStep(geocoding(google), centre);
    expect(outcomes).toEqual([['error', expect.stringContaining('Revisa tu conexión')]]);
  });
});

describe('getDistance', () => {
  // One degree along the equator is 60 × 1.1515 = 69.09 statute miles, and times 1.609344 that is
  // 111.18957696 km, or 111189.6 m to one decimal.
  const journey = { latitudeOrigin: 0, longitudeOrigin: 0, latitudeDestination: 0, longitudeDestination: 1 };
  const here = {
    latitudeOrigin: 19.4,
    longitudeOrigin: -99,
    latitudeDestination: 19.4,
    longitudeDestination: -99,
  };
  // Linear mode gives the metres as text with one decimal, route mode as a number. With two wrong
  // latitudes a single error is expected, about the destination. Opposite points are 180 degrees
  // apart, 180 × 69.09 × 1.609344 = 20014.12 km; there rounding could push the cosine below -1,
  // where the arc cosine is NaN. An unknown mode reports no outcome at all.
  const cases: [string, Record<string, unknown>, Outcome[]][] = [
    [
      'a degree of the equator',
      { mode: 'linear', ...journey },
      [['success', { meters: '111189.6', kilometers: expect.closeTo(111.18957696) }]],
    ],
    ['nowhere', { mode: 'linear', ...here }, [['success', { meters: '0.0', kilometers: 0 }]]],
    [
      'nowhere by road',
      { mode: 'route', ...here },
      [['success', { meters: 0, kilometers: 0, estimatedTime: 0 }]],
    ],
    [
      'two wrong latitudes',
      { ...journey, mode: 'route', latitudeOrigin: 'a', latitudeDestination: 'b' },
      [['error', 'Destination latitude should be a number: [b]']],
    ],
    [
      'opposite points',
      {
        mode: 'linear',
        latitudeOrigin: 8,
        longitudeOrigin: 0,
        latitudeDestination: -8,
        longitudeDestination: 180,
      },
      [['success', { meters: '20014123.9', kilometers: expect.closeTo(20014.12) }]],
    ],
    [
      'a coordinate that is no number',
      { mode: 'linear', ...journey, longitudeOrigin: Number.NaN },
      [['error', 'Origin longitude should be a number: [NaN]']],
    ],
    ['an unknown mode', { mode: 'driving', ...journey }, []],
  ];
  test.each(cases)('of %s', async (_, inputs, outcomes) => {
    expect((await callStep(getDistance(google), inputs)).outcomes).toEqual(outcomes);
  });

  test('in nautical and statute miles', () => {
    // 69.09 statute miles × 0.8684 gives 59.997756.
    expect(distance({ ...journey, unit: 'N' })).toBeCloseTo(59.997756);
    expect(distance(journey)).toBeCloseTo(69.09);
  });
});

/**
 * The corners follow one another around the square, two degrees wide with 0, 0 in its middle.
 */
const square = [
  { latitude: -1, longitude: -1 },
  { latitude: -1, longitude: 1 },
  { latitude: 1, longitude: 1 },
  { latitude: 1, longitude: -1 },
];
/**
 * A row gives the inputs, the outcome and the value that the step returns. Spreading the list
 * turns it into a record with the keys 0 to 3, which is accepted just like a list under
 * `coordinates`; the bare list is not.
 */
const polygonCases: [Record<string, unknown>, Outcome, boolean][] = [
  [{ latitude: 0, longitude: '0', polygon: { coordinates: square } }, ['onInside'], true],
  [{ latitude: 0, longitude: 2, polygon: { ...square } }, ['onOutOf'], false],
  [{ latitude: 0, longitude: 0, polygon: square }, ['onError', 'Invalid polygon'], false],
  [{ latitude: 0, polygon: { ...square } }, ['onError', 'Invalid search coordinates'], false],
];
test.each(polygonCases)('isCoordinateInsidePoligon with %j', async (inputs, outcome, result) => {
  expect(await callStep(isCoordinateInsidePoligon, inputs)).toMatchObject({ outcomes: [outcome], result });
});

describe('the geo index', () => {
  // What a test passes as `root` comes last, so it can replace the shared connection with its own.
  const call = (type: FunctionType, inputs: Record<string, unknown>, root = {}) =>
    callStep(type, inputs, { root: { firebase, ...root } });
  const inGroup = (groupName: string) => ({ groupName, ...centre });
  const near = { latitude: centre.latitude + 0.0027, longitude: centre.longitude }; // 300 m
  // One degree of latitude is about 111 km, well outside the circles of 0.5 and 5 km used below.
  const far = { latitude: centre.latitude + 1, longitude: centre.longitude };

  test('keeps a point with its data until it is removed', async () => {
    const item = { keyLocation: 'office', groupName: 'kept' };
    // The latitude has nine decimals and comes back with seven; the longitude goes in as text and
    // comes back as a number.
    await call(geoFireSet, { ...item, latitude: 19.432607849, longitude: '-99.1', data: { name: 'Ana' } });
    const stored = { latitude: 19.4326078, longitude: -99.1, data: { name: 'Ana' } };
    // Without a key, this would remove the whole group, or report a success for nothing.
    for (const keyLocation of ['', undefined]) {
      const nothing = await call(geoFireRemove, { ...item, keyLocation });
      expect(nothing.outcomes).toEqual([['errorProcess', expect.any(Error)]]);
    }
    // The point is still there, so the two refused removals changed nothing.
    expect((await call(geoFireGet, item)).outcomes).toEqual([['successProcess', stored]]);
    expect((await call(geoFireGetAll, item)).outcomes).toEqual([['successProcess', { office: stored }]]);
    expect((await call(geoFireRemove, item)).outcomes).toEqual([['successProcess']]);
    expect((await call(geoFireGet, item)).outcomes).toEqual([['noDataProcess']]);
    // The group's last point is gone, and an empty group reads as no data.
    expect((await call(geoFireGetAll, item)).outcomes).toEqual([['noDataProcess']]);
  });

  test('without a connection a change fails, and is not made later either', async () => {
    // The phone reaches the backend through a line of its own, so cutting it leaves the shared
    // connection working.
    const line = await openLine(Number(new URL(backend.url).port));
    const phone = connectFirebase({ backendUrl: line.url, name: 'geo offline' });
    onTestFinished(async () => {
      await phone.close();
      line.close();
    });
    // A separate connection has its own session and must sign in itself.
    await phone.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
    const item = { keyLocation: 'old', ...inGroup('offline') };
    // Stored while the line is up: the later removal needs something that it could wrongly take
    // away.
    await call(geoFireSet, item, { firebase: phone });

    line.cut();
    const connection = phone.database().ref('.info/connected');
    // The client notices a cut with some delay. The changes must start when it already knows that
    // it is offline.
    await until(async () => expect((await connection.once('value')).val()).toBe(false));
    // Set after the sign-in and the first write, which need the normal limits; from here on,
    // waiting in vain takes 50 ms.
    setTimeLimits({ connection: 50, answer: 50 });
    const change = async (type: FunctionType, inputs: Record<string, unknown>) =>
      (await call(type, inputs, { firebase: phone })).outcomes.map(([outcome]) => outcome);
    expect(await change(geoFireSet, { ...item, keyLocation: 'new' })).toEqual(['errorProcess']);
    expect(await change(geoFireRemove, item)).toEqual(['errorProcess']);
    line.restore();
    await phone.database().whenConnected();
    // A read over the restored line gives changes that the phone might have kept back the chance
    // to go out first. Without it, the checks below could pass too early.
    await phone.database().ref('users/demo-activo').once('value');
    // Asked over the shared connection, which shows what the backend holds and not what the phone
    // remembers.
    expect((await call(geoFireGetAll, item)).outcomes).toMatchObject([['successProcess', { old: centre }]]);
    expect((await call(geoFireGet, { ...item, keyLocation: 'new' })).outcomes).toEqual([['noDataProcess']]);
  });

  // A row replaces one input of an otherwise valid call, so the message can come from that input
  // alone.
  const refused: [Record<string, unknown>, string][] = [
    [{ keyLocation: '' }, 'Error: Key location must to be an string'],
    [{ latitude: 'north' }, 'Error: Invalid latitude [north]'],
    // Each would write outside the group.
    [{ keyLocation: 'a/b' }, 'Error: Invalid key [a/b]'],
    [{ groupName: 'a/b' }, 'Error: Invalid group name [a/b]'],
  ];
  test.each(refused)('refuses %j', async (change, message) => {
    const { outcomes } = await call(geoFireSet, {
      keyLocation: 'a',
      groupName: 'refused',
      ...centre,
      ...change,
    });
    expect(outcomes).toEqual([['errorProcess', message]]);
  });

  test('stores the right entries of a collection and reports the wrong one', async () => {
    // `b` has no longitude, while `a` is complete.
    const collection = { a: { place: near }, b: { place: { latitude: 1 } } };
    const { outcomes } = await call(geoFireSetMultiple, {
      collection,
      pathToLocation: 'place',
      groupName: 'many',
    });
    // The error is the sole outcome although `a` was written, so the test has to read the group to
    // see it.
    expect(outcomes).toEqual([['errorProcess', new Error('Invalid format for location')]]);
    // This name reads all groups together. Other tests leave theirs behind, hence the loose match.
    const all = await call(geoFireGetAll, { groupName: 'allgroupnames' });
    expect(all.outcomes).toMatchObject([['successProcess', { many: { a: near }, withoutGroup: {} }]]);
  });

  test('finds a group that was stored from a list', async () => {
    // The entries of a list have no names of their own; they are stored under their indexes, 0 and
    // 1.
    await call(geoFireSetMultiple, { collection: [near, far], pathToLocation: '', groupName: 'listed' });
    const { outcomes } = await call(geoFireGetAll, { groupName: 'allgroupnames' });
    expect(outcomes).toMatchObject([['successProcess', { listed: { 0: near, 1: far } }]]);
  });

  test('answers once with what lies within a circle', async () => {
    const collection = { near, far };
    await call(geoFireSetMultiple, { collection, pathToLocation: '', groupName: 'circle' });
    // The query answers after the step has returned, so the outcome must be awaited. The empty
    // `registerGeoQuery` takes the registrations that a page would keep.
    const answerOf = async (inputs: Record<string, unknown>) => {
      const { outcomes } = await call(geoFireQueryAll, inputs, { registerGeoQuery: () => {} });
      await until(() => expect(outcomes).toHaveLength(1));
      return outcomes[0];
    };
    // `near` lies 0.0027 degrees north of the centre, about 0.3 km and so within 0.5; `far` must
    // be missing from the answer.
    expect(await answerOf({ ...inGroup('circle'), radius: 0.5 })).toMatchObject([
      'successProcess',
      { near: { keyLocation: 'near', distanceFromCenter: expect.closeTo(0.3, 1), region: near } },
    ]);
    expect(await answerOf({ ...inGroup('circle'), radius: '' })).toEqual(['noDataProcess']);
    // Without a radius `queryCircle` throws before it asks the database, and the step passes the
    // message on.
    expect(await answerOf(inGroup('circle'))).toEqual([
      'errorProcess',
      'All fields are required and must be numbers.',
    ]);
  });

  test('follows what enters, moves within and leaves a circle, until the page changes', async () => {
    // The test keeps the registrations in place of the page, so that it can cancel them itself.
    let registrations: { cancel(): void }[] = [];
    const registerGeoQuery = (entries: typeof registrations) => {
      registrations = entries;
    };
    const { outcomes } = await call(geoFireQuery, { ...inGroup('live'), radius: 5 }, { registerGeoQuery });
    const put = (place: object) => call(geoFireSet, { keyLocation: 'car', groupName: 'live', ...place });
    // With a radius of 5 km, the first place is 0.3 km away. The second is about 2.2 km south and
    // 3.1 km east, together 3.9 km and still inside. The third is about 111 km away.
    const steps: [object, string][] = [
      [near, 'keyLocationEntered'],
      // Across a border between hashes: one move, no exit.
      [{ latitude: centre.latitude - 0.02, longitude: centre.longitude + 0.03 }, 'keyLocationMoved'],
      [far, 'keyLocationExited'],
    ];
    // The next move waits for the report of the last one. Moves in quick succession could fall
    // into one comparison and be reported as a single change.
    for (const [index, [place, outcome]] of steps.entries()) {
      await put(place);
      await until(() => expect(outcomes.map(([name]) => name)).toHaveLength(index + 1));
      expect(outcomes[index][0]).toBe(outcome);
    }
    for (const registration of registrations) registration.cancel();
    await put(near);
    // Three times the 50 ms that a query waits before it compares, so a report that still came
    // would be seen.
    await new Promise((resolve) => setTimeout(resolve, 150));
    expect(outcomes).toHaveLength(steps.length);
  });

  test('follows one point', async () => {
    const item = { itemKey: 'bus', groupName: 'one' };
    await call(geoFireSet, { keyLocation: 'bus', ...inGroup('one') });
    const { outcomes } = await call(geoFireListenItem, item, { registerGeoFireListener: () => {} });
    // The position at the start is reported as a move too, before anything has changed.
    await until(() => expect(outcomes).toMatchObject([['onItemMove', centre]]));
    await call(geoFireRemove, { keyLocation: 'bus', groupName: 'one' });
    await until(() => expect(outcomes.at(-1)).toEqual(['noItem']));
  });

  test.each([{}, { itemKey: 'a.b' }, { itemKey: 'a', groupName: 'b/c' }])(
    'finds no point to follow with %j',
    async (inputs) => {
      // Expected as soon as the call returns, and with no way to register a listener: unusable
      // names are answered without following anything.
      expect((await call(geoFireListenItem, inputs)).outcomes).toEqual([['noItem']]);
    },
  );

  test('tells that a point may not be read', async () => {
    // The connection stays signed out afterwards, so a test that needs the database must come
    // before this one.
    await firebase.auth().signOut();
    const { outcomes } = await call(
      geoFireListenItem,
      { itemKey: 'a' },
      { registerGeoFireListener: () => {} },
    );
    await until(() => expect(outcomes).toEqual([['noItem']]));
  });
});
