/*
 * Follows a push message to a client that was refused, held back or written without a connection,
 * until it is sent late or dropped. While one is owed, a mark stands in the database, and a
 * restart or a new connection makes the app deal with it. The tests therefore wait until no mark
 * is left before they compare what the client was sent. Most of them first refuse one push and
 * wait for the toast that admits it.
 */
import { expect, test, vi } from 'vitest';
import { startWork, type TestApp } from '../../driver';
import { openAppointmentPage } from '../ways/appointments';
import { openChat, send } from '../ways/chat';
import { expectNoNoticeOwed } from './conditions';

const now = new Date('2026-05-12T10:00:00');
const hour = 60 * 60 * 1000;
/**
 * Refuses a single call, so a later attempt to send the same notice gets through.
 */
const push = { kind: 'callable', match: 'generateCloudMessage', times: 1 } as const;

const toClients = async (app: TestApp) =>
  (await app.messages()).filter(({ sender }) => sender === 'demo-activo').map(({ body }) => body);

const pushHasFailed = (app: TestApp) =>
  app.until(() => expect(app.notes.toasts.join()).toContain('no se pudo avisar al cliente'));

/** Always by Ana, whose app makes its ids of the time. */
function book(app: TestApp, when: string) {
  // The clock moves on by a millisecond so that two bookings in a row don't get the same id.
  vi.setSystemTime(Date.now() + 1);
  return app.peer.book('activo@example.com', when);
}

/**
 * Returns as soon as the dashboard is open. That says nothing about the push, so callers wait for
 * its failure themselves.
 */
async function press(app: TestApp, id: string, button: string) {
  openAppointmentPage(app, id, await app.database.read(`Citas/${id}`));
  await app.settled();
  await app.press(button);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
}

/**
 * Without the wait for the mark, an expected empty list would match before the new start had
 * decided anything. The comparison also fixes the number and order of the messages.
 */
async function expectAfterRestart(app: TestApp, bodies: string[]) {
  const next = await app.restart();
  await next.until(() => expectNoNoticeOwed(next));
  expect(await toClients(next)).toEqual(bodies.map((body) => expect.stringContaining(body)));
}

// The appointment is at 12:00 and the push fails at 10:00. A confirmation is still worth sending
// at 11:00 but not at 13:00, when the appointment has begun. A rejection still goes out 23 hours
// later, at 9:00 the next day, but not after 25. A status that has changed meanwhile drops either
// notice.
test.each([
  { button: 'Confirmar cita', hours: 1, tells: ['confirmada'] },
  { button: 'Confirmar cita', hours: 1, status: 'Cancelada', tells: [] },
  { button: 'Confirmar cita', hours: 3, tells: [] },
  { button: 'Rechazar cita', hours: 23, tells: ['Cancelada'] },
  { button: 'Rechazar cita', hours: 1, status: 'Reprogramada', tells: [] },
  { button: 'Rechazar cita', hours: 25, tells: [] },
])('"$button" for noon, unsent at ten and $hours h later $status, tells $tells', async (one) => {
  const app = await startWork({ now });
  const id = await book(app, '2026-05-12T12:00');
  await app.fault(push);
  await press(app, id, one.button);
  await pushHasFailed(app);
  if (one.status) await app.database.write(`Citas/${id}/Status`, one.status);
  // Counted from `now` and not from the current time, which `book` has moved.
  vi.setSystemTime(now.getTime() + one.hours * hour);
  await expectAfterRestart(app, one.tells);
});

test('an unsent rejection does not follow the confirmation of the next appointment', async () => {
  const app = await startWork({ now });
  const [first, next] = [await book(app, '2026-05-20T12:00'), await book(app, '2026-05-21T12:00')];
  await app.fault(push);
  await press(app, first, 'Rechazar cita');
  await pushHasFailed(app);
  await press(app, next, 'Confirmar cita');
  // The mark has to be gone before the restart already: the confirmation that went out leaves
  // nothing of the earlier rejection to send.
  await app.until(() => expectNoNoticeOwed(app));
  await expectAfterRestart(app, ['confirmada']);
});

test("a push that arrives late leaves a newer notice's mark", async () => {
  const app = await startWork({ now });
  const id = await book(app, '2026-05-20T12:00');
  await app.fault({ ...push, mode: 'hold' });
  await press(app, id, 'Confirmar cita');
  // The confirmation's push must be the one that hangs. If the refusal were set up earlier, it
  // could hit that push instead of the one for the cancellation.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.fault(push);
  await press(app, id, 'Cancelar Cita');
  await pushHasFailed(app);

  // Now the held confirmation arrives. If its success cleared the mark of the cancellation, the
  // restart would have nothing to send and the second message would be missing.
  await app.noFaults();
  await app.until(() => expect(app.writes.counts.answered).toBe(app.writes.counts.sent));
  await app.settled();
  await expectAfterRestart(app, ['confirmada', 'Cancelada']);
});

// With two messages, the push for "Dos" goes through, and "Uno" is not sent after it, so the
// client gets no older text last.
test.each([
  { sent: ['Uno'], pushed: ['Uno'] },
  { sent: ['Uno', 'Dos'], pushed: ['Dos'] },
])('of $sent with the first push refused, $pushed is out when the connection is back', async (one) => {
  const app = await openChat();
  await app.fault(push);
  for (const words of one.sent) {
    await send(app, words);
    await pushHasFailed(app);
    await app.settled();
  }
  await app.until(() => expect(app.writes.counts.answered).toBe(app.writes.counts.sent));
  await app.connection.cut();
  await app.connection.restore();
  await app.until(() => expectNoNoticeOwed(app));
  expect(await toClients(app)).toEqual(one.pushed);
});

test('messages written without a connection are pushed once they are stored, each by itself', async () => {
  const app = await openChat();
  await app.connection.cut();
  // Set while the connection is cut, so that both messages are held as soon as it is back. That
  // gives a moment in which they have left the app but are not stored, and no push may be out yet.
  await app.fault({ kind: 'write', match: '', mode: 'hold' });
  for (const words of ['Uno', 'Dos']) await send(app, words);
  await app.connection.restore();
  await app.until(async () => expect(await app.heldRequests()).toBeGreaterThan(1));
  await app.settled();
  expect(await toClients(app)).toEqual([]);

  await app.noFaults();
  // Sorted because the order of the two pushes is left open.
  await app.until(async () => expect((await toClients(app)).sort()).toEqual(['Dos', 'Uno']));
});

test('a confirmation without a connection, of what the client has cancelled meanwhile, is not pushed', async () => {
  const app = await startWork({ now });
  const id = await book(app, '2026-05-20T12:00');
  openAppointmentPage(app, id, await app.database.read(`Citas/${id}`));
  await app.settled();
  await app.connection.cut();
  // The app is cut off at this moment, so it still shows the appointment as it was and lets the
  // user confirm it.
  await app.database.write(`Citas/${id}/Status`, 'Cancelada');
  await app.fault({ kind: 'write', match: '', mode: 'hold' });
  // Not awaited, because the connection must come back while the press is still under way.
  void app.press('Confirmar cita');
  await app.connection.restore();
  await app.until(async () => expect(await app.heldRequests()).toBeGreaterThan(0));
  await app.settled();

  await app.noFaults();
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('La cita cambió mientras tanto'));
  expect(await toClients(app)).toEqual([]);
});
