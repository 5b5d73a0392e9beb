/*
 * Plays the dashboard through a simulated app and checks which appointments it lists as the clock,
 * the tabs, the connection and the stored data change. A test starts the app at a chosen moment,
 * changes data through a peer or the database, and polls with `app.until` because updates arrive
 * later. Without a tab the page lists this month and the next under headings; with one it lists
 * rows with dates like 12/05 and no such headings. The helpers rest on that difference: `titlesOf`
 * tells the first state, `datesOf` and `markOf` the second. The last tests are about the payment
 * banner.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { demoClients } from '../../local-backend/demo';
import { appointment } from '../../local-backend/demo/records';
import { periodTabs, thisMonth } from '../../src/app/definition/controlNames/appointments';
import { type PageName, pages } from '../../src/app/definition/names';
import { processes } from '../../src/app/definition/processes';
import type { UnknownRecord } from '../../src/engine/core/model';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import { setTimeLimits } from '../timeLimits';

/** The raised button has no words. */
const homeButton = { id: `${pages.dashboard}:5.2.0` };

const titlesOf = (app: TestApp) => app.texts().filter((text) => text.startsWith('Citas para'));
/** The days of which the list below the tabs has rows. */
const datesOf = (app: TestApp) => [...new Set(app.texts().filter((text) => /^\d\d\/\d\d$/.test(text)))];
/** The underlined tabs. */
const markOf = (app: TestApp) =>
  Object.entries(periodTabs)
    .filter(([, { tab }]) => Number((app.property(tab, 'style') as UnknownRecord).borderBottomWidth) > 0)
    .map(([name]) => name);

/**
 * Waits for the end of loading and for at least one dated row, so it doesn't suit a period without
 * appointments: there it would wait until it fails.
 */
async function choose(app: TestApp, tab: string) {
  await app.press(tab);
  await app.until(() => expect([app.isLoading(), datesOf(app).length > 0]).toEqual([false, true]));
}

// The second and third rows cross an edge. From 31 January a plain step of one month lands on 31
// February, which JavaScript turns into 3 March, yet the second heading must be febrero. From 31
// December the next month lies in another year, and LUNES 03 is 3 January 2028.
test.each([
  { date: '2027-03-01T09:00', months: ['marzo', 'abril'], listed: ['MARTES 02', 'SÁBADO 03'] },
  { date: '2027-01-31T15:00', months: ['enero', 'febrero'], listed: ['DOMINGO 31', 'MIÉRCOLES 03'] },
  { date: '2027-12-31T23:59', months: ['diciembre', 'enero'], listed: ['VIERNES 31', 'LUNES 03'] },
])('at $date the dashboard shows $months', async ({ date, months, listed }) => {
  const app = await startWork({ now: new Date(date) });
  expect(titlesOf(app)).toEqual(months.map((month) => `Citas para el mes de ${month}:`));
  await app.until(() => expect(app.texts()).toEqual(expect.arrayContaining(listed)));
});

test('a booking appears by itself, in the month and in the chosen period', async () => {
  const app = await startWork({ now: new Date('2027-05-12T09:00') });
  await app.peer.book('activo@example.com', '2027-05-12T11:15');
  await app.until(() => expect(app.texts()).toContain('11:15'));

  await app.press('Hoy');
  await app.until(() => expect(titlesOf(app)).toEqual([]));
  // The later booking has the earlier hour, so a list in order of arrival would read 11:15, 10:45
  // and fail the comparison below.
  await app.peer.book('activo@example.com', '2027-05-12T10:45');
  await app.until(() => expect(app.texts()).toContain('10:45'));
  const hours = app.texts().filter((text) => /^\d\d:\d\d$/.test(text));
  // Two-digit hours sort correctly as text. The copy matters, because `sort` works in place and
  // would otherwise reorder the very list it is compared with.
  expect(hours).toEqual([...hours].sort());
});

test('the chosen period stays until "home" is pressed, and is all that is read', async () => {
  const app = await startWork({ now: new Date('2027-05-12T09:00') });
  await choose(app, 'Este Mes');
  await app.press('Ana Ejemplo');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'appointment']));
  await app.loaded();
  // Held reads stay unanswered and can be counted. One of them after the way back means a single
  // read of `Citas`, and the absent headings show that the tab survived.
  await app.fault({ kind: 'read', match: 'Citas', mode: 'hold' });
  app.back();
  await app.settled();
  expect([titlesOf(app), await app.heldRequests()]).toEqual([[], 1]);

  await app.noFaults();
  await app.peer.book('activo@example.com', '2027-06-15T11:15');
  await app.press(homeButton);
  await app.until(() => expect(app.texts()).toContain('MARTES 15'));
  expect([titlesOf(app).length, app.openPages(), markOf(app)]).toEqual([2, ['dashboard'], []]);
});

test('of two quick presses on the tabs the later counts', async () => {
  const app = await startWork({ now: new Date('2027-05-12T09:00') });
  // `times: 1` slows just the first read, that of "Hoy", so its answer comes after the one for
  // "Este Mes".
  await app.fault({ kind: 'read', match: 'Citas', mode: 'delay', ms: 500, times: 1 });
  const late = app.press('Hoy');
  await app.press('Este Mes');
  await late;
  await app.loaded();
  // 600 ms outlast the delay of 500, so the overtaken answer has arrived by now. A row of 13/05
  // can't belong to "Hoy", which is 12/05.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(app.texts()).toContain('13/05');
});

test('without appointments each period says so in its own words', async () => {
  const app = await startWork();
  await app.database.write('Citas', null);
  await app.until(() => expect(app.texts()).toContain('Sin solicitudes'));
  for (const [tab, period] of [
    ['Hoy', 'hoy'],
    ['Esta Semana', 'esta semana'],
    ['Este Mes', 'este mes'],
  ]) {
    await app.press(tab);
    await app.until(() => expect(app.texts()).toContain(`No tienes citas agendadas ${period}`));
    await app.loaded();
  }
});

test('refused reads can be tried again', async () => {
  const app = await startApp({
    signedInAs: 'activo@example.com',
    faults: [{ kind: 'read', match: 'Citas' }],
  });
  await app.until(() => expect(app.question()?.description).toContain('No se pudieron cargar'));
  await app.loaded();
  expect(app.texts()).not.toContain('Nombre de la persona');

  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(app.texts()).toContain('Ana Ejemplo'));
});

test('the chosen week is live on its days in the next month too', async () => {
  // 30 March 2027 is a Tuesday, so its week runs from 29 March to 4 April and the booking of 2
  // April falls in it, though in another month.
  const app = await startWork({ now: new Date('2027-03-30T09:00') });
  await choose(app, 'Esta Semana');
  const id = await app.peer.book('activo@example.com', '2027-04-02T11:15');
  await app.until(() => expect(app.texts()).toContain('11:15'));
  await app.database.write(`Citas/${id}/Usuario nombre`, 'Otro Nombre');
  await app.until(() => expect(app.texts()).toContain('Otro Nombre'));
});

test.each([2021, 2023, 2024, 2025, 2026, 2027])(
  'around New Year %i the week has its seven days, and no other',
  async (year) => {
    // Days below 1 count back from the end of December: day 0 is the 31st, so day -3 is the 28th.
    const app = await startWork({ now: new Date(year, 0, -3) });
    const professional = { uid: 'demo-activo', name: 'Alma', photo: '' };
    const [client] = demoClients('');
    // One a day around each of three New Years. The minutes tell which.
    const times = [year - 1, year, year + 1].flatMap((near) =>
      Array.from({ length: 30 }, (_, day) => new Date(near, 0, day - 14, 12, near - 2000)),
    );
    const bookings = times.map((time, index) => [
      `cita-${index}`,
      appointment({ professional, client, time: time.getTime(), status: 'Programada' }),
    ]);
    await app.database.write('Citas', Object.fromEntries(bookings));

    for (let date = -3; date <= 4; date++) {
      const today = new Date(year, 0, date, 9);
      // The clock moves while the app keeps running, so each press on the tab must work out its
      // week anew.
      vi.setSystemTime(today);
      await choose(app, 'Esta Semana');
      // `getDay` counts from Sunday as 0, and `(getDay() + 6) % 7` gives the days since Monday: 0
      // for Monday, 6 for Sunday. For Friday, 1 January 2027, the index is 45 (30 of the year
      // before, then 15) and 4 goes off, which gives 41, Monday 28 December. The 30 days around a
      // New Year, 17 December to 15 January, hold the whole week for every date tried.
      const monday =
        times.findIndex((time) => time.toDateString() === today.toDateString()) - ((today.getDay() + 6) % 7);
      const week = times
        .slice(monday, monday + 7)
        .map((time) => time.toLocaleDateString('es-MX', { day: '2-digit', month: '2-digit' }));
      // Picks hours and dates in the order shown. A booking of a neighbouring year can have the
      // same date but has other minutes, such as 12:26 in place of 12:27, so it would be noticed.
      const rows = app.texts().filter((text) => /^\d\d[:/]\d\d$/.test(text));
      expect(rows, today.toDateString()).toEqual(week.flatMap((day) => [`12:${year - 2000}`, day]));
    }
  },
);

test('a change in a period that was left does not come into the chosen one of the same number', async () => {
  // January is month 1 and 5 January 2027 lies in ISO week 1, so a change matched by number alone
  // would reach the wrong list.
  const app = await startWork({ now: new Date('2027-01-05T09:00') });
  await choose(app, 'Este Mes');
  await choose(app, 'Esta Semana');
  const week = datesOf(app);
  const id = await app.peer.book('activo@example.com', '2027-01-20T11:15');
  // Once the row exists in the list of the month, the app has taken in the change, and only then
  // does an unchanged week prove something.
  await app.until(() => expect(app.property({ id: `${thisMonth.list.id}/${id}` }, 'id')).toBeDefined());
  await app.database.read('Citas');
  expect(datesOf(app)).toEqual(week);
});

test("a period that can't be read shows no rows of another, and can be tried again", async () => {
  const app = await startWork({ now: new Date('2027-05-12T09:00') });
  await choose(app, 'Este Mes');
  await app.fault({ kind: 'read', match: 'Citas' });
  await app.press('Hoy');
  await app.until(() => expect(app.question()?.description).toContain('No se pudieron cargar'));
  // The mark moves to the pressed tab although its read failed, and the rows of the month are gone
  // rather than left under the wrong tab.
  expect([markOf(app), datesOf(app), app.isLoading()]).toEqual([['day'], [], false]);

  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(datesOf(app)).toEqual(['12/05']));
  expect(markOf(app)).toEqual(['day']);
});

test.each([undefined, 'Hoy'])(
  'without a connection the way back leads to the rows that were there (tab: %s)',
  async (tab) => {
    const app = await startWork({ now: new Date('2027-05-12T09:00') });
    await app.until(() => expect(app.texts()).toContain('JUEVES 03'));
    if (tab) await choose(app, tab);
    const before = app.texts();
    await app.press('Ana Ejemplo');
    await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'appointment']));
    await app.loaded();
    await app.connection.cut();
    setTimeLimits({ answer: 300 });
    app.back();
    let wasCovered = false;
    await app.until(() => {
      // Gathered over the polls, because a loading cover that came and went before the question
      // would be missed by one look at the end.
      wasCovered ||= app.isLoading();
      expect(app.question()).toBeDefined();
    });
    const rowsIn = (texts: string[]) => texts.filter((text) => !text.includes('mes'));
    expect([wasCovered, rowsIn(app.texts())]).toEqual([false, rowsIn(before)]);
  },
);

test('when the day changes the dashboard moves on, and keeps its tab', async () => {
  const app = await startWork({ now: new Date('2027-04-30T23:50') });
  await app.peer.book('activo@example.com', '2027-05-01T11:15');
  await choose(app, 'Hoy');
  expect(datesOf(app)).toEqual(['30/04']);

  vi.setSystemTime(new Date('2027-05-01T00:01'));
  // Setting the clock fires no timer, so the recurring work is run by hand.
  app.processor.root.runIntervals();
  await app.until(() => expect(datesOf(app)).toEqual(['01/05']));
  expect([app.openPages(), markOf(app)]).toEqual([['dashboard'], ['day']]);
  expect(app.property(thisMonth.title, 'text')).toContain('mayo');
});

test('in another time zone the dashboard shows its hours', async () => {
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.stubEnv('TZ', 'America/Mexico_City');
  const app = await startWork({ now: new Date('2027-05-12T09:00') });
  await app.peer.book('activo@example.com', '2027-05-12T11:15');
  await app.until(() => expect(app.texts()).toContain('11:15'));

  // In May Tijuana is one hour behind Mexico City, so the same moment reads 10:15 there.
  vi.stubEnv('TZ', 'America/Tijuana');
  app.processor.root.runIntervals();
  await app.until(() => expect(app.texts()).toContain('10:15'));
});

test.each([undefined, 'Horarios'])(
  'a tapped "Nueva cita" leads to the months, where one for another day stands (from %s)',
  async (page) => {
    const app = await startWork({ now: new Date('2027-05-12T09:00') });
    await choose(app, 'Hoy');
    if (page) await app.press(page);
    // 15 June is outside "Hoy", so the row can appear only if the message also drops the tab.
    await app.peer.book('activo@example.com', '2027-06-15T11:15');
    await app.tapMessage(processes.newAppointment);
    await app.until(() => expect(app.texts()).toContain('MARTES 15'));
    expect([app.openPages(), markOf(app)]).toEqual([page ? ['hours', 'dashboard'] : ['dashboard'], []]);
  },
);

test.each<{ email: string; opens: PageName[] }>([
  { email: 'activo@example.com', opens: ['hours', 'dashboard'] },
  { email: 'eliminar@example.com', opens: ['accountDeletion'] },
])('a tapped "Nueva cita" shows $email $opens', async ({ email, opens }) => {
  const app = await startApp({ signedInAs: email });
  await app.until(() => expect(app.openPages()).not.toEqual(['start']));
  if (opens[0] === 'hours') await app.press('Horarios');
  await app.tapMessage(processes.newAppointment);
  await app.until(() => expect(app.openPages()).toEqual(opens));
});

test('the banner goes by the new way to pay of whoever changes to a balance', async () => {
  const app = await startWork();
  await app.settled();
  await app.database.write('Wallet/demo-activo/Saldo_Disponible', 100);
  await app.database.write(
    `../apps/${settings.appId}/members/demo-activo/customData/Modalidad`,
    'Porcentaje',
  );
  await app.until(() => expect(app.processor.root.userInfo?.customData?.Modalidad).toBe('Porcentaje'));
  app.processor.root.runIntervals();
  await app.settled();
  // With the mode `Porcentaje` a missing plan must not bring back the banner, as a balance of 100
  // is there.
  await app.database.write('Wallet_Suscripcion_Activa/demo-activo', null);
  await app.settled();
  expect(app.texts()).not.toContain('¡Activar suscripción!');
});

const lowBalance = 'Tienes $ 5.00 MXN de saldo en tu Wallet.';

// The balances mark the threshold: 5 is too little, 6 is enough. For the plan the values are end
// times in milliseconds: 4e12 lies in the year 2096, 1 just after the start of 1970.
test.each([
  {
    who: 'porcentaje',
    path: 'Wallet/demo-porcentaje/Saldo_Disponible',
    enough: 6,
    tooLittle: 5,
    told: [lowBalance, lowBalance],
  },
  {
    who: 'activo',
    path: 'Wallet_Suscripcion_Activa/demo-activo/Fecha_Fin',
    enough: 4e12,
    tooLittle: 1,
    told: [],
  },
])('$who sees the banner only while what was paid has run out', async (row) => {
  const { who, path, enough, tooLittle, told } = row;
  const app = await startApp({ signedInAs: `${who}@example.com` });
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.settled();
  // An ended plan comes last: at the start it would open the wallet.
  for (const value of [null, enough, tooLittle, enough, tooLittle]) {
    await app.database.write(path, value);
    // A missing value shows the banner as well, since just `enough` hides it. For the balance, the
    // two falls from 6 to 5 each give an alert and the null gives none, hence two messages in
    // `told`.
    await app.until(() => expect(app.texts().includes('¡Activar suscripción!')).toBe(value !== enough));
  }
  // Each time that it runs out, and not at each visit.
  await app.press(homeButton);
  await app.settled();
  expect(app.notes.alerts.map(({ message }) => message)).toEqual(told);
});
