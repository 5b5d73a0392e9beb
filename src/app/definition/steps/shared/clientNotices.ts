import { memory } from '../../memory';
import { processes } from '../../processes';
import {
  type Binding,
  constant,
  erase,
  inOneText,
  input,
  now,
  outputOf,
  type PathParts,
  processBody,
  recordOf,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
  write,
} from '../../vocabulary';
import { byValue, ifTrue, partner } from './common';
import { read, saveTogether } from './database';
import { forget, ifFirst, remember } from './memory';
import { oneDay } from './values';

/**
 * The push messages that tell a client of a write. That write leaves a mark, which goes when the
 * push is out. What is still marked is sent at the next start and whenever the connection is back, for a day.
 */

const appointmentChanged = partner('clientAppId', 'appointmentChanged');

/** The marks hold these names: under another one, what is owed would never be sent. */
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
  /** Tells it from every other notice, also of the same appointment. */
  id: Binding;
  client: Binding;
  /** Of a message. */
  words?: Binding;
}

const marks: PathParts = ['Avisos pendientes', userId, 'Pendientes'];

/** A push names no appointment, so an older one must not follow a newer: the newer takes its mark. */
const markKeyOf = ({ kind, client }: Notice) =>
  inOneText(client, text(kind === 'message' ? ':chat' : ':cita'));

/** An entry for the write. `appointment` is the key of the one that it tells of. */
export function owingNotice(notice: Notice, appointment?: Binding) {
  const { kind, id, client, words } = notice;
  const mark = recordOf({
    Id: id,
    Tipo: text(kind),
    Cliente: client,
    Time: now,
    ...(words && { Mensaje: words }),
    ...(appointment && { Cita: appointment }),
  });
  return write([...marks, markKeyOf(notice)], mark, { onlyWith: client });
}

const standing = outputOf('func_standingNotice');
const markToSettle = [...marks, input('clave')];

/** A newer notice may have taken the mark meanwhile. */
const settleNotice = processBody(processes.settleNotice, [
  read(standing.id, markToSettle, {
    successProcess: [
      ifTrue(
        [standing.at('Id'), '===', input('id')],
        [saveTogether({ writes: [erase(markToSettle)] }, { onWaiting: [] })],
      ),
    ],
  }),
]);

const settle = (key: Binding, id: Binding) => runProcess(processes.settleNotice, { clave: key, id });

/**
 * Comes before the write. The device finds the mark there while the database may still
 * refuse it, so only the run that writes it knows when the push is due.
 */
export const takeOnNotice = (id: Binding) => remember(memory.noticeInHand(id), constant(true));

/** For the run that has taken the notice on. */
export function sendNotice(stepId: StepId | undefined, notice: Notice, onError: Step[] = []) {
  const { kind, id, client, words } = notice;
  return step(
    stepId,
    'sendPush',
    { body: words, ...pushes[kind], targetUserUid: client },
    {
      onSuccess: [settle(markKeyOf(notice), id)],
      onError: [forget(memory.noticeInHand(id)), ...onError],
    },
  );
}

// What is still owed

const owed = outputOf('func_owedNotices');
const mark = outputOf('func_owedNotice');
const appointment = outputOf('func_appointmentOfOwedNotice');
const yesterday = outputOf('func_yesterday');

const drop = [settle(mark.at('key'), mark.at('item.Id'))];

const sendLate = (kind: NoticeKind) => [
  ifFirst(memory.noticeInHand(mark.at('item.Id')), [
    sendNotice(undefined, {
      kind,
      id: mark.at('item.Id'),
      client: mark.at('item.Cliente'),
      words: mark.at('item.Mensaje'),
    }),
  ]),
];

const whileItIs = (statuses: Record<string, Step[]>) => [
  byValue(appointment.at('Status'), { ...statuses, onDefault: drop }),
];

/** The client may have cancelled or moved the appointment since. */
const sendIfStillTrue = read(appointment.id, ['Citas', mark.at('item.Cita')], {
  successProcess: [
    byValue(mark.at('item.Tipo'), {
      confirmed: whileItIs({
        Confirmada: [ifTrue([appointment.at('Time cita'), '>', now], sendLate('confirmed'), drop)],
      }),
      calledOff: whileItIs({ Rechazada: sendLate('calledOff'), Cancelada: sendLate('calledOff') }),
      finished: whileItIs({ Concluida: sendLate('finished') }),
    } satisfies Record<Exclude<NoticeKind, 'message'>, Step[]>),
  ],
  onNoData: drop,
});

const sendIfRecent = ifTrue(
  [mark.at('item.Time'), '>', yesterday.value],
  [ifTrue([mark.at('item.Tipo'), '==', text('message')], sendLate('message'), [sendIfStillTrue])],
  drop,
);

export const sendOwedNotices = read(
  owed.id,
  { path: marks, atEachConnection: constant(true) },
  {
    successProcess: [
      step(yesterday.id, 'arithmetic', { a: now, b: oneDay, operator: text('-') }),
      step(mark.id, 'forEach', { collection: owed.value }, { onIteration: [sendIfRecent] }),
    ],
  },
);

export const clientNoticeProcesses = [settleNotice];
