import { formatDate } from '../../src/engine/core/formatDate';
import { addressOf, type Place } from '../maps/places';

/** The records that the three apps of the project share, with their derived fields in step. */

export interface Person {
  uid: string;
  name: string;
  phone: string;
  email: string;
  photo: string;
}

export type AppointmentStatus =
  'Programada' | 'Confirmada' | 'Reprogramada' | 'Rechazada' | 'Cancelada' | 'Concluida';

interface Booking {
  professional: Pick<Person, 'uid' | 'name' | 'photo'>;
  client: Person;
  /** Milliseconds. */
  time: number;
  status: AppointmentStatus;
  /** Some clients give no position. */
  place?: Place;
  comments?: string;
}

/** The status and the two fields that it is found by. */
export const appointmentStatus = (professional: string, client: string, status: AppointmentStatus) => ({
  Status: status,
  'Profesional id status': `${professional}${status}`,
  'Usuario id status': `${client}${status}`,
});

export function appointment({ professional, client, time, status, place, comments }: Booking) {
  const periodKey = (pattern: string) => `${formatDate(time, 'x', pattern)}${professional.uid}`;
  return {
    ...appointmentStatus(professional.uid, client.uid, status),
    'Time cita': time,
    'Dia cita': formatDate(time, 'x', 'DDMMYYYY'),
    'Hora cita': formatDate(time, 'x', 'HH:mm'),
    'Hora agendada': time,
    'Dia cita profesionista': periodKey('DDMMYYYY'),
    'Semana cita profesionista': periodKey('wwYYYY'),
    'Mes cita profesionista': periodKey('MMYYYY'),
    'Profesional id': professional.uid,
    'Nombre del profesional': professional.name,
    'Fotografia profesional': professional.photo,
    'Usuario id': client.uid,
    'Usuario nombre': client.name,
    'Usuario telefono': client.phone,
    ...(comments && { Comentarios: comments }),
    ...(place && {
      Direccion: addressOf(place),
      Latitude: place.latitude,
      Longitude: place.longitude,
    }),
    ...(status === 'Concluida' && { Time_Finalizado: time + 60 * 60 * 1000 }),
  };
}

/** One line of a list of chats: the last word of the other side. */
export const chatSummary = (
  { name, photo }: Pick<Person, 'name' | 'photo'>,
  message: string,
  time: number,
) => ({
  Fotografia: photo,
  Leido: false,
  Nombre: name,
  Time: time,
  'Ultimo mensaje': message,
});

/** A client's. Those of this app also carry the professional's id, as `ID_Usuario`. */
export const chatMessage = (message: string, time: number) => ({ Mensaje: message, Time: time });
