import { expect, test } from 'vitest';
import { appointment, appointmentBrief } from '../../../src/app/definition/controlNames/appointments';
import { startWork } from '../../driver';
import { shortenTimeLimits } from '../../timeLimits';
import { openAppointmentPage } from '../ways/appointments';
import { type Action, expectNoNoticeOwed, type Scene, underBadConnections } from './conditions';

type Row = Record<string, unknown>;

const professional = 'demo-activo';
const nameOn = { appointment: appointment.client, appointmentBrief: appointmentBrief.client };

interface Case {
  button: string;
  page?: keyof typeof nameOn;
  from: string;
  to: string;
  tells: string;
}

/** An appointment's page above the dashboard. Another client has one of the same status. */
async function openAppointment({ button, page = 'appointment', from }: Case) {
  const app = await startWork({ now: new Date('2026-05-12T10:00:00') });
  const all: Record<string, Row> = await app.database.read('Citas');
  const [id, record] = Object.entries(all).find(([, one]) => one.Status === from)!;
  const other: Row = { ...record, 'Usuario id': 'beto', 'Usuario nombre': 'Beto' };
  await app.database.write('Citas/other', other);

  const open = async (key: string, row: Row) => {
    openAppointmentPage(app, key, row, page);
    await app.until(() => expect(app.property(nameOn[page], 'text')).toBe(row['Usuario nombre']));
    await app.until(() => expect(app.texts()).toContain(button));
    await app.loaded();
  };
  await open(id, record);

  return {
    app,
    id,
    record,
    other,
    act: async () => {
      await app.press(button);
      if (app.question()) app.answer('FINALIZAR');
    },
    openAnother: () => {
      app.processor.root.routing.goBack();
      return open('other', other);
    },
  };
}

async function prepare(action: Case): Promise<Scene> {
  const { id, record, other, ...scene } = await openAppointment(action);
  const { database, openPages } = scene.app;
  const client = record['Usuario id'];
  const { to } = action;
  const isFinished = to === 'Concluida';
  const request = isFinished ? { 'Id cita': id } : null;
  return {
    ...scene,
    read: async () => ({
      record: await database.read(`Citas/${id}`),
      other: await database.read('Citas/other'),
      isHourBooked: Object.values<Row>(await database.read('Citas_Fecha')).some(
        ({ ID_Cita }) => ID_Cita === id,
      ),
      ratingRequests: [
        await database.read(`Calificaciones pendientes/${professional}/Pendientes/${id}`),
        await database.read(`Calificaciones pendientes/${client}/Pendientes/${id}`),
      ],
    }),
    stored: {
      record: {
        ...record,
        Status: to,
        'Profesional id status': `${professional}${to}`,
        'Usuario id status': `${client}${to}`,
        ...(isFinished && { Time_Finalizado: expect.any(Number) }),
      },
      other,
      isHourBooked: to === 'Confirmada' || isFinished,
      ratingRequests: [request, request],
    },
    pushes: [{ targetUserUid: client, body: expect.stringContaining(action.tells) }],
    failure: 'inténtalo de nuevo',
    expectDone: () => {
      expect(openPages()).toEqual(isFinished ? ['dashboard', 'rating'] : ['dashboard']);
      return expectNoNoticeOwed(scene.app);
    },
    expectAfterRestart: expectNoNoticeOwed,
  };
}

const confirm: Case = { button: 'Confirmar cita', from: 'Programada', to: 'Confirmada', tells: 'confirmada' };
const cases: Case[] = [
  confirm,
  { button: 'Rechazar cita', from: 'Reprogramada', to: 'Rechazada', tells: 'Cancelada' },
  { button: 'Cancelar Cita', from: 'Confirmada', to: 'Rechazada', tells: 'Cancelada' },
  { button: 'Marcar Como finalizada', from: 'Confirmada', to: 'Concluida', tells: 'concluida' },
  { button: 'Cancelar', page: 'appointmentBrief', from: 'Confirmada', to: 'Cancelada', tells: 'Cancelada' },
];

underBadConnections(
  cases.map((one): Action => ({ name: one.button, writes: 3, prepare: () => prepare(one) })),
);

const meanwhile: { what: string; changes: Row | null }[] = [
  { what: 'cancelled', changes: { Status: 'Cancelada' } },
  { what: 'moved', changes: { Status: 'Reprogramada', 'Time cita': 1_800_000_000_000 } },
  { what: 'deleted', changes: null },
];

test.each(meanwhile)(
  'an appointment that is $what while its confirmation is on its way stays so, and the message names its client',
  async ({ changes }) => {
    const { app, id, record, act, openAnother } = await openAppointment(confirm);
    const { length: pushes } = await app.messages();
    await app.fault({ kind: 'write', match: 'Citas', mode: 'hold' });
    await act();
    await app.until(async () => expect(await app.heldRequests()).toBe(1));
    const changed = changes && { ...record, ...changes };
    await app.database.write(`Citas/${id}`, changed);
    await openAnother();
    await app.noFaults();

    await app.until(() =>
      expect(app.notes.alerts.map(({ title, message }) => `${title}: ${message}`).join()).toContain(
        `${record['Usuario nombre']}: La cita cambió mientras tanto`,
      ),
    );
    expect(await app.database.read(`Citas/${id}`)).toEqual(changed);
    expect([app.isLoading(), await app.messages()]).toEqual([
      false,
      expect.objectContaining({ length: pushes }),
    ]);
  },
);

test('a read that was reported as failed rejects nobody when its answer comes', async () => {
  const { app, id, record, other, act, openAnother } = await openAppointment(cases[1]);
  await app.fault({ kind: 'read', match: 'Citas_Fecha', mode: 'hold' });
  const restoreLimits = shortenTimeLimits();
  await act();
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo guardar el cambio'));
  restoreLimits();
  await openAnother();
  const { sent } = app.writes.counts;
  await app.noFaults();

  // The database answers in order: with this change on the page, the late answer is in too.
  await app.database.write('Citas/other/Usuario nombre', 'Alberto');
  await app.until(() => expect(app.texts()).toContain('Alberto'));
  expect(app.writes.counts.sent).toBe(sent);
  expect(await app.database.read(`Citas/${id}`)).toEqual(record);
  expect(await app.database.read('Citas/other/Status')).toBe(other.Status);
});
