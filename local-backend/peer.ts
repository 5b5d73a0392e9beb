/*
 * Acts on the local backend over HTTP with a fixed owner authorization. Each action of `peerOf`
 * finds the professional by email address, reads the records it depends on, writes its changes as
 * one update of several paths, and then, where the professional should hear of it, posts a message
 * that names a process of the app. Lookups throw before the write, so an action that finds nothing
 * leaves the records alone. The only state kept is the backend's address.
 */
import { dataRoot, settings } from '../src/settings';
import { demoClients } from './demo';
import { places } from './places';
import { appointment, appointmentStatus, chatMessage, chatSummary } from './records';

/**
 * Plays the two apps that this one works with: the administrators' and the
 * clients'. Each action leaves the records as those apps do, derived fields
 * included, and sends the message that they would send.
 */

type Row = Record<string, unknown>;

/** Processes of this app that a tapped message runs. */
const processes = {
  newAppointment: 'appp_iQYTXoZjj5SHxBfzBBCXUE',
  newMessage: 'appp_mSRJNo4U3AFnVHq7u2f2SZ',
  notice: 'appp_8opouKPKW3jsvXegpgYKxb',
  rechargeApproved: 'appp_eqZEVdEUPbL9jekkC8TdAa',
  requestApproved: 'appp_5YPwWE3ox8yJqUAzKntQYT',
};

/**
 * The key is made of the kind and the current millisecond, so two of one kind within the same
 * millisecond would share a key.
 */
const newKey = (kind: string) => `${kind}-${Date.now()}`;

export function peerOf(backend: string) {
  const call = async (path: string, method = 'GET', body?: object) => {
    const response = await fetch(`${backend}/${path}`, {
      method,
      headers: { Authorization: 'Bearer owner', 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    // `fetch` doesn't reject on an HTTP error status, so without this check a refused write would
    // pass for a success.
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    return response.json();
  };
  // `encodeURI` escapes spaces and accents, as in "Solicitudes aprobadas", but leaves the slashes
  // that separate the path.
  const read = (path: string): Promise<Row | null> => call(`${encodeURI(`${dataRoot}/${path}`)}.json`);
  // The keys of `updates` are paths below the data root. Sending them in one PATCH keeps related
  // records in one request.
  const update = (updates: Row) => call(`${dataRoot}.json`, 'PATCH', updates);
  // `target` is either `{ targetUserUid }` for one professional or `{ sendToAll: true }`. The
  // parameters are handed to the process that the message names.
  const notify = (target: object, appProcessId: string, title: string, body: string, appProcessParams = {}) =>
    call('messages', 'POST', {
      projectId: settings.projectId,
      appId: settings.appId,
      ...target,
      title,
      body,
      appProcessId,
      appProcessParams,
      displayNotification: true,
    });

  const professional = async (email: string) => {
    const members = await call(`projects/${settings.projectId}/apps/${settings.appId}/members.json`);
    // Members are keyed by uid, and the address must match exactly, upper and lower case included.
    const found = Object.entries((members ?? {}) as Record<string, Row>).find(
      ([, one]) => one.email === email,
    );
    if (!found) throw new Error(`No professional has the address ${email}`);
    const [uid, { name, photoURL }] = found;
    return { uid, name: String(name), photo: String(photoURL ?? '') };
  };

  // Reads the whole collection and filters it here. A collection that doesn't exist yet comes as
  // null and counts as empty.
  const rowsOf = async (collection: string, isWanted: (row: Row) => boolean) =>
    Object.entries(((await read(collection)) ?? {}) as Record<string, Row>).filter(([, row]) =>
      isWanted(row),
    );

  const decideRequest = async (email: string, Status: string) => {
    const { uid } = await professional(email);
    const request = await read(`Solicitudes/${uid}`);
    if (!request) throw new Error(`${email} has sent no request`);
    // An approved request is also copied, with its new status, to the approved ones. Any other
    // decision writes null there, so a refusal withdraws an earlier approval.
    await update({
      [`Solicitudes/${uid}/Status`]: Status,
      [`Solicitudes aprobadas/${uid}`]: Status === 'activo' ? { ...request, Status } : null,
    });
    return uid;
  };

  const decideRecharge = async (email: string, Status: string) => {
    const { uid } = await professional(email);
    // The field joins uid and status in one string, which selects both the professional and the
    // waiting state in one comparison.
    const waiting = await rowsOf('Solicitud_Wallet', (row) => row.ID_Usuario_Status === `${uid}Pendiente`);
    const [oldest] = waiting.sort(([, a], [, b]) => Number(a.Fecha) - Number(b.Fecha));
    if (!oldest) throw new Error(`${email} has no waiting recharge`);
    const [id, recharge] = oldest;
    // Both fields hold the status and must change together: the lookup above reads the joined one,
    // and would pick the same recharge again if only `Status` changed.
    await update({
      [`Solicitud_Wallet/${id}/Status`]: Status,
      [`Solicitud_Wallet/${id}/ID_Usuario_Status`]: `${uid}${Status}`,
    });
    return { uid, recharge };
  };

  return {
    async approve(email = 'pendiente@example.com') {
      const targetUserUid = await decideRequest(email, 'activo');
      const text = 'Tu solicitud fue aprobada';
      await notify({ targetUserUid }, processes.requestApproved, 'Solicitud aprobada', text);
    },

    async refuse(email = 'pendiente@example.com') {
      await decideRequest(email, 'rechazada');
    },

    /** Gives the id of the new appointment. */
    async book(email = 'activo@example.com', when?: string): Promise<string> {
      const hour = 60 * 60 * 1000;
      // Without a time, the next full hour. At 09:20 that is 10:00; the added millisecond makes a
      // call at exactly 10:00 give 11:00 and not the present moment.
      const time = when ? new Date(when).getTime() : Math.ceil((Date.now() + 1) / hour) * hour;
      if (Number.isNaN(time)) throw new Error(`"${when}" is no time. Write it as 2030-01-31T09:00`);
      const id = newKey('cita');
      const [client] = demoClients(backend);
      const booked = await professional(email);
      const status = 'Programada';
      // The appointment and its entry in `Citas_Fecha` go out together. `cancel` later finds that
      // entry by its `ID_Cita`.
      await update({
        [`Citas/${id}`]: appointment({ professional: booked, client, time, status, place: places[1] }),
        [`Citas_Fecha/${id}`]: { ID_Cita: id },
      });
      const target = { targetUserUid: booked.uid };
      await notify(target, processes.newAppointment, 'Nueva cita', `${client.name} agendó una cita`);
      return id;
    },

    async cancel(email = 'activo@example.com', id?: string) {
      const { uid } = await professional(email);
      // Only appointments in these states can be cancelled. The stored field joins uid and status,
      // so the same strings are built here.
      const open = ['Programada', 'Confirmada', 'Reprogramada'].map((status) => `${uid}${status}`);
      const appointments = await rowsOf('Citas', (row) =>
        open.includes(String(row['Profesional id status'])),
      );
      const ahead = appointments
        .filter(([key, row]) => (id ? key === id : Number(row['Time cita']) > Date.now()))
        .sort(([, a], [, b]) => Number(a['Time cita']) - Number(b['Time cita']));
      if (ahead.length === 0) throw new Error(`${email} has no such appointment to cancel`);
      const [[key, row]] = ahead;
      const changes = Object.entries(appointmentStatus(uid, String(row['Usuario id']), 'Cancelada'));
      const hours = await rowsOf('Citas_Fecha', ({ ID_Cita }) => ID_Cita === key);
      // Writes field by field, so the rest of the appointment stays as it was. Each entry in
      // `Citas_Fecha` that points to it is set to null.
      await update({
        ...Object.fromEntries(changes.map(([field, value]) => [`Citas/${key}/${field}`, value])),
        ...Object.fromEntries(hours.map(([hour]) => [`Citas_Fecha/${hour}`, null])),
      });
    },

    async chat(email = 'activo@example.com', message = 'Hola, ¿tiene un espacio mañana?') {
      const { uid } = await professional(email);
      const [client] = demoClients(backend);
      const now = Date.now();
      // The message goes under the client's chats, and the summary into the professional's list.
      // Both use the same `now`, so their times agree.
      await update({
        [`Chats/${client.uid}/Chats/${uid}/Mensajes/${newKey('mensaje')}`]: chatMessage(
          client.uid,
          message,
          now,
        ),
        [`Lista de chats/${uid}/Lista de chats/${client.uid}`]: chatSummary(client, message, now),
      });
      const parameters = { 'id cliente': client.uid };
      await notify({ targetUserUid: uid }, processes.newMessage, 'Nuevo mensaje', message, parameters);
    },

    /** The subscription that was paid for runs from now, or from the end of the present one. */
    async processRecharge(email = 'activo@example.com') {
      const { uid, recharge } = await decideRecharge(email, 'Procesado');
      const active = await read(`Wallet_Suscripcion_Activa/${uid}`);
      // A duration that is missing, zero or not a number counts as 30 days.
      const days = Number(recharge.Duracion) || 30;
      // With 10 days left, 30 paid days end 40 days from now. If the old end has passed, the count
      // begins now, so no paid days fall in the past.
      const start = Math.max(Date.now(), Number(active?.Fecha_Fin ?? 0));
      await update({
        [`Wallet_Suscripcion_Activa/${uid}`]: {
          Costo: recharge.Saldo_Enviado ?? null,
          Duracion_Dias: days,
          Fecha_Inicio: active?.Fecha_Inicio ?? start,
          Fecha_Fin: start + days * 24 * 60 * 60 * 1000,
          ID_Conductor: uid,
          Status: 'Activo',
        },
      });
      const text = 'Tu recarga fue aprobada';
      await notify({ targetUserUid: uid }, processes.rechargeApproved, 'Recarga aprobada', text);
    },

    async rejectRecharge(email = 'activo@example.com') {
      await decideRecharge(email, 'Rechazado');
    },

    async notice(title = 'Aviso', message = 'Hay novedades en Tarvelio.') {
      const notice = { Titulo: title, Mensaje: message, Time_mensaje: Date.now() };
      await update({ [`MensajesAProfesionistas/${newKey('aviso')}`]: notice });
      await notify({ sendToAll: true }, processes.notice, title, message);
    },
  };
}
