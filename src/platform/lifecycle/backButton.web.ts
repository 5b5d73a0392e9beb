import type { BackButton } from '../contracts';

const handlers: (() => boolean)[] = [];
const press = () => handlers.findLast((handler) => handler());

function pressEscape({ key }: KeyboardEvent) {
  if (key !== 'Escape') return;
  const field = document.activeElement;
  // As on a phone, the first press only ends the typing.
  if (field instanceof HTMLElement && field.matches('textarea, input:not([type="checkbox"])')) field.blur();
  else press();
}

/** The app stands on a second entry of the history, so that "back" arrives at the first and doesn't leave. */
const ownEntry = 'app';

function pressBrowserBack({ state }: PopStateEvent) {
  if (state === ownEntry) return;
  // Not a new entry: browsers skip those that a page adds without having been touched since.
  history.forward();
  press();
}

/** The browser's back button and the Escape key stand in for the phone's button. */
export const backButton = {
  onPress: (handler) => {
    if (history.state !== ownEntry) history.pushState(ownEntry, '');
    // A listener that is there already isn't added again.
    window.addEventListener('popstate', pressBrowserBack);
    // Fields keep their keys to themselves, so this one listens first.
    document.addEventListener('keydown', pressEscape, true);
    handlers.push(handler);
    return () => {
      const index = handlers.indexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
} satisfies BackButton;
