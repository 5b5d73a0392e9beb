/*
 * Reads the appointments found under a key of professional and status, compares the time of each
 * with the moment half an hour ago, and notes the present time in the member's 'Ultima
 * actualizacion'. The second export is a list of separate steps that draws on the same output
 * bindings. Each binding carries both the id of a step and the way to its result, so changing one
 * moves the two together.
 */
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  now,
  operator,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type StepId,
  step,
  text,
  userData,
  userId,
} from '../../vocabulary';
import { booleanResult, ifEmpty, ifTrue } from '../shared/common';
import { keepInMember, read, remove, save } from '../shared/database';
import { join } from '../shared/values';
import { cancelled } from './appointmentActions';

/**
 * The review of past appointments, and steps around appointments that nothing
 * runs. What the review would do with a past appointment is not in the stored data.
 */

const ownKey = outputOf('func_o1GiyJCE1mdt8o8h78wCdu');
const ownAppointments = outputOf('func_esuyEa3H134vokxiu7WRgY');
/**
 * Stands for the element in hand: 'item.' leads to a field of its record, 'key' to its database
 * key.
 */
const appointment = outputOf('func_jaUPqmNtSy42EgLPibVUqJ');
/**
 * Time is counted in milliseconds: 1800000 is 30 × 60 × 1000. An appointment exactly half an hour
 * old does not pass the '<' below.
 */
const halfAnHourAgo = outputOf('func_9BheympKuEQYUPsi9NdRjq');

/**
 * The time is noted beside the read, not in its successProcess, so it isn't tied to appointments
 * being found.
 */
export const appointmentReviewProcesses = [
  processBody(processes.refreshAppointments, [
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
  ]),
];

/**
 * Person first, then status, the order in which changeStatus composes its keys: "abc" gives
 * "abcConcluida".
 */
const concludedKey = (id: StepId, person: Binding) => join(id, [person, text('Concluida')]);

const clientOfCancelled = outputOf('func_9QwBsWdWWaVDQKa5QGxe1e');
const minutesSinceReview = outputOf('func_tg9jv1Cn6oFMnjNv1AbRZ2');

/**
 * In the last step the appointment is removed only after the booked hour was freed with Success,
 * and 'Exito' is answered only after the removal.
 */
export const unusedAppointmentReviewSteps = [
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
    processes.freeBookedHour,
    { ID_Cita: pageValue('id cita') },
    {
      Success: [
        remove('func_fyQZUk64oGjXeQduL42BfX', ['Citas', pageValue('id cita')], {
          sucessProcess: [answer('func_4NRQsKFU1hFWozACTDAhaA', 'Exito')],
        }),
      ],
    },
  ),
];
