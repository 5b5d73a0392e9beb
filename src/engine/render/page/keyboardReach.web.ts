import { type RefObject, useContext, useEffect, useLayoutEffect } from 'react';
import type { View } from 'react-native';
import { CoveredContext } from '../contexts';

const elementOf = (box: RefObject<View | null>) => box.current as unknown as HTMLElement | null;

/** `aria-hidden` alone leaves the Tab key free to walk into a covered box. */
export function useOutOfReach(box: RefObject<View | null>, isOutOfReach: boolean) {
  useLayoutEffect(() => {
    elementOf(box)?.toggleAttribute('inert', isOutOfReach);
  }, [box, isOutOfReach]);
}

/** A dialog takes the keyboard focus whenever it comes on top, and gives it back when it closes. */
export function useDialogFocus(dialog: RefObject<View | null>, _title?: string, _description?: string) {
  useLayoutEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    // What lies below can take the focus again only after this drawing.
    return () => void setTimeout(() => before?.focus());
  }, []);

  const isCovered = useContext(CoveredContext);
  useEffect(() => {
    if (!isCovered) elementOf(dialog)?.querySelector<HTMLElement>('input, [role="button"], button')?.focus();
  }, [dialog, isCovered]);
}

export function useFocusReturn(_isOutOfReach: boolean) {}
