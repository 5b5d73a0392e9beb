import { type RefObject, useLayoutEffect } from 'react';
import { Keyboard, type View } from 'react-native';

/**
 * `aria-hidden` keeps the screen reader out of a covered box, but its field would keep the keyboard.
 * A layout effect, so that what covers it may ask for the keyboard right afterwards.
 */
export function useOutOfReach(_box: RefObject<View | null>, isOutOfReach: boolean) {
  useLayoutEffect(() => {
    if (isOutOfReach) Keyboard.dismiss();
  }, [isOutOfReach]);
}

/** On the phone a layer that is modal to the screen reader takes the focus by itself. */
export function useDialogFocus(_dialog: RefObject<View | null>) {}
