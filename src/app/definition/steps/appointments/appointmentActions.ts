import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  constant,
  erase,
  inOneText,
  input,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
  type Write,
  write,
} from '../../vocabulary';
import { type Notice, type NoticeKind, owingNotice, sendNotice, takeOnNotice } from '../shared/clientNotices';
import {
  allowAgain,
  ask,
  giveUp,
  hideLoader,
  once,
  replaceAllWith,
  showLoader,
  toast,
} from '../shared/common';
import { holds, readAtOnce, saveTogether } from '../shared/database';
import { convert } from '../shared/values';
import { askForRatingOf } from './rating';

/** What the professional does with an appointment: confirm, reject, cancel, finish. Each is one write. */

const key = pageValue('idCita');
const appointment = pageValue('detalles_cita');

/** A late failure may come over another client's page, so it names its own. */
const giveUpOn = (seenIn: string, message: string) => giveUp(message, pageValue(seenIn, 'Usuario nombre'));

export const requested = constant(['Programada', 'Reprogramada']);
export const agreed = constant(['Confirmada']);

interface StatusChange {
  key: Binding;
  /** The page value, or in a process the input, that holds the appointment as the professional sees it. */
  seenIn: string;
  from: Binding;
  to: Binding;
  /** What the client is owed from then on. */
  notice: Pick<Notice, 'kind' | 'id'>;
  /** What is stored with it, or not at all. */
  also?: Write[];
}

/**
 * The client may have cancelled or moved the appointment a moment ago. The database's rules then refuse
 * the write: they know from which status to which a professional may go, and that the time stays.
 */
const changeStatus = (
  id: StepId | undefined,
  { key, seenIn, from, to, notice, also = [] }: StatusChange,
  outcomes: { sucessProcess: Step[]; errorProcess: Step[] },
) => {
  const time = pageValue(seenIn, 'Time cita');
  const client = pageValue(seenIn, 'Usuario id');
  const record = recordOf({
    Status: to,
    // By these keys both sides find their appointments of one status.
    'Profesional id status': inOneText(userId, to),
    'Time cita': time,
  });
  const clientsKey = write(['Citas', key, 'Usuario id status'], inOneText(client, to), { onlyWith: client });
  return saveTogether(
    id,
    {
      writes: [write(['Citas', key], record), clientsKey, owingNotice({ ...notice, client }, key), ...also],
      onlyIf: [holds(['Citas', key, 'Status'], from), holds(['Citas', key, 'Time cita'], time)],
    },
    { ...outcomes, onChanged: giveUpOn(seenIn, 'La cita cambió mientras tanto. Revisa su estado.') },
  );
};

/** The push is answered when the run has moved on to the dashboard, away from this page's values. */
const noticeId = outputOf('func_idOfNotice');
const toldClient = outputOf('func_clientOfNotice');

const prepareNotice = [
  step(noticeId.id, 'uuidV1'),
  takeOnNotice(noticeId.value),
  convert(toldClient.id, appointment, ['object', 'Usuario id'], 'get'),
];

const act = (action: Step) => once(showLoader(), ...prepareNotice, action);

/** The action stands either way; the professional should only know whom to call. */
const tellClient = (id: StepId | undefined, kind: NoticeKind) =>
  sendNotice(id, { kind, id: noticeId.value, client: toldClient.value }, [
    toast('El cambio se guardó, pero aún no se pudo avisar al cliente. Lo reintentaremos.'),
  ]);

// Confirm

export const confirm = [
  act(
    changeStatus(
      undefined,
      {
        key,
        seenIn: 'detalles_cita',
        from: requested,
        to: text('Confirmada'),
        notice: { kind: 'confirmed', id: noticeId.value },
      },
      {
        sucessProcess: [
          tellClient('func_2drbkjHm9XPeXeRE3K2uaP', 'confirmed'),
          allowAgain,
          hideLoader('func_hdYtvuJEiyarZPkFEpZ38F'),
          replaceAllWith('func_12FysRjyoevMN8F94NLUu3', pages.dashboard),
        ],
        errorProcess: giveUpOn(
          'detalles_cita',
          'No se pudo confirmar la cita. Revisa tu conexión e inténtalo de nuevo.',
        ),
      },
    ),
  ),
];

// Reject and cancel

/** Whatever the status is called, the client reads that nobody will come. */
export const callOff = (
  from: Binding,
  to: string,
  leave: Step,
  ids: { call?: StepId; push?: StepId } = {},
) => [
  act(
    runProcess(
      ids.call,
      processes.cancelAppointment,
      { 'id cita': key, cita: appointment, desde: from, status: text(to), aviso: noticeId.value },
      {
        Exito: [tellClient(ids.push, 'calledOff'), allowAgain, hideLoader(), leave],
        Error: giveUpOn(
          'detalles_cita',
          'No se pudo guardar el cambio. Revisa tu conexión e inténtalo de nuevo.',
        ),
      },
    ),
  ),
];

export const reject = callOff(requested, 'Rechazada', replaceAllWith(pages.dashboard), {
  call: 'func_eRanyBLFJpNRZcdC3uYPLM',
  push: 'func_2erf52fyTVtcEsdph7bgDS',
});
export const cancel = callOff(agreed, 'Rechazada', replaceAllWith(pages.dashboard));

const bookedHours = outputOf('func_hoursOfCancelled');
const notCancelled = [answer('func_7N4TTWSRdPiy6LfMrpGwCz', 'Error')];

/** Every hour that was booked for it goes back to whoever wants it. */
const storeCancellation = changeStatus(
  undefined,
  {
    key: input('id cita'),
    seenIn: 'cita',
    from: input('desde'),
    to: input('status'),
    notice: { kind: 'calledOff', id: input('aviso') },
    also: [erase(['Citas_Fecha', rowKey], { forEach: bookedHours.value })],
  },
  { sucessProcess: [answer('func_d6dQqtWkERTqoYYjFWVCWC', 'Exito')], errorProcess: notCancelled },
);

const cancelAppointment = processBody(processes.cancelAppointment, [
  readAtOnce(
    bookedHours.id,
    { path: ['Citas_Fecha'], orderBy: text('ID_Cita'), filter: input('id cita') },
    {
      successProcess: [storeCancellation],
      onNoData: [storeCancellation],
      errorProcess: notCancelled,
    },
  ),
]);

// Finish

export const finish = [
  ask(
    {
      title: 'Confirma:',
      subtitle: '¿Esta seguro de marcar como finalizada?',
      accept: 'FINALIZAR',
      cancel: 'CANCELAR',
    },
    [
      act(
        runProcess(
          processes.finishAppointment,
          { ID_Cita: key, Detalle_Cita: appointment, aviso: noticeId.value },
          {
            Success: [
              tellClient('func_hCE4uq9Vkg7ejPjfNRdoDq', 'finished'),
              ...askForRatingOf(key),
              allowAgain,
              hideLoader(),
              replaceAllWith(pages.dashboard),
            ],
          },
        ),
      ),
    ],
  ),
];

const finished = input('ID_Cita');

const ratingRequest = (person: Binding) =>
  write(['Calificaciones pendientes', person, 'Pendientes', finished], recordOf({ 'Id cita': finished }), {
    onlyWith: person,
  });

const finishAppointment = processBody(processes.finishAppointment, [
  changeStatus(
    'func_3gin95s2kpirhTEE4Pc2Yb',
    {
      key: finished,
      seenIn: 'Detalle_Cita',
      from: agreed,
      to: text('Concluida'),
      notice: { kind: 'finished', id: input('aviso') },
      also: [
        write(['Citas', finished, 'Time_Finalizado'], now),
        ratingRequest(userId),
        ratingRequest(input('Detalle_Cita', 'Usuario id')),
      ],
    },
    {
      sucessProcess: [answer('func_sb3nYoJ7YWp5ytgmXpPnc6', 'Success')],
      errorProcess: giveUpOn(
        'Detalle_Cita',
        'No se pudo finalizar la cita. Revisa tu conexión e inténtalo de nuevo.',
      ),
    },
  ),
]);

export const appointmentActionProcesses = [cancelAppointment, finishAppointment];
