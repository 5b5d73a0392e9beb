import type { WebSocket } from 'ws';
import type { Store } from '../store';
import { isBranch, plain, type Tree } from '../tree';
import { type App, membersOf } from './members';

/** What a sender asks for; the message carries most of it on to the receiving app. */
export interface MessageRequest extends App {
  targetUserUid?: string;
  targetUserEmail?: string;
  sendToAll?: boolean;
  title: string;
  body: string;
  appProcessId: string;
  appProcessParams?: Record<string, Tree>;
  displayNotification: boolean;
  isOpenRemote?: boolean;
  androidVisibility?: string;
  largeIconUrl?: string;
  bigPictureUrl?: string;
  usesChronometer?: boolean;
  vibrate?: boolean;
}

const queueLength = 10;

/** Stands in for Cloud Messaging: each device keeps one connection open. */
export class Push {
  private readonly devices = new Map<string, WebSocket>();
  private count = 0;

  constructor(private readonly store: Store) {}

  /**
   * A device belongs to the member who registered last; nobody else gets messages on it. A real function
   * needn't look through the other members for that: this app deletes its token at each sign-out.
   */
  register(app: App, uid: string, token: string): void {
    const members = this.store.get(...membersOf(app));
    const others = isBranch(members) ? Object.keys(members) : [];
    this.store.write([
      ...others.map((id) => ({ path: [...membersOf(app), id, 'cloudMessagingTokens', token], value: null })),
      { path: [...membersOf(app), uid, 'cloudMessagingTokens', token], value: true },
    ]);
  }

  connect(token: string, socket: WebSocket): void {
    this.devices.set(token, socket);
    socket.on('close', () => {
      if (this.devices.get(token) === socket) this.devices.delete(token);
    });
    const waiting = this.store.get('waitingMessages', token);
    if (!isBranch(waiting)) return;
    for (const params of Object.values(waiting)) this.deliver(socket, String(params), true);
    this.store.set(['waitingMessages', token], null);
  }

  /** Gives the number of devices that get the message, now or once they are back. */
  send(request: MessageRequest, sender: string): number {
    const { targetUserUid, targetUserEmail, sendToAll, ...content } = request;
    const members = this.store.get(...membersOf(request));
    const receivers = Object.entries(isBranch(members) ? members : {}).filter(
      ([uid, member]) =>
        sendToAll ||
        uid === targetUserUid ||
        (targetUserEmail && isBranch(member) && member.email === targetUserEmail),
    );
    const tokens = receivers.flatMap(([, member]) => {
      const registered = isBranch(member) ? member.cloudMessagingTokens : null;
      return isBranch(registered) ? Object.keys(registered) : [];
    });
    const params = JSON.stringify(content);
    for (const token of tokens) {
      const socket = this.devices.get(token);
      if (socket && socket.readyState === socket.OPEN) this.deliver(socket, params, false);
      else this.keep(token, params);
    }
    const message = { ...request, sender, time: Date.now(), devices: tokens.length };
    this.store.set(['messages', `${Date.now()}-${String(this.count++).padStart(6, '0')}`], plain(message));
    return tokens.length;
  }

  /** Every message sent, also those for the other apps of the project. */
  sent(): Tree[] {
    const messages = this.store.get('messages');
    if (!isBranch(messages)) return [];
    return Object.keys(messages)
      .sort()
      .map((key) => messages[key]);
  }

  private deliver(socket: WebSocket, notificationParams: string, background: boolean): void {
    socket.send(JSON.stringify({ data: { notificationParams }, ...(background && { background }) }));
  }

  private keep(token: string, params: string): void {
    const waiting = this.store.get('waitingMessages', token);
    const texts = [...(isBranch(waiting) ? Object.values(waiting) : []), params].slice(-queueLength);
    this.store.set(['waitingMessages', token], plain({ ...texts }));
  }
}
