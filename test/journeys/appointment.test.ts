import { expect, test } from 'vitest';
import { appointment, regionWithoutPlace } from '../../src/app/definition/controlNames/appointments';
import { startWork, type TestApp } from '../driver';
import { openAppointmentPage } from './ways/appointments';

const professional = 'demo-activo';
type Row = Record<string, unknown>;

/** Opens an appointment of that status, with some fields changed, as a tap on its row does. */
async function openOne(status: string, changes: Row = {}) {
  const app = await startWork({ now: new Date('2026-05-12T10:00:00') });
  const all: Record<string, Row> = await app.database.read('Citas');
  const [id, stored] = Object.entries(all).find(([, one]) => one.Status === status)!;
  const before = Object.fromEntries(
    Object.entries({ ...stored, ...changes }).filter(([, value]) => value !== null),
  );
  await app.database.write(`Citas/${id}`, before);
  const open = (key: string, record: Row) => openAppointmentPage(app, key, record);
  open(id, before);
  await app.until(() => expect(app.property(appointment.client, 'text')).toBe(before['Usuario nombre']));
  await app.loaded();
  const { length: earlier } = await app.messages();
  return {
    app,
    id,
    before,
    open,
    record: (): Promise<Row> => app.database.read(`Citas/${id}`),
    sent: async () => (await app.messages()).slice(earlier),
  };
}

const actionsOf = (app: TestApp) =>
  app.texts().filter((text) => /^(Confirmar|Rechazar|Cancelar|Marcar)/.test(text));

async function press(app: TestApp, button: string) {
  await app.press(button);
  if (button === 'Marcar Como finalizada') app.answer('FINALIZAR');
}

/** As impatient people do, before the loader or the end of the question is drawn. */
async function pressTwice(app: TestApp, button: string) {
  await app.press(button);
  const question = app.question();
  if (question) {
    question.onOk?.();
    question.onOk?.();
  } else {
    await app.press(button);
  }
}

const actions = [
  {
    from: 'Programada',
    button: 'Confirmar cita',
    status: 'Confirmada',
    tells: 'Tu cita ha sido confirmada por el profesional',
    also: {},
  },
  {
    from: 'Reprogramada',
    button: 'Rechazar cita',
    status: 'Rechazada',
    tells: 'Tu cita ha sido Cancelada por el profesional',
    also: {},
  },
  {
    from: 'Confirmada',
    button: 'Cancelar Cita',
    status: 'Rechazada',
    tells: 'Tu cita ha sido Cancelada por el profesional',
    also: {},
  },
  {
    from: 'Confirmada',
    button: 'Marcar Como finalizada',
    status: 'Concluida',
    tells: 'El profesionista ha marcado tu cita como concluida',
    also: { Time_Finalizado: expect.any(Number) },
  },
];

test.each(actions)(
  '"$button": refused it changes nothing, then it stores $status once and tells the client',
  async (action) => {
    const { app, id, before, record, sent } = await openOne(action.from);
    await app.database.write('Citas_Fecha/booked-again', { ID_Cita: id });
    await app.fault({ kind: 'write', match: `Citas/${id}`, times: 1 });
    await press(app, action.button);
    await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('inténtalo de nuevo'));
    await app.loaded();
    expect(app.openPages()).toEqual(['dashboard', 'appointment']);
    expect(await record()).toEqual(before);
    expect(await sent()).toEqual([]);

    await pressTwice(app, action.button);
    const asksForRating = action.status === 'Concluida';
    await app.until(() =>
      expect(app.openPages()).toEqual(asksForRating ? ['dashboard', 'rating'] : ['dashboard']),
    );
    await app.loaded();
    const client = before['Usuario id'];
    expect(await record()).toEqual({
      ...before,
      ...action.also,
      Status: action.status,
      'Profesional id status': `${professional}${action.status}`,
      'Usuario id status': `${client}${action.status}`,
    });
    await app.until(async () =>
      expect(await sent()).toMatchObject([{ targetUserUid: client, body: action.tells }]),
    );
    // Each of its hours can be booked again once nobody comes.
    const hours: Row[] = Object.values(await app.database.read('Citas_Fecha'));
    expect(hours.some(({ ID_Cita }) => ID_Cita === id)).toBe(action.status !== 'Rechazada');
    for (const person of [professional, client]) {
      const pending = await app.database.read(`Calificaciones pendientes/${person}/Pendientes/${id}`);
      expect(pending).toEqual(asksForRating ? { 'Id cita': id } : null);
    }
  },
);

test.each(actions)('"$button" needs no client', async ({ from, button, status }) => {
  const { app, record } = await openOne(from, { 'Usuario id': null, 'Usuario id status': null });
  await press(app, button);
  await app.until(() => expect(app.openPages()).not.toContain('appointment'));
  expect(await record()).toMatchObject({ Status: status });
  expect(await record()).not.toHaveProperty(['Usuario id status']);
});

test('a client who cancels changes the open page, and a press that was under way changes nothing', async () => {
  const { app, id, record, sent } = await openOne('Confirmada');
  expect(actionsOf(app)).toEqual(['Cancelar Cita', 'Marcar Como finalizada']);
  await app.press('Marcar Como finalizada');
  await app.database.write(`Citas/${id}/Latitude`, 20.5);
  await app.database.write(`Citas/${id}/Longitude`, -98.5);
  await app.peer.cancel('activo@example.com', id);
  await app.until(() => expect(actionsOf(app)).toEqual([]));
  await app.until(() =>
    expect(app.property(appointment.map, 'markers')).toMatchObject({
      Cliente: { latitude: 20.5, longitude: -98.5 },
    }),
  );
  expect(app.property(appointment.status, 'text')).toBe('Cancelada');

  app.answer('FINALIZAR');
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('cambió mientras tanto'));
  expect((await record()).Status).toBe('Cancelada');
  expect(await sent()).not.toContainEqual(expect.objectContaining({ title: 'Notificación:' }));
});

test('an appointment with little in it shows nothing of the one before', async () => {
  const { app, before, open } = await openOne('Programada', { Latitude: '19.4', Longitude: -99.1 });
  expect(app.texts()).toContain(before['Usuario telefono']);
  expect(actionsOf(app)).toEqual(['Confirmar cita', 'Rechazar cita']);
  expect(app.property(appointment.map, 'markers')).toMatchObject({
    Cliente: { latitude: '19.4', longitude: -99.1 },
  });

  const bare = {
    'Profesional id': 'demo-activo',
    Status: 'Concluida',
    'Time cita': new Date('2026-05-02T09:30:00').getTime(),
  };
  await app.database.write('Citas/bare', bare);
  open('bare', bare);
  await app.until(() => expect(app.texts()).toContain('09:30 hrs'));
  await app.until(() => expect(actionsOf(app)).toEqual([]));
  await app.until(() => expect(app.texts()).toContain('sábado, 2 de mayo de 2026'));
  expect(app.texts()).toEqual(
    expect.arrayContaining(['Sin teléfono', 'Sin dirección', 'Sin comentarios', 'Concluida']),
  );
  expect(app.property(appointment.client, 'text')).toBe('');
  expect(app.property(appointment.map, 'markers')).toBeFalsy();
  expect(app.property(appointment.map, 'region')).toMatchObject({ latitude: 19.26, longitude: -99.58 });

  await app.press('Navegar');
  await app.press('Llamar');
  expect(app.question()).toBeUndefined();
  expect(app.notes.links).toEqual([]);
  expect(app.notes.toasts).toEqual(['El cliente no indicó su ubicación.', 'El cliente no dejó un teléfono.']);
});

test.each([
  { Latitude: 200, Longitude: 10 },
  { Latitude: 10, Longitude: 999 },
  { Latitude: '-91', Longitude: 10 },
  { Latitude: 10, Longitude: 'oeste' },
])('$Latitude, $Longitude is no place, for the map as for navigating', async (place) => {
  const { app } = await openOne('Confirmada', place);
  await app.press('Navegar');
  expect([app.question(), app.notes.toasts]).toEqual([undefined, ['El cliente no indicó su ubicación.']]);
  expect(app.property(appointment.map, 'region')).toMatchObject(regionWithoutPlace);
});

test('the ways to the client', async () => {
  const place = { Latitude: ' 19.4 ', Longitude: -99.1, 'Usuario telefono': '(55) 1234*#' };
  const { app } = await openOne('Confirmada', place);
  await app.press('Llamar');
  for (const answer of ['Google Maps', 'Waze']) {
    await app.press('Navegar');
    app.answer(answer);
  }
  await app.until(() =>
    expect(app.notes.links).toEqual([
      'tel:(55)1234',
      'https://maps.google.com/maps?daddr=19.4,-99.1()',
      'https://waze.com/ul?ll=19.4%2C-99.1',
    ]),
  );
});
