import { settings } from '../src/settings';
import {
  after,
  all,
  allow,
  any,
  before,
  isMe,
  me,
  not,
  type Place,
  queryBy,
  removesNothing,
  root,
  same,
  signedIn,
  sought,
  statusGoes,
  stays,
  text,
} from './conditions';
import { indexedThroughout, placed, record, withReadableKeys } from './shapes';

/**
 * Who may read and write what, for all three apps of the project. `npm run rules` makes
 * `database.rules.json` of it. What isn't granted is refused, and a grant holds for everything below
 * its node: no rule further down can take it back. What one user writes and another reads is a `record`.
 */

/** Data at a place of its own belong to one project. At the usual place, the rules hold for each. */
const projectPath = ['projects', settings.dataRoot ? settings.projectId : '$project'];
const dataPath = settings.dataRoot ? settings.dataRoot.split('/').filter(Boolean) : [...projectPath, 'data'];
const project = root.at(...projectPath);

/** There is no role: whoever is a member of the administrators' app is one. So nobody may enrol himself there. */
const isAdministrator = project.at('apps', settings.adminAppId, 'members').under(me).exists;
const isOwner = isMe('$uid');

const everybodyReads = { '.read': signedIn };
const ownerReads = { '.read': allow(isOwner) };
const ownerWrites = { '.write': allow(isOwner) };

const each = (names: string[], rules: object) => Object.fromEntries(names.map((name) => [name, rules]));

// What the administrators maintain

/** Among the settings are the accounts that everybody pays to. */
const catalogue = each(
  ['Categorias', 'Regiones', 'Ladas', 'Configuraciones', 'MensajesAProfesionistas'],
  everybodyReads,
);

const marksExpiry = any(after.is('Vencido'), all(before.is('Vencido'), after.isAbsent), removesNothing);

/** Beside the offers, under a professional's id, stands the mark that the plan has run out. */
const offers = {
  ...everybodyReads,
  '.indexOn': ['Modalidad_Status'],
  $uid: { Status: { '.write': allow(all(isOwner, marksExpiry)) } },
};

// Money

const mineAnd = (status: string) => `${me} + ${text(status)}`;
const isMyWaitingRecharge = (recharge: Place) =>
  all(
    recharge.at('ID_Usuario').isMe,
    recharge.at('Status').is('Pendiente'),
    same(recharge.at('ID_Usuario_Status').value, mineAnd('Pendiente')),
  );

/** What the administrators compare with the transfer, and credit. */
const keepsPayment = all(
  ...['Tipo_', 'Saldo_Enviado', 'Duracion', 'Comprobante', 'N_Operacion'].map(stays),
  ...['Duracion', 'Duracion_Dias', 'Costo'].map((field) => stays(`Detalle_Suscripcion/${field}`)),
);

/**
 * Only administrators decide on a recharge. Until they have, it may come again as it is: a write whose answer
 * was lost does.
 */
const recharges = indexedThroughout(['ID_Usuario_Status'], {
  '.read': allow(
    queryBy(
      ['ID_Usuario_Status'],
      any(...['Pendiente', 'Procesado', 'Rechazado'].map((status) => same(sought, mineAnd(status)))),
    ),
  ),
  $id: {
    // After a refusal the sender has to learn whether it has arrived before.
    '.read': allow(before.isAbsent, before.at('ID_Usuario').isMe),
    '.write': allow(
      all(any(before.isAbsent, all(isMyWaitingRecharge(before), keepsPayment)), isMyWaitingRecharge(after)),
    ),
    ...record('ID_Usuario', 'ID_Usuario_Status', 'Status', 'Fecha', 'Tipo_', 'Saldo_Enviado', 'Comprobante'),
  },
});

// Becoming a professional, and leaving

const applies = all(before.at('Status').isAbsent, after.at('Status').is('pendiente'));
const leavesOrReturns = statusGoes({ activo: ['eliminar'], eliminar: ['activo'] });

const profile = record(
  ...['Status', 'Modalidad', 'Nombre', 'Apellido', 'Email', 'Telefono', 'Fotografia'],
  ...['CategoriaID', 'Profesion', 'Especialidad', 'Region', 'Direccion', 'latitude', 'longitude'],
);

/** Whoever applied as a dietitian, and is looked at or approved as one, doesn't go on as a physician. */
const keepsProfession = all(...['Nombre', 'Apellido', 'CategoriaID', 'Profesion', 'Especialidad'].map(stays));

/** Nobody approves himself, or deletes a refusal to apply again. */
const requests = {
  $uid: {
    ...ownerReads,
    '.write': allow(all(isOwner, after.exists, any(applies, all(leavesOrReturns, keepsProfession)))),
    ...profile,
  },
};

/** Both statuses change in one update, so the request counts as that update leaves it. */
const requestStatus = after.up(2).at('Solicitudes', '$uid', 'Status');
const keepsOwnEntry = all(
  isOwner,
  before.exists,
  after.exists,
  requestStatus.is('activo', 'eliminar'),
  any(stays('Status'), same(after.at('Status').value, requestStatus.value)),
  keepsProfession,
);

const clickCounter = {
  '.write': allow(all(before.up(1).exists, after.exists)),
  '.validate': any(after.isNumber, all(after.isText, `${after.value}.length <= 20`)),
};

/** The directory in which clients choose, and count their clicks. Only an approval makes an entry. */
const directory = {
  ...everybodyReads,
  $uid: {
    '.write': allow(keepsOwnEntry),
    ...profile,
    ...each(['Clics dia', 'Clics semana', 'Clics totales', 'Dia actual', 'Semana actual'], clickCounter),
  },
};

const [namedId, namedAddress] = [after.at('user_id'), after.at('email')];
const namesNobodyElse = all(
  any(namedId.isAbsent, namedId.isMe),
  any(namedAddress.isAbsent, same(`${namedAddress.value}.toLowerCase()`, 'auth.token.email.toLowerCase()')),
);

/** Made and withdrawn by whoever wants to leave. The administrators delete the account that it names. */
const deletionRequests = {
  $uid: {
    ...ownerReads,
    '.write': allow(all(isOwner, namesNobodyElse)),
    ...record('user_id', 'email', 'Nombre', 'telefono', 'status', 'timeSolicitud', 'timeEliminar'),
  },
};

// Appointments

/** Clients book by these hours. */
const hours = {
  $uid: {
    ...everybodyReads,
    ...ownerWrites,
    ...record('duracion'),
    Horarios: { $day: record('Inicio', 'Fin', 'Status') },
  },
};

const parties = ['Profesional id', 'Usuario id'];
/** Their values are a period and the professional's id, and a party's id and the status. */
const periodKeys = ['Dia cita profesionista', 'Semana cita profesionista', 'Mes cita profesionista'];
const statusKeys = ['Profesional id status', 'Usuario id status'];
const statuses = ['Programada', 'Reprogramada', 'Confirmada', 'Concluida', 'Rechazada', 'Cancelada'];

/** A key puts an appointment into somebody's list. It holds the whole id: a part of another's would do that too. */
const idOf = (party: string) => after.up(1).at(party).value;
const periodKey = (digits: number) => ({
  '.validate': all(
    after.isText,
    `${after.value}.endsWith(${idOf('Profesional id')})`,
    same(`${after.value}.length`, `${idOf('Profesional id')}.length + ${digits}`),
  ),
});
const statusKey = (party: string) => ({
  '.validate': any(...statuses.map((status) => same(after.value, `${idOf(party)} + ${text(status)}`))),
});

const appointment = {
  ...record(
    ...[...parties, 'Status', 'Time cita', 'Hora agendada', 'Usuario nombre', 'Usuario telefono'],
    ...['Comentarios', 'Direccion', 'Latitude', 'Longitude'],
  ),
  'Dia cita profesionista': periodKey('DDMMYYYY'.length),
  'Semana cita profesionista': periodKey('wwYYYY'.length),
  'Mes cita profesionista': periodKey('MMYYYY'.length),
  'Profesional id status': statusKey('Profesional id'),
  'Usuario id status': statusKey('Usuario id'),
};

const isPartyTo = (appointment: Place, person = me) =>
  any(...parties.map((party) => same(appointment.at(party).value, person)));

const books = all(before.isAbsent, after.at('Usuario id').isMe);
const partiesStay = all(...parties.map(stays));
/** Only the professional confirms, and only the time that he has seen. */
const confirmsNothing = any(
  not(after.at('Status').is('Confirmada')),
  all(stays('Status'), stays('Time cita')),
);
const asThePagesOffer = statusGoes({
  Programada: ['Confirmada', 'Rechazada'],
  Reprogramada: ['Confirmada', 'Rechazada'],
  Confirmada: ['Concluida', 'Rechazada', 'Cancelada'],
});

const rating = ['Calificacion profesional', 'Calificacion comentarios profesional', 'Como estuvo la cita'];
/** The professional may have the page open on two devices. A write whose answer was lost is sent again. */
const ratesOnce = any(before.at(rating[0]).isAbsent, all(...rating.map(stays)));

/** An appointment concerns its two parties alone. Lists are queries that can only find the own ones. */
const appointments = indexedThroughout([...parties, ...periodKeys, ...statusKeys], {
  '.read': allow(
    queryBy(parties, isMe(sought)),
    queryBy(periodKeys, `${sought}.endsWith(${me})`),
    queryBy(statusKeys, `${sought}.beginsWith(${me})`),
  ),
  $id: {
    // The rating page has to learn that its appointment is gone.
    '.read': allow(before.isAbsent, isPartyTo(before)),
    '.write': allow(
      all(books, confirmsNothing),
      all(before.at('Usuario id').isMe, partiesStay, confirmsNothing),
      // The professional's app repeats the time that it shows, so that nothing is agreed to unseen.
      all(
        before.at('Profesional id').isMe,
        partiesStay,
        stays('Time cita'),
        stays('Calificacion cliente'),
        asThePagesOffer,
        ratesOnce,
      ),
      removesNothing,
    ),
    ...appointment,
  },
});

const appointmentOf = (hour: Place) => hour.up(2).at('Citas').under(hour.at('ID_Cita').value);

/** Clients see which hours are taken. An hour is booked with its appointment or after it, and moves with it. */
const bookedHours = {
  ...everybodyReads,
  '.indexOn': ['ID_Cita'],
  $key: {
    '.write': allow(
      removesNothing,
      all(before.isAbsent, isPartyTo(appointmentOf(after))),
      all(any(after.isAbsent, stays('ID_Cita')), isPartyTo(appointmentOf(before))),
    ),
    ...record('ID_Cita'),
  },
};

const rated = root.at(...dataPath, 'Citas', '$id');

/** Whoever finishes an appointment asks the other party for a rating too. */
const pendingRatings = {
  $uid: {
    ...ownerReads,
    ...ownerWrites,
    ...record(),
    Pendientes: {
      $id: {
        '.write': allow(all(isPartyTo(rated), isPartyTo(rated, '$uid'))),
        ...record(),
        // The app removes a request under the id that it holds: with another one it would stay for good.
        '.validate': same(after.at('Id cita').value, '$id'),
      },
    },
  },
};

// Chats

const takesPart = any(isMe('$client'), isMe('$professional'));

/** The professional's messages carry his id. All others are the client's, whose app may not know that field. */
function isMyMessage(message: Place) {
  const isProfessionals = same(message.at('ID_Usuario').value, '$professional');
  return any(all(isMe('$professional'), isProfessionals), all(isMe('$client'), not(isProfessionals)));
}

/** Nobody speaks for the other. A write whose answer was lost is sent again, under the same key. */
const conversation = {
  '.read': allow(takesPart),
  Mensajes: {
    $message: {
      '.write': allow(all(any(before.isAbsent, isMyMessage(before)), after.exists, isMyMessage(after))),
      ...record('ID_Usuario', 'Mensaje', 'Time'),
    },
  },
};

/** A sender writes the line about himself into the receiver's list. */
const chatLists = {
  $uid: {
    ...ownerReads,
    ...ownerWrites,
    ...record(),
    'Lista de chats': {
      $sender: {
        '.write': allow(isMe('$sender')),
        ...record('Nombre', 'Fotografia', 'Ultimo mensaje', 'Time'),
      },
    },
  },
};

// Members

/** Into another app only the backend lets somebody, whichever of them the administrators' is. */
const editsProfile = all(isOwner, any(before.up(1).exists, same('$app', text(settings.appId))));
const profileField = (form: string) => ({
  '.write': allow(editsProfile, isAdministrator),
  '.validate': form,
});
const keptByTheBackend = { '.write': false };

/** Members write their `customData` themselves: no right may ever depend on it. */
const members = {
  '.read': allow(isAdministrator),
  $uid: {
    ...ownerReads,
    // Field by field, or as a whole to remove it: a wider grant would cover what the backend keeps.
    '.write': allow(all(isAdministrator, after.isAbsent)),
    ...each(['name', 'phone', 'photoURL'], profileField(after.isText)),
    customData: { ...profileField(after.isRecord), ...record() },
    ...each(['cloudMessagingTokens', 'hashedPassword'], keptByTheBackend),
    $field: { '.write': allow(isAdministrator) },
  },
};

const data = {
  '.read': allow(isAdministrator),
  '.write': allow(isAdministrator),
  ...catalogue,
  Wallet_Suscripciones: offers,
  // Balance and plan: money, which only administrators move.
  ...each(['Wallet', 'Wallet_Suscripcion_Activa'], { $uid: ownerReads }),
  ...withReadableKeys({
    Solicitud_Wallet: recharges,
    Solicitudes: requests,
    'Solicitudes aprobadas': directory,
    'Solicitudes de eliminacion de cuentas': deletionRequests,
    Horarios: hours,
    Citas: appointments,
    Citas_Fecha: bookedHours,
    'Calificaciones pendientes': pendingRatings,
    Chats: { $client: { Chats: { $professional: conversation } } },
    'Lista de chats': chatLists,
  }),
  // The push messages that a professional's app has yet to send.
  'Avisos pendientes': { $uid: { ...ownerReads, ...ownerWrites } },
};

export const databaseRules = {
  rules: placed([
    [dataPath, data],
    [[...projectPath, 'apps'], withReadableKeys({ $app: { members } })],
    // Both are read at the start. Whatever stands in the second, a payment key too, is public.
    [['users'], { $uid: { ...ownerReads, ...ownerWrites } }],
    [['perAppSdkSettings'], everybodyReads],
  ]),
};
