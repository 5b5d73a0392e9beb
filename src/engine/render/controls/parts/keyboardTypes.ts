import type { KeyboardTypeOptions } from 'react-native';
import { readOneOf } from './recordFields';

const everywhere = ['default', 'email-address', 'numeric', 'phone-pad', 'number-pad', 'decimal-pad'] as const;
const notOnAndroid = [
  'ascii-capable',
  'numbers-and-punctuation',
  'url',
  'name-phone-pad',
  'twitter',
  'web-search',
] as const;
const onlyOnAndroid = ['visible-password'] as const;

/** The keyboard that a field asks for, if this platform has it. */
export function getPlatformKeyboardType(type: unknown, platform: string): KeyboardTypeOptions {
  const known = [...everywhere, ...(platform === 'android' ? onlyOnAndroid : notOnAndroid)];
  return readOneOf(type, known) ?? 'default';
}

/** What the return key can say. Some are known to one platform only; the other shows its usual key. */
export const returnKeyTypes = [
  'done',
  'go',
  'next',
  'search',
  'send',
  'none',
  'previous',
  'default',
  'emergency-call',
  'google',
  'join',
  'route',
  'yahoo',
] as const;
