import { setTimeout } from 'node:timers/promises';
import { WebSocket } from 'ws';

/** The services that the local backend plays, and where it has each. The first is its own address in a bundle. */
const foldersByHost: Record<string, string> = {
  '127.0.0.1:9000': '',
  'maps.googleapis.com': '',
  'places.googleapis.com': '',
  'firebasestorage.googleapis.com': '',
  'identitytoolkit.googleapis.com': '/identitytoolkit.googleapis.com',
  'securetoken.googleapis.com': '/securetoken.googleapis.com',
  'us-central1-demo-tarvelio.cloudfunctions.net': '/demo-tarvelio/us-central1',
};
/** Nothing listens there. */
const nobody = 'http://127.0.0.1:1';
/** An answer that takes longer, in real time, is one that a test holds back: the phone's time goes on without it. */
const patienceMs = 5000;

/** The phone's connection. It reaches this machine only, and knows whether an answer is still to come. */
export class Network {
  private readonly awaited = new Set<Promise<unknown>>();
  private readonly sockets = new Set<WebSocket>();
  private isCut = false;
  /** As the phone calls what it is connected to. */
  type: 'wifi' | 'cellular' | 'none' = 'wifi';
  /** The phone tells the app. */
  onNewType = () => {};

  constructor(
    private readonly backendUrl: string,
    private readonly report: (fault: string) => void,
  ) {}

  async request(url: string, init: RequestInit) {
    const response = await fetch(this.route(url), init);
    const bytes = Buffer.from(await response.arrayBuffer());
    return { status: response.status, headers: Object.fromEntries(response.headers), bytes };
  }

  connect(url: string, headers: Record<string, string> = {}): WebSocket {
    const socket = new WebSocket(this.route(url), { headers });
    this.sockets.add(socket);
    socket.once('close', () => this.sockets.delete(socket));
    this.expect(nextEvent(socket, 'open'));
    return socket;
  }

  /** Holds the phone's time until this work is done. */
  expect(work: Promise<unknown>): void {
    const done = Promise.race([work.catch(() => {}), setTimeout(patienceMs, undefined, { ref: false })]);
    this.awaited.add(done);
    void done.then(() => this.awaited.delete(done));
  }

  /** Resolves once all that is on its way has arrived: the answer to a ping comes after whatever was sent before. */
  async quiet(): Promise<void> {
    await Promise.all(this.awaited);
    const open = [...this.sockets].filter(({ readyState }) => readyState === WebSocket.OPEN);
    for (const socket of open) socket.ping();
    await Promise.all(open.map((socket) => nextEvent(socket, 'pong')));
  }

  /** The open lines are dead from now on, and nobody is told. New ones work. */
  loseLines(): void {
    for (const socket of this.sockets) {
      socket.removeAllListeners('message');
      socket.send = () => {};
    }
  }

  /** No signal: the open lines end, and whatever is tried fails at once. */
  cut(): void {
    this.cutBehindRouter();
    this.comeTo('none');
  }

  /** The same, but the phone keeps its network. So it has nothing to tell, also when the internet is back. */
  cutBehindRouter(): void {
    this.isCut = true;
    this.close();
  }

  restore(): void {
    this.isCut = false;
    this.comeTo('wifi');
  }

  /** Out of the house: the open lines die with the Wi-Fi. */
  leaveWifi(): void {
    this.loseLines();
    this.comeTo('cellular');
  }

  private comeTo(type: Network['type']): void {
    if (type === this.type) return;
    this.type = type;
    this.onNewType();
  }

  close(): void {
    for (const socket of this.sockets) socket.terminate();
  }

  /** Each test has a backend of its own, on any free port. The phone is led there as `adb reverse` would do it. */
  private route(address: string): URL {
    if (this.isCut) return new URL(nobody);
    const url = new URL(address);
    const folder = foldersByHost[url.host];
    if (folder !== undefined) return new URL(folder + url.pathname + url.search, this.backendUrl);
    if (url.hostname === '127.0.0.1') return url;
    this.report(`A request left this machine: ${address}`);
    throw new Error('Network request failed');
  }
}

/** The event, or the socket's end. */
const nextEvent = (socket: WebSocket, event: 'open' | 'pong') =>
  new Promise<void>((resolve) => {
    const done = () => {
      socket.off(event, done).off('close', done);
      resolve();
    };
    socket.on(event, done).on('close', done);
  });
