/*
 * Taps one faulty button of `faultyApp.tsx` per case and expects the phone to have noted just the
 * matching fault. The first string of each row is also the button's label, so it must equal a key
 * of `mistakes` there.
 */
import { expect, test } from 'vitest';
import { startPhone } from './start';

test.each([
  ['a bare text', /text outside <Text>: "Hola"/],
  ['a length with a unit', /Refused style width: "10px"/],
  ['a size that is no number', /Refused style fontSize: NaN/],
  ['a font that was never loaded', /system's font stands in for "Unknown"/],
  ["a browser's API", /Uncaught.*localStorage is not defined/],
  ['a built-in that Hermes lacks', /Uncaught.*toSorted is not a function/],
  ['a method that is not played', /Nothing plays ExpoClipboard.getStringAsync/],
  ['an error in a timer', /Uncaught: SyntaxError/],
  ['a rejection that nobody handles', /Unhandled rejection: Error: Refused/],
  ['a warning', /Logged: Careful/],
  ['a request to the outside', /left this machine/],
])('the phone notices %s', async (mistake, fault) => {
  const { phone } = await startPhone({
    bundle: { entry: 'test/phone/faultyApp.tsx' },
    expectedFaults: [fault],
  });
  await phone.tap(mistake);
  // The whole list is compared, so a second, different fault fails the case too.
  expect([...phone.device.faults]).toEqual([expect.stringMatching(fault)]);
});
