import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

const elementOf = (box: RefObject<View | null>) => box.current as unknown as HTMLElement | null;

/** `aria-hidden` alone leaves the Tab key free to walk into a covered box. */
export function useOutOfReach(box: RefObject<View | null>, isOutOfReach: boolean) {
  useLayoutEffect(() => {
    elementOf(box)?.toggleAttribute('inert', isOutOfReach);
  }, [box, isOutOfReach]);
}

/** A dialog takes the keyboard focus while it is open and then gives it back. */
export function useDialogFocus(dialog: RefObject<View | null>) {
  useLayoutEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    elementOf(dialog)?.querySelector<HTMLElement>('input, [role="button"], button')?.focus();
    // What lies below can take the focus again only after this drawing.
    return () => void setTimeout(() => before?.focus());
  }, [dialog]);
}
