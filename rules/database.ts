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

/**
 * Who may read and write what, for all three apps of the project. `npm run rules` makes
 * `database.rules.json` of it. What isn't granted is refused, and a grant holds for everything below
 * its node: no rule further down can take it back.
 */

const project = root.at('projects', '$project');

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

/** Only administrators decide on a recharge. Until they have, it may come again: a write whose answer was lost does. */
const recharges = {
  '.read': allow(
    queryBy(
      ['ID_Usuario_Status'],
      any(...['Pendiente', 'Procesado', 'Rechazado'].map((status) => same(sought, mineAnd(status)))),
    ),
  ),
  '.indexOn': ['ID_Usuario_Status'],
  $id: {
    // After a refusal the sender has to learn whether it has arrived before.
    '.read': allow(before.isAbsent, before.at('ID_Usuario').isMe),
    '.write': allow(all(any(before.isAbsent, isMyWaitingRecharge(before)), isMyWaitingRecharge(after))),
  },
};

// Becoming a professional, and leaving

const applies = all(before.at('Status').isAbsent, after.at('Status').is('pendiente'));
const leavesOrReturns = statusGoes({ activo: ['eliminar'], eliminar: ['activo'] });

/** Nobody approves himself, or deletes a refusal to apply again. */
const requests = {
  $uid: { ...ownerReads, '.write': allow(all(isOwner, after.exists, any(applies, leavesOrReturns))) },
};

/** Both statuses change in one update, so the request counts as that update leaves it. */
const requestStatus = after.up(2).at('Solicitudes', '$uid', 'Status');
const keepsOwnEntry = all(
  isOwner,
  before.exists,
  after.exists,
  requestStatus.is('activo', 'eliminar'),
  any(stays('Status'), same(after.at('Status').value, requestStatus.value)),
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
    ...each(['Clics dia', 'Clics semana', 'Clics totales', 'Dia actual', 'Semana actual'], clickCounter),
  },
};

// Appointments

const parties = ['Profesional id', 'Usuario id'];
/** Their values are a period and the professional's id, and a party's id and the status. */
const periodKeys = ['Dia cita profesionista', 'Semana cita profesionista', 'Mes cita profesionista'];
const statusKeys = ['Profesional id status', 'Usuario id status'];

const isPartyTo = (appointment: Place, person = me) =>
  any(...parties.map((party) => same(appointment.at(party).value, person)));

const books = all(before.isAbsent, after.at('Usuario id').isMe);
const partiesStay = all(...parties.map(stays));
const asThePagesOffer = statusGoes({
  Programada: ['Confirmada', 'Rechazada'],
  Reprogramada: ['Confirmada', 'Rechazada'],
  Confirmada: ['Concluida', 'Rechazada', 'Cancelada'],
});

/** An appointment concerns its two parties alone. Lists are queries that can only find the own ones. */
const appointments = {
  '.read': allow(
    queryBy(parties, isMe(sought)),
    queryBy(periodKeys, `${sought}.endsWith(${me})`),
    queryBy(statusKeys, `${sought}.beginsWith(${me})`),
  ),
  '.indexOn': [...parties, ...periodKeys, ...statusKeys],
  $id: {
    // The rating page has to learn that its appointment is gone.
    '.read': allow(before.isAbsent, isPartyTo(before)),
    '.write': allow(
      books,
      all(before.at('Usuario id').isMe, partiesStay),
      // The professional's app repeats the time that it shows, so that nothing is agreed to unseen.
      all(before.at('Profesional id').isMe, partiesStay, stays('Time cita'), asThePagesOffer),
      removesNothing,
    ),
  },
};

const appointmentOf = (hour: Place) => hour.up(2).at('Citas').under(hour.at('ID_Cita').value);

/** Clients see which hours are taken. An hour is booked in one update with its appointment. */
const bookedHours = {
  ...everybodyReads,
  '.indexOn': ['ID_Cita'],
  $key: {
    '.write': allow(
      removesNothing,
      all(before.isAbsent, isPartyTo(appointmentOf(after))),
      all(after.isAbsent, isPartyTo(appointmentOf(before))),
    ),
  },
};

const rated = project.at('data', 'Citas', '$id');

/** Whoever finishes an appointment asks the other party for a rating too. */
const pendingRatings = {
  $uid: {
    ...ownerReads,
    ...ownerWrites,
    Pendientes: { $id: { '.write': allow(all(isPartyTo(rated), isPartyTo(rated, '$uid'))) } },
  },
};

// Chats

const takesPart = any(isMe('$client'), isMe('$professional'));
const isMyMessage = (message: Place) => message.at('ID_Usuario').isMe;

/** Nobody speaks for the other. A write whose answer was lost is sent again, under the same key. */
const conversation = {
  '.read': allow(takesPart),
  Mensajes: {
    $message: {
      '.write': allow(all(takesPart, any(before.isAbsent, isMyMessage(before)), isMyMessage(after))),
    },
  },
};

/** A sender writes the line about himself into the receiver's list. */
const chatLists = {
  $uid: {
    ...ownerReads,
    ...ownerWrites,
    'Lista de chats': { $sender: { '.write': allow(isMe('$sender')) } },
  },
};

// Members

const editsProfile = all(isOwner, not(same('$app', text(settings.adminAppId))));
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
    customData: profileField(after.isRecord),
    ...each(['cloudMessagingTokens', 'hashedPassword'], keptByTheBackend),
    $field: { '.write': allow(isAdministrator) },
  },
};

export const databaseRules = {
  rules: {
    projects: {
      $project: {
        data: {
          '.read': allow(isAdministrator),
          '.write': allow(isAdministrator),
          ...catalogue,
          Wallet_Suscripciones: offers,
          // Balance and plan: money, which only administrators move.
          ...each(['Wallet', 'Wallet_Suscripcion_Activa'], { $uid: ownerReads }),
          Solicitud_Wallet: recharges,
          Solicitudes: requests,
          'Solicitudes aprobadas': directory,
          // Made and withdrawn by whoever wants to leave.
          'Solicitudes de eliminacion de cuentas': { $uid: { ...ownerReads, ...ownerWrites } },
          // Clients book by these hours.
          Horarios: { $uid: { ...everybodyReads, ...ownerWrites } },
          Citas: appointments,
          Citas_Fecha: bookedHours,
          'Calificaciones pendientes': pendingRatings,
          Chats: { $client: { Chats: { $professional: conversation } } },
          'Lista de chats': chatLists,
          // The push messages that a professional's app has yet to send.
          'Avisos pendientes': { $uid: { ...ownerReads, ...ownerWrites } },
        },
        apps: { $app: { members } },
      },
    },
    // Both are read at the start. Whatever stands in the second, a payment key too, is public.
    users: { $uid: { ...ownerReads, ...ownerWrites } },
    perAppSdkSettings: everybodyReads,
  },
};
