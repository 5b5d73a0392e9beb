import { expect, test } from 'vitest';
import { appointmentBrief, rating } from '../../src/app/definition/controlNames/appointments';
import { pages } from '../../src/app/definition/names';
import { startWork, type TestApp } from '../driver';

type Row = Record<string, unknown>;
const pendingOf = 'Calificaciones pendientes/demo-activo/Pendientes';

async function openDashboard() {
  const app = await startWork({ now: new Date('2026-05-12T10:00:00') });
  const all: Record<string, Row> = await app.database.read('Citas');
  const ids = (status: string) => Object.keys(all).filter((id) => all[id].Status === status);
  const open = (page: 'appointment' | 'appointmentBrief', id: string) => {
    const params = { 'detalles cita': all[id], detalles_cita: all[id], 'id cita': id, idCita: id };
    app.processor.root.routing.push({ pageId: pages[page], params });
  };
  /** Opens one appointment and ends it; the app then asks for the rating of `asksFor`. */
  const finish = async (id: string, asksFor = id) => {
    open('appointment', id);
    await app.until(() => expect(app.texts()).toContain('Marcar Como finalizada'));
    await app.press('Marcar Como finalizada');
    app.answer('FINALIZAR');
    await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'rating']));
    await app.until(() => expect(app.texts()).toContain(all[asksFor]['Usuario nombre']));
    await app.loaded();
  };
  return { app, all, ids, open, finish };
}

const star = (app: TestApp, count: number) => {
  const icons = app.processor.root
    .getControlById(rating.stars.id)!
    .controls!.map(({ controls }) => controls![0]);
  return { press: () => app.press(icons[count - 1]), filled: icons.map(({ src }) => (src as Row).name) };
};
const filled = (count: number) => [1, 2, 3, 4, 5].map((one) => (one <= count ? 'star' : 'star_border'));

test('a finished appointment is rated: what is missing is asked for, a refused rating stays on the page', async () => {
  const { app, ids, finish } = await openDashboard();
  const [id] = ids('Confirmada');
  await finish(id);

  const send = () => app.press('Enviar calificación');
  const complaint = () => app.notes.alerts.at(-1)?.message;
  await send();
  expect(complaint()).toBe('Debes agregar una calificacion');
  await star(app, 5).press();
  await star(app, 4).press();
  await app.until(() => expect(star(app, 4).filled).toEqual(filled(4)));
  await send();
  expect(complaint()).toBe('Comenta como estuvo la cita');
  await app.choose(rating.howItWent, 'El cliente llegó tarde', 'El cliente llegó tarde');

  const before = await app.database.read(`Citas/${id}`);
  for (const match of [`Citas/${id}`, pendingOf]) {
    await app.fault({ kind: 'write', match, times: 1 });
    await send();
    await app.until(() => expect(complaint()).toContain('No se pudo enviar la calificación'));
    await app.loaded();
    expect(app.openPages()).toEqual(['dashboard', 'rating']);
    expect(star(app, 4).filled).toEqual(filled(4));
    expect(await app.database.read(pendingOf)).toEqual({ [id]: { 'Id cita': id } });
    app.notes.alerts.length = 0;
  }

  await send();
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  expect(await app.database.read(`Citas/${id}`)).toEqual({
    ...before,
    'Calificacion profesional': '4',
    'Calificacion comentarios profesional': '',
    'Como estuvo la cita': 'El cliente llegó tarde',
  });
  expect(await app.database.read(pendingOf)).toBeNull();
});

test('a rating put off does not return at every way home, only after the next appointment', async () => {
  const { app, all, ids, finish } = await openDashboard();
  const [first, second] = ids('Confirmada').sort();
  await finish(first);
  await star(app, 3).press();
  await app.type(rating.comment, 'Muy amable');
  await app.press('Más tarde');
  expect(app.openPages()).toEqual(['dashboard']);
  await app.loaded();
  await app.press('Horarios');
  await app.until(() => expect(app.openPages()).toEqual(['hours']));
  app.processor.root.routing.push({ pageId: pages.dashboard });
  await app.until(() => expect(app.texts()).toContain(all[second]['Usuario nombre']));
  await app.loaded();
  expect(app.openPages()).toEqual(['hours', 'dashboard']);

  // The earlier one comes first, and nothing of the first attempt is left in the page.
  await finish(second, first);
  expect(star(app, 1).filled).toEqual(filled(0));
  expect(app.property(rating.comment)).toBe('');
  await star(app, 5).press();
  await app.choose(rating.howItWent, 'Todo salió bien', 'Todo salió bien');
  await app.press('Enviar calificación');
  await app.until(() => expect(app.texts()).toContain(all[second]['Usuario nombre']));
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'rating']));
});

test('a late answer never covers what was opened meanwhile', async () => {
  const app = await startWork({ faults: [{ kind: 'read', match: pendingOf, mode: 'hold' }] });
  await app.database.write(`${pendingOf}/cita-1`, { 'Id cita': 'cita-1' });
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.press('Horarios');
  await app.noFaults();
  await app.settled();
  expect(app.openPages()).toEqual(['hours']);
});

test('an appointment that is gone is not asked for again', async () => {
  const { app, ids } = await openDashboard();
  const [id] = ids('Concluida');
  await app.database.write(`Citas/${id}`, null);
  await app.database.write(`${pendingOf}/${id}`, { 'Id cita': id });
  await app.until(async () => expect(await app.database.read(pendingOf)).toBeNull());
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.loaded();
});

test('an appointment that is deleted while it is rated does not come back as a rating alone', async () => {
  const { app, ids, finish } = await openDashboard();
  const [id] = ids('Confirmada');
  await finish(id);
  await star(app, 5).press();
  await app.choose(rating.howItWent, 'Todo salió bien', 'Todo salió bien');
  await app.database.write(`Citas/${id}`, null);
  await app.press('Enviar calificación');

  await app.until(async () => expect(await app.database.read(pendingOf)).toBeNull());
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  expect(app.notes.alerts.map(({ message }) => message)).toEqual(['Esta cita ya no existe.']);
  expect(await app.database.read(`Citas/${id}`)).toBeNull();
});

const answers = ['Confirmar cita', 'Rechazar cita'];
const offers = [
  { status: 'Programada', offered: answers },
  { status: 'Reprogramada', offered: answers },
  { status: 'Confirmada', offered: ['Ir a la cita', 'Cancelar'] },
  { status: 'Concluida', offered: [] },
];

const actionsOf = (app: TestApp) =>
  app.texts().filter((text) => /^(Confirmar|Rechazar|Ir a|Cancelar)/.test(text));

test('the lighter page follows what the client does', async () => {
  const { app, ids, open } = await openDashboard();
  const [id] = ids('Programada');
  open('appointmentBrief', id);
  await app.until(() => expect(actionsOf(app)).toEqual(answers));
  await app.peer.cancel('activo@example.com', id);
  await app.until(() => expect(app.property(appointmentBrief.status, 'text')).toBe('Cancelada'));
  await app.until(() => expect(actionsOf(app)).toEqual([]));
});

test('the lighter page shows one appointment after another, with what fits each', async () => {
  const { app, all, ids, open } = await openDashboard();
  for (const { status, offered } of [...offers, ...offers]) {
    const [id] = ids(status);
    open('appointmentBrief', id);
    await app.until(() => expect(app.property(appointmentBrief.status, 'text')).toBe(status));
    await app.until(() => expect(actionsOf(app)).toEqual(offered));
    expect(app.texts()).toContain(all[id]['Usuario nombre']);
    app.back();
  }
});

test.each([
  { from: 'Programada', button: 'Confirmar cita', status: 'Confirmada' },
  { from: 'Reprogramada', button: 'Rechazar cita', status: 'Rechazada' },
  { from: 'Confirmada', button: 'Cancelar', status: 'Cancelada' },
])('on the lighter page "$button" stores $status and returns', async ({ from, button, status }) => {
  const { app, ids, open } = await openDashboard();
  const [id] = ids(from);
  open('appointmentBrief', id);
  await app.until(() => expect(app.texts()).toContain(button));
  await app.fault({ kind: 'write', match: `Citas/${id}`, times: 1 });
  await app.press(button);
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('inténtalo de nuevo'));
  expect(app.openPages()).toEqual(['dashboard', 'appointmentBrief']);

  await app.press(button);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  expect((await app.database.read(`Citas/${id}`)).Status).toBe(status);
});
