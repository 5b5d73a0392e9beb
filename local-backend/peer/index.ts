/*
 * Carries out the other apps' actions through signed-in sessions. An administrator's session looks
 * up professionals, decides requests and recharges, and sends notices, while bookings,
 * cancellations and chat messages are written by the session of a demo client. The usual path is
 * to look up the professional, read and check the records, write one update, and then push a
 * message that names the process to run. Sessions are opened anew for each action, and only the
 * list of demo clients is shared.
 */
import { processes } from '../../src/app/definition/processes';
import { demoAdministrator, demoClients } from '../demo';
import { appointment, appointmentStatus, chatMessage, chatSummary } from '../demo/records';
import { places } from '../maps/places';
import { type Row, type Session, signIn } from './session';

/**
 * Plays the two apps that this one works with, signed in as an administrator or
 * as a client. Each action leaves the records as those apps do, derived fields
 * included, and sends the message that they would send.
 */

const hour = 60 * 60 * 1000;
const day = 24 * hour;

/**
 * The time in milliseconds keeps keys of one kind apart, as long as two aren't made within the
 * same millisecond.
 */
const newKey = (kind: string) => `${kind}-${Date.now()}`;

/**
 * Needs an administrator's session, since it searches the members by address. A missing photo
 * becomes an empty string, not the text "undefined".
 */
async function professionalWith(email: string, administrator: Session) {
  const found = (await administrator.professionals()).find(([, member]) => member.email === email);
  if (!found) throw new Error(`No professional has the address ${email}`);
  const [uid, { name, photoURL }] = found;
  return { uid, name: String(name), photo: String(photoURL ?? '') };
}

/** A request carries no time, but the local backend answers records in the order in which they came. */
async function newestApplicant(administrator: Session): Promise<string> {
  // `findLast` takes the newest because of that order. If the records came in another order, this
  // would pick some other waiting request.
  const waiting = (await administrator.rows('Solicitudes')).findLast(([, row]) => row.Status === 'pendiente');
  if (!waiting) throw new Error('No request is waiting');
  const member = (await administrator.professionals()).find(([uid]) => uid === waiting[0]);
  return String(member?.[1].email);
}

/** The plan that was paid for runs from now, or from the end of the present one. */
async function longerPlan(administrator: Session, uid: string, recharge: Row): Promise<Row> {
  const plan = await administrator.read(`Wallet_Suscripcion_Activa/${uid}`);
  // Only a plan whose end lies ahead is extended. A missing plan gives NaN, which is not greater
  // than now, and so counts as none. With 10 days left and 30 paid, the start stays and the end
  // moves to 40 days from now; an expired plan starts afresh.
  const running = Number(plan?.Fecha_Fin) > Date.now() ? plan : null;
  // Zero, a missing value and text that is no number all fall back to 30 days.
  const days = Number(recharge.Duracion) || 30;
  return {
    [`Wallet_Suscripcion_Activa/${uid}`]: {
      Costo: recharge.Saldo_Enviado ?? null,
      Duracion_Dias: days,
      Fecha_Inicio: running?.Fecha_Inicio ?? Date.now(),
      Fecha_Fin: Number(running?.Fecha_Fin ?? Date.now()) + days * day,
      ID_Conductor: uid,
      Status: 'Activo',
    },
  };
}

async function higherBalance(administrator: Session, uid: string, recharge: Row): Promise<Row> {
  const wallet = await administrator.read(`Wallet/${uid}`);
  // `Number` matters here: stored as texts, "200" and "50" would be joined to "20050", not added
  // up to 250. A wallet without a balance starts at 0.
  const balance = Number(wallet?.Saldo_Disponible ?? 0) + Number(recharge.Saldo_Enviado);
  // Thrown before `decideRecharge` writes anything, so the recharge stays waiting and the balance
  // is untouched.
  if (Number.isNaN(balance)) throw new Error('The balance or the amount that was sent is no number');
  return { [`Wallet/${uid}/Saldo_Disponible`]: balance };
}

export function peerOf(backend: string) {
  const clients = demoClients(backend);
  // Signs in again on each call, so no session outlives the action that uses it.
  const asAdministrator = () => signIn(backend, demoAdministrator.email);

  /** Clients know a professional by the id. Here one is named by the address, which an administrator looks up. */
  const lookUp = async (email: string) => {
    const administrator = await asAdministrator();
    return { administrator, ...(await professionalWith(email, administrator)) };
  };

  const decideRequest = async (Status: string, named?: string) => {
    // With no address given, the newest waiting applicant's address is found first, and then goes
    // the same way as one that was typed in.
    const email = named ?? (await newestApplicant(await asAdministrator()));
    const { administrator, uid } = await lookUp(email);
    const request = await administrator.read(`Solicitudes/${uid}`);
    if (!request) throw new Error(`${email} has sent no request`);
    // The status and the approved copy change in one update. For a refusal the copy is set to
    // null, which also takes back an earlier approval.
    await administrator.update({
      [`Solicitudes/${uid}/Status`]: Status,
      [`Solicitudes aprobadas/${uid}`]: Status === 'activo' ? { ...request, Status } : null,
    });
    return { administrator, uid, email };
  };

  /** The oldest one that waits. What it pays for is stored together with its status. */
  const decideRecharge = async (email: string, Status: 'Procesado' | 'Rechazado') => {
    const { administrator, uid } = await lookUp(email);
    // Rows match on uid and status joined in one field. Sorting by `Fecha` then makes the first
    // one the oldest, and an empty result leaves `oldest` undefined.
    const [oldest] = (await administrator.rows('Solicitud_Wallet'))
      .filter(([, row]) => row.ID_Usuario_Status === `${uid}Pendiente`)
      .sort(([, a], [, b]) => Number(a.Fecha) - Number(b.Fecha));
    if (!oldest) throw new Error(`${email} has no waiting recharge`);
    const [id, recharge] = oldest;
    // The type "Porcentaje" raises the balance, and every other type lengthens the plan. This only
    // picks the function; it is called for an accepted recharge alone.
    const credit = recharge.Tipo_ === 'Porcentaje' ? higherBalance : longerPlan;
    // The credit is worked out while the argument is built, so it goes out in the same update as
    // the new status, and a recharge can't be marked as processed without it. For a rejection the
    // spread of `false` adds nothing.
    await administrator.update({
      [`Solicitud_Wallet/${id}/Status`]: Status,
      [`Solicitud_Wallet/${id}/ID_Usuario_Status`]: `${uid}${Status}`,
      ...(Status === 'Procesado' && (await credit(administrator, uid, recharge))),
    });
    return { administrator, uid };
  };

  return {
    /** Without an address, the newest request that waits. Gives the address. */
    async approve(named?: string): Promise<string> {
      const { administrator, uid, email } = await decideRequest('activo', named);
      const texts = { title: 'Solicitud aprobada', body: 'Tu solicitud fue aprobada' };
      // Sent after the update, so the process that the message runs can already read the new
      // status.
      await administrator.push({ to: uid, process: processes.requestApproved.id, ...texts });
      return email;
    },

    async refuse(named?: string): Promise<string> {
      return (await decideRequest('rechazada', named)).email;
    },

    /** Gives the id of the new appointment. */
    async book(email = 'activo@example.com', when?: string): Promise<string> {
      // The added millisecond matters on the hour itself: at exactly 10:00 it gives 11:00, while
      // 09:20 gives 10:00.
      const time = when ? new Date(when).getTime() : Math.ceil((Date.now() + 1) / hour) * hour;
      if (Number.isNaN(time)) throw new Error(`"${when}" is no time. Write it as 2030-01-31T09:00`);
      const id = newKey('cita');
      const professional = await lookUp(email);
      const [client] = clients;
      // The administrator's session served only to look up the professional. The booking is
      // written and announced as the client.
      const session = await signIn(backend, client.email);
      await session.update({
        [`Citas/${id}`]: appointment({ professional, client, time, status: 'Programada', place: places[1] }),
        [`Citas_Fecha/${id}`]: { ID_Cita: id },
      });
      const texts = { title: 'Nueva cita', body: `${client.name} agendó una cita` };
      await session.push({ to: professional.uid, process: processes.newAppointment.id, ...texts });
      return id;
    },

    /** The next appointment, or the one with this id, by whichever client booked it. */
    async cancel(email = 'activo@example.com', id?: string) {
      const { administrator, uid } = await lookUp(email);
      const open = ['Programada', 'Confirmada', 'Reprogramada'].map((status) => `${uid}${status}`);
      // An administrator reads all appointments, because it isn't known yet which client booked
      // the one that is wanted. With an id the time doesn't matter; without one, past appointments
      // drop out and the earliest comes first.
      const [next] = (await administrator.rows('Citas'))
        .filter(([, row]) => open.includes(String(row['Profesional id status'])))
        .filter(([key, row]) => (id ? key === id : Number(row['Time cita']) > Date.now()))
        .sort(([, a], [, b]) => Number(a['Time cita']) - Number(b['Time cita']));
      if (!next) throw new Error(`${email} has no such appointment to cancel`);
      const [key, row] = next;
      const client = clients.find((one) => one.uid === row['Usuario id']);
      // The cancellation is written in the client's name, and only demo clients have an address
      // here to sign in with.
      if (!client) throw new Error(`No demo client has booked ${key}`);

      const session = await signIn(backend, client.email);
      const changes = Object.entries(appointmentStatus(uid, client.uid, 'Cancelada'));
      // The keys in `Citas_Fecha` need not equal the appointment's id, so the entries are found by
      // `ID_Cita`, however many there are.
      const hours = (await session.rows('Citas_Fecha')).filter(([, { ID_Cita }]) => ID_Cita === key);
      await session.update({
        ...Object.fromEntries(changes.map(([field, value]) => [`Citas/${key}/${field}`, value])),
        ...Object.fromEntries(hours.map(([booked]) => [`Citas_Fecha/${booked}`, null])),
      });
    },

    async chat(email = 'activo@example.com', body = 'Hola, ¿tiene un espacio mañana?') {
      const { uid } = await lookUp(email);
      const [client] = clients;
      const session = await signIn(backend, client.email);
      const now = Date.now();
      // Two views of one message: the full text lies under the client's chats, the summary in the
      // professional's list. One `now` keeps their times equal.
      await session.update({
        [`Chats/${client.uid}/Chats/${uid}/Mensajes/${newKey('mensaje')}`]: chatMessage(body, now),
        [`Lista de chats/${uid}/Lista de chats/${client.uid}`]: chatSummary(client, body, now),
      });
      // Tells the process which client's chat the message belongs to.
      const inputs = { 'id cliente': client.uid };
      await session.push({ to: uid, process: processes.newMessage.id, inputs, title: 'Nuevo mensaje', body });
    },

    async processRecharge(email = 'activo@example.com') {
      // If no recharge waits, this throws, and no approval is announced.
      const { administrator, uid } = await decideRecharge(email, 'Procesado');
      const texts = { title: 'Recarga aprobada', body: 'Tu recarga fue aprobada' };
      await administrator.push({ to: uid, process: processes.rechargeApproved.id, ...texts });
    },

    async rejectRecharge(email = 'activo@example.com') {
      await decideRecharge(email, 'Rechazado');
    },

    /** In place of waiting: the plan's days lie in the past, and ended an hour ago. */
    async expirePlan(email = 'activo@example.com') {
      const { administrator, uid } = await lookUp(email);
      const path = `Wallet_Suscripcion_Activa/${uid}`;
      const plan = await administrator.read(path);
      if (!plan) throw new Error(`${email} has no plan`);
      const end = Date.now() - hour;
      // The length stays the same and only the days move: a plan of 30 days now starts 30 days and
      // an hour ago. The status isn't touched, so the dates alone show that it has ended.
      const start = end - Number(plan.Duracion_Dias) * day;
      await administrator.update({ [`${path}/Fecha_Inicio`]: start, [`${path}/Fecha_Fin`]: end });
    },

    async notice(title = 'Aviso', body = 'Hay novedades en Tarvelio.') {
      const administrator = await asAdministrator();
      const notice = { Titulo: title, Mensaje: body, Time_mensaje: Date.now() };
      await administrator.update({ [`MensajesAProfesionistas/${newKey('aviso')}`]: notice });
      // Unlike the other messages, this one names no `to`, since it isn't meant for a single
      // professional.
      await administrator.push({ process: processes.adminNotice.id, title, body });
    },
  };
}
