/*
 * Checks that a keyboard type shared by the platforms passes through, that 'visible-password'
 * survives on Android only, and that a type the platform lacks, or none, gives 'default'.
 */
import { expect, test } from 'vitest';
import { getPlatformKeyboardType } from './keyboardTypes';

test.each([
  { type: 'email-address', platform: 'android', gives: 'email-address' },
  { type: 'visible-password', platform: 'android', gives: 'visible-password' },
  { type: 'visible-password', platform: 'ios', gives: 'default' },
  { type: 'url', platform: 'android', gives: 'default' },
  { type: undefined, platform: 'ios', gives: 'default' },
])('keyboard $type on $platform is $gives', ({ type, platform, gives }) => {
  expect(getPlatformKeyboardType(type, platform)).toBe(gives);
});
