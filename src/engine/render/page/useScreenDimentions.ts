/*
 * Starts with the screen's size at mount and, until unmount, renders its component again with each
 * new size that a change reports.
 */
import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';

/** The size of the whole screen, kept current. */
export function useScreenDimentions(): { width: number; height: number } {
  const [screen, setScreen] = useState(() => Dimensions.get('screen'));
  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', (event) => setScreen(event.screen));
    return () => subscription.remove();
  }, []);
  return screen;
}
