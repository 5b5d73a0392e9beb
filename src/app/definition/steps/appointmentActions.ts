/*
 * Turns each action on an appointment into a chain of steps: read the stored status again, write
 * the new one, tell the client by push, then leave the page. Confirming writes directly, while
 * calling off and finishing hand the write to processes that report back under names such as Exito
 * or Success. The page must hold idCita and detalles_cita. Each status change also writes two
 * combined keys, one per side, so that lookups by key agree with the status.
 */
import type { settings } from '../../../settings';
import { pages } from '../names';
import { processes } from '../processes';
import {
  answer,
  type Binding,
  computed,
  databasePath,
  now,
  ours,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type Step,
  step,
  text,
  userId,
  write,
  writes,
} from '../records';
import {
  fail,
  giveUp,
  hideLoader,
  ifEmpty,
  once,
  partner,
  replaceAllWith,
  showLoader,
  toast,
} from './common';
import { askAgain } from './rating';

/** What the professional does with an appointment: confirm, reject, cancel, finish. */

const key = pageValue('idCita');
const client = pageValue('detalles_cita', 'Usuario id');

/** "<uid><status>": both sides find their appointments of one state by it. */
const statusKey = (id: string, person: Binding, status: Binding, resultId?: string): Binding =>
  computed(step(id, 'concat', { value1: person, value2: status }), result(resultId, outputOf(id).value));

/** The action stands either way; the professional should only know whom to call. */
const tellClient = (
  id: string | undefined,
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
    { onError: [toast(ours, 'El cambio se guardó, pero no se pudo avisar al cliente.')] },
  );

/** After a late answer the professional may be elsewhere already. What is open there stays. */
const returnToDashboard = (id?: string) => ifEmpty(ours, key, [], [replaceAllWith(id, pages.dashboard)]);

/** The client may have changed the appointment a moment ago, so each action looks again before it acts. */
export const ifStill = (statuses: string[], action: string, then: Step[]) => {
  // The action name becomes part of the step id, so Confirm gives func_statusToConfirm. Pass a
  // different name for each use, or two reads would share one id and one output.
  const status = outputOf(`func_statusTo${action}`);
  // Builds an object with one entry per accepted status, once for the cases and once for the
  // branches, so the two sets of keys can't drift apart. For the requested list, Programada and
  // Reprogramada lead to the same steps, and Confirmada falls to onDefault.
  const each = <T>(value: (status: string) => T) =>
    Object.fromEntries(statuses.map((status) => [status, value(status)]));
  // Serves two outcomes: a status outside the list, and no status found at all. A failed read gets
  // its own words, because then nothing is known about the appointment.
  const changed = giveUp('La cita cambió mientras tanto. Revisa su estado.');
  return step(
    status.id,
    'getDataDB',
    { pathOnDb: databasePath('Citas', key, 'Status') },
    {
      successProcess: [
        step(
          ours,
          'switch',
          { value: status.value, case: recordOf(each(text)) },
          { ...each(() => then), onDefault: changed },
        ),
      ],
      onNoData: changed,
      errorProcess: giveUp('No se pudo consultar la cita. Revisa tu conexión e inténtalo de nuevo.'),
    },
  );
};

/**
 * States from which confirm and reject may start. The page of one appointment uses the same names
 * to choose its visible actions, so a new state has to be considered in both places.
 */
export const requested = ['Programada', 'Reprogramada'];
/**
 * Cancel and finish start from this state alone, so a request must be confirmed before either can
 * act on it.
 */
export const agreed = ['Confirmada'];

// Confirm

const confirmed = text('Confirmada');
const tellOfConfirmation = (id: string) =>
  tellClient(id, 'Tu cita ha sido confirmada exitosamente', 'Tu cita ha sido confirmada por el profesional');

/**
 * Status and both keys go out in a single write. For a professional u1 and a client c7 the keys
 * become u1Confirmada and c7Confirmada. The push and the return follow only after the write
 * succeeded; the other outcomes end in giveUp, each with a fitting message.
 */
export const confirm = [
  showLoader(),
  once(
    ifStill(requested, 'Confirm', [
      step(
        ours,
        'setDataDB',
        {
          updates: writes(
            write(
              ['Citas', key],
              recordOf({
                Status: confirmed,
                'Profesional id status': statusKey('func_professionalConfirmed', userId, confirmed),
                'Usuario id status': statusKey('func_clientConfirmed', client, confirmed),
              }),
            ),
          ),
        },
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
export const callOff = (status: string, leave: Step, ids: { call?: string; push?: string } = {}) =>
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

/**
 * Reject and cancel share this step, so both store Rechazada and send the same push; they differ
 * only in the status they require first. The return to the dashboard does nothing when the page no
 * longer holds an appointment id.
 */
const rejectAndReturn = callOff('Rechazada', returnToDashboard(), {
  call: 'func_eRanyBLFJpNRZcdC3uYPLM',
  push: 'func_2erf52fyTVtcEsdph7bgDS',
});

export const reject = [showLoader(), once(ifStill(requested, 'Reject', [rejectAndReturn]))];
export const cancel = [showLoader(), once(ifStill(agreed, 'Cancel', [rejectAndReturn]))];

export const cancelled = outputOf('func_vfdKHWAsoP6PdZS4Wp44qc');
/**
 * Shared by a missing record, a failed read and a failed write. The word Error must match the
 * branch name in callOff, which then shows the message.
 */
const notCancelled = [answer('func_7N4TTWSRdPiy6LfMrpGwCz', 'Error')];

/**
 * Reads the record first, because the process receives only an appointment id and a status, and
 * the client's key needs Usuario id. The hour is given back only after the status is written, so a
 * failed cancellation keeps its hour booked. freeBookedHour is started without branches, so its
 * result does not alter the Exito answer.
 */
const cancelAppointment = processBody(processes.cancelAppointment, [
  // Ours: the stored data names this step but does not hold it.
  step(
    cancelled.id,
    'getDataDB',
    { pathOnDb: databasePath('Citas', pageValue('id cita')) },
    {
      successProcess: [
        step(
          ours,
          'setDataDB',
          {
            updates: writes(
              write(
                ['Citas', pageValue('id cita')],
                recordOf({
                  Status: pageValue('status'),
                  'Profesional id status': statusKey(
                    'func_professionalCancelled',
                    userId,
                    pageValue('status'),
                  ),
                  'Usuario id status': statusKey(
                    'func_clientCancelled',
                    cancelled.at('Usuario id'),
                    pageValue('status'),
                  ),
                }),
              ),
            ),
          },
          {
            sucessProcess: [
              runProcess(ours, processes.freeBookedHour, { ID_Cita: pageValue('id cita') }),
              answer('func_d6dQqtWkERTqoYYjFWVCWC', 'Exito'),
            ],
            errorProcess: notCancelled,
          },
        ),
      ],
      onNoData: notCancelled,
      errorProcess: notCancelled,
    },
  ),
]);

/**
 * Records of Citas_Fecha whose ID_Cita equals the given one. They are searched by that field,
 * since their own keys are not known here. No match counts as success: there is no hour left to
 * give back.
 */
const bookedHours = outputOf('func_mh3HUQQZyzdxj32N3LJRFV');
/**
 * The same records as a list whose entries carry their id, so that 0.id yields the key of the
 * first one and completes the path to delete.
 */
const bookedHourList = outputOf('func_pLvK6KQt46CpDrxPa3Brty');
/**
 * Used when the lookup or the delete fails. The cancelled status is already stored by then and is
 * not undone.
 */
const hourStaysBooked = [toast(ours, 'La cita se canceló, pero su hora sigue apartada.')];

/** Gives the hour back to whoever wants to book it. */
const freeBookedHour = processBody(processes.freeBookedHour, [
  step(
    bookedHours.id,
    'getDataDB',
    { pathOnDb: databasePath('Citas_Fecha'), orderBy: text('ID_Cita'), filter: pageValue('ID_Cita') },
    {
      // Ours, like the first step below: the stored data names them but does not hold them.
      onNoData: [answer('func_rD81rcBkD5TxKPKT9Lh39p', 'Success')],
      successProcess: [
        step(bookedHourList.id, 'globalFormatter', {
          originData: bookedHours.value,
          originType: text('object'),
          targetType: text('arrayWithId'),
        }),
        step(
          'func_jWrHNTjFA9TAyKVxouGRse',
          'deleteDataDB',
          { updates: databasePath('Citas_Fecha', bookedHourList.at('0.id')) },
          {
            sucessProcess: [answer('func_76uwdh5ixsCxukWYzhEiyH', 'Success')],
            errorProcess: hourStaysBooked,
          },
        ),
      ],
      errorProcess: hourStaysBooked,
    },
  ),
]);

// Finish

export const finish = [
  step(
    ours,
    'confirmationAlert',
    {
      title: text('Confirma:'),
      subtitle: text('¿Esta seguro de marcar como finalizada?'),
      acceptText: text('FINALIZAR'),
      cancelText: text('CANCELAR'),
    },
    {
      onAccept: [
        showLoader(),
        ifStill(agreed, 'Finish', [
          runProcess(
            ours,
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
                askAgain(),
                returnToDashboard(),
              ],
            },
          ),
        ]),
      ],
    },
  ),
];

const concluded = text('Concluida');

/** Asks one side of the appointment for a rating. */
const askForRating = (id: string, person: Binding, then: Step[]) =>
  step(
    id,
    'setDataDB',
    {
      updates: writes(
        write(
          ['Calificaciones pendientes', person, 'Pendientes', pageValue('ID_Cita')],
          recordOf({ 'Id cita': pageValue('ID_Cita') }),
        ),
      ),
    },
    { onEnd: then },
  );

/**
 * Success is answered from the innermost step, after the status is written and both rating
 * requests have been tried, the professional's before the client's. The requests chain on onEnd,
 * so one that fails does not hold back the next. If the status write fails, Success is not
 * answered, and the push, askAgain and the return in finish do not run.
 */
const finishAppointment = processBody(processes.finishAppointment, [
  step(
    'func_3gin95s2kpirhTEE4Pc2Yb',
    'setDataDB',
    {
      updates: writes(
        write(
          ['Citas', pageValue('ID_Cita')],
          recordOf({
            Status: concluded,
            Time_Finalizado: now,
            // Ours: the first id of each, which the stored data names but does not hold.
            'Profesional id status': statusKey(
              'func_rYHXW25vhtjRWZiv3wCnsM',
              userId,
              concluded,
              'func_iuavyPX7bbp79a6f3Y1jFK',
            ),
            'Usuario id status': statusKey(
              'func_qALoVap6zjJ9p11ivicKjB',
              pageValue('Detalle_Cita', 'Usuario id'),
              concluded,
              'func_f7e6MNDzr8HdNZoWuF71xd',
            ),
          }),
        ),
      ),
    },
    {
      sucessProcess: [
        // The appointment is over, with or without the requests for a rating.
        askForRating('func_edFrTi6LKtboabh4K7byNk', userId, [
          askForRating('func_aq2MSnUERovTWB5Jwi3wnT', pageValue('Detalle_Cita', 'Usuario id'), [
            // Ours: the stored data names this step but does not hold it.
            answer('func_sb3nYoJ7YWp5ytgmXpPnc6', 'Success'),
          ]),
        ]),
      ],
      errorProcess: fail('No se pudo finalizar la cita. Revisa tu conexión e inténtalo de nuevo.'),
    },
  ),
]);

export const appointmentActionProcesses = [cancelAppointment, freeBookedHour, finishAppointment];

export const unusedAppointmentActionSteps = [tellOfConfirmation('func_fih4YBzPJ5YGvRJiM4FNCc')];
