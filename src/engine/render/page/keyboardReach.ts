import { type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, Keyboard, TextInput, type View } from 'react-native';
import { lastPress } from '../../../components/atoms/accessibility';
import { CoveredContext } from '../contexts';
import { say } from './say';

/**
 * `aria-hidden` keeps the screen reader out of a covered box, but its field would keep the keyboard.
 * A layout effect, so that what covers it may ask for the keyboard right afterwards.
 */
export function useOutOfReach(_box: RefObject<View | null>, isOutOfReach: boolean) {
  useLayoutEffect(() => {
    if (isOutOfReach) Keyboard.dismiss();
  }, [isOutOfReach]);
}

/**
 * React Native tells a screen reader only of its own `Modal` that it has opened.
 * So a dialog takes the focus and says its texts, whenever it comes on top.
 */
export function useDialogFocus(dialog: RefObject<View | null>, title?: string, description?: string) {
  const isCovered = useContext(CoveredContext);
  const words = [title, description].filter(Boolean).join('\n');
  useLayoutEffect(() => {
    if (isCovered) return;
    moveScreenReader(dialog.current);
    return say(words);
  }, [dialog, isCovered, words]);
}

/** What covers a layer takes the screen reader from it. Afterwards it is back on the button that was pressed there. */
export function useFocusReturn(isOutOfReach: boolean) {
  const pressed = useRef<HostInstance>(undefined);
  useLayoutEffect(() => {
    if (isOutOfReach) return;
    lastPress.button = pressed.current;
    moveScreenReader(pressed.current);
    return () => {
      clearTimeout(nextMove);
      pressed.current = lastPress.button;
    };
  }, [isOutOfReach]);
}

/** A dialog fades in. While it is fully transparent, phones keep the screen reader out of it. */
const fadeMilliseconds = 100;
let nextMove: ReturnType<typeof setTimeout>;

function moveScreenReader(view?: HostInstance | null) {
  if (!view) return;
  clearTimeout(nextMove);
  nextMove = setTimeout(() => {
    // A field that has the keyboard has the screen reader too.
    const hasKeyboard = TextInput.State.currentlyFocusedInput()?.isConnected;
    if (view.isConnected && !hasKeyboard) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  }, fadeMilliseconds);
}
