import type { KeyboardTypeOptions } from 'react-native';

const everywhere = ['default', 'email-address', 'numeric', 'phone-pad', 'number-pad', 'decimal-pad'];
const notOnAndroid = [
  'ascii-capable',
  'numbers-and-punctuation',
  'url',
  'name-phone-pad',
  'twitter',
  'web-search',
];
const onlyOnAndroid = ['visible-password'];

/** The keyboard that a field asks for, if this platform has it. */
export function getPlatformKeyboardType(type: unknown, platform: string): KeyboardTypeOptions {
  const known = [...everywhere, ...(platform === 'android' ? onlyOnAndroid : notOnAndroid)];
  return known.includes(type as string) ? (type as KeyboardTypeOptions) : 'default';
}
