/*
 * These journeys drive the pages for working hours and session length through the test app, then
 * compare the open pages, the alerts and the records stored under `Horarios/<member>`. The first
 * tests walk the set-up of a member without hours, from `firstHours` through `workingDays` and
 * `sessionLength` to `dashboard`. The later ones change a day or a length for a member who already
 * works, also with refused or held requests and with a second device. A fault set without `times`
 * is lifted with `noFaults` before the step that has to succeed. Day keys count from 0 for Monday
 * to 6 for Sunday.
 */
import { expect, test } from 'vitest';
import { firstHours, sessionLength, weekday, workingDays } from '../../src/app/definition/controlNames/hours';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';

/**
 * The set-up page and the page of a single day both have these two controls, so `chooseHours`
 * serves either.
 */
type Pickers = Pick<typeof firstHours, 'opening' | 'closing'>;

/**
 * Sets the opening hour first, then the closing hour. A null stands for an hour that is not chosen
 * and goes with an empty text: `from` null gives `choose(opening, null, '')`.
 */
async function chooseHours(
  app: TestApp,
  { opening, closing }: Pickers,
  from: string | null,
  to: string | null,
) {
  await app.choose(opening, from, from ?? '');
  await app.choose(closing, to, to ?? '');
}

/**
 * Signs in a member who has no hours stored and waits until the set-up page is the only one open,
 * so that no test presses a button too early.
 */
async function startFirstHours() {
  const app = await startApp({ signedInAs: 'sinhorario@example.com' });
  await app.until(() => expect(app.openPages()).toEqual(['firstHours']));
  return app;
}

/**
 * Gives undefined while there is no alert. An earlier alert with the same text satisfies a wait at
 * once, so a test that expects one text repeatedly must empty the list in between.
 */
const lastAlert = (app: TestApp) => app.notes.alerts.at(-1)?.message;

test('the first set-up: hours, days, session length, dashboard', async () => {
  const app = await startFirstHours();
  await chooseHours(app, firstHours, '10:00', '14:30');
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toEqual(['firstHours', 'workingDays']));

  // Monday to Friday are on at the start and a press flips a day. Wednesday goes off and Sunday
  // on, which leaves the keys 0, 1, 3, 4 and 6.
  await app.press('Miércoles');
  await app.press('Domingo');
  // Only Thursday's write is refused, yet the whole week must stay unsaved: the read below expects
  // null, not the days that had no fault.
  await app.fault({ kind: 'write', match: 'Horarios/demo-sinhorario/Horarios/3' });
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toContain('No se pudo guardar'));
  await app.loaded();
  expect(app.openPages()).toEqual(['firstHours', 'workingDays']);
  // The choices survive the failure, so the next press of "Siguiente" saves the same days without
  // new input.
  expect(app.property(workingDays.miércoles)).toBe(false);
  expect(await app.database.read('Horarios/demo-sinhorario')).toBeNull();

  await app.noFaults();
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toEqual(['firstHours', 'workingDays', 'sessionLength']));
  await app.loaded();
  const day = { Inicio: '10:00', Fin: '14:30' };
  const stored = await app.database.read('Horarios/demo-sinhorario/Horarios');
  // The spread turns a list with gaps into an object keyed by day number, so the comparison holds
  // whichever form the stored days come back in.
  expect({ ...stored }).toEqual({ 0: day, 1: day, 3: day, 4: day, 6: day });

  // No length is marked yet, so the page must ask for one and stay open.
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toBe('Debes seleccionar una duracion'));
  await app.loaded();
  await app.press('45');
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  // The length is stored as text, and in two places: with the hours and in the member's custom
  // data. Both must agree.
  expect(await app.database.read('Horarios/demo-sinhorario/duracion')).toBe('45');
  expect((await app.member('demo-sinhorario')).customData.duracion).toBe('45');
});

test('a week that is saved again takes the place of the first, or leaves it whole', async () => {
  const app = await startFirstHours();
  // The keys alone tell which days are open, since a day that is off has no record.
  const storedDays = async () => Object.keys(await app.database.read('Horarios/demo-sinhorario/Horarios'));
  await chooseHours(app, firstHours, '9:00', '18:00');
  await app.press('Siguiente');
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toContain('sessionLength'));
  // Goes back to the days after the week from Monday to Friday has been stored, so the next save
  // replaces a week and does not create one.
  app.back();

  await app.press('Viernes');
  // Monday's write is refused once while Friday is to be dropped. If the removal went through on
  // its own, key 4 would be gone although the save failed.
  await app.fault({ kind: 'write', match: 'Horarios/demo-sinhorario/Horarios/0', times: 1 });
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toContain('No se pudo guardar'));
  expect(await storedDays()).toEqual(['0', '1', '2', '3', '4']);
  await app.press('Siguiente');
  // With the fault used up, the same press succeeds. Friday's old record must disappear, which a
  // save that only adds the chosen days would not achieve.
  await app.until(async () => expect(await storedDays()).toEqual(['0', '1', '2', '3']));
});

test('without a day there is nothing to save', async () => {
  const app = await startFirstHours();
  await chooseHours(app, firstHours, '9:00', '18:00');
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toContain('workingDays'));
  // Flips off the five days that are on at the start. The weekend is already off, so no day is
  // left.
  for (const day of ['Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes']) await app.press(day);
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toBe('Elige al menos un día.'));
  expect(app.openPages()).toContain('workingDays');
});

// Hours must compare as times, not as text: as text "18:00" comes before "9:00" and would pass,
// while "9:30" comes after "10:00" and would be refused. The form with a space, "1 :00", counts as
// one o'clock, so it is too early as an end after 10:00 but fits as a start before 24:00. Equal
// hours and a missing hour are refused with the same alert.
test.each([
  { from: '18:00', to: '9:00' },
  { from: '12:00', to: '12:00' },
  { from: '10:00', to: '1 :00' },
  { from: null, to: '18:00' },
  { from: '9:00', to: null },
  { from: '1 :00', to: '24:00', fits: true },
  { from: '9:30', to: '10:00', fits: true },
])('hours from $from to $to', async ({ from, to, fits = false }) => {
  const app = await startFirstHours();
  await chooseHours(app, firstHours, from, to);
  await app.press('Siguiente');
  // Accepted hours lead to the working days, where the usual five are on, so a second "Siguiente"
  // reaches the session length.
  if (fits) {
    await app.press('Siguiente');
    await app.until(() => expect(app.openPages()).toContain('sessionLength'));
  } else {
    await app.until(() => expect(lastAlert(app)).toContain('hora de término posterior'));
    expect(app.openPages()).toEqual(['firstHours']);
    // A refusal leaves the chosen hour in place, and an hour that was not chosen stays null.
    expect(app.property(firstHours.opening)).toBe(from);
  }
});

/**
 * Starts with the member whose records are under `demo-activo` and opens one entry of the
 * "Horarios" page. It does not wait for the content of the page that opens, so callers wait for
 * what they need.
 */
async function openHours(entry: string) {
  const app = await startWork();
  await app.press('Horarios');
  await app.press(entry);
  return app;
}

/** The hours of the week's days, as the overview shows them. */
const shownWeek = (app: TestApp) => app.texts().filter((text) => / - |No disponible/.test(text));

test('the week: a day is changed, closed and opened', async () => {
  const app = await openHours('Disponibilidad');
  const usual = '9:00 - 18:00';
  const closed = 'No disponible';
  // The rows run from Monday to Sunday, so an index into `shownWeek` is also the day's key in the
  // database: 0 is Monday, 4 Friday and 5 Saturday.
  await app.until(() => expect(shownWeek(app)).toEqual([...Array(5).fill(usual), closed, closed]));

  await app.press('Lunes');
  // The match is exact, so the lower-case name belongs to the day's page and not to the row
  // "Lunes" that was pressed.
  await app.until(() => expect(app.texts()).toContain('lunes'));
  await app.loaded();
  await chooseHours(app, weekday, '18:00', '9:00');
  await app.press('Guardar');
  await app.until(() => expect(lastAlert(app)).toContain('hora de término posterior'));

  await chooseHours(app, weekday, '8:00', '12:30');
  // Refuses one write only. The page must stay open with the new hours still chosen, so that the
  // second "Guardar" can store them unchanged.
  await app.fault({ kind: 'write', match: 'Horarios/demo-activo/Horarios/0', times: 1 });
  await app.press('Guardar');
  await app.until(() => expect(lastAlert(app)).toContain('No se pudo guardar'));
  await app.loaded();
  expect(app.property(weekday.closing)).toBe('12:30');
  await app.press('Guardar');
  await app.until(() => expect(app.openPages()).toEqual(['weekOverview']));
  await app.until(() => expect(shownWeek(app)[0]).toBe('8:00 - 12:30'));

  await app.press('Viernes');
  // This button is there just for a day that is open, so its appearance shows that Friday's hours
  // have arrived.
  await app.until(() => expect(app.texts()).toContain('No atender este día'));
  await app.loaded();
  await app.press('No atender este día');
  await app.until(() => expect(shownWeek(app)[4]).toBe(closed));

  // A closed day starts with usual hours, not with those of the day before it.
  await app.press('Sábado');
  await app.until(() => expect(app.texts()).toContain('sábado'));
  await app.loaded();
  expect([app.property(weekday.opening), app.property(weekday.closing)]).toEqual(['9:00', '18:00']);
  expect(app.texts()).not.toContain('No atender este día');
  await app.press('Guardar');
  await app.until(() =>
    expect(shownWeek(app)).toEqual(['8:00 - 12:30', usual, usual, usual, closed, usual, closed]),
  );

  // Live, or it would keep the hours of a day that is refused after the user has come back.
  await app.database.write('Horarios/demo-activo/Horarios/5', null);
  await app.until(() => expect(shownWeek(app)[5]).toBe(closed));
});

test('hours that cannot be read are not shown as those of another day', async () => {
  const app = await openHours('Disponibilidad');
  // The overview must have all its rows before the fault is set. Otherwise the refused read could
  // hit the overview instead of the page of the day.
  await app.until(() => expect(shownWeek(app)).toHaveLength(7));
  await app.fault({ kind: 'read', match: 'Horarios/demo-activo/Horarios/0' });
  await app.press('Lunes');
  await app.until(() => expect(lastAlert(app)).toContain('No se pudo cargar'));
  await app.loaded();
  // After a failed read the day's page closes again, because hours left on it could be taken for
  // Monday's and saved.
  expect(app.openPages()).toEqual(['weekOverview']);
});

// The row and the day's page go by different things. The row shows the hours whenever they are
// stored, even with the status "Inactivo", while the page also tells whether clients can book.
// Hours without a status count as open.
test.each([
  { stored: { Status: 'Inactivo' }, row: 'No disponible', says: 'No atiendes este día' },
  { stored: { Inicio: '8:00', Fin: '9:00', Status: 'Inactivo' }, row: '8:00 - 9:00', says: 'está inactivo' },
  { stored: { Inicio: '8:00', Fin: '9:00' }, row: '8:00 - 9:00', says: 'pueden reservar entre estas horas' },
])('a day stored as $stored reads "$says"', async ({ stored, row, says }) => {
  const app = await startWork();
  // A start opens the days that no ended plan has closed.
  await app.settled();
  await app.database.write('Horarios/demo-activo/Horarios/0', stored);
  await app.press('Horarios');
  await app.press('Disponibilidad');
  await app.until(() => expect(shownWeek(app)).toHaveLength(7));
  expect(shownWeek(app)[0]).toBe(row);
  await app.press('Lunes');
  // The expected words are only part of a longer sentence on the page, hence the match on a piece
  // of text.
  await app.until(() => expect(app.texts()).toContainEqual(expect.stringContaining(says)));
});

/**
 * The chosen length is recognised by its frame: the base colour is "secondary" for the marked
 * choice and "black" for one that is not.
 */
const frameOf = (app: TestApp, choice: { id: string }) =>
  (app.property(choice, 'style') as { borderColor: { value: { base: string } } }).borderColor.value.base;

test('"Horarios" shows the session length in use, and takes minutes of one\'s own', async () => {
  const app = await openHours('Duración de sesiones');
  // The length may be stored as a number or as text, and both must mark the same kind of choice.
  // Starting with 45 makes each write a real change, since 60 is the length in use. The page is
  // already open, so this also shows that it follows the database.
  for (const stored of [45, '60'] as const) {
    await app.database.write('Horarios/demo-activo/duracion', stored);
    await app.until(() => expect(frameOf(app, sessionLength[stored])).toBe('secondary'));
  }

  await app.press('Otro');
  await app.until(() => expect(app.texts()).toContain('DURACIÓN:'));
  // Choosing "Otro" must take the mark away from 60, or two lengths would look chosen at once.
  expect([frameOf(app, sessionLength.other), frameOf(app, sessionLength['60'])]).toEqual([
    'secondary',
    'black',
  ]);
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toBe('Debes seleccionar una duracion'));
  await app.loaded();

  // Refused are zero, words, a fraction, a negative number, a space between digits and a number
  // that is far too large. The alerts are emptied each time because the same text is expected
  // again, and the stored 60 must outlast every try.
  for (const useless of ['0', 'una hora', '1.5', '-5', '3 0', '999999999999']) {
    app.notes.alerts.length = 0;
    await app.type(sessionLength.minutes, useless);
    await app.press('Siguiente');
    await app.until(() => expect(lastAlert(app)).toContain('en minutos'));
    await app.loaded();
    expect(await app.database.read('Horarios/demo-activo/duracion')).toBe('60');
  }

  // Outer spaces and a leading zero are dropped: " 090 " is stored as "90", in both places.
  await app.type(sessionLength.minutes, ' 090 ');
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toEqual(['hours']));
  expect(await app.database.read('Horarios/demo-activo/duracion')).toBe('90');
  expect((await app.member('demo-activo')).customData.duracion).toBe('90');

  await app.press('Duración de sesiones');
  // On the next visit the minutes of one's own come back in their field, with "Otro" open.
  await app.until(() => expect(app.property(sessionLength.minutes)).toBe('90'));
  await app.until(() => expect(app.texts()).toContain('DURACIÓN:'));
  // Pressing a fixed length hides the field for minutes again.
  await app.press('30');
  await app.until(() => expect(app.texts()).not.toContain('DURACIÓN:'));
  await app.press('Definir más tarde');
  await app.until(() => expect(app.openPages()).toEqual(['hours']));
});

test('the stored length, read late, does not undo "Otro"', async () => {
  const app = await startWork();
  await app.press('Horarios');
  await app.fault({ kind: 'read', match: 'Horarios/demo-activo/duracion', mode: 'hold' });
  await app.press('Duración de sesiones');
  // Waits until the read is really on its way. Only then does "Otro" come before the answer, which
  // `noFaults` releases afterwards.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.press('Otro');
  await app.noFaults();
  await app.settled();
  expect(app.texts()).toContain('DURACIÓN:');
  expect(frameOf(app, sessionLength['60'])).toBe('black');
});

test('what nobody changed on this device does not take the place of what another has stored', async () => {
  const tablet = await openHours('Disponibilidad');
  const phone = await tablet.startOtherDevice();
  await phone.press('Horarios');
  await phone.press('Disponibilidad');
  // Both devices must show Monday's old hours before either changes one, or there would be no
  // outdated value to guard against.
  for (const device of [tablet, phone]) {
    await device.until(() => expect(shownWeek(device)).toHaveLength(7));
    await device.press('Lunes');
    await device.until(() => expect(device.property(weekday.closing)).toBe('18:00'));
    await device.loaded();
  }
  // Each device changes a different hour: the phone sets the end to 20:00, the tablet the start to
  // 10:00.
  await phone.choose(weekday.closing, '20:00', '20:00');
  await tablet.choose(weekday.opening, '10:00', '10:00');
  await tablet.press('Guardar');
  // The start that nobody touched on the phone follows the tablet's save. The phone's own save
  // then keeps 10:00 and adds its 20:00, instead of bringing back 9:00.
  await phone.until(() => expect(phone.property(weekday.opening)).toBe('10:00'));
  await phone.press('Guardar');
  await phone.until(() => expect(phone.openPages()).toEqual(['weekOverview']));
  expect(await phone.database.read('Horarios/demo-activo/Horarios/0')).toEqual({
    Inicio: '10:00',
    Fin: '20:00',
  });

  for (const device of [tablet, phone]) {
    await device.press('Volver');
    await device.press('Duración de sesiones');
    await device.until(() => expect(frameOf(device, sessionLength['60'])).toBe('secondary'));
  }
  await tablet.press('45');
  await tablet.press('Siguiente');
  await phone.until(() => expect(frameOf(phone, sessionLength['45'])).toBe('secondary'));
  await phone.press('Siguiente');
  await phone.until(() => expect(phone.openPages()).toEqual(['hours']));
  // The phone showed 45 only because the tablet had stored it. Going on without a choice stores
  // nothing, so no message says that a length was saved.
  expect(phone.notes.toasts).not.toContain('Duración guardada');

  // A choice counts, also one that leads back to the length that was there.
  await phone.press('Duración de sesiones');
  await phone.until(() => expect(frameOf(phone, sessionLength['45'])).toBe('secondary'));
  await phone.press('30');
  // Another length arrives between two choices. Although 45 was the length when the page opened,
  // pressing it must replace the 15, so the page cannot decide by comparing with its first value.
  await phone.database.write('Horarios/demo-activo/duracion', '15');
  await phone.settled();
  await phone.press('45');
  await phone.press('Siguiente');
  await phone.until(() => expect(phone.openPages()).toEqual(['hours']));
  expect(await phone.database.read('Horarios/demo-activo/duracion')).toBe('45');
});

test("a length that stands only in the member's own data is marked, and goes on to the clients", async () => {
  const app = await startWork();
  // Removes the length from the hours only. The copy in the member's custom data still says 60 and
  // is what the page marks.
  await app.database.write('Horarios/demo-activo/duracion', null);
  await app.press('Horarios');
  await app.press('Duración de sesiones');
  await app.until(() => expect(frameOf(app, sessionLength['60'])).toBe('secondary'));
  await app.press('Siguiente');
  await app.until(() => expect(app.openPages()).toEqual(['hours']));
  // Here "Siguiente" does store a length that nobody pressed, because the hours have none yet.
  expect(await app.database.read('Horarios/demo-activo/duracion')).toBe('60');
});

// The length is written to two places, and each row refuses one of them. Both reads must then
// still give 60, whichever write failed.
test.each([
  { place: 'the hours', match: 'Horarios' },
  { place: 'the member record', match: `projects/${settings.projectId}/apps/${settings.appId}/members` },
])('a length that is refused in $place changes in neither place', async ({ match }) => {
  const app = await openHours('Duración de sesiones');
  await app.press('30');
  await app.fault({ kind: 'write', match });
  await app.press('Siguiente');
  await app.until(() => expect(lastAlert(app)).toContain('No se pudo guardar la duración'));
  expect(await app.database.read('Horarios/demo-activo/duracion')).toBe('60');
  expect((await app.member('demo-activo')).customData.duracion).toBe('60');
});
