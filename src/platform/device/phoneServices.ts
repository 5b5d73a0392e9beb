/*
 * Gathers four phone services in one object; the bundler picks share and sms by file ending.
 */
import { Keyboard, Vibration } from 'react-native';
import type { PhoneServices } from '../contracts';
import { share } from './share';
import { listenForSms } from './sms';

export const phoneServices = {
  listenForSms,
  share,
  vibrate: (pattern) => Vibration.vibrate(pattern),
  dismissKeyboard: () => Keyboard.dismiss(),
} satisfies PhoneServices;
