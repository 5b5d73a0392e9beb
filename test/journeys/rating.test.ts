/*
 * Plays the rating of finished appointments through the app and checks the outcome in the open
 * pages, the alerts and the database. Finishing an appointment opens the rating page, backed by a
 * request in the pending list. Sending adds the rating to the record under Citas and takes the
 * request away, and the page closes or goes on to the next request. The tests disturb this path
 * with refused writes, deleted records, held reads and a second device.
 */
import { expect, test } from 'vitest';
import { rating } from '../../src/app/definition/controlNames/appointments';
import { pages } from '../../src/app/definition/names';
import { startWork, type TestApp } from '../driver';
import { openDashboard } from './ways/appointments';

type Row = Record<string, unknown>;
/**
 * Requests are keyed by the appointment's id, and that id is repeated inside as 'Id cita'.
 */
const pendingOf = 'Calificaciones pendientes/demo-activo/Pendientes';

/**
 * The icons are looked up at the call, so filled is a snapshot: a waiting expectation has to call
 * star again. Counting starts at 1, so count 4 presses icons[3]; filled ignores the count.
 */
const star = (app: TestApp, count: number) => {
  const icons = app.processor.root
    .getControlById(rating.stars.id)!
    .controls!.map(({ controls }) => controls![0]);
  return { press: () => app.press(icons[count - 1]), filled: icons.map(({ src }) => (src as Row).name) };
};
/**
 * filled(4) is four times 'star' and then one 'star_border'; filled(0) is five times
 * 'star_border'.
 */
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
  // The second press lowers the rating from 5 to 4, so a choice can still be taken down before
  // sending.
  await star(app, 4).press();
  await app.until(() => expect(star(app, 4).filled).toEqual(filled(4)));
  await send();
  expect(complaint()).toBe('Comenta como estuvo la cita');
  await app.choose(rating.howItWent, 'El cliente llegó tarde', 'El cliente llegó tarde');

  // Kept to show at the end that rating adds its three fields and leaves the rest of the record
  // alone.
  const before = await app.database.read(`Citas/${id}`);
  // The appointment and the pending list are refused in turn, once each. Whichever write fails,
  // the page, the stars and the request have to be as before, so that sending again can succeed.
  for (const match of [`Citas/${id}`, pendingOf]) {
    await app.fault({ kind: 'write', match, times: 1 });
    await send();
    await app.until(() => expect(complaint()).toContain('No se pudo enviar la calificación'));
    await app.loaded();
    expect(app.openPages()).toEqual(['dashboard', 'rating']);
    expect(star(app, 4).filled).toEqual(filled(4));
    expect(await app.database.read(pendingOf)).toEqual({ [id]: { 'Id cita': id } });
    // Both rounds wait for the same text. Without emptying the list, the alert of the first round
    // would satisfy the second.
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

test('a rating put off does not return at every way home, only after that of the next appointment', async () => {
  const { app, all, ids, finish } = await openDashboard();
  // The lower id is finished first, so mere key order would ask for it ahead of the second one.
  const [first, second] = ids('Confirmada').sort();
  await finish(first);
  await star(app, 3).press();
  await app.type(rating.comment, 'Muy amable');
  await app.press('Más tarde');
  expect(app.openPages()).toEqual(['dashboard']);
  await app.loaded();
  await app.press('Horarios');
  await app.until(() => expect(app.openPages()).toEqual(['hours']));
  // Pushes a new dashboard on top of the hours instead of going back, which is another way home
  // while the first request still waits.
  app.processor.root.routing.push({ pageId: pages.dashboard });
  await app.until(() => expect(app.texts()).toContain(all[second]['Usuario nombre']));
  await app.loaded();
  expect(app.openPages()).toEqual(['hours', 'dashboard']);

  // The one that has just ended comes first, and nothing of the first attempt is left in the page.
  await finish(second);
  expect(star(app, 1).filled).toEqual(filled(0));
  expect(app.property(rating.comment)).toBe('');
  await star(app, 5).press();
  await app.choose(rating.howItWent, 'Todo salió bien', 'Todo salió bien');
  await app.press('Enviar calificación');
  // The first client's name shows that the second appointment was the one just sent, and that the
  // postponed one follows it.
  await app.until(() => expect(app.property(rating.client, 'text')).toBe(all[first]['Usuario nombre']));
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'rating']));
});

test('only appointments of which one is the professional are asked for', async () => {
  const { app, all, ids } = await openDashboard();
  const [own] = ids('Concluida');
  const asClient = { ...all[own], 'Profesional id': 'somebody', 'Usuario id': 'demo-activo' };
  const requests = { 'as-client': { 'Id cita': 'as-client' }, [own]: { 'Id cita': own } };
  // The appointment is stored before its request, so that the request is judged by a record that
  // exists.
  await app.database.write('Citas/as-client', asClient);
  await app.database.write(pendingOf, requests);
  await app.until(() => expect(app.property(rating.client, 'text')).toBe(all[own]['Usuario nombre']));
  expect(app.processor.root.routing.getCurrentParams()).toEqual({ 'id cita': own });
  // A request for an appointment with another professional is passed over, not deleted.
  expect(await app.database.read(pendingOf)).toEqual(requests);
});

test('a late answer never covers what was opened meanwhile', async () => {
  const app = await startWork({ faults: [{ kind: 'read', match: pendingOf, mode: 'hold' }] });
  await app.database.write(`${pendingOf}/cita-1`, { 'Id cita': 'cita-1' });
  // The read has to be held already when the page changes; otherwise no answer would be late.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.press('Horarios');
  await app.noFaults();
  await app.settled();
  expect(app.openPages()).toEqual(['hours']);
});

test('an appointment that is gone is not asked for again', async () => {
  const { app, ids } = await openDashboard();
  const [id] = ids('Concluida');
  // Deleted ahead of writing the request, so the app finds a request without an appointment and
  // removes it.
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
  // Writing only the rating fields below this path would create the record anew, so it has to stay
  // null.
  expect(await app.database.read(`Citas/${id}`)).toBeNull();
});

test('of two devices that ask for a rating, the first stores it, and the other hears of that', async () => {
  const { app: phone, ids, finish } = await openDashboard();
  const [id] = ids('Confirmada');
  // Started before the appointment ends, so that both devices open the rating page for the same
  // request.
  const tablet = await phone.startOtherDevice();
  await finish(id);
  await tablet.until(() => expect(tablet.openPages()).toEqual(['dashboard', 'rating']));
  await tablet.loaded();
  // The order matters: the phone's 5 is stored first, then the tablet sends 1, is told so by one
  // alert, and the 5 remains.
  for (const [device, count] of [
    [phone, 5],
    [tablet, 1],
  ] as const) {
    await star(device, count).press();
    await device.choose(rating.howItWent, 'Todo salió bien', 'Todo salió bien');
    await device.press('Enviar calificación');
    await device.until(() => expect(device.openPages()).toEqual(['dashboard']));
  }
  expect(tablet.notes.alerts).toMatchObject([{ message: 'Esta cita ya está calificada.' }]);
  expect(await phone.database.read(`Citas/${id}/Calificacion profesional`)).toBe('5');
});
