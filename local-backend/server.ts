/*
 * Brings up HTTP and WebSocket on one local port, over services that mostly share one store. A
 * request passes `replyTo`, which checks where it comes from, finds its route, lets a planned
 * fault strike and then calls the handler; what it returns or throws is turned into the response
 * in one place. WebSockets skip the routes: they go either to push or to the database.
 */
import http, { type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { WebSocketServer } from 'ws';
import { databaseRules } from '../rules/database';
import { Accounts } from './accounts/accounts';
import { Push } from './cloud/push';
import { Files } from './cloud/storage';
import { Database } from './database/database';
import { type RuleSet, Rules } from './database/rules';
import { serveDatabase } from './database/socket';
import { seed } from './demo';
import { Faults } from './faults';
import { bodyOf, corsHeaders, HttpError, isFromThisMachine, type Reply, type Request, send } from './http';
import { findRoute } from './routes';
import type { Services } from './services';
import { Store } from './store';

export interface Backend {
  /**
   * The port actually bound, which matters when 0 was asked for.
   */
  port: number;
  url: string;
  stop: () => Promise<void>;
}

interface Options {
  /** 0 takes any free port. */
  port: number;
  /** Without a folder everything stays in memory. */
  dataFolder?: string;
  /** In place of the project's own. */
  rules?: RuleSet;
  /**
   * Gets unexpected errors with their stack; an `HttpError` counts as a normal answer and is not
   * logged.
   */
  log?: (line: string) => void;
}

/** Starts every service that the app needs, on one port of this machine. */
export async function startBackend(options: Options): Promise<Backend> {
  const { port: wanted, dataFolder, rules = databaseRules, log } = options;
  // The port comes first: while another backend holds it, its data must not be touched.
  // Clients close their idle connections themselves. Closed from here, one could be lost under a new request.
  const server = http.createServer({ keepAliveTimeout: 0 });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(wanted, '127.0.0.1', resolve);
  });
  const { port } = server.address() as AddressInfo;
  const url = `http://127.0.0.1:${port}`;

  const store = new Store(dataFolder);
  const services: Services = {
    url,
    store,
    accounts: new Accounts(store),
    database: new Database(store, new Rules(rules)),
    files: new Files(store, dataFolder && path.join(dataFolder, 'files')),
    push: new Push(store),
    faults: new Faults(),
  };
  // A store that already holds `seeded` keeps its data, so a restart on the same folder does not
  // lay the demo data over it.
  if (store.get('seeded') === null) seed(store, services.accounts, url);

  // Nothing is awaited between the start of listening and this line, so no request can arrive
  // before its handler is attached.
  server.on('request', async (incoming, response) => {
    const reply = await replyTo(incoming, services).catch((error: Error): Reply => {
      if (error instanceof HttpError) return { status: error.status, body: error.body };
      log?.(`${incoming.method} ${incoming.url}: ${error.stack}`);
      return { status: 500, body: { error: { status: 'INTERNAL', message: 'INTERNAL' } } };
    });
    if (reply === 'none') incoming.socket.destroy();
    else send(response, { ...reply, headers: { ...corsHeaders(incoming), ...reply.headers } });
  });

  const sockets = new WebSocketServer({
    server,
    verifyClient: ({ req }: { req: IncomingMessage }) => isFromThisMachine(req),
  });
  sockets.on('connection', (socket, { url: target = '/', headers }) => {
    // A broken frame: without a listener it would end the process.
    socket.on('error', () => socket.terminate());
    const [pathname, search] = target.split('?');
    const device = new URLSearchParams(search).get('token');
    if (pathname === '/push' && device) services.push.connect(device, socket);
    else serveDatabase(socket, headers.host ?? '', services);
  });

  const stop = async () => {
    // Upgraded sockets are not covered by `closeAllConnections`, and `close` would wait for them.
    // The store is closed last, after the connections are gone.
    for (const socket of sockets.clients) socket.terminate();
    server.closeAllConnections();
    await new Promise((resolve) => server.close(resolve));
    store.close();
  };
  return { port, url, stop };
}

async function replyTo(incoming: IncomingMessage, services: Services): Promise<Reply | 'none'> {
  const { method = 'GET', headers } = incoming;
  if (!isFromThisMachine(incoming)) return { status: 403 };
  if (method === 'OPTIONS') return { status: 204 };

  const url = new URL(incoming.url ?? '/', services.url);
  const route = findRoute(method, url.pathname);
  if (!route) throw new HttpError(404, { error: `Nothing at ${method} ${url.pathname}` });
  const request: Request = { method, url, headers, body: await bodyOf(incoming), params: route.params };

  // An upload carries its file name in the query, the other routes in the last star:
  // `/p/us-central1/saveMemberData` gives `saveMemberData`.
  const name = route.fault === 'upload' ? url.searchParams.get('name') : route.params.at(-1);
  // A fault of the route's own kind goes first; the general `http` kind is asked only when there
  // is none, and is looked up by the path without its leading slash.
  const fault =
    (route.fault && services.faults.take(route.fault, name ?? '')) ??
    services.faults.take('http', url.pathname.slice(1));
  // A fault strikes before the handler: dropped and refused requests do not reach it, delayed and
  // held ones go on to it afterwards.
  if (fault?.mode === 'drop') return 'none';
  if (fault?.mode === 'delay') await setTimeout(fault.ms);
  if (fault?.mode === 'hold') await new Promise<void>((goOn) => services.faults.held.push(goOn));
  if (fault?.mode === 'refuse') {
    throw new HttpError(403, { error: { status: 'PERMISSION_DENIED', message: 'PERMISSION_DENIED' } });
  }
  return route.handle(request, services);
}
