import { type RefObject, useEffect } from 'react';
import type { TextInput } from 'react-native';

/**
 * Gives the field the keyboard each time `isFocused` turns true. While it stays
 * true, a user who has left the field isn't called back.
 */
export function useFocusCommand(field: RefObject<TextInput | null>, isFocused?: boolean): void {
  const shouldFocus = Boolean(isFocused);
  useEffect(() => {
    if (shouldFocus) field.current?.focus();
  }, [field, shouldFocus]);
}
