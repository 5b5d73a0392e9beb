/*
 * Fills the store with a demo world dated relative to the moment of seeding. `seed` starts from
 * the catalogue, goes through the professionals and gives each the records that fit its state,
 * then adds the clients and the administrator. Everything is first gathered in two tables from
 * path to record, one for the app's data and one for the members of the apps, and then goes to the
 * store in a single write. The sign-in accounts follow that write, and the 'seeded' mark comes
 * last.
 */
import { formatDate } from '../../src/engine/core/formatDate';
import { dataRoot, settings } from '../../src/settings';
import type { Accounts } from '../accounts/accounts';
import { addressOf, places } from '../maps/places';
import type { Change, Store } from '../store';
import { pathOf, plain } from '../tree';
import { catalogue, type Mode } from './catalogue';
import { type AppointmentStatus, appointment, chatMessage, chatSummary, type Person } from './records';

/**
 * Shared by all demo professionals, the clients and the administrator.
 */
export const password = 'tarvelio';

type State = 'nuevo' | 'pendiente' | 'activo' | 'porcentaje' | 'sinhorario' | 'rechazado' | 'eliminar';

const account = (state: State, name: string, description: string) => ({
  email: `${state}@example.com`,
  uid: `demo-${state}`,
  state,
  name,
  description,
});

/** One account per state that a professional can be in. */
export const demoAccounts = [
  account('nuevo', 'Nadia Muestra', 'signed up, never applied'),
  account('pendiente', 'Pablo Muestra', 'waits for approval'),
  account('activo', 'Alma Muestra', 'approved, with appointments, chats and a wallet'),
  account('sinhorario', 'Simón Muestra', 'approved, no hours yet'),
  account('rechazado', 'Renata Muestra', 'was refused'),
  account('eliminar', 'Elías Muestra', 'asked for deletion'),
  account('porcentaje', 'Paula Muestra', 'approved, pays from a balance in place of a plan'),
];

export const demoAdministrator = { uid: 'demo-admin', name: 'Administración', email: 'admin@example.com' };

/** The status that the request of an account carries. */
const statuses: Record<State, string | undefined> = {
  nuevo: undefined,
  pendiente: 'pendiente',
  activo: 'activo',
  porcentaje: 'activo',
  sinhorario: 'activo',
  rechazado: 'rechazada',
  eliminar: 'eliminar',
};

const hour = 60 * 60 * 1000;
const day = 24 * hour;

/**
 * `line` fills the last two digits of the phone number: 1 gives '+525500000001'. It has to stay
 * below 100, or the number grows longer. The photo link leads to the drawings handler, which makes
 * the picture from the uid.
 */
const person = (uid: string, name: string, line: number, backend: string): Person => ({
  uid,
  name,
  phone: `+5255000000${String(line).padStart(2, '0')}`,
  email: `${uid}@example.com`,
  photo: `${backend}/drawings/${uid}.png`,
});

/**
 * The first name, in lower case, becomes the uid: 'Ana Ejemplo' is 'cliente-ana'. Two clients with
 * the same first name would therefore share one uid. The phone lines start at 50 to stay clear of
 * the professionals, who count from 1.
 */
export const demoClients = (backend: string): Person[] =>
  [
    'Ana Ejemplo',
    'Bruno Ficticio',
    'Carla Inventada',
    'Diego Supuesto',
    'Elena Ejemplo',
    'Fabio Ficticio',
  ].map((name, index) => person(`cliente-${name.split(' ')[0].toLowerCase()}`, name, 50 + index, backend));

/** What the registration form sends, as an administrator finds it. */
function request({ name, phone, email, photo }: Person, Status: string, Modalidad: Mode) {
  // Takes the first two words only, so a demo name has to be one first name and one surname.
  const [Nombre, Apellido] = name.split(' ');
  // Category, profession and speciality repeat the first entry of the catalogue and have to agree
  // with it. Address and coordinates come from the same place for the same reason.
  return {
    Nombre,
    Apellido,
    Email: email,
    Telefono: phone,
    Fotografia: photo,
    CategoriaID: 'categoria-1',
    Profesion: 'Psicología',
    Especialidad: 'Terapia individual',
    Region: 'Ciudad de México',
    Modalidad,
    Direccion: addressOf(places[0]),
    latitude: places[0].latitude,
    longitude: places[0].longitude,
    Status,
  };
}

/** Three today, the others spread over this month and the next, so that every list has something to show. */
function appointmentsOf(professional: Person, clients: Person[], now: Date) {
  // Works in local time. `Date` carries a month past December into the next year, so `at(1, 3,
  // 10)` in December is 3 January. The parameter `hour` is an hour of the day and hides the
  // constant of that name, which is in milliseconds.
  const at = (month: number, date: number, hour: number, minute = 0) =>
    new Date(now.getFullYear(), now.getMonth() + month, date, hour, minute).getTime();
  const today = now.getDate();
  // Today is taken out so that it keeps exactly its three appointments. The last day is the 25th,
  // which exists in every month.
  const otherDays = [2, 4, 7, 10, 13, 16, 19, 22, 25].filter((date) => date !== today);
  // Days gone by have only final statuses, while days ahead may also still be open. The index
  // counts the days left after the filter: on the 16th, day 13 has index 4 and is 'Rechazada', and
  // day 19 has index 5, so it is 'Confirmada' at 14:00.
  const past: AppointmentStatus[] = ['Concluida', 'Concluida', 'Cancelada', 'Concluida', 'Rechazada'];
  const future: AppointmentStatus[] = ['Confirmada', 'Programada', 'Reprogramada', 'Cancelada', 'Rechazada'];

  // The order matters: the position later decides the client, the place, the comment and the id,
  // so index 0 becomes 'cita-1'. Today's three keep their statuses at whatever hour the demo is
  // seeded.
  const planned: [time: number, status: AppointmentStatus][] = [
    [at(0, today, 8), 'Concluida'],
    [at(0, today, 13), 'Confirmada'],
    [at(0, today, 17, 30), 'Programada'],
    ...otherDays.map((date, index): [number, AppointmentStatus] => [
      at(0, date, 9 + (index % 8)),
      (date < today ? past : future)[index % 5],
    ]),
    [at(1, 3, 10), 'Confirmada'],
    [at(1, 8, 12), 'Programada'],
    [at(1, 15, 16), 'Reprogramada'],
  ];
  return planned.map(([time, status], index) => {
    // Starts over after the last client: with six of them, index 6 is the first one again.
    const client = clients[index % clients.length];
    // The second one today comes without position and comments, as some clients book.
    const details =
      index === 1 ? {} : { place: places[index % 7], comments: comments[index % comments.length] };
    return appointment({ professional, client, time, status, ...details });
  });
}

/**
 * The undefined entry makes some appointments come with a place but no `Comentarios`, such as the
 * one at index 5.
 */
const comments = [
  'Es mi primera cita.',
  undefined,
  'Por favor, toca el timbre dos veces.',
  'Llego cinco minutos antes.',
];

/**
 * Only the keys 0 to 4 have hours; 5 and 6 are absent. The length is a text, like `duracion` in
 * the member's `customData`.
 */
const workingWeek = {
  duracion: '60',
  Horarios: Object.fromEntries([0, 1, 2, 3, 4].map((weekday) => [weekday, { Inicio: '9:00', Fin: '18:00' }])),
};

/**
 * `ID_Usuario_Status` joins uid and status, as in 'demo-activoPendiente', and has to change along
 * with `Status`. Resolving 'comprobante.png' against the photo link swaps its last part, so the
 * receipt comes from the same drawings address. `Duracion` exists only for a plan; in the other
 * mode the spread adds nothing.
 */
const recharge = (from: Person, mode: Mode, Status: string, Saldo_Enviado: number, Fecha: number) => ({
  App: 'Repartidor',
  Comprobante: new URL('comprobante.png', from.photo).href,
  ...(mode === 'Suscripcion' && { Duracion: '30' }),
  Fecha,
  ID_Usuario: from.uid,
  ID_Usuario_Status: `${from.uid}${Status}`,
  Nombre: from.name,
  Saldo_Enviado,
  Status,
  Telefono_Conductor: from.phone,
  Tipo_: mode,
});

/** Everything that only an established professional has. */
function establishedWorld(professional: Person, clients: Person[], now: Date): Record<string, object> {
  const { uid } = professional;
  const time = now.getTime();
  const appointments = appointmentsOf(professional, clients, now);
  // The client writes the first and the last text, the professional the answer between them.
  const talks: [client: Person, message: string, answer: string, last: string][] = [
    [
      clients[0],
      'Hola, ¿tiene un espacio esta semana?',
      'Claro, el jueves a las 13:00.',
      'Perfecto, ahí estaré.',
    ],
    [clients[1], 'Buenas tardes.', 'Buenas tardes, ¿en qué puedo ayudarle?', '¿Puedo mover mi cita?'],
    [clients[2], '¿Atiende a domicilio?', 'Sí, en la zona centro.', 'Muchas gracias.'],
  ];

  // An appointment and its entry in `Citas_Fecha` share a number, so 'hora-4' points to 'cita-4'.
  // Cancelled and refused ones get no such entry, because they don't take up an hour; `flatMap`
  // drops them without shifting the numbers of the rest. The plan began 10 days ago and ends in
  // 20, which adds up to its 30 days.
  return {
    ...Object.fromEntries(appointments.map((record, index) => [`Citas/cita-${index + 1}`, record])),
    ...Object.fromEntries(
      appointments.flatMap(({ Status }, index) =>
        ['Cancelada', 'Rechazada'].includes(Status)
          ? []
          : [[`Citas_Fecha/hora-${index + 1}`, { ID_Cita: `cita-${index + 1}` }]],
      ),
    ),
    [`Horarios/${uid}`]: workingWeek,
    ...Object.fromEntries(
      talks.flatMap(([client, first, answer, last], index) => {
        // The talks ended 1, 6 and 11 hours ago, so the first is the latest.
        const sent = time - (index * 5 + 1) * hour;
        const minute = 60 * 1000;
        // The list line and 'mensaje-3' have to carry the same text and time, since the line
        // repeats the last message. Only the answer has `ID_Usuario`, which marks it as the
        // professional's.
        return [
          [`Lista de chats/${uid}/Lista de chats/${client.uid}`, chatSummary(client, last, sent)],
          [
            `Chats/${client.uid}/Chats/${uid}/Mensajes`,
            {
              'mensaje-1': chatMessage(first, sent - 9 * minute),
              'mensaje-2': { ...chatMessage(answer, sent - 4 * minute), ID_Usuario: uid },
              'mensaje-3': chatMessage(last, sent),
            },
          ],
        ];
      }),
    ),
    [`Wallet/${uid}`]: { Saldo_Disponible: 350 },
    [`Wallet_Suscripcion_Activa/${uid}`]: {
      Nombre: 'Mensual',
      Costo: 199,
      Duracion_Dias: 30,
      Fecha_Inicio: time - 10 * day,
      Fecha_Fin: time + 20 * day,
      ID_Conductor: uid,
      Status: 'Activo',
    },
    'Solicitud_Wallet/recarga-1': recharge(professional, 'Suscripcion', 'Procesado', 199, time - 10 * day),
    'Solicitud_Wallet/recarga-2': recharge(professional, 'Suscripcion', 'Pendiente', 499, time - 2 * hour),
  };
}

/** A professional without a plan: hours, a balance, and a recharge that waits. */
const balanceWorld = (professional: Person, now: number): Record<string, object> => ({
  [`Horarios/${professional.uid}`]: workingWeek,
  [`Wallet/${professional.uid}`]: { Saldo_Disponible: 350 },
  'Solicitud_Wallet/recarga-3': recharge(professional, 'Porcentaje', 'Procesado', 500, now - 12 * day),
  'Solicitud_Wallet/recarga-4': recharge(professional, 'Porcentaje', 'Pendiente', 200, now - 3 * hour),
});

/**
 * Asked for two days ago and due in 28, so a span of 30 days is partly over.
 */
function deletionRequest({ uid, name, email, phone }: Person, now: number) {
  return {
    App: 'Rizivivevevuv',
    Nombre: name,
    email,
    status: 'eliminar',
    telefono: phone,
    timeSolicitud: now - 2 * day,
    timeEliminar: now + 28 * day,
    user_id: uid,
  };
}

/** Replaces everything by the demo world as it looks today. */
export function seed(store: Store, accounts: Accounts, backend: string, now = new Date()): void {
  const clients = demoClients(backend);
  // The keys are paths below the app's data root, and those of the catalogue have one part each.
  // The copy is shallow, but the loop only adds keys at the top.
  const data: Record<string, object> = { ...catalogue(now.getTime()) };
  const members: Record<string, object> = {};

  demoAccounts.forEach(({ state, uid, name, email }, index) => {
    const professional = { ...person(uid, name, index + 1, backend), email };
    const status = statuses[state];
    const mode = state === 'porcentaje' ? 'Porcentaje' : 'Suscripcion';
    // Without a status there is neither a photo nor `customData`, as for somebody who has never
    // applied. 'sinhorario' gets no `duracion`, which matches its missing hours.
    members[`${settings.appId}/members/${uid}`] = {
      name,
      email,
      phone: professional.phone,
      ...(status && {
        photoURL: professional.photo,
        customData: {
          status,
          region: 'Ciudad de México',
          Modalidad: mode,
          ...(state === 'activo' && { duracion: '60', suscripcion: 'premium' }),
          ...(state === 'porcentaje' && { duracion: '60' }),
        },
      }),
    };
    // 'nuevo' stops here with a member record alone; its account is still created further down.
    if (!status) return;
    data[`Solicitudes/${uid}`] = request(professional, status, mode);
    // Three states carry 'activo', and 'eliminar' keeps its approved copy too. A waiting or
    // refused professional has none.
    if (status === 'activo' || status === 'eliminar') {
      data[`Solicitudes aprobadas/${uid}`] = {
        ...request(professional, status, mode),
        'Clics totales': 128,
        'Clics semana': 19,
        'Semana actual': formatDate(now, '', 'WWYY'),
        'Clics dia': 4,
        'Dia actual': formatDate(now, '', 'DDMMYYYY'),
        Disponible: true,
        Timestamp: now.getTime() - 60 * day,
      };
    }
    // Asks for the state and not the status, since 'sinhorario' is 'activo' as well but must stay
    // without hours, appointments and wallet.
    if (state === 'activo') Object.assign(data, establishedWorld(professional, clients, now));
    if (state === 'porcentaje') Object.assign(data, balanceWorld(professional, now.getTime()));
    if (state === 'eliminar') {
      data[`Solicitudes de eliminacion de cuentas/${uid}`] = deletionRequest(professional, now.getTime());
    }
  });
  for (const { uid, name, email, phone } of clients) {
    // Clients belong to another app of the same project, so they go under its id and get no
    // request.
    members[`${settings.clientAppId}/members/${uid}`] = { name, email, phone };
  }
  // The uid is already the last part of the path, so the record holds only the rest.
  const { uid: administrator, ...profile } = demoAdministrator;
  members[`${settings.adminAppId}/members/${administrator}`] = profile;

  const below = (root: string, records: Record<string, object>): Change[] =>
    Object.entries(records).map(([path, record]) => ({
      path: ['database', ...pathOf(`${root}/${path}`)],
      value: plain(record),
    }));
  // Only the key of the tokens stays, so that the demo accounts' sessions go on.
  const replaced = Object.keys(store.get() ?? {}).filter((section) => section !== 'tokenKey');
  // The removals stand ahead of the new records, because 'database' is itself one of the sections
  // to clear and the records go below it.
  store.write([
    ...replaced.map((section) => ({ path: [section], value: null })),
    ...below(dataRoot, data),
    ...below(`projects/${settings.projectId}/apps`, members),
  ]);
  // Has to follow the write, which clears what the store held before. The uid is passed in so that
  // the account belongs to the member and the records made above.
  for (const { uid, email } of [...demoAccounts, ...clients, demoAdministrator]) {
    accounts.create(email, password, uid);
  }
  store.set(['seeded'], now.getTime()); // a start after a kill halfway seeds again
}
