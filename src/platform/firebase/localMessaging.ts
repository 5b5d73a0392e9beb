/*
 * Receives push messages over a WebSocket whose address carries the device's token. The stored
 * token is read once, at the start, and `getToken`, `deleteToken` and `onMessage` wait for that
 * before they use the token or the line. `open` and `close` share `socket`, which holds the
 * current line and is empty while there is none.
 */
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import type { KeyValueStore, MessagingService, PushMessage } from '../contracts';
import { timeLimits } from '../timeLimits';

interface LocalMessaging {
  backendUrl: string;
  /** Keeps the token: a device that comes back gets the messages sent meanwhile. */
  storage: KeyValueStore;
  isInBackground: () => boolean;
}

const tokenKey = 'pushToken';

/** Stands in for Cloud Messaging: one connection to the local backend, kept open while the device has a token. */
export function connectLocalMessaging({
  backendUrl,
  storage,
  isInBackground,
}: LocalMessaging): MessagingService & { close(): void } {
  const listeners = new Set<(message: PushMessage) => void>();
  let handleInBackground: ((message: PushMessage) => Promise<void>) | undefined;
  let socket: WebSocket | undefined;
  let token: string | null = null;
  const restored = storage.get(tokenKey).then(
    (stored) => {
      token = stored;
    },
    () => {
      // A token that can't be read is replaced by a new one.
    },
  );

  const receive = ({ data }: MessageEvent<string>) => {
    const { background, ...message }: PushMessage & { background?: boolean } = JSON.parse(data);
    // The sender's mark or the app's own state makes it a background message; without a handler
    // such a message is dropped, and the listeners don't get it.
    if (background || isInBackground()) handleInBackground?.(message);
    else for (const listener of listeners) listener(message);
  };

  const open = () => {
    // A line that is still connecting counts too, so repeated calls never open a second one.
    if (!token || socket) return;
    const opened = new WebSocket(`${backendUrl.replace(/^http/, 'ws')}/push?token=${token}`);
    opened.onmessage = receive;
    opened.onclose = () => {
      if (socket !== opened) return;
      socket = undefined;
      setTimeout(open, timeLimits.reconnect);
    };
    socket = opened;
  };

  const close = () => {
    const closed = socket;
    // Emptied before the line closes: `onclose` then finds that the line is no longer the current
    // one and doesn't reconnect.
    socket = undefined;
    closed?.close();
  };

  return {
    requestPermission: async () => true,
    hasPermission: async () => true,
    registerDevice: async () => {},
    getToken: async () => {
      await restored;
      token ??= bytesToHex(randomBytes(16));
      open();
      await storage.set(tokenKey, token);
      return token;
    },
    deleteToken: async () => {
      await restored;
      // Gone before the line closes, so a reconnection that is already due finds no token and
      // opens nothing.
      token = null;
      close();
      await storage.remove(tokenKey);
    },
    onMessage: (listener) => {
      listeners.add(listener);
      void restored.then(open);
      return () => listeners.delete(listener);
    },
    setBackgroundMessageHandler: (handler) => {
      handleInBackground = handler;
    },
    close,
  };
}
