/*
 * Hands presses of Android's back button to a handler until the returned function is called; a
 * handler that returns true ends the press there.
 */
import { BackHandler } from 'react-native';
import type { BackButton } from '../contracts';

export const backButton = {
  onPress: (handler) => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
} satisfies BackButton;
