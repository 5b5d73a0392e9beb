import type { settings } from '../../../../settings';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import {
  ask,
  byValue,
  fail,
  giveUp,
  hideLoader,
  ifFilled,
  once,
  partner,
  replaceAllWith,
  showLoader,
  toast,
} from '../shared/common';
import { read, remove, save } from '../shared/database';
import { convert, joined } from '../shared/values';
import { askAgain } from './rating';

/** What the professional does with an appointment: confirm, reject, cancel, finish. */

const key = pageValue('idCita');
const client = pageValue('detalles_cita', 'Usuario id');

type KeyIds = [key: StepId, result?: StepId];

/** With the keys "<uid><status>", by which both sides find their appointments of one state. */
const statusRecord = (status: Binding, client: Binding, ids: { professional: KeyIds; client: KeyIds }) => {
  const keyOf = (person: Binding, [id, resultId]: KeyIds) => joined(id, [person, status], resultId);
  return {
    Status: status,
    'Profesional id status': keyOf(userId, ids.professional),
    'Usuario id status': keyOf(client, ids.client),
  };
};

/** The action stands either way; the professional should only know whom to call. */
const tellClient = (
  id: StepId | undefined,
  title: string,
  body: string,
  process: keyof typeof settings.partnerProcesses = 'appointmentChanged',
) =>
  step(
    id,
    'sendPush',
    {
      title: text(title),
      body: text(body),
      targetUserUid: client,
      targetAppId: partner('clientAppId', process),
    },
    { onError: [toast('El cambio se guardó, pero no se pudo avisar al cliente.')] },
  );

/** After a late answer the professional may be elsewhere already. What is open there stays. */
const returnToDashboard = (id?: StepId) => ifFilled(key, [replaceAllWith(id, pages.dashboard)]);

/** The client may have changed the appointment a moment ago, so each action looks again before it acts. */
export const ifStill = (statuses: string[], action: string, then: Step[]) => {
  const status = outputOf(`func_statusTo${action}`);
  const changed = giveUp('La cita cambió mientras tanto. Revisa su estado.');
  return read(status.id, ['Citas', key, 'Status'], {
    successProcess: [
      byValue(status.value, {
        ...Object.fromEntries(statuses.map((one) => [one, then])),
        onDefault: changed,
      }),
    ],
    onNoData: changed,
    errorProcess: giveUp('No se pudo consultar la cita. Revisa tu conexión e inténtalo de nuevo.'),
  });
};

export const requested = ['Programada', 'Reprogramada'];
export const agreed = ['Confirmada'];

// Confirm

const tellOfConfirmation = (id: StepId) =>
  tellClient(id, 'Tu cita ha sido confirmada exitosamente', 'Tu cita ha sido confirmada por el profesional');

export const confirm = [
  showLoader(),
  once(
    ifStill(requested, 'Confirm', [
      save(
        ['Citas', key],
        recordOf(
          statusRecord(text('Confirmada'), client, {
            professional: ['func_professionalConfirmed'],
            client: ['func_clientConfirmed'],
          }),
        ),
        {
          sucessProcess: [
            tellOfConfirmation('func_2drbkjHm9XPeXeRE3K2uaP'),
            hideLoader('func_hdYtvuJEiyarZPkFEpZ38F'),
            returnToDashboard('func_12FysRjyoevMN8F94NLUu3'),
          ],
          errorProcess: giveUp('No se pudo confirmar la cita. Revisa tu conexión e inténtalo de nuevo.'),
        },
      ),
    ]),
  ),
];

// Reject and cancel

/** Whatever the status is called, the client reads that nobody will come. */
export const callOff = (status: string, leave: Step, ids: { call?: StepId; push?: StepId } = {}) =>
  runProcess(
    ids.call,
    processes.cancelAppointment,
    { 'id cita': key, status: text(status) },
    {
      Exito: [
        tellClient(
          ids.push,
          'Tu cita ha sido cancelada exitosamente',
          'Tu cita ha sido Cancelada por el profesional',
        ),
        hideLoader(),
        leave,
      ],
      Error: giveUp('No se pudo cancelar la cita. Revisa tu conexión e inténtalo de nuevo.'),
    },
  );

const rejectAndReturn = callOff('Rechazada', returnToDashboard(), {
  call: 'func_eRanyBLFJpNRZcdC3uYPLM',
  push: 'func_2erf52fyTVtcEsdph7bgDS',
});

export const reject = [showLoader(), once(ifStill(requested, 'Reject', [rejectAndReturn]))];
export const cancel = [showLoader(), once(ifStill(agreed, 'Cancel', [rejectAndReturn]))];

const cancelled = outputOf('func_vfdKHWAsoP6PdZS4Wp44qc');
const notCancelled = [answer('func_7N4TTWSRdPiy6LfMrpGwCz', 'Error')];

const cancelAppointment = processBody(processes.cancelAppointment, [
  read(cancelled.id, ['Citas', pageValue('id cita')], {
    successProcess: [
      save(
        ['Citas', pageValue('id cita')],
        recordOf(
          statusRecord(pageValue('status'), cancelled.at('Usuario id'), {
            professional: ['func_professionalCancelled'],
            client: ['func_clientCancelled'],
          }),
        ),
        {
          sucessProcess: [
            runProcess(processes.freeBookedHour, { ID_Cita: pageValue('id cita') }),
            answer('func_d6dQqtWkERTqoYYjFWVCWC', 'Exito'),
          ],
          errorProcess: notCancelled,
        },
      ),
    ],
    onNoData: notCancelled,
    errorProcess: notCancelled,
  }),
]);

const bookedHours = outputOf('func_mh3HUQQZyzdxj32N3LJRFV');
const bookedHourList = outputOf('func_pLvK6KQt46CpDrxPa3Brty');
const hourStaysBooked = [toast('La cita se canceló, pero su hora sigue apartada.')];

/** Gives the hour back to whoever wants to book it. */
const freeBookedHour = processBody(processes.freeBookedHour, [
  read(
    bookedHours.id,
    { path: ['Citas_Fecha'], orderBy: text('ID_Cita'), filter: pageValue('ID_Cita') },
    {
      onNoData: [answer('func_rD81rcBkD5TxKPKT9Lh39p', 'Success')],
      successProcess: [
        convert(bookedHourList.id, bookedHours.value, 'object', 'arrayWithId'),
        remove('func_jWrHNTjFA9TAyKVxouGRse', ['Citas_Fecha', bookedHourList.at('0.id')], {
          sucessProcess: [answer('func_76uwdh5ixsCxukWYzhEiyH', 'Success')],
          errorProcess: hourStaysBooked,
        }),
      ],
      errorProcess: hourStaysBooked,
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
      showLoader(),
      ifStill(agreed, 'Finish', [
        runProcess(
          processes.finishAppointment,
          { ID_Cita: key, Detalle_Cita: pageValue('detalles_cita') },
          {
            Success: [
              hideLoader(),
              tellClient(
                'func_hCE4uq9Vkg7ejPjfNRdoDq',
                'Notificación:',
                'El profesionista ha marcado tu cita como concluida',
                'appointmentConcluded',
              ),
              askAgain,
              returnToDashboard(),
            ],
          },
        ),
      ]),
    ],
  ),
];

/** Asks one side of the appointment for a rating. */
const askForRating = (id: StepId, person: Binding, then: Step[]) =>
  save(
    id,
    ['Calificaciones pendientes', person, 'Pendientes', pageValue('ID_Cita')],
    recordOf({ 'Id cita': pageValue('ID_Cita') }),
    { onEnd: then },
  );

const finishAppointment = processBody(processes.finishAppointment, [
  save(
    'func_3gin95s2kpirhTEE4Pc2Yb',
    ['Citas', pageValue('ID_Cita')],
    recordOf({
      ...statusRecord(text('Concluida'), pageValue('Detalle_Cita', 'Usuario id'), {
        professional: ['func_rYHXW25vhtjRWZiv3wCnsM', 'func_iuavyPX7bbp79a6f3Y1jFK'],
        client: ['func_qALoVap6zjJ9p11ivicKjB', 'func_f7e6MNDzr8HdNZoWuF71xd'],
      }),
      Time_Finalizado: now,
    }),
    {
      sucessProcess: [
        // The appointment is over, with or without the requests for a rating.
        askForRating('func_edFrTi6LKtboabh4K7byNk', userId, [
          askForRating('func_aq2MSnUERovTWB5Jwi3wnT', pageValue('Detalle_Cita', 'Usuario id'), [
            answer('func_sb3nYoJ7YWp5ytgmXpPnc6', 'Success'),
          ]),
        ]),
      ],
      errorProcess: fail('No se pudo finalizar la cita. Revisa tu conexión e inténtalo de nuevo.'),
    },
  ),
]);

export const appointmentActionProcesses = [cancelAppointment, freeBookedHour, finishAppointment];
