import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import type { Fault } from '../faults';
import { entryOf } from '../http';
import type { Services } from '../services';
import { isBranch, type Path, pathOf, startsWith, type Tree } from '../tree';
import { hashOf, PermissionDenied } from './database';
import type { Query } from './query';
import type { Auth } from './rules';

/**
 * A message is about the line (`t` is "c") or about data ("d"). A request has a number `r`, an action `a` and this
 * body `b`: path, query and its tag, data, and the hash of what the client takes to be stored.
 */
interface Body {
  p: string;
  q?: Query;
  t?: number;
  d?: unknown;
  h?: string;
  cred?: string;
}

interface Listen {
  path: Path;
  query?: Query;
  tag?: number;
  /** What a query last selected, to send it again only when it has changed. */
  sent?: string;
}

type Answer = { s: string; d?: unknown };

/** The paths of all the plain values that a write holds. */
const leavesOf = (path: string, value: Tree): string[] =>
  isBranch(value) ? Object.entries(value).flatMap(([key, one]) => leavesOf(`${path}/${key}`, one)) : [path];

/** Speaks the protocol of the official database client on one connection. */
export function serveDatabase(
  socket: WebSocket,
  host: string,
  { database, faults, accounts }: Services,
): void {
  let auth: Auth = null;
  let listens: Listen[] = [];

  const send = (message: object) => socket.readyState === socket.OPEN && socket.send(JSON.stringify(message));
  const control = (t: string, d: unknown) => send({ t: 'c', d: { t, d } });
  const sendData = (path: Path, data: Tree, tag?: number) =>
    send({ t: 'd', d: { a: 'd', b: { p: path.join('/'), d: data, t: tag } } });

  const sendChanges = (place: Path, paths: Path[]) => {
    const changes = paths.map((path) => [path.slice(place.length).join('/'), database.read('owner', path)]);
    send({ t: 'd', d: { a: 'm', b: { p: place.join('/'), d: Object.fromEntries(changes) } } });
  };

  const sendSelection = (listen: Listen) => {
    const selection = database.read('owner', listen.path, listen.query);
    const text = JSON.stringify(selection);
    if (listen.query && text === listen.sent) return;
    if (listen.query) listen.sent = text;
    sendData(listen.path, selection, listen.tag);
  };

  /** A right can end while its read goes on: with the session, or as the data changes. */
  const endForbiddenListens = () => {
    listens = listens.filter(({ path, query }) => {
      if (database.canRead(auth, path, query)) return true;
      send({ t: 'd', d: { a: 'c', b: { p: path.join('/'), q: query && [query] } } });
      return false;
    });
  };

  const stopListening = database.onWrite((paths) => {
    endForbiddenListens();
    for (const listen of listens) {
      const inside = paths.filter((path) => startsWith(path, listen.path));
      const isAround = paths.some((path) => startsWith(listen.path, path));
      if (isAround || (listen.query && inside.length > 0)) sendSelection(listen);
      // One message for one write: nobody sees a record that is only half changed.
      else if (inside.length > 0) sendChanges(listen.path, inside);
    }
  });

  const signIn = (next: Auth) => {
    auth = next;
    endForbiddenListens();
  };

  /** s tells the client's version, g reads once, q reads on until n, p sets, m changes several places at once. */
  const actions: Record<string, (body: Body) => Answer> = {
    s: () => ({ s: 'ok' }),
    auth: ({ cred = '' }) => {
      const next = accounts.authOf(cred);
      if (!next) return { s: 'invalid_token', d: 'Invalid token' };
      signIn(next);
      return { s: 'ok', d: {} };
    },
    unauth: () => {
      signIn(null);
      return { s: 'ok' };
    },
    g: ({ p, q }) => ({ s: 'ok', d: database.read(auth, pathOf(p), q) }),
    q: (body) => {
      const listen: Listen = { path: pathOf(body.p), query: body.q, tag: body.t };
      database.read(auth, listen.path, listen.query);
      listens.push(listen);
      sendSelection(listen);
      const index = body.q?.i;
      return { s: 'ok', d: index && !database.rules.hasIndex(listen.path, index) ? { w: ['no_index'] } : {} };
    },
    n: ({ p, t }) => {
      const place = pathOf(p).join('/');
      listens = listens.filter(({ path, tag }) => tag !== t || path.join('/') !== place);
      return { s: 'ok' };
    },
    p: ({ p, d, h }) => {
      const path = pathOf(p);
      if (h !== undefined && h !== hashOf(database.read(auth, path))) return { s: 'datastale', d: 'Stale' };
      database.set(auth, path, d);
      return { s: 'ok' };
    },
    m: ({ p, d }) => {
      database.update(auth, pathOf(p), d as object);
      return { s: 'ok' };
    },
  };

  const answer = (action: string, body: Body): Answer => {
    try {
      return entryOf(actions, action)?.(body) ?? { s: 'error', d: `Unknown action ${action}` };
    } catch (error) {
      const s = error instanceof PermissionDenied ? 'permission_denied' : 'invalid_data';
      return { s, d: (error as Error).message };
    }
  };

  const faultFor = (action: string, { p, d }: Body): Fault | undefined => {
    if (action === 'g' || action === 'q') return faults.take('read', pathOf(p).join('/'));
    if (action !== 'm' && action !== 'p') return undefined;
    for (const path of leavesOf(p, d as Tree)) {
      const fault = faults.take('write', pathOf(path).join('/'));
      if (fault) return fault;
    }
    return undefined;
  };

  const receive = ({ t, d }: { t: string; d: { t: string; r: number; a: string; b: Body } }) => {
    if (t === 'c') {
      if (d.t === 'p') control('o', {});
      return;
    }
    const reply = () => send({ t: 'd', d: { r: d.r, b: answer(d.a, d.b) } });
    const fault = faultFor(d.a, d.b);
    if (!fault) reply();
    else if (fault.mode === 'delay') setTimeout(reply, fault.ms);
    else if (fault.mode === 'hold') faults.held.push(reply);
    else if (fault.mode === 'refuse') {
      send({ t: 'd', d: { r: d.r, b: { s: 'permission_denied', d: 'Permission denied' } } });
    }
  };

  // A long message comes as a number of pieces, then the pieces. "0" only keeps the line open.
  let missing = 0;
  let pieces = '';
  socket.on('message', (data) => {
    const text = data.toString();
    if (missing === 0 && text.length <= 6 && !Number.isNaN(Number(text))) {
      missing = Number(text);
      return;
    }
    pieces += text;
    if (missing > 0 && --missing > 0) return;
    try {
      receive(JSON.parse(pieces));
    } catch {
      socket.close(1002, 'Not a message of the database');
    }
    pieces = '';
  });

  socket.on('close', stopListening);

  control('h', { ts: Date.now(), v: '5', h: host, s: randomUUID() });
}
