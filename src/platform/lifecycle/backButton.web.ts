import type { BackButton } from '../contracts';

const handlers: (() => boolean)[] = [];

const press = ({ key }: KeyboardEvent) => {
  if (key !== 'Escape') return;
  const field = document.activeElement;
  // As on a phone, the first press only ends the typing.
  if (field instanceof HTMLElement && field.matches('textarea, input:not([type="checkbox"])')) field.blur();
  else handlers.findLast((handler) => handler());
};

/** The Escape key stands in for the phone's button. Fields keep their keys to themselves, so it listens first. */
export const backButton = {
  onPress: (handler) => {
    if (handlers.length === 0) document.addEventListener('keydown', press, true);
    handlers.push(handler);
    return () => {
      const index = handlers.indexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
      if (handlers.length === 0) document.removeEventListener('keydown', press, true);
    };
  },
} satisfies BackButton;
