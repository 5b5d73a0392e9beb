import type { settings } from '../../../settings';
import { pages } from '../names';
import { processes } from '../processes';
import { booleanResult, ifEmpty, ifTrue, open, partner, replaceAllWith, toast } from '../steps/shared/common';
import { keepInMember, read, remove, save } from '../steps/shared/database';
import { join } from '../steps/shared/values';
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
} as const;

const cancelled = outputOf('func_vfdKHWAsoP6PdZS4Wp44qc');

const ownKey = outputOf('func_o1GiyJCE1mdt8o8h78wCdu');
const ownAppointments = outputOf('func_esuyEa3H134vokxiu7WRgY');
const appointment = outputOf('func_jaUPqmNtSy42EgLPibVUqJ');
const halfAnHourAgo = outputOf('func_9BheympKuEQYUPsi9NdRjq');

const concludedKey = (id: StepId, person: Binding) => join(id, [person, text('Concluida')]);

const clientOfCancelled = outputOf('func_9QwBsWdWWaVDQKa5QGxe1e');
const minutesSinceReview = outputOf('func_tg9jv1Cn6oFMnjNv1AbRZ2');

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

const openAppointment = (id: StepId) =>
  open(id, pages.appointment, {
    'detalles cita': rowValue(),
    detalles_cita: rowValue(),
    'id cita': rowKey,
    idCita: rowKey,
  });

const client = pageValue('detalles_cita', 'Usuario id');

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

const tellOfConfirmation = (id: StepId) =>
  tellClient(id, 'Tu cita ha sido confirmada exitosamente', 'Tu cita ha sido confirmada por el profesional');

export const unusedAppointments = {
  processes: [refreshAppointments],
  steps: [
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
    openAppointment('func_9CjKXneWTXV9MFaDh9LvCo'),
    replaceAllWith('func_azM17vRvzPGYN2kskdGD9b', pages.dashboard),
    replaceAllWith('func_d3PzfJojrDb3mXFjem7BEn', pages.dashboard),
    replaceAllWith('func_dVuLjcn7UhojCWsR3SijvA', pages.dashboard),
    tellOfConfirmation('func_fih4YBzPJ5YGvRJiM4FNCc'),
  ],
};
