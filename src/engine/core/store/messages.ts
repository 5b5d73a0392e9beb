import { afterTimeInFront } from '../../../platform/timeLimits';
import type { AlertButton, PlatformAlert } from '../processor/processorTypes';
import type { AppStore } from './store';

/** Alerts and toasts. They stand beside the app's state: some come before there is an app, or as it goes. */

export interface Alert {
  key: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
}

interface ToastOptions {
  duration?: 'short' | 'long';
  position?: 'top' | 'center' | 'bottom';
}

export type ShowToast = (message: string, options?: ToastOptions) => void;

export interface Toast extends Required<ToastOptions> {
  key: number;
  message: string;
}

export interface Messages {
  /** Oldest first; the last one is on top and the only one that can be answered. */
  alerts: Alert[];
  toast?: Toast;
}

type MessageAction =
  | { type: 'SHOW_ALERT'; payload: Alert }
  | { type: 'SHOW_TOAST'; payload: Toast }
  | { type: 'CLOSE_MESSAGE'; payload: number };

const toastMilliseconds = { short: 2500, long: 4500 };

export function reduceMessages(state: Messages = { alerts: [] }, action?: MessageAction): Messages {
  switch (action?.type) {
    case 'SHOW_ALERT':
      return repeats(action.payload, state.alerts)
        ? state
        : { ...state, alerts: [...state.alerts, action.payload] };
    case 'SHOW_TOAST':
      return { ...state, toast: action.payload };
    case 'CLOSE_MESSAGE':
      return {
        alerts: state.alerts.filter(({ key }) => key !== action.payload),
        toast: state.toast?.key === action.payload ? undefined : state.toast,
      };
    default:
      return state;
  }
}

/** The same message twice would only have to be closed twice: two steps may have failed for one reason. */
const repeats = ({ title, message, buttons }: Alert, open: Alert[]) =>
  buttons.every(({ onPress }) => !onPress) &&
  open.some((alert) => alert.title === title && alert.message === message);

const closeMessage = (key: number) => ({ type: 'CLOSE_MESSAGE', payload: key }) as const;

/** How steps and the start-up tell the user something. A new toast takes the place of the one shown. */
export function buildMessenger({ dispatch }: AppStore): { alert: PlatformAlert; showToast: ShowToast } {
  let lastKey = 0;
  return {
    alert(title, message, given = [], until) {
      const key = ++lastKey;
      const buttons = given.length > 0 ? given : [{ text: 'Ok' }];
      dispatch<MessageAction>({ type: 'SHOW_ALERT', payload: { key, title, message, buttons } });
      const close = () => dispatch(closeMessage(key));
      until?.then(close, close);
    },
    showToast(message, { duration = 'short', position = 'bottom' } = {}) {
      const key = ++lastKey;
      dispatch<MessageAction>({ type: 'SHOW_TOAST', payload: { key, message, duration, position } });
      afterTimeInFront(toastMilliseconds[duration], () => dispatch(closeMessage(key)));
    },
  };
}

/** Closes the alert, then runs its button: what the button opens must not be closed again. */
export function answerAlert(dispatch: (action: MessageAction) => void, key: number, button?: AlertButton) {
  dispatch(closeMessage(key));
  button?.onPress?.();
}
