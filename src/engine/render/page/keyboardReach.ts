import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On the phone `aria-hidden` keeps everybody out of a covered box. See the browser's variant. */
export function useOutOfReach(_box: RefObject<View | null>, _isOutOfReach: boolean) {}

/** On the phone a layer that is modal to the screen reader takes the focus by itself. */
export function useDialogFocus(_dialog: RefObject<View | null>) {}
