/*
 * Keeps a stack of handlers and listens for the key only while there are some.
 */
import type { BackButton } from './contracts';

const handlers: (() => boolean)[] = [];

const press = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  // findLast stops at the first handler that returns true, so older ones don't see that press.
  handlers.findLast((handler) => handler());
};

/** The Escape key stands in for the phone's button. */
export const backButton = {
  onPress: (handler) => {
    if (handlers.length === 0) document.addEventListener('keydown', press);
    handlers.push(handler);
    return () => {
      const index = handlers.indexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
      if (handlers.length === 0) document.removeEventListener('keydown', press);
    };
  },
} satisfies BackButton;
