/*
 * Runs a table of attempts against a local backend, as eight kinds of person, and checks that just
 * the expected ones succeed. Helpers such as read, write and call build an attempt, a function
 * that takes a user and tells whether it worked; a row joins it to a description and the people
 * allowed. Before the table is built, the backend's owner adds records to the demo data and reads
 * the whole database into `world`. Rows take stored values from that snapshot, and after a success
 * it is written back, so that the next person starts from the same data.
 */
import { on } from 'node:events';
import { afterAll, describe, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { password } from '../local-backend/demo';
import { startBackend } from '../local-backend/server';
import { dataRoot, settings } from '../src/settings';

/** Who may do what. Everybody attempts every row against the backend; it must work for those named, and no one else. */

const people = {
  visitor: undefined, // not signed in
  stranger: 'nuevo@example.com',
  waiting: 'pendiente@example.com',
  refused: 'rechazado@example.com',
  approved: 'activo@example.com',
  leaving: 'eliminar@example.com',
  client: 'cliente-ana@example.com',
  admin: 'admin@example.com',
};
/**
 * The order of the keys above matters. `everybody` and `users` follow it, and results are compared
 * as arrays, so a list of allowed people has to keep it too: `approved` before `leaving`, `client`
 * before `admin`.
 */
type Who = keyof typeof people;
/**
 * Whoever sends a request. The address is absent for the visitor and for the backend's owner,
 * neither of whom signs in; "{email}" is then filled with an empty text.
 */
interface User {
  uid: string;
  email?: string;
  token: string;
}
/** Tells whether it was allowed. */
type Attempt = (user: User) => Promise<boolean>;

const { projectId, appId, adminAppId, clientAppId } = settings;
/**
 * The ids of the people called `approved` and `client` above. The constant `client` is thus an id
 * for use in paths and records, while the text 'client' in a list of people is a name.
 */
const [pro, client] = ['demo-activo', 'cliente-ana'];

/**
 * Port 0 lets the system pick a free port, which `backend.url` and `backend.port` then tell. The
 * awaits at the top level are done before the tests are collected, and they have to be: rows are
 * built from data that this backend returns.
 */
const backend = await startBackend({ port: 0 });
afterAll(() => backend.stop());

/** In all that is sent, "{me}" stands for the sender's id and "{email}" for the address. */
function send({ uid, email = '', token }: User, method: string, path: string, body?: object) {
  // Placeholders are filled in after the body has become JSON, so they work in keys as well as in
  // values, at any depth. For the client, `{ 'Horarios/{me}': … }` is sent with the key
  // `Horarios/cliente-ana`. This lets one row serve all people.
  const fill = (text: string) => text.replaceAll('{me}', uid).replaceAll('{email}', email);
  // encodeURI turns the spaces and quotes of paths and queries into codes but leaves "/", "?", "&"
  // and "=" as they are, so a path and its query can be passed as one text.
  return fetch(`${backend.url}/${encodeURI(fill(path))}`, {
    method,
    headers: { Authorization: `Bearer ${token}` },
    body: body && fill(JSON.stringify(body)),
  });
}

/**
 * The id is made up, so that "{me}" still gives a path of its own when nobody is signed in.
 */
const visitor: User = { uid: 'visitor', token: '' };

async function signIn(email?: string): Promise<User> {
  if (!email) return visitor;
  // The host of the real service is the first part of the path on the local backend. The request
  // goes out in the visitor's name, as there is no token yet, and the demo accounts used here
  // share one password.
  const address = 'identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
  const { localId, idToken } = await (await send(visitor, 'POST', address, { email, password })).json();
  return { uid: localId, email, token: idToken };
}

/** Any other failure than a refusal is a mistake in the row. */
async function verdict(response: Response): Promise<boolean> {
  // The text is read before the status is looked at, because both branches judge by it.
  const answer = await response.text();
  // A function can answer with a success status and still report a refusal in its body, hence the
  // search in the text. An answer of `null` counts as allowed: reading a place where nothing lies
  // is permitted, if fruitless.
  if (response.ok) return !/"callbackKey": "Error"|NO_USER_AUTHENTICATED/.test(answer);
  // A failure that matches none of these throws and so fails the row, where a plain `false` would
  // pass for a refusal.
  expect(answer).toMatch(/Permission denied|PERMISSION_DENIED|UNAUTHENTICATED/);
  return false;
}

/** A path lies below the app's data, unless it starts with "/". */
const full = (path: string) => (path.startsWith('/') ? path.slice(1) : `${dataRoot}/${path}`);

/**
 * The outer call fixes what is read, the inner one who reads it. `read('')` asks for `.json` below
 * the app's data, and `read('/')` for `.json` at the root, since `full` removes the leading slash.
 * A query may hold "{me}" as well, because send fills in the whole address.
 */
const read =
  (path: string, query = ''): Attempt =>
  async (user) =>
    verdict(await send(user, 'GET', `${full(path)}.json?${query}`));

/**
 * The REST interface takes field and value as JSON, hence the quotes. `find('Citas', 'Profesional
 * id', pro)` asks for `orderBy="Profesional id"&equalTo="demo-activo"`. The access rules can thus
 * judge the query itself, apart from a read of the whole collection.
 */
const find = (path: string, field: string, value: string) =>
  read(path, `orderBy="${field}"&equalTo="${value}"`);

/** A query for the own id in this field, and what follows it. Allowed means here that something comes of it. */
const pryOverRest =
  (path: string, field: string, suffix: string): Attempt =>
  async (user) => {
    // For the client and the field `Usuario id` this asks for `equalTo="cliente-ana"`; with the
    // suffix `Programada` and the field `Profesional id status` it would be
    // `cliente-anaProgramada`. That is the form of query which the collection grants, put here to
    // a node further down.
    const response = await send(user, 'GET', `${full(path)}.json?orderBy="${field}"&equalTo="{me}${suffix}"`);
    // A refusal and an empty result both give false. A query that is accepted but finds nothing
    // has given nothing away, so the status alone would say too much here.
    return response.ok && (await response.json()) !== null;
  };

/** Not by the official client, which would hide what doesn't fit the query. */
const pryOverSocket =
  (path: string, field: string, suffix: string): Attempt =>
  async ({ uid, token }) => {
    // This speaks the database's own protocol, in which a request carries a number `r`, an action
    // `a` and a body `b`. The token goes first and the query second, on the same connection, so
    // that the query is judged for this user.
    const socket = new WebSocket(`ws://127.0.0.1:${backend.port}/.ws`);
    const ask = (r: number, a: string, b: object) => socket.send(JSON.stringify({ t: 'd', d: { r, a, b } }));
    socket.on('open', () => {
      ask(1, 'auth', { cred: token });
      // Start and end are the same text, which narrows the range to that one value, as `equalTo`
      // does over REST.
      ask(2, 'q', { p: full(path), q: { i: field, sp: uid + suffix, ep: uid + suffix }, t: 1 });
    });
    let found = null;
    // `on` keeps messages that arrive while the loop is busy, and leaving the loop removes its
    // listeners. Each item is the list of the event's arguments, of which the first is the frame.
    for await (const [frame] of on(socket, 'message')) {
      const { d: message } = JSON.parse(String(frame));
      // Data comes in a message of its own, marked with `a`, and not in the answer to the request.
      // It is kept until that answer arrives.
      if (message.a === 'd') found = message.b.d;
      // Where it warns that no index stands, the real service has sent all that is stored.
      if (message.r === 2 && message.b.d?.w) found = message.b.d.w;
      // The answer numbered 2 belongs to the query and follows its data, so by now `found` holds
      // what was sent, or null. The answer to the sign-in has number 1 and is passed over.
      if (message.r === 2) break;
    }
    socket.close();
    return found !== null;
  };

/**
 * Sends one update for several places at once, which the database takes or refuses as a whole.
 * Rows use this where records depend on one another, as with an appointment and its hour: the
 * rules see both as they would be afterwards. A null deletes what lies at its path.
 */
const write =
  (updates: Record<string, unknown>): Attempt =>
  async (user) => {
    // The request goes to the root, so keys become full paths. `Citas/new` lands below `dataRoot`,
    // while `/users/demo-activo/name` becomes `users/demo-activo/name`. Placeholders in the keys
    // stay until send fills them in.
    const fromRoot = Object.entries(updates).map(([path, value]) => [full(path), value]);
    return verdict(await send(user, 'PATCH', '.json', Object.fromEntries(fromRoot)));
  };

/**
 * Calls a function of the backend, with the arguments wrapped in `data`. The row's own values are
 * spread last, so that an `appId` given there replaces this app's, as in the rows that join or
 * push to another app.
 */
const call =
  (name: string, data: object): Attempt =>
  async (user) =>
    verdict(await send(user, 'POST', `${projectId}/region/${name}`, { data: { projectId, appId, ...data } }));

/**
 * The leading slash keeps `full` from putting these paths below the app's data.
 */
const membersOf = (app: string) => `/projects/${projectId}/apps/${app}/members`;
const member = `${membersOf(appId)}/${pro}`;
/**
 * These two belong to one professional, whoever sends the request. The pair on the next line
 * differs with the sender, and for `approved` both pairs name the same records.
 */
const [request, entry] = [`Solicitudes/${pro}`, `Solicitudes aprobadas/${pro}`];
const [ownRequest, ownEntry] = ['Solicitudes/{me}', 'Solicitudes aprobadas/{me}'];
const deletion = 'Solicitudes de eliminacion de cuentas';
/**
 * A conversation lies under the client's id first and the professional's second. The row that
 * writes as `{me}` therefore expects these two and the administrator to succeed.
 */
const talk = `Chats/${client}/Chats/${pro}/Mensajes`;

/**
 * `by` is the client of the appointment, often "{me}". Rows that need more fields, or a different
 * professional, spread this record and set them after it.
 */
const booking = (by: string, Status = 'Programada') => ({ 'Profesional id': pro, 'Usuario id': by, Status });
/**
 * The key joins person and status, so `recharge('{me}')` gets `{me}Pendiente`. Its default is
 * built from the two parameters before it. Rows pass their own key to make both disagree: status
 * `Procesado` under the key `{me}Pendiente` has to be refused to all but the administrator.
 */
const recharge = (of: string, Status = 'Pendiente', key = `${of}${Status}`) => ({
  ID_Usuario: of,
  Status,
  ID_Usuario_Status: key,
  N_Operacion: '42',
});
/**
 * Without `from` the field is undefined and JSON leaves it out, which gives a message that names
 * no sender. The rows expect such a message to be accepted from the client and not from the
 * professional.
 */
const message = (from?: string) => ({ ID_Usuario: from, Mensaje: 'Hola', Time: 1 });
/**
 * Gives updates to spread into a write. The key and the id inside agree by default; `toRate(pro,
 * 'Concluida', 'Confirmada')` puts one appointment under the key of another, which nobody may do.
 */
const toRate = (person: string, id: string, named = id) => ({
  [`Calificaciones pendientes/${person}/Pendientes/${id}`]: { 'Id cita': named },
});
/**
 * `to` names one user or everybody, and may name another app, which then replaces this one in
 * `call`.
 */
const push = (to: object) => call('generateCloudMessage', { title: 'Hola', ...to });
/**
 * Where no id is given, JSON drops it and the process starts with empty `entryVars`.
 */
const index = (appProcessId: string, id?: string) =>
  call('executeAppProcess', { appProcessId, entryVars: { id } });

/**
 * The table tries each change from one of these to a different one, 6 × 5 = 30 rows. The names
 * also serve as keys of the appointments added below, so `Citas/Confirmada` is the one that starts
 * out as confirmed.
 */
const statuses = ['Programada', 'Reprogramada', 'Confirmada', 'Concluida', 'Rechazada', 'Cancelada'];

/** As deep as a field may be. */
const nested = { a: { b: { c: { d: 1 } } } };

/**
 * Prepares and restores the data, outside the people under test. With this token the whole
 * database can be read and replaced, which the table expects of none of them.
 */
const backendOwner: User = { uid: 'owner', token: 'owner' };

// To the demo data come appointments between `approved` and `client`: one in each status, under that name.
await write({
  ...Object.fromEntries(statuses.map((status) => [`Citas/${status}`, booking(client, status)])),
  'Citas/rated': { ...booking(client, 'Concluida'), 'Calificacion profesional': '5' },
  'Citas/cita-1/Lugar': nested,
  'Solicitud_Wallet/recarga-1/Detalle_Suscripcion': nested,
  'Citas_Fecha/taken': { ID_Cita: 'Confirmada' },
  [`Wallet_Suscripciones/${pro}/Status`]: 'Vencido',
  'Wallet_Suscripciones/demo-eliminar/Status': 'Suspendido',
})(backendOwner);
/**
 * Taken after the records above were added and before the first attempt. An earlier snapshot would
 * remove those appointments again with the first restoring.
 */
const world = await (await send(backendOwner, 'GET', '.json')).json();
/**
 * Walks down the snapshot one key at a time, so the path has to exist and "{me}" can't be used in
 * it. The result is the stored object itself and no copy: changing it would change what is written
 * back after a success.
 */
const stored = (path: string) =>
  full(path)
    .split('/')
    .reduce((node, key) => node[key], world);

/**
 * Object.keys gives the names in the order in which `people` lists them.
 */
const everybody = Object.keys(people) as Who[];
const signedIn = everybody.filter((who) => who !== 'visitor');
const nobody: Who[] = [];
const admin: Who[] = ['admin'];
/**
 * The professional whose id is `pro`, for rows about that person's own records. `theClient` is the
 * same for the client's id.
 */
const owner: Who[] = ['approved', 'admin'];
const theClient: Who[] = ['client', 'admin'];
/**
 * Both sides of the added appointments and of the conversation, with the administrator.
 */
const parties: Who[] = ['approved', 'client', 'admin'];
/**
 * Those who may write an entry of their own in the directory: besides the approved professional
 * also the one about to be deleted, who can still withdraw that.
 */
const listed: Who[] = ['approved', 'leaving', 'admin'];

/**
 * The changes of status that are open to the professional. A status that isn't a key here, such as
 * `Concluida`, leaves nothing to offer.
 */
const offered: Record<string, string[]> = {
  Programada: ['Confirmada', 'Rechazada'],
  Reprogramada: ['Confirmada', 'Rechazada'],
  Confirmada: ['Concluida', 'Rechazada', 'Cancelada'],
};

/**
 * Works out who may make a change of status, as the rows expect it. `Programada` to `Cancelada`
 * isn't offered to the professional, which leaves the client and the administrator; `Confirmada`
 * to `Cancelada` is, so both parties may do it.
 */
const mayGo = (from: string, to: string): Who[] => {
  const byProfessional = offered[from]?.includes(to);
  // Confirming is the exception, because the client may not do it. From `Programada` it falls to
  // the professional and the administrator, and from `Concluida`, where it isn't offered, to the
  // administrator alone.
  if (to === 'Confirmada') return byProfessional ? owner : admin;
  return byProfessional ? parties : theClient;
};

/**
 * The description completes the sentence "who may …". The attempt runs later, once for each
 * person, but its arguments are worked out while the table is built: `stored(request)` is read
 * from the snapshot at that moment. The people allowed stand in the order of `people`, and an
 * empty list means that the attempt has to fail for everyone.
 */
type Row = [does: string, attempt: Attempt, allowed: Who[]];

/** What one writes and another reads: a sound record, a field that is read, and who may write there. */
// biome-ignore format: reads as a table
const shared: [path: string, sound: object, field: string, writers: Who[]][] = [
  ['Citas/new', booking('{me}'), 'Time cita', signedIn],
  ['Citas_Fecha/new', { ID_Cita: 'Programada' }, 'ID_Cita', parties],
  [`Lista de chats/${pro}/Lista de chats/{me}`, { Nombre: 'A' }, 'Time', signedIn],
  [`${talk}/new`, message('{me}'), 'Mensaje', parties],
  [`Calificaciones pendientes/${pro}/Pendientes/Concluida`, { 'Id cita': 'Concluida' }, 'Id cita', parties],
  ['Solicitud_Wallet/new', recharge('{me}'), 'Saldo_Enviado', signedIn],
  [request, stored(request), 'Region', owner],
  [entry, stored(entry), 'Fotografia', owner],
  [`${deletion}/{me}`, { status: 'eliminar' }, 'timeEliminar', signedIn],
  ['Horarios/{me}', { duracion: '60' }, 'duracion', signedIn],
  ['Horarios/{me}/Horarios/0', { Fin: '18:00' }, 'Inicio', signedIn],
];

/** Each node of a record, by the query that its collection grants to everybody. */
const below = (record: string, nodes: string[], field: string, suffix = '') =>
  nodes.flatMap((node): Row[] => [
    [`get something of ${record}/${node} over REST`, pryOverRest(`${record}/${node}`, field, suffix), nobody],
    [`get it over the socket`, pryOverSocket(`${record}/${node}`, field, suffix), nobody],
  ]);

// biome-ignore format: reads as a table
const table: Record<string, Row[]> = {
  'the whole': [
    ['read the database', read('/'), nobody],
    ['read all data', read(''), admin],
    ['use an unknown collection', write({ 'Otra/{me}': 1 }), admin],
    ['read the geo index', read(`/projects/${projectId}/geoFire`), nobody],
    ['write the geo index', write({ [`/projects/${projectId}/geoFireGroups/a/{me}`]: 1 }), nobody],
    ['write function logs', write({ [`/functionLogsByApp/${appId}/a`]: 1 }), nobody],
    ['read the settings of the SDKs', read(`/perAppSdkSettings/${appId}`), signedIn],
    ['change them', write({ [`/perAppSdkSettings/${appId}`]: 1 }), nobody],
  ],
  catalogue: ['Categorias', 'Regiones', 'Ladas', 'Configuraciones', 'MensajesAProfesionistas', 'Wallet_Suscripciones'].flatMap((name): Row[] => [
    [`read ${name}`, read(name), signedIn],
    [`change ${name}`, write({ [`${name}/0/Cuenta_Numero_Banco`]: '1' }), admin],
  ]),
  money: [
    ...['Wallet', 'Wallet_Suscripcion_Activa'].flatMap((name): Row[] => [
      [`read a professional's ${name}`, read(`${name}/${pro}`), owner],
      [`change the own ${name}`, write({ [`${name}/{me}/Saldo_Disponible`]: 9999 }), admin],
    ]),
    ['list all recharges', read('Solicitud_Wallet'), admin],
    ...['Pendiente', 'Procesado', 'Rechazado'].map((status): Row =>
      [`list a professional's recharges: ${status}`, find('Solicitud_Wallet', 'ID_Usuario_Status', pro + status), owner]),
    ['read one', read('Solicitud_Wallet/recarga-1'), owner],
    ['send a recharge', write({ 'Solicitud_Wallet/new': recharge('{me}') }), signedIn],
    ["send one in a professional's name", write({ 'Solicitud_Wallet/new': recharge(pro, 'Pendiente', '{me}Pendiente') }), owner],
    ['send one as processed', write({ 'Solicitud_Wallet/new': recharge('{me}', 'Procesado', '{me}Pendiente') }), admin],
    ['have one listed as processed', write({ 'Solicitud_Wallet/new': recharge('{me}', 'Pendiente', '{me}Procesado') }), admin],
    ['write a waiting one again', write({ 'Solicitud_Wallet/recarga-2': stored('Solicitud_Wallet/recarga-2') }), owner],
    ...['Tipo_', 'Saldo_Enviado', 'Duracion', 'Comprobante', 'N_Operacion', 'Detalle_Suscripcion/Duracion', 'Detalle_Suscripcion/Duracion_Dias', 'Detalle_Suscripcion/Costo'].map((field): Row =>
      [`change its ${field}`, write({ [`Solicitud_Wallet/recarga-2/${field}`]: '100000' }), admin]),
    ['write a processed one again', write({ 'Solicitud_Wallet/recarga-1': recharge('{me}') }), admin],
    ['delete one', write({ 'Solicitud_Wallet/recarga-2': null }), admin],
    ['mark the own plan as run out', write({ 'Wallet_Suscripciones/{me}/Status': 'Vencido', 'Horarios/{me}/Horarios/0/Status': 'Inactivo' }), signedIn],
    ['remove that mark, but no other status', write({ 'Wallet_Suscripciones/{me}/Status': null }), signedIn.filter((who) => who !== 'leaving')],
    ['give it another status', write({ 'Wallet_Suscripciones/{me}/Status': 'Activo' }), admin],
    ['make an offer of it', write({ 'Wallet_Suscripciones/{me}/Modalidad_Status': 'SuscripcionActivo' }), admin],
    ['mark an offer', write({ 'Wallet_Suscripciones/oferta-1/Status': 'Vencido' }), admin],
  ],
  approval: [
    ['read a request', read(request), owner],
    ['change one', write({ [`${request}/Region`]: 'Puebla' }), owner],
    ['change the own', write({ [`${ownRequest}/Region`]: 'Puebla' }), signedIn],
    ['apply', write({ [`${ownRequest}/Status`]: 'pendiente' }), ['stranger', 'waiting', 'client', 'admin']],
    ...[request, 'Solicitudes/demo-pendiente', entry].flatMap((path) => ['Nombre', 'Apellido', 'CategoriaID', 'Profesion', 'Especialidad'].map((field): Row =>
      [`change ${field} in ${path}`, write({ [`${path}/${field}`]: 'A' }), admin])),
    ['call the own request approved', write({ [`${ownRequest}/Status`]: 'activo' }), listed],
    ['call it about to be deleted', write({ [`${ownRequest}/Status`]: 'eliminar' }), listed],
    ['delete it', write({ [ownRequest]: null }), admin],
    ['approve a request', write({ 'Solicitudes/demo-pendiente/Status': 'activo', 'Solicitudes aprobadas/demo-pendiente/Status': 'activo' }), admin],
    ['ask for deletion', write({ [`${ownRequest}/Status`]: 'eliminar', [`${ownEntry}/Status`]: 'eliminar', [`${deletion}/{me}`]: { status: 'eliminar' } }), listed],
    ['withdraw that', write({ [`${ownRequest}/Status`]: 'activo', [`${ownEntry}/Status`]: 'activo', [`${deletion}/{me}`]: null }), listed],
    ["ask for a professional's deletion", write({ [`${deletion}/${pro}`]: { status: 'eliminar' } }), owner],
    ['name oneself in the own request', write({ [`${deletion}/{me}`]: { user_id: '{me}', email: '{email}' } }), signedIn],
    ["name a professional's id in it", write({ [`${deletion}/{me}`]: { user_id: pro, email: '{email}' } }), owner],
    ['name his address in it', write({ [`${deletion}/{me}`]: { user_id: '{me}', email: 'Activo@example.com' } }), owner],
    ['read such a request', read(`${deletion}/demo-eliminar`), ['leaving', 'admin']],
  ],
  directory: [
    ['read it', read('Solicitudes aprobadas'), signedIn],
    ['change an entry', write({ [`${entry}/Region`]: 'Puebla' }), owner],
    ['have an entry', write({ [`${ownEntry}/Region`]: 'Puebla' }), listed],
    ['be active there, whatever the request says', write({ [`${ownEntry}/Status`]: 'activo' }), owner],
    ['delete the own entry', write({ [ownEntry]: null }), admin],
    ['count a click', write({ [`${entry}/Clics dia`]: 5, [`${entry}/Clics semana`]: 20, [`${entry}/Clics totales`]: '129', [`${entry}/Dia actual`]: '01022030', [`${entry}/Semana actual`]: '0530' }), signedIn],
    ['count one where no entry is', write({ 'Solicitudes aprobadas/demo-nuevo/Clics dia': 1 }), admin],
    ['remove a counter', write({ [`${entry}/Clics dia`]: null }), owner],
    ['put a long text into one', write({ [`${entry}/Clics dia`]: 'x'.repeat(21) }), nobody],
    ['put a record into one', write({ [`${entry}/Clics dia/a`]: 1 }), nobody],
    ['read hours', read(`Horarios/${pro}`), signedIn],
    ['change them', write({ [`Horarios/${pro}/Horarios`]: { 0: { Inicio: '9:00' } }, [`${member}/customData/duracion`]: '30' }), owner],
  ],
  appointments: [
    ['list all', read('Citas'), admin],
    ['read one', read('Citas/Programada'), parties],
    ['learn that one is gone', read('Citas/gone'), signedIn],
    ["list a professional's", find('Citas', 'Profesional id', pro), owner],
    ["list a client's", find('Citas', 'Usuario id', client), theClient],
    ...['Dia', 'Semana', 'Mes'].map((period): Row =>
      [`list them by ${period}`, find('Citas', `${period} cita profesionista`, `012030${pro}`), owner]),
    ["list a professional's by status", find('Citas', 'Profesional id status', `${pro}Programada`), owner],
    ["list a client's by status", find('Citas', 'Usuario id status', `${client}Programada`), theClient],
    ['list by another field', find('Citas', 'Status', '{me}'), admin],
    ['list a range that starts at the own id', read('Citas', 'orderBy="Usuario id"&startAt="{me}"'), admin],
    ['book, with the hour', write({ 'Citas/new': booking('{me}'), 'Citas_Fecha/new': { ID_Cita: 'new' } }), signedIn],
    ["book in a client's name", write({ 'Citas/new': booking(client) }), theClient],
    ['take one over as its client', write({ 'Citas/Programada/Usuario id': '{me}' }), theClient],
    ['take one over as its professional', write({ 'Citas/Programada/Profesional id': '{me}' }), owner],
    ['delete one', write({ 'Citas/Programada': null }), admin],
    ...statuses.flatMap((from) => statuses.filter((to) => to !== from).map((to): Row =>
      [`go from ${from} to ${to}`, write({ [`Citas/${from}/Status`]: to }), mayGo(from, to)])),
    ['book as confirmed', write({ 'Citas/new': booking('{me}', 'Confirmada') }), admin],
    ['move a confirmed one', write({ 'Citas/Confirmada/Time cita': 2 }), admin],
    ['move it and ask anew', write({ 'Citas/Confirmada/Time cita': 2, 'Citas/Confirmada/Status': 'Reprogramada', 'Citas_Fecha/taken/Hora': 2 }), theClient],
    ['comment on it', write({ 'Citas/Confirmada/Comentarios cliente': 'Hola' }), parties],
    ...Object.entries({
      'Dia cita profesionista': `01012030${pro}`,
      'Semana cita profesionista': `012030${pro}`,
      'Mes cita profesionista': `012030${pro}`,
      'Profesional id status': `${pro}Programada`,
    }).flatMap(([field, key]) => [pro, 'demo-otro-1', 'demo', 'activo', null].map((id): Row =>
      [`book with ${id}, and ${key} as ${field}`, write({ 'Citas/new': { ...booking('{me}'), 'Profesional id': id, [field]: key } }), id === pro ? signedIn : nobody])),
    ["book into a client's list", write({ 'Citas/new': { ...booking('{me}'), 'Usuario id status': `${client}Programada` } }), ['client']],
    ["put one into another professional's month", write({ 'Citas/Programada/Mes cita profesionista': '012030demo-porcentaje' }), nobody],
    ['cancel and free the hour', write({ 'Citas/Confirmada/Status': 'Cancelada', 'Citas_Fecha/taken': null }), parties],
    ['see which hours are taken', find('Citas_Fecha', 'ID_Cita', 'Confirmada'), signedIn],
    ['free an hour', write({ 'Citas_Fecha/taken': null }), parties],
    ['free one that is free already', write({ 'Citas_Fecha/free': null }), signedIn],
    ['take an hour for an appointment', write({ 'Citas_Fecha/new': { ID_Cita: 'Programada' } }), parties],
    ['take one for none', write({ 'Citas_Fecha/new': { ID_Cita: 'gone' } }), admin],
    ['take one that is taken', write({ 'Citas/new': booking('{me}'), 'Citas_Fecha/taken': { ID_Cita: 'new' } }), admin],
  ],
  ratings: [
    ['finish and ask both for one', write({ 'Citas/Confirmada/Status': 'Concluida', ...toRate(pro, 'Confirmada'), ...toRate(client, 'Confirmada') }), parties],
    ['ask the client', write(toRate(client, 'Concluida')), parties],
    ['ask under the key of another appointment', write(toRate(pro, 'Concluida', 'Confirmada')), nobody],
    ['ask somebody who was not there', write(toRate('cliente-bruno', 'Concluida')), admin],
    ['read the notices that are owed', read(`Avisos pendientes/${pro}`), owner],
    ['mark a notice as owed', write({ [`Avisos pendientes/${pro}/Pendientes/one/Tipo`]: 'message' }), owner],
    ['read what is to be rated', read(`Calificaciones pendientes/${pro}`), owner],
    ['drop that for an appointment that is gone', write({ [`Calificaciones pendientes/${pro}/Pendientes/gone`]: null }), owner],
    ['rate', write({ 'Citas/Concluida/Calificacion profesional': '5' }), parties],
    ['send the same rating again', write({ 'Citas/rated/Calificacion profesional': '5' }), parties],
    ['rate anew', write({ 'Citas/rated/Calificacion profesional': '5', 'Citas/rated/Como estuvo la cita': 'Mal' }), theClient],
    ["change the client's rating", write({ 'Citas/rated/Calificacion cliente': '5' }), theClient],
    ['rate an appointment that is gone', write({ 'Citas/gone/Calificacion profesional': '5' }), admin],
  ],
  chats: [
    ['read a conversation', read(talk), parties],
    ["read all of a client's", read(`Chats/${client}`), admin],
    ['write in one, with both lines', write({ [`${talk}/new`]: message('{me}'), [`Lista de chats/${client}/Lista de chats/{me}`]: { Leido: false }, [`Lista de chats/{me}/Lista de chats/${client}`]: { Leido: true } }), parties],
    ["write in the client's name", write({ [`${talk}/new`]: message(client) }), theClient],
    ["write in nobody's, which is the client's", write({ [`${talk}/new`]: message() }), theClient],
    ["write in the professional's", write({ [`${talk}/new`]: message(pro) }), owner],
    ["take the name from the professional's message", write({ [`${talk}/mensaje-2/ID_Usuario`]: null }), admin],
    ["write the client's message again", write({ [`${talk}/mensaje-1`]: message('{me}') }), theClient],
    ['delete it', write({ [`${talk}/mensaje-1`]: null }), admin],
    ['read a list of chats', read(`Lista de chats/${pro}`), owner],
    ["change the client's line in it", write({ [`Lista de chats/${pro}/Lista de chats/${client}/Leido`]: true }), parties],
  ],
  'queries below a collection': [
    ...below('Citas/cita-1', ['', 'Direccion', 'Mes cita profesionista', 'Lugar', 'Lugar/a/b/c/d'], 'Usuario id'),
    ...below('Citas/cita-1', ['Usuario telefono'], 'Profesional id status', 'Programada'),
    ...below('Solicitud_Wallet/recarga-1', ['', 'Comprobante', 'Detalle_Suscripcion/a/b/c/d'], 'ID_Usuario_Status', 'Pendiente'),
  ],
  'malformed records': [
    ...shared.flatMap(([path, sound, field, writers]): Row[] => [
      [`add an unknown field to ${path}`, write({ [path]: { ...sound, Otro: nested } }), writers],
      ['add one that is too deep', write({ [path]: { ...sound, Otro: { more: nested } } }), nobody],
      [`make ${field} a record`, write({ [path]: { ...sound, [field]: { toString: 1 } } }), nobody],
      ['name a field hasOwnProperty', write({ [path]: { ...sound, hasOwnProperty: 1 } }), nobody],
      ['hide that name further down', write({ [path]: { ...sound, constructor: { a: { hasOwnProperty: 1 } } } }), nobody],
      ['store a text in its place', write({ [path]: 'Hola' }), nobody],
    ]),
    ...Object.entries({
      'Citas/hasOwnProperty': booking('{me}'),
      'Citas/Programada/Lugar/hasOwnProperty': 1,
      'Citas_Fecha/hasOwnProperty': { ID_Cita: 'Programada' },
      'Solicitud_Wallet/hasOwnProperty': recharge('{me}'),
      [`${talk}/hasOwnProperty`]: message('{me}'),
      'Chats/{me}/Chats/hasOwnProperty/Mensajes/new': message(),
      'Lista de chats/hasOwnProperty/Lista de chats/{me}': { Nombre: 'A' },
      [`${member}/customData/hasOwnProperty`]: 1,
    }).map(([path, value]): Row => [`write ${path}`, write({ [path]: value }), nobody]),
  ],
  members: [
    ['list them', read(membersOf(appId)), admin],
    ['read one', read(member), owner],
    ['change a profile', write({ [`${member}/name`]: 'A', [`${member}/phone`]: '1', [`${member}/photoURL`]: 'a', [`${member}/customData/a`]: 1 }), owner],
    ...['name', 'phone', 'photoURL'].map((field): Row => [`make ${field} a record`, write({ [`${member}/${field}/a`]: 1 }), nobody]),
    ['change the address', write({ [`${member}/email`]: 'a@example.com' }), admin],
    ['add a device', write({ [`${member}/cloudMessagingTokens/mine`]: true }), nobody],
    ['add it with the whole record', write({ [member]: { cloudMessagingTokens: { mine: true } } }), nobody],
    ['set a password', write({ [`${member}/hashedPassword`]: 'a' }), nobody],
    ['delete one', write({ [member]: null }), admin],
    ["read a user's account", read(`/users/${pro}`), ['approved']],
    ['change it', write({ [`/users/${pro}/name`]: 'A' }), ['approved']],
    ["join the clients' app", call('saveMemberData', { uid: '{me}', appId: clientAppId }), signedIn],
    ['join an app of another name', call('saveMemberData', { uid: '{me}', appId: 'app_other' }), nobody],
    ["save another's record", call('saveMemberData', { uid: pro }), ['approved']],
    ['register a device', call('rendererUpdateCloudMessageToken', { messageToken: 'a' }), signedIn],
    ['join the administrators by a write', write({ [`${membersOf(adminAppId)}/{me}/name`]: 'A' }), admin],
    ['join an app of another name by one', write({ [`${membersOf('app_other')}/{me}/name`]: 'A' }), admin],
    ["change the own name in the clients' app", write({ [`${membersOf(clientAppId)}/{me}/name`]: 'A' }), theClient],
    ['join them by saving the record', call('saveMemberData', { uid: '{me}', appId: adminAppId }), admin],
    ['join them with a device', call('rendererUpdateCloudMessageToken', { messageToken: 'a', appId: adminAppId }), admin],
  ],
  'push and search': [
    ['push to one user', push({ targetUserUid: client, appId: clientAppId }), signedIn],
    ['push to all administrators', push({ sendToAll: true, appId: adminAppId }), signedIn],
    ['push to all professionals', push({ sendToAll: true }), admin],
    ['push to all clients', push({ sendToAll: true, appId: clientAppId }), admin],
    ['enter the search', index('appp_4Ucd65UnprxaUAJzcMJMBT', '{me}'), ['approved']],
    ['enter it from the directory', index('sCYJAGjTJSVZccAVGGPzkh'), ['approved']],
    ['put a professional into it', index('appp_4Ucd65UnprxaUAJzcMJMBT', pro), ['approved']],
    ['put a refused applicant into it', index('appp_4Ucd65UnprxaUAJzcMJMBT', 'demo-rechazado'), nobody],
  ],
};

/**
 * Object.values follows the same order as `everybody`, so one index finds both the name and the
 * user. Promise.all keeps that order, whichever sign-in ends first. The tokens serve all rows.
 */
const users = await Promise.all(Object.values(people).map(signIn));

// Each group of the table becomes a block named after its key, and each row a test that gets its
// three parts as arguments. The first is used for the name alone.
describe.each(Object.entries(table))('%s', (_, rows) => {
  test.each(rows)('who may %s', async (_, attempt, allowed) => {
    const succeeded: Who[] = [];
    // One after another, and not at the same time, since all people work on the same database.
    for (const [index, who] of everybody.entries()) {
      // A refused attempt has changed nothing, so the data needs no restoring after it.
      if (!(await attempt(users[index]))) continue;
      succeeded.push(who);
      // Replaces the whole database, which also removes what the attempt added. Without this one
      // success could open the way for the next person: once `approved` has freed the hour
      // `taken`, `leaving` would find it free, and freeing a free hour is open to anyone signed
      // in.
      await send(backendOwner, 'PUT', '.json', world);
    }
    // The lists have to match in full, so a person too many fails the row just as one too few
    // does, and the message shows who it was.
    expect(succeeded).toEqual(allowed);
  });
});
