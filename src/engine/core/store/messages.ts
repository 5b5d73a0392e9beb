import { useSyncExternalStore } from 'react';
import type { AlertButton, PlatformAlert } from '../../core/processor/processorTypes';

/** Alerts and toasts wait here until the screen shows them; steps may call these at any moment. */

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

export interface Toast extends Required<ToastOptions> {
  key: number;
  message: string;
}

interface Messages {
  /** Oldest first; the last one is on top and the only one that can be answered. */
  alerts: Alert[];
  toast?: Toast;
}

const toastMilliseconds = { short: 2500, long: 4500 };

let messages: Messages = { alerts: [] };
let lastKey = 0;
let toastTimer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function change(next: Messages) {
  messages = next;
  for (const listener of listeners) listener();
}

export const getMessages = () => messages;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const useMessages = () => useSyncExternalStore(subscribe, getMessages, getMessages);

/** The same message twice would only have to be closed twice: two steps may have failed for one reason. */
const isOpen = (title: string, message?: string) =>
  messages.alerts.some((alert) => alert.title === title && alert.message === message);

export const showAlert: PlatformAlert = (title, message, buttons = []) => {
  if (buttons.every(({ onPress }) => !onPress) && isOpen(title, message)) return;
  lastKey += 1;
  const alert = { key: lastKey, title, message, buttons: buttons.length > 0 ? buttons : [{ text: 'Ok' }] };
  change({ ...messages, alerts: [...messages.alerts, alert] });
};

/** Closes the alert, then runs its button: what the button opens must not be closed again. */
export function answerAlert(key: number, button?: AlertButton) {
  change({ ...messages, alerts: messages.alerts.filter((alert) => alert.key !== key) });
  button?.onPress?.();
}

/** A new toast takes the place of the one shown. */
export function showToast(message: string, { duration = 'short', position = 'bottom' }: ToastOptions = {}) {
  clearTimeout(toastTimer);
  lastKey += 1;
  change({ ...messages, toast: { key: lastKey, message, duration, position } });
  toastTimer = setTimeout(() => change({ ...messages, toast: undefined }), toastMilliseconds[duration]);
}

/** Closes the alert on top without running any of its buttons; tells whether there was one. */
export function dismissTopMessage(): boolean {
  const top = messages.alerts.at(-1);
  if (top) answerAlert(top.key);
  return top !== undefined;
}
