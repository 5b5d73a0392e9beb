/*
 * Plays through what happens to a signed-in user when the status of their account changes: which
 * page opens, what they are told, and whether the search index still has them. Most tests write a
 * status straight into the database or press the buttons for deletion, then wait for the pages to
 * follow. Faults hold or refuse chosen requests, so that a change can be made to arrive in the
 * middle of another one.
 */
import { expect, test } from 'vitest';
import { accountDeletionText } from '../../src/app/definition/controlNames/account';
import type { PageName } from '../../src/app/definition/names';
import { processes } from '../../src/app/definition/processes';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import { setTimeLimits } from '../timeLimits';
import { openDashboard } from './ways/appointments';
import { accountOf, askForDeletion, deletions, openDeletion, withdrawDeletion } from './ways/deletion';

/**
 * Path of the member entries, used to pick the requests that a fault affects.
 */
const members = `projects/${settings.projectId}/apps`;

const isFound = async (app: TestApp) => 'demo-activo' in (await app.searchIndex());

// `told` is the title of the one alert expected; rows without it expect no alert at all.
test.each<{ status: string | null; opens: PageName; told?: string }>([
  { status: 'rechazada', opens: 'landing', told: 'Cuenta no aprobada' },
  { status: 'pendiente', opens: 'underReview' },
  // One that this app doesn't know.
  { status: 'suspendido', opens: 'underReview' },
  { status: 'eliminar', opens: 'accountDeletion' },
  { status: null, opens: 'registration' },
])('the status $status ends the work on any page, and clients no longer find it', async (change) => {
  const app = await startWork();
  // The user must be in the index first, or the later check that they are gone would prove
  // nothing.
  await app.until(async () => expect(await isFound(app)).toBe(true));
  // Leaves the dashboard, so that the change finds another page open.
  await app.press('Mensajes');
  await app.until(() => expect(app.openPages()).toEqual(['chats']));
  await app.database.write('Solicitudes/demo-activo/Status', change.status);
  await app.until(() => expect(app.openPages()).toEqual([change.opens]));
  await app.until(async () => expect(await isFound(app)).toBe(false));
  await app.loaded();
  expect(app.notes.alerts.map(({ title }) => title)).toEqual(change.told ? [change.told] : []);
});

test.each([
  { status: 'pendiente', opens: 'underReview' },
  { status: 'eliminar', opens: 'accountDeletion' },
])('the status $status also ends the work of whoever is confirming an appointment', async (change) => {
  const { app, ids, open } = await openDashboard();
  open('appointment', ids('Programada')[0]);
  await app.until(() => expect(app.texts()).toContain('Confirmar cita'));
  await app.loaded();
  await app.fault({ kind: 'write', match: '', mode: 'hold' });
  // Not awaited yet: its write is being held, and the press is awaited once the fault is lifted.
  const press = app.press('Confirmar cita');
  // A held request shows that the confirmation is under way before the status changes.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.database.write('Solicitudes/demo-activo/Status', change.status);
  await app.settled();
  await app.noFaults();
  await press;
  await app.until(() => expect(app.openPages()).toEqual([change.opens]));
  await app.loaded();
});

test('an approval that was taken back and given again leads back to work, and into the search', async () => {
  const app = await startWork();
  await app.database.write('Solicitudes/demo-activo/Status', 'pendiente');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  await app.database.write('Solicitudes/demo-activo/Status', 'activo');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.until(async () => expect(await isFound(app)).toBe(true));
});

// `times: 1` holds just the first index call, so the one that follows the withdrawal gets through.
// The held call is then let go last, and must not undo the newer entry.
test('whoever withdraws a deletion is found, also if the index removes them only then', async () => {
  const app = await startApp({
    signedInAs: 'eliminar@example.com',
    faults: [{ kind: 'callable', match: 'executeAppProcess', mode: 'hold', times: 1 }],
  });
  // Gives undefined while the index has no such entry.
  const found = async () => (await app.searchIndex())['demo-eliminar']?.Nombre;
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.until(() => expect(app.openPages()).toEqual(['accountDeletion']));
  await withdrawDeletion(app);
  await app.until(async () => expect(await found()).toBeTruthy());
  // Tells the later entry from this one.
  await app.database.write('Solicitudes/demo-eliminar/Nombre', 'Later');
  await app.noFaults();
  await app.until(async () => expect(await found()).toBe('Later'));
});

// In the first case the hours arrive within the limit but after the status has gone back; in the
// second the limit runs out while they are still held.
test.each([
  { hours: 'come late', limit: 20_000 },
  { hours: 'never come', limit: 500 },
])('an approval that was taken back changes nothing any more when the hours $hours', async ({ limit }) => {
  const app = await openDeletion();
  // Set after the page is open, so opening it isn't subject to the short limit.
  setTimeLimits({ answer: limit });
  const setStatus = (status: string) => app.database.write('Solicitudes/demo-eliminar/Status', status);
  await app.fault({ kind: 'read', match: 'Horarios/demo-eliminar', mode: 'hold' });
  await setStatus('activo');
  // The approval has to be waiting for the hours before it is taken back.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await setStatus('eliminar');
  await app.loaded();
  // For the limit of 500 this waits 1000 ms, so the time has run out before the read is let go.
  // With 20 seconds there is no such wait.
  if (limit < 1000) await new Promise((done) => setTimeout(done, 2 * limit));
  await app.noFaults();
  await app.settled();
  expect([app.openPages(), app.question()]).toEqual([['accountDeletion'], undefined]);
});

// The member entry is held throughout, and the limit of 300 lets the app open the dashboard
// without it.
test('a change of the status counts also while the profile does not come', async () => {
  const app = await startApp({
    signedInAs: 'activo@example.com',
    faults: [{ kind: 'read', match: members, mode: 'hold' }],
    timeLimits: { answer: 300 },
  });
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.database.write('Solicitudes/demo-activo/Status', 'pendiente');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
});

test('whoever was refused is signed out and told why once, however slow index and database are', async () => {
  const app = await startApp({
    signedInAs: 'rechazado@example.com',
    faults: [
      { kind: 'callable', match: 'executeAppProcess', mode: 'hold' },
      { kind: 'write', match: members, mode: 'hold' },
    ],
    timeLimits: { change: 300 },
  });
  // An array in toMatchObject must also match in length, so a second alert would fail this. It is
  // checked before and after the held requests are let go.
  const expectTold = () =>
    app.until(() => expect(app.notes.alerts).toMatchObject([{ title: 'Cuenta no aprobada' }]));
  await expectTold();
  expect(app.openPages()).toEqual(['landing']);
  await app.noFaults();
  // Waits until each write sent has its answer, as a late answer might bring up the alert again.
  await app.until(() => expect(app.writes.counts.answered).toBe(app.writes.counts.sent));
  await expectTold();
});

test('"¡Contáctanos!" reads a number again that the waiting page could not get', async () => {
  const app = await startApp({
    signedInAs: 'pendiente@example.com',
    faults: [{ kind: 'read', match: 'Configuraciones' }],
  });
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  // The failed read must be over before the fault is lifted, or the page could still get the
  // number by itself.
  await app.settled();
  await app.noFaults();
  await app.database.write('Configuraciones/0/Telefono soporte', 525500000000);
  await app.press('¡Contáctanos!');
  await app.until(() => expect(app.question()?.title).toBe('Consulta:'));
  await app.answer('Whatsapp');
  await app.until(() => expect(app.notes.links.join()).toMatch(/^whatsapp:.*phone=525500000000$/));
});

test('the page names a deadline only once it knows one', async () => {
  const app = await startApp({
    signedInAs: 'eliminar@example.com',
    faults: [{ kind: 'read', match: deletions, mode: 'hold' }],
  });
  const withoutDeadline = 'Tu cuenta está por eliminarse.';
  await app.until(() => expect(app.texts()).toContain(withoutDeadline));
  // A missing time and one that isn't a number both leave the sentence without a date. Months
  // count from 0, so 2 is March; noon keeps the day clear of midnight.
  for (const [timeEliminar, line] of [
    [undefined, withoutDeadline],
    ['pronto', withoutDeadline],
    [new Date(2031, 2, 5, 12).getTime(), 'Tienes hasta el día 5 de marzo de 2031 para'],
  ]) {
    await app.tapMessage(processes.timeLeftToWithdraw, { timeEliminar });
    expect(app.property(accountDeletionText, 'text')).toContain(line);
  }
});

/**
 * The two directions of one change: each row has its own way to start and act, and the state that
 * must hold afterwards. A null `deletion` means that no request for deletion is left.
 */
const changes = [
  {
    what: 'asking for deletion',
    uid: 'demo-activo',
    start: startWork,
    act: askForDeletion,
    opens: 'accountDeletion',
    status: 'eliminar',
    deletion: { Nombre: 'Alma Muestra', email: 'activo@example.com' },
    pushes: [],
  },
  {
    what: 'withdrawing it',
    uid: 'demo-eliminar',
    start: openDeletion,
    act: withdrawDeletion,
    opens: 'firstHours',
    status: 'activo',
    deletion: null,
    pushes: [{ title: 'Se cancelo una solicitud' }],
  },
];

// The four places are refused one after the other, and after each the account must be as it was
// before. This shows that the change is stored as a whole, whichever part fails.
test.each(changes)('$what changes nothing while any part is refused, then all of it', async (change) => {
  const { uid, status } = change;
  const app = await change.start();
  const before = await accountOf(app, uid);
  for (const match of [`Solicitudes/${uid}`, 'Solicitudes aprobadas', deletions, members]) {
    // Used up by one write, so the next round meets its own fault alone.
    await app.fault({ kind: 'write', match, times: 1 });
    await change.act(app);
    // pop takes the alert away, so that the next round can't pass on the message of this one.
    await app.until(() => expect(app.notes.alerts.pop()?.message).toContain('Inténtalo de nuevo'));
    expect(app.isLoading()).toBe(false);
    expect(await accountOf(app, uid)).toEqual(before);
  }

  await change.act(app);
  // Pages, records, index and messages may follow at different moments, so they are checked
  // together until all agree.
  await app.until(async () => {
    expect(app.openPages()).toEqual([change.opens]);
    const statuses = { request: status, approved: status, member: status };
    expect(await accountOf(app, uid)).toMatchObject({ ...statuses, deletion: change.deletion });
    // Being in the index goes with 'activo': asking for deletion removes the user, withdrawing it
    // brings them back.
    expect(uid in (await app.searchIndex())).toBe(status === 'activo');
    expect(await app.messages()).toMatchObject(change.pushes);
  });
});

test('an account that was refused meanwhile does not come back by withdrawing its deletion', async () => {
  const app = await openDeletion();
  await app.database.write('Solicitudes/demo-eliminar/Status', 'rechazada');
  await withdrawDeletion(app);
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  // The withdrawal must leave both records alone: the request stays refused, and the approved
  // entry keeps 'eliminar' instead of becoming 'activo'.
  expect(await accountOf(app, 'demo-eliminar')).toMatchObject({ request: 'rechazada', approved: 'eliminar' });
  expect(await app.messages()).toEqual([]);
});

test('both devices follow a deletion request and its withdrawal, each once it is stored', async () => {
  const { app: phone, ids, open } = await openDashboard();
  const tablet = await phone.startOtherDevice();
  // The phone has an appointment open, so it must follow from there and not just from the
  // dashboard.
  open('appointment', ids('Programada')[0]);
  // The second round starts where the first one ended, so the order of the rows matters.
  for (const [act, from, to] of [
    [askForDeletion, 'dashboard', 'accountDeletion'],
    [withdrawDeletion, 'accountDeletion', 'dashboard'],
  ] as const) {
    await tablet.fault({ kind: 'write', match: '', mode: 'hold' });
    await act(tablet);
    // The request has been sent but not stored at this point, so the tablet must still show the
    // old page.
    await tablet.until(async () => expect(await tablet.heldRequests()).toBe(1));
    await tablet.settled();
    // It may still be refused.
    expect(tablet.openPages()).toEqual([from]);
    await tablet.noFaults();
    for (const device of [phone, tablet]) {
      await device.until(() => expect(device.openPages()).toEqual([to]));
      await device.loaded();
    }
  }
});
