import {
  type Binding,
  erase,
  outputOf,
  type PathParts,
  recordOf,
  type Step,
  type StepId,
  step,
  text,
  userId,
  write,
} from '../../vocabulary';
import { byValue, ifTrue, partner } from './common';
import { read, saveTogether } from './database';

/**
 * The push messages that tell a client of a write. That write leaves a mark, which goes when the
 * push is out. The next start sends what is still marked.
 */

const appointmentChanged = partner('clientAppId', 'appointmentChanged');

const pushes = {
  confirmed: {
    title: text('Tu cita ha sido confirmada exitosamente'),
    body: text('Tu cita ha sido confirmada por el profesional'),
    targetAppId: appointmentChanged,
  },
  calledOff: {
    title: text('Tu cita ha sido cancelada exitosamente'),
    body: text('Tu cita ha sido Cancelada por el profesional'),
    targetAppId: appointmentChanged,
  },
  finished: {
    title: text('Notificación:'),
    body: text('El profesionista ha marcado tu cita como concluida'),
    targetAppId: partner('clientAppId', 'appointmentConcluded'),
  },
  message: {
    title: text('Nuevo mensaje'),
    targetAppId: partner('clientAppId', 'newMessage', { 'id profesional': userId }),
  },
};
export type NoticeKind = keyof typeof pushes;

export interface Notice {
  kind: NoticeKind;
  /** Of the appointment or the message. A later notice of the same appointment replaces one that is still owed. */
  key: Binding;
  client: Binding;
  /** Of a message. */
  words?: Binding;
}

const marks: PathParts = ['Avisos pendientes', userId, 'Pendientes'];

/** An entry for the write. */
export const owingNotice = ({ kind, key, client, words }: Notice) =>
  write([...marks, key], recordOf({ Tipo: text(kind), Cliente: client, ...(words && { Mensaje: words }) }), {
    onlyWith: client,
  });

const settle = (key: Binding) => saveTogether({ writes: [erase([...marks, key])] }, { onWaiting: [] });

export const sendNotice = (id: StepId | undefined, { kind, key, client, words }: Notice, onError?: Step[]) =>
  step(
    id,
    'sendPush',
    { body: words, ...pushes[kind], targetUserUid: client },
    { onSuccess: [settle(key)], onError },
  );

// At the next start

const owed = outputOf('func_owedNotices');
const mark = outputOf('func_owedNotice');
const markKey = mark.at('key');
const status = outputOf('func_statusOfOwedConfirmation');

const sendLate = (kind: NoticeKind) =>
  sendNotice(undefined, {
    kind,
    key: markKey,
    client: mark.at('item.Cliente'),
    words: mark.at('item.Mensaje'),
  });

const sendMarked = byValue(mark.at('item.Tipo'), {
  // The client may have cancelled or moved the appointment since. The other notices stay true.
  confirmed: [
    read(status.id, ['Citas', markKey, 'Status'], {
      successProcess: [
        ifTrue([status.value, '==', text('Confirmada')], [sendLate('confirmed')], [settle(markKey)]),
      ],
      onNoData: [settle(markKey)],
    }),
  ],
  calledOff: [sendLate('calledOff')],
  finished: [sendLate('finished')],
  message: [sendLate('message')],
} satisfies Record<NoticeKind, Step[]>);

export const sendOwedNotices = read(owed.id, marks, {
  successProcess: [step(mark.id, 'forEach', { collection: owed.value }, { onIteration: [sendMarked] })],
});
