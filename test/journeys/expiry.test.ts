/*
 * Checks how the app closes a member's working days once a subscription plan has ended, and opens
 * them again after a payment or a change to paying from a balance. Two stored values carry the
 * state: the days under `Horarios` and the mark `Status` under `Wallet_Suscripciones`, which
 * `stored` reads together and `running` and `expired` describe. The end of a plan has no effect by
 * itself; the app acts at a start, or on a later day when it reconnects or its recurring work
 * runs. Tests therefore end the plan through the peer first and then restart or move the clock.
 */
import { expect, test, vi } from 'vitest';
import { firstHours } from '../../src/app/definition/controlNames/hours';
import { processes } from '../../src/app/definition/processes';
import { timeLimits } from '../../src/platform/timeLimits';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import { shortenTimeLimits } from '../timeLimits';

const plan = 'Wallet_Suscripcion_Activa/demo-activo';
const open = { Inicio: '9:00', Fin: '18:00' };
const closed = { ...open, Status: 'Inactivo' };
/**
 * Days are keyed from 0, Monday: `days(2, open)` gives `{ 0: open, 1: open }`. An open day has no
 * `Status`.
 */
const days = (count: number, day: object) => ({ ...Array(count).fill(day) });
const running = { days: days(5, open), mark: null };
const expired = { days: days(5, closed), mark: 'Vencido' };

const stored = async ({ database }: TestApp, uid = 'demo-activo') => ({
  days: await database.read(`Horarios/${uid}/Horarios`),
  mark: await database.read(`Wallet_Suscripciones/${uid}/Status`),
});
const expectStored = (app: TestApp, state: unknown, uid?: string) =>
  app.until(async () => expect(await stored(app, uid)).toEqual(state));
const alerts = (app: TestApp) => app.notes.alerts.map(({ message }) => message);

/** The next start after the plan has run out and something else has happened. */
async function startAfterEnd(meanwhile?: (app: TestApp) => unknown, options?: { now: Date }) {
  const app = await startWork(options);
  await app.settled();
  await app.peer.expirePlan();
  await app.settled();
  // The end alone interrupts nobody's work.
  expect([app.openPages(), await stored(app)]).toEqual([['dashboard'], running]);
  // Runs between the end and the restart, so a fault set here meets the app while it looks after
  // the ended plan.
  await meanwhile?.(app);
  return app.restart();
}

async function startExpired(options?: { now: Date }) {
  const app = await startAfterEnd(undefined, options);
  // The alert is the sign that the app has dealt with the end; callers then read the stored state
  // without polling.
  await app.until(() => expect(alerts(app)).toEqual(['Suscripción vencida.']));
  return app;
}

test('the days close at the next start, once, and open when a payment is processed, on any page', async () => {
  const first = await startExpired();
  expect([first.openPages(), await stored(first)]).toEqual([['wallet'], expired]);

  // The days and the mark are already changed, so a second start neither tells the end nor opens
  // the wallet again.
  const app = await first.restart();
  await app.settled();
  expect([app.openPages(), alerts(app)]).toEqual([['dashboard'], []]);

  await app.press('Horarios');
  await app.press('Disponibilidad');
  await app.until(() => expect(app.texts()).toContain('Sábado'));
  await app.press('Sábado');
  await app.until(() => expect(app.texts()).toContainEqual(expect.stringContaining('No atiendes')));
  await app.press('Guardar');
  // A sixth day that is saved while the plan is over is stored closed like the five others, and
  // the payment below opens all six.
  await expectStored(app, { ...expired, days: days(6, closed) });

  await app.peer.processRecharge();
  await expectStored(app, { ...running, days: days(6, open) });
});

test.each([
  { kind: 'write', match: 'Horarios' },
  { kind: 'read', match: 'Horarios' },
  { kind: 'read', match: 'Wallet_Suscripciones' },
] as const)(
  'with a $kind of $match refused, days stay closed with a word, until the next start opens them',
  async (fault) => {
    const app = await startExpired();
    // Hits one request after the payment and is then used up, so the next start can succeed. In
    // between, the days and the mark must both be as before, not half changed.
    await app.fault({ ...fault, times: 1 });
    await app.peer.processRecharge();
    await app.until(() => expect(alerts(app).at(-1)).toContain('no se pudo reactivar'));
    expect(await stored(app)).toEqual(expired);
    await expectStored(await app.restart(), running);
  },
);

const setMode = (app: TestApp, uid: string, mode: string | null) =>
  app.database.write(`../apps/${settings.appId}/members/${uid}/customData/Modalidad`, mode);

test('the days of a plan that has run out open for whoever pays from a balance now', async () => {
  const app = await startExpired();
  await setMode(app, 'demo-activo', 'Porcentaje');
  await expectStored(await app.restart(), running);
});

test.each([
  { what: 'a plan that runs', uid: 'demo-activo' },
  { what: 'a balance in place of a plan', uid: 'demo-porcentaje' },
])('days that an earlier version closed without the mark open at a start with $what', async ({ uid }) => {
  const before = await startApp({ signedInAs: `${uid.slice(5)}@example.com` });
  await before.until(() => expect(before.openPages()).toEqual(['dashboard']));
  // Closes the days but leaves the mark null, so the mark can't be what tells the app to open
  // them.
  await before.database.write(`Horarios/${uid}/Horarios`, expired.days);
  await expectStored(await before.restart(), running, uid);
});

test('days open after a payment, and close after the end, whatever others have made of the mark', async () => {
  const expectSilent = async (app: TestApp) => {
    await app.settled();
    expect(alerts(app)).toEqual([]);
  };
  const ended = await startExpired();
  await ended.peer.processRecharge();
  await expectStored(ended, running);
  await ended.database.write('Horarios/demo-activo/Horarios', expired.days);
  // Closed days stand next to a mark that says `Activo`: the next start opens them because the
  // plan runs, leaves the mark as it is and tells nothing.
  await ended.database.write('Wallet_Suscripciones/demo-activo/Status', 'Activo');
  const paid = await ended.restart();
  await expectStored(paid, { ...running, mark: 'Activo' });
  await expectSilent(paid);

  await paid.peer.expirePlan();
  // Here the mark is set before the app has closed anything. The days that exist must still be
  // closed and the end told, while the deleted Monday must not come back.
  await paid.database.write('Wallet_Suscripciones/demo-activo/Status', 'Vencido');
  await paid.database.write('Horarios/demo-activo/Horarios/0', null);
  const again = await paid.restart();
  await again.until(() => expect(alerts(again)).toEqual(['Suscripción vencida.']));
  const { 0: _, ...week } = expired.days;
  await expectStored(again, { days: week, mark: 'Vencido' });
  await expectSilent(await again.restart());
});

test('saving the hours of such a day opens it', async () => {
  const app = await startWork();
  await app.settled();
  await app.database.write('Horarios/demo-activo/Horarios', expired.days);
  await app.press('Horarios');
  await app.press('Disponibilidad');
  await app.until(() => expect(app.texts()).toContain('Domingo'));
  await app.press('Lunes');
  await app.until(() => expect(app.texts()).toContainEqual(expect.stringContaining('está inactivo')));
  await app.press('Guardar');
  await expectStored(app, { days: { ...expired.days, 0: open }, mark: null });
});

test.each([
  { what: 'a plan that has ended', before: running, after: expired },
  { what: 'another mode', mode: 'Porcentaje', before: expired, after: running },
])('an app that stays open goes by $what on the next day', async ({ mode, before, after }) => {
  const now = new Date(2026, 4, 12, 18);
  const app = mode ? await startExpired({ now }) : await startWork({ now });
  await app.settled();
  if (mode) await setMode(app, 'demo-activo', mode);
  else await app.peer.expirePlan();
  // Losing and regaining the connection stands for a phone that wakes up. On the same day it
  // changes nothing; after the clock has passed midnight it starts the check.
  const wake = async () => {
    await app.connection.cut();
    await app.connection.restore();
    await app.settled();
  };
  await wake();
  expect(await stored(app)).toEqual(before);
  vi.setSystemTime(new Date(2026, 4, 13, 8));
  await wake();
  await expectStored(app, after);
});

test.each([
  { week: 'open', start: startWork, before: running },
  { week: 'closed', start: startExpired, before: expired },
])('whoever changed to a balance while the phone slept can be booked, with the days $week', async (night) => {
  const app = await night.start({ now: new Date(2026, 4, 12, 18) });
  await app.settled();
  await app.connection.cut();
  await app.peer.expirePlan();
  await setMode(app, 'demo-activo', 'Porcentaje');
  expect(await stored(app)).toEqual(night.before);
  vi.setSystemTime(new Date(2026, 4, 13, 8));
  // Without the profile the day is left to the next connection.
  await app.fault({ kind: 'read', match: `projects/${settings.projectId}/apps` });
  await app.connection.restore();
  await app.settled();
  // With the profile refused the mode can't be confirmed, so the app must neither close nor open
  // the days, and must not count the day as done: the second connection finishes the work.
  expect(await stored(app)).toEqual(night.before);
  await app.noFaults();
  await app.connection.cut();
  await app.connection.restore();
  await app.settled();
  await expectStored(app, running);
});

test.each([
  { mode: 'Suscripcion', page: 'wallet', told: ['Suscripción vencida.'], after: expired },
  { mode: 'Porcentaje', page: 'dashboard', told: [], after: running },
])(
  'a phone that slept on the dashboard while the plan ended wakes on the $page with the mode $mode',
  async (night) => {
    const app = await startWork({ now: new Date(2026, 4, 12, 18) });
    await app.settled();
    await app.connection.cut();
    await app.peer.expirePlan();
    await setMode(app, 'demo-activo', night.mode);
    vi.setSystemTime(new Date(2026, 4, 13, 8));
    // The new day is noticed before the connection is back, so the app mustn't settle the matter
    // by what it knew the evening before.
    app.processor.root.runIntervals();
    await app.connection.restore();
    await app.settled();
    await app.until(() => expect(app.openPages()).toEqual([night.page]));
    expect([alerts(app), await stored(app)]).toEqual([night.told, night.after]);
  },
);

test('a wallet that stays in front over midnight looks after the plan as well', async () => {
  const app = await startWork({ now: new Date(2026, 4, 12, 18) });
  await app.press('Suscripción');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  await app.loaded();
  await app.peer.expirePlan();
  // There is no reconnection here: the recurring work alone, one minute after midnight, has to
  // start the check while the wallet is in front.
  vi.setSystemTime(new Date(2026, 4, 13, 0, 1));
  app.processor.root.runIntervals();
  await expectStored(app, expired);
});

test('a day that begins without a connection is looked after once there is one, and nobody is alarmed', async () => {
  const app = await startWork({ now: new Date(2026, 4, 12, 18) });
  await app.settled();
  await app.peer.expirePlan();
  await app.settled();
  shortenTimeLimits();
  await app.connection.cut();
  vi.setSystemTime(new Date(2026, 4, 13, 8));
  app.processor.root.runIntervals();
  // A wait of 1.2 times the limit lets the attempt without a connection run out before the
  // connection returns. The one alert expected at the end is about the plan, so the failed attempt
  // has to stay silent.
  await new Promise((done) => setTimeout(done, 1.2 * timeLimits.answer));
  await app.connection.restore();
  await expectStored(app, expired);
  expect(alerts(app)).toEqual(['Suscripción vencida.']);
});

test('a payment that is processed while the app looks after the ended plan keeps the days open', async () => {
  const mark = 'Wallet_Suscripciones/demo-activo/Status';
  // Holds the read of the mark, so the payment comes in while the check is halfway. Once released,
  // the app must go by the plan that runs again rather than by the end it had found.
  const app = await startAfterEnd(({ fault }) => fault({ kind: 'read', match: mark, mode: 'hold' }));
  await app.until(async () => expect(await app.heldRequests()).toBeGreaterThan(0));
  await app.settled();
  await app.peer.processRecharge();
  await app.settled();
  await app.noFaults();
  await app.settled();
  expect([await stored(app), alerts(app), app.openPages()]).toEqual([running, [], ['dashboard']]);
});

test.each(['Horarios', 'Wallet_Suscripciones'])(
  'with %s refused the end is told, and the next start closes the days',
  async (match) => {
    const app = await startAfterEnd(({ fault }) => fault({ kind: 'write', match, times: 1 }));
    await app.until(() => expect(alerts(app)).toEqual(['Suscripción vencida.']));
    // A refusal of either write leaves both the days and the mark as they were, so the next start
    // finds the whole task still to do.
    expect([app.openPages(), await stored(app)]).toEqual([['dashboard'], running]);
    await expectStored(await app.restart(), expired);
  },
);

/**
 * Returns a function in the shape that `startAfterEnd` takes as `meanwhile`. Without `times` the
 * refusal lasts through the restart.
 */
const refuse = (match: string) => (app: TestApp) => app.fault({ kind: 'read', match });

// A missing or unreadable plan is not an ended one: in doubt the days stay open and nothing is
// told. The text `05/03/27` in place of a number of milliseconds counts as doubt too.
test.each<[string, (app: TestApp) => unknown]>([
  ['there is no plan', (app) => app.database.write(plan, null)],
  ['the plan has no end', (app) => app.database.write(`${plan}/Fecha_Fin`, null)],
  ['its end is no time', (app) => app.database.write(`${plan}/Fecha_Fin`, '05/03/27')],
  ['the plan is not read', refuse(plan)],
  ['the mark is not read', refuse('Wallet_Suscripciones')],
])('nothing happens when %s', async (_, meanwhile) => {
  const app = await startAfterEnd(meanwhile);
  await app.settled();
  expect([app.openPages(), alerts(app), await stored(app)]).toEqual([['dashboard'], [], running]);
});

test('an old plan does not close the days of somebody who pays from a balance', async () => {
  const before = await startApp({ signedInAs: 'porcentaje@example.com' });
  await before.database.write('Wallet_Suscripcion_Activa/demo-porcentaje/Fecha_Fin', 1);
  const app = await before.restart();
  await app.settled();
  expect([app.openPages(), await stored(app, 'demo-porcentaje')]).toEqual([['dashboard'], running]);
});

test.each([
  { message: processes.adminNotice, page: 'notifications' },
  { message: processes.newAppointment, page: 'dashboard' },
])('a tapped message keeps its page, $page', async ({ message, page }) => {
  const app = await startAfterEnd(({ fault }) => fault({ kind: 'write', match: 'Horarios', mode: 'hold' }));
  // One held write of `Horarios` means that the closing is under way. The tap comes in the middle
  // of it, and the wallet must not cover the page that it opens.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.tapMessage(message);
  await app.noFaults();
  await app.until(() => expect(alerts(app)).toEqual(['Suscripción vencida.']));
  expect([app.openPages().at(-1), await stored(app)]).toEqual([page, expired]);
});

test.each([
  { mode: 'Suscripcion', week: expired.days },
  { mode: 'Porcentaje', week: running.days },
  { mode: null, week: running.days },
])('a first week that is saved while the mark stands goes by the mode, $mode', async ({ mode, week }) => {
  const before = await startApp({ signedInAs: 'sinhorario@example.com' });
  await setMode(before, 'demo-sinhorario', mode);
  // Of the request, which would tell a missing mode, only the status comes.
  const request = 'Solicitudes/demo-sinhorario';
  // Lets the read of `Status` through with a delay of 0, although the broader refusal below
  // matches its path too.
  await before.fault({ kind: 'read', match: `${request}/Status`, mode: 'delay', ms: 0 });
  await before.fault({ kind: 'read', match: request });
  const app = await before.restart();
  await app.settled();
  await app.database.write('Wallet_Suscripciones/demo-sinhorario/Status', 'Vencido');
  await app.choose(firstHours.opening, open.Inicio, open.Inicio);
  await app.choose(firstHours.closing, open.Fin, open.Fin);
  await app.press('Siguiente');
  await app.press('Siguiente');
  // Of the three modes just `Suscripcion` closes the new week. With a null mode the days stay open
  // despite the mark, since closing needs a known mode.
  await expectStored(app, { days: week, mark: 'Vencido' }, 'demo-sinhorario');
});
