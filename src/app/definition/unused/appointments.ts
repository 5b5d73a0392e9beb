/*
 * Builds appointment steps: a review of the professional's appointments, the release of a booked
 * hour, and single steps that ask for ratings, open pages and notify the client. Steps are tied
 * together by outputs declared ahead of them: one step runs under the output's id, and later ones
 * read its value. Builders take ids from the caller, so one shape serves several steps. A write
 * that depends on another stands inside the outcome of the first. The settings are imported as a
 * type alone and add nothing at run time.
 */
import type { settings } from '../../../settings';
import { pages } from '../names';
import { booleanResult, ifEmpty, ifTrue, open, partner, replaceAllWith, toast } from '../steps/shared/common';
import { keepInMember, read, remove, save } from '../steps/shared/database';
import { convert, join } from '../steps/shared/values';
import {
  answer,
  type Binding,
  computed,
  input,
  now,
  operator,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  rowKey,
  rowValue,
  runProcess,
  type StepId,
  step,
  text,
  userData,
  userId,
} from '../vocabulary';

/** A review of past appointments, which finds them and does nothing with them, and single steps. */

const signatures = {
  refreshAppointments: {
    id: 'appp_ixoMjV8miwP6dBhRp9a3KT',
    name: 'Actualización de citas',
    inputs: [],
    outcomes: [],
  },
  freeBookedHour: {
    id: '2R7xtmXbYH1z8Lm6qHyF7H',
    name: 'Eliminar_Cita_Hora',
    inputs: ['ID_Cita'],
    outcomes: ['Success'],
  },
} as const;

/**
 * Filled by the read of the appointment that the page value 'id cita' names; the client's id is
 * taken from it.
 */
const cancelled = outputOf('func_vfdKHWAsoP6PdZS4Wp44qc');

const ownKey = outputOf('func_o1GiyJCE1mdt8o8h78wCdu');
/**
 * The appointments that the review reads and then walks through one by one.
 */
const ownAppointments = outputOf('func_esuyEa3H134vokxiu7WRgY');
/**
 * The current round of the loop: 'item' is the record and 'key' its key, which also serves as 'Id
 * cita' in a rating request.
 */
const appointment = outputOf('func_jaUPqmNtSy42EgLPibVUqJ');
/**
 * Now minus 1800000 milliseconds, which is 30 × 60 × 1000. The comparison is strict: at 10:30 an
 * appointment of 10:00 is not yet past, a moment later it is.
 */
const halfAnHourAgo = outputOf('func_9BheympKuEQYUPsi9NdRjq');

/**
 * Joins person and status into one text, the person first. A search with it matches only fields
 * that were joined in the same order.
 */
const concludedKey = (id: StepId, person: Binding) => join(id, [person, text('Concluida')]);

/**
 * Its id goes to a concludedKey step, and the result step after that one hands the joined text on.
 */
const clientOfCancelled = outputOf('func_9QwBsWdWWaVDQKa5QGxe1e');
const minutesSinceReview = outputOf('func_tg9jv1Cn6oFMnjNv1AbRZ2');

/**
 * The time of the review is stored by a step beside the read, not in its outcome, so it does not
 * depend on whether any appointment was found.
 */
const refreshAppointments = processBody(signatures.refreshAppointments, [
  read(
    ownAppointments.id,
    {
      path: ['Citas'],
      filter: computed(result('func_ai9BjMUacGTiSBhrhQ3MKF', ownKey.value)),
      orderBy: text('Profesional id status'),
    },
    {
      successProcess: [
        step(
          appointment.id,
          'forEach',
          { collection: ownAppointments.value },
          {
            onIteration: [
              step(
                halfAnHourAgo.id,
                'arithmetic',
                { a: now, b: text('1800000'), operator: operator('-') },
                undefined,
                { outputs: { result: { type: 'number' } } },
              ),
              ifTrue(
                'func_3sGWCnZKnJkWdod1WRf7DA',
                [appointment.at('item.Time cita'), '<', halfAnHourAgo.value],
                undefined,
                undefined,
                booleanResult,
              ),
            ],
          },
        ),
      ],
    },
  ),
  keepInMember('func_63Rt3XibVKjZ5TcYRDqPDt', 'Ultima actualizacion', now),
]);

/**
 * The Citas_Fecha records whose ID_Cita equals the input.
 */
const bookedHours = outputOf('func_mh3HUQQZyzdxj32N3LJRFV');
/**
 * The same records as an array with each key under 'id'. The removal needs this form, because it
 * addresses the first record by position and needs its key for the path.
 */
const bookedHourList = outputOf('func_pLvK6KQt46CpDrxPa3Brty');

/**
 * A record { k1: { ID_Cita: 'a' } } becomes a list whose '0.id' is 'k1', and Citas_Fecha/k1 is
 * removed. It counts on one booked hour per appointment, as it removes the entry at position 0.
 * Finding nothing is also a Success, so a caller can go on when the hour is already free;
 * otherwise Success waits for the removal.
 */
const freeBookedHour = processBody(signatures.freeBookedHour, [
  read(
    bookedHours.id,
    { path: ['Citas_Fecha'], orderBy: text('ID_Cita'), filter: input('ID_Cita') },
    {
      onNoData: [answer('func_rD81rcBkD5TxKPKT9Lh39p', 'Success')],
      successProcess: [
        convert(bookedHourList.id, bookedHours.value, 'object', 'arrayWithId'),
        remove('func_jWrHNTjFA9TAyKVxouGRse', ['Citas_Fecha', bookedHourList.at('0.id')], {
          sucessProcess: [answer('func_76uwdh5ixsCxukWYzhEiyH', 'Success')],
        }),
      ],
    },
  ),
]);

/**
 * Read from 'Detalle_Cita', a different page value from the 'detalles_cita' that the push below
 * uses.
 */
const clientOfFinished = pageValue('Detalle_Cita', 'Usuario id');

/**
 * The request lies under the person and is keyed by the appointment, so asking twice for the same
 * appointment does not add a second entry.
 */
const askForRating = (id: StepId, person: Binding) =>
  save(
    id,
    ['Calificaciones pendientes', person, 'Pendientes', pageValue('ID_Cita')],
    recordOf({ 'Id cita': pageValue('ID_Cita') }),
  );

/**
 * Returns two steps, so callers spread it. The second reads the first through the shared id and
 * has to stay behind it.
 */
const keyWithResult = (id: StepId, person: Binding, resultId: StepId) => [
  concludedKey(id, person),
  result(resultId, outputOf(id).value),
];

/**
 * Hands over the row and its key under two spellings each. Steps in this module use both styles,
 * 'detalles_cita' for the client and 'id cita' for the appointment, so dropping one can leave a
 * reader without its value.
 */
const openAppointment = (id: StepId) =>
  open(id, pages.appointment, {
    'detalles cita': rowValue(),
    detalles_cita: rowValue(),
    'id cita': rowKey,
    idCita: rowKey,
  });

/**
 * The receiver of the push. It is there only on a page that was opened with 'detalles_cita'.
 */
const client = pageValue('detalles_cita', 'Usuario id');

/**
 * Meant to run after the change has been stored: the message on failure says that the change was
 * kept and only the notice did not get through. The type of process makes the compiler refuse a
 * name that settings.partnerProcesses lacks.
 */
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

/**
 * Leaves process out, so 'appointmentChanged' applies.
 */
const tellOfConfirmation = (id: StepId) =>
  tellClient(id, 'Tu cita ha sido confirmada exitosamente', 'Tu cita ha sido confirmada por el profesional');

/**
 * In the deletion, the booked hour is freed first and the appointment is removed on its Success.
 * If freeing fails, the appointment is still there to find the hour by. The test against 10 stands
 * in the branch for a filled 'Ultima actualizacion', as there is nothing to measure from without
 * one.
 */
export const unusedAppointments = {
  processes: [refreshAppointments, freeBookedHour],
  steps: [
    convert('func_hourListOfCancelled', outputOf('func_hoursOfCancelled').value, 'object', 'arrayWithId'),
    save(
      'func_4iXwqkgX4AvJGMzmu3bHiB',
      ['Calificaciones pendientes', userId, 'Pendientes', appointment.at('key')],
      recordOf({ 'Id cita': appointment.at('key') }),
    ),
    ifEmpty(
      'func_icbzSrLdPVTJcYQ5v43SHC',
      userData('Ultima actualizacion'),
      undefined,
      [
        ifTrue(
          'func_b18GNsKagXQRmtR9tnvJFN',
          [minutesSinceReview.value, '>', text('10')],
          undefined,
          undefined,
          booleanResult,
        ),
      ],
      { note: 'ActualizarCitas', disabled: true },
    ),
    concludedKey('func_iV2DB1VhFQkZeLixdfWags', ownAppointments.at('Usuario id')),
    concludedKey('func_i7VvHz7JoDsuCqrQTQZ2TW', userId),
    concludedKey('func_ikvk1i5FZd2DT5NZybigg8', userId),
    concludedKey(clientOfCancelled.id, cancelled.at('Usuario id')),
    result('func_g6uQ57coaCz26rbyiEupN1', clientOfCancelled.value),
    answer('func_c9iARmZL5YhKbmd4PBH8Wp', 'Success'),
    // Deletes the whole appointment. A cancelled one has to stay, with its new status.
    runProcess(
      'func_9dvun8LCPj6CLGUyu7SjJZ',
      signatures.freeBookedHour,
      { ID_Cita: pageValue('id cita') },
      {
        Success: [
          remove('func_fyQZUk64oGjXeQduL42BfX', ['Citas', pageValue('id cita')], {
            sucessProcess: [answer('func_4NRQsKFU1hFWozACTDAhaA', 'Exito')],
          }),
        ],
      },
    ),
    read(cancelled.id, ['Citas', pageValue('id cita')]),
    askForRating('func_edFrTi6LKtboabh4K7byNk', userId),
    askForRating('func_aq2MSnUERovTWB5Jwi3wnT', clientOfFinished),
    ...keyWithResult('func_rYHXW25vhtjRWZiv3wCnsM', userId, 'func_iuavyPX7bbp79a6f3Y1jFK'),
    ...keyWithResult('func_qALoVap6zjJ9p11ivicKjB', clientOfFinished, 'func_f7e6MNDzr8HdNZoWuF71xd'),
    openAppointment('func_9CjKXneWTXV9MFaDh9LvCo'),
    replaceAllWith('func_azM17vRvzPGYN2kskdGD9b', pages.dashboard),
    replaceAllWith('func_d3PzfJojrDb3mXFjem7BEn', pages.dashboard),
    replaceAllWith('func_dVuLjcn7UhojCWsR3SijvA', pages.dashboard),
    tellOfConfirmation('func_fih4YBzPJ5YGvRJiM4FNCc'),
  ],
};
