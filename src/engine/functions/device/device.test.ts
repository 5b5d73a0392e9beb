/*
 * Runs the device steps against small fakes, so no real phone or browser is needed. Steps that
 * open another app go through `openOther`, which records the addresses; one table lists what must
 * be opened and another which failures must be reported. The remaining steps are built directly in
 * `answers` with the fake each row needs. `copied` is shared between tests: a row of `answers`
 * fills it and a later test reads it, so their order matters.
 */
import { expect, test } from 'vitest';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import { until } from '../../../../test/until';
import type { FunctionType } from '../contract';
import type { Device } from '../device';
import { avoidSuspension } from './avoidSuspension';
import { copyClipboard } from './copyClipboard';
import { getConnectionType } from './getConnectionType';
import { getDeviceInfo } from './getDeviceInfo';
import { getLocation } from './getLocation';
import { makeCall } from './makeCall';
import { openCalendar } from './openCalendar';
import { openGeoMap } from './openGeoMap';
import { openURL } from './openURL';
import { openWhatsApp } from './openWhatsApp';
import { share } from './share';
import { vibration } from './vibration';

type Platform = Device['platformOS'];

/**
 * Stands for a system call that fails; being async, it rejects and doesn't throw at once.
 */
const refuse = async () => {
  throw new Error('Nothing there');
};

/** Steps that hand the user over to another app, with the addresses that the system was asked to open. */
async function openOther(
  build: (device: Pick<Device, 'links' | 'platformOS'>) => FunctionType,
  {
    on = 'android',
    canOpen = true,
    ...inputs
  }: Record<string, unknown> & { on?: Platform; canOpen?: boolean },
) {
  const opened: string[] = [];
  const open = async (url: string) => {
    // Refuses before recording, so `opened` holds only addresses that were really opened.
    if (!canOpen) return refuse();
    opened.push(url);
  };
  const answer = await callStep(build({ links: { open, openSettings: refuse }, platformOS: on }), inputs);
  return { ...answer, opened };
}

/**
 * Each row gives a builder, its inputs and the one address expected. For calls, spaces and a
 * second number after a slash are dropped, as is "(ext. 102)", but ",,102" stays;
 * '**21*5512345678#' loses its stars and hash. For WhatsApp only the digits of the number remain,
 * so '&text=x' can't add a parameter, and the message is percent-encoded: '&' becomes %26 and '#'
 * becomes %23. `on` picks the platform, 'android' if absent, and with it the address scheme.
 */
const opened: [FunctionType | unknown, Record<string, unknown> & { on?: Platform }, string][] = [
  [makeCall, { phoneNumber: '+52 (55) 1234-5678' }, 'tel:+52(55)1234-5678'],
  [makeCall, { phoneNumber: '5512345678', on: 'web' }, 'tel:5512345678'],
  [makeCall, { phoneNumber: 5512345678 }, 'tel:5512345678'],
  [makeCall, { phoneNumber: '5512345678', on: 'ios' }, 'telprompt:5512345678'],
  [makeCall, { phoneNumber: '5512345678,,102' }, 'tel:5512345678,,102'],
  [makeCall, { phoneNumber: '55 1234 5678 / 55 8765 4321' }, 'tel:5512345678'],
  [makeCall, { phoneNumber: 'Tel. 55 1234 5678 (ext. 102)' }, 'tel:5512345678'],
  // As it is copied from a phone's contacts: with marks of direction and a hyphen that doesn't break.
  [makeCall, { phoneNumber: '\u202a+52 55 1234\u20115678\u202c' }, 'tel:+52551234-5678'],
  // Dialled, this would forward all calls of the phone.
  [makeCall, { phoneNumber: '**21*5512345678#' }, 'tel:215512345678'],
  [
    openWhatsApp,
    { number: '+52 55 1234', message: '¿Tú & yo #1?' },
    'whatsapp://send?text=%C2%BFT%C3%BA%20%26%20yo%20%231%3F&phone=52551234',
  ],
  [openWhatsApp, { number: '52551234&text=x', message: undefined }, 'whatsapp://send?text=&phone=52551234'],
  [openWhatsApp, { number: '52551234', message: 'Hola', on: 'web' }, 'https://wa.me/52551234?text=Hola'],
  [
    openGeoMap,
    { latitude: '-12.05', longitude: -77.04 },
    'https://maps.google.com/maps?daddr=-12.05,-77.04()',
  ],
  [openGeoMap, { latitude: 19, longitude: -99, on: 'ios' }, 'maps:?daddr=@19,-99'],
  [openCalendar, { on: 'ios' }, 'calshow:'],
];

test.each(opened)('%o with %j opens %s', async (build, inputs, address) => {
  // The table holds the builders as unknown; the cast gives them one call shape. Comparing the
  // whole list also proves that nothing else was opened.
  expect((await openOther(build as typeof makeCall, inputs)).opened).toEqual([address]);
});

/**
 * The messages differ by step: `makeCall` and `openWhatsApp` report a refusal as 'Error: Nothing
 * there', `openGeoMap` as the bare message, and `openCalendar` with no message at all. A latitude
 * with a decimal comma, '12,5', is refused.
 */
const failures: [unknown, Record<string, unknown> & { on?: Platform; canOpen?: boolean }, Outcome][] = [
  [makeCall, { phoneNumber: '' }, ['onError', 'Number is missing']],
  [makeCall, { phoneNumber: 'none' }, ['onError', 'Number is missing']],
  [makeCall, { phoneNumber: '55', canOpen: false }, ['onError', 'Error: Nothing there']],
  [openWhatsApp, { number: null }, ['onError', 'Number is missing']],
  [openWhatsApp, { number: '55', canOpen: false }, ['onError', 'Error: Nothing there']],
  [
    openGeoMap,
    { latitude: '12,5', longitude: 1 },
    ['onError', 'Latitude value should be a number or a string'],
  ],
  [openGeoMap, { latitude: 1 }, ['onError', 'Longitude value should be a number or a string']],
  [openGeoMap, { latitude: 1, longitude: 1, canOpen: false }, ['onError', 'Nothing there']],
  [openCalendar, { canOpen: false }, ['errorProcess']],
  // Browsers have no calendar app: nothing opened is no success.
  [openCalendar, { on: 'web' }, ['errorProcess']],
];

test.each(failures)('%o with %j reports %j', async (build, inputs, outcome) => {
  const answer = await openOther(build as typeof makeCall, inputs);
  expect(answer).toMatchObject({ outcomes: [outcome], opened: [] });
});

test('openURL goes on at once and tells when an address cannot be opened', async () => {
  const wrong = await callStep(openURL({ open: refuse }), { url: 5 });
  expect(wrong.alerts).toEqual([['Error', 'The url to open should be an string']]);
  const { alerts } = await callStep(openURL({ open: refuse }), { url: 'nobody:opens-this' });
  // The refusal arrives after the step has returned, so the alert is waited for. The wrong type
  // above is already reported by the time its call ends.
  await until(() => expect(alerts).toEqual([['Error', "The supplied url can't be open"]]));
});

const copied: string[] = [];
/**
 * `push` gives the new length; `void` drops it, so the fake resolves to nothing.
 */
const copy = async (text: string) => void copied.push(text);
const position = { latitude: 19.4, longitude: -99.1 };
/**
 * 'batteryLevel' finds `getBatteryLevel`. With a false `status`, the result of `function` is
 * reported as the error, as in 'not here'; `getBrand` covers a getter that rejects.
 */
const getters = {
  getBatteryLevel: { status: () => true, function: async () => 0.5 },
  getCarrier: { status: () => false, function: () => 'not here' },
  getBrand: { status: () => true, function: refuse },
};

/**
 * An empty list of outcomes means that the step must stay silent: for a link that was shared, a
 * connection of kind 'other', or 'toString', a name that objects merely inherit. In the last row
 * `activate` would refuse, so `onSuccess` proves that `deactivate` was called.
 */
const answers: [string, FunctionType, Record<string, unknown>, Outcome[]][] = [
  ['copies 0', copyClipboard({ copy }), { value: 0 }, [['onSucess']]],
  ['copies no NaN', copyClipboard({ copy }), { value: Number.NaN }, [['onError', 'Invalid value']]],
  [
    'a clipboard that refuses',
    copyClipboard({ copy: refuse }),
    { value: 'x' },
    [['onError', new Error('Nothing there')]],
  ],
  [
    'a position',
    getLocation({ getPosition: async () => position }),
    { desiredAccuracy: '' },
    [['geoSuccess', position]],
  ],
  [
    'an unknown accuracy',
    getLocation({ getPosition: async () => position }),
    { desiredAccuracy: 'high' },
    [['geoError', 'Invalid desiredAccuracy: high']],
  ],
  ['no position', getLocation({ getPosition: refuse }), {}, [['geoError', 'Nothing there']]],
  ['a device value', getDeviceInfo({ getters }), { propName: 'batteryLevel' }, [['onComputed', 0.5]]],
  ['a missing device value', getDeviceInfo({ getters }), { propName: 'carrier' }, [['onError', 'not here']]],
  [
    'a device value that fails',
    getDeviceInfo({ getters }),
    { propName: 'brand' },
    [['onError', 'Error: Nothing there']],
  ],
  ['an unknown device value', getDeviceInfo({ getters }), { propName: 'toString' }, []],
  ['a cable', getConnectionType({ getConnection: async () => 'other' }), {}, []],
  ['mobile data', getConnectionType({ getConnection: async () => 'data' }), {}, [['data']]],
  ['a shared link', share({ share: async () => 'shared' }), { url: 'https://example.com' }, []],
  [
    'a closed share sheet',
    share({ share: async () => 'dismissed' }),
    { url: 'https://example.com' },
    [['shareWasCancel']],
  ],
  ['no share sheet', share({ share: refuse }), { url: 'https://example.com' }, [['shareWasCancel']]],
  [
    'sleep allowed again',
    avoidSuspension({ activate: refuse, deactivate: async () => {} }),
    {},
    [['onSuccess']],
  ],
];

test.each(answers)('%s', async (_, type, inputs, outcomes) => {
  expect((await callStep(type, inputs)).outcomes).toEqual(outcomes);
});

// Needs the rows above to have run first: 'copies 0' adds the one entry, and the NaN row must add
// none. Run alone, this test finds an empty list.
test('the clipboard holds what was copied', () => expect(copied).toEqual(['0']));

// The fake share would answer 'shared', which reports nothing, so `shareWasCancel` here comes from
// the refused address. The alert texts are compared letter by letter, 'ulr' included.
test('a wrong time or address is shown to the user', async () => {
  const time = await callStep(vibration({ vibrate: () => {} }), { vibrationTime: '1.5' });
  const address = await callStep(share({ share: async () => 'shared' }), { url: 7 });
  expect([time.alerts, address.alerts, address.outcomes]).toEqual([
    [['Invalid vibration time', '1.5']],
    [['Invalid ulr', '7']],
    [['shareWasCancel']],
  ]);
});
