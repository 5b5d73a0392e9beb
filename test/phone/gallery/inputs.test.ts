/*
 * Types, taps and sends native events to the gallery's fields, pickers, switches and calendars,
 * then compares a control's log with the values it should have handed over. Entries add up during
 * a test, so a text such as `[onChange grande][onChange null]` also proves the order and that
 * nothing else was reported. Dates take two paths: on Android `playDialogs` answers in place of
 * the system's dialogs, while on iOS the wheel is a view that gets its event directly.
 */
import { expect, test, vi } from 'vitest';
import type { Play } from '../modules/play';
import { os } from '../start';
import { visit } from './visit';

test('fields take the focus on request, shape what is typed and find places', async () => {
  const { phone, expectLog } = await visit('Campos');
  await phone.tap('Enfocar');
  expect(phone.keyboard.focused?.props.placeholder).toBe('Nombre');
  await phone.type('Código', '12x34');
  // The mask drops the letter and puts in the dash by itself.
  await expectLog('code', '[onMaskMatched 12-34]');
  await phone.type('Dirección', 'Havre');
  await phone.tap(/^Calle Havre/);
  await expectLog('place', '[onChange 19.4276]');
});

test('a password that a step shows stays until its field goes, each time', async () => {
  const { phone } = await visit('Campos');
  // The second round begins with a field that was emptied by leaving the page. It would fail if
  // the first password came back in place of the new one.
  for (const password of ['secreto', 'otro secreto']) {
    await phone.type('Clave', password);
    await phone.tap('Mostrar clave');
    expect((await phone.see('secret')).text).toBe(password);
    await phone.tap('Campos:back');
    await phone.tap('Campos');
    expect((await phone.see('secret')).text).toBe('');
  }
});

test('steps read of a picker what the user sees', async () => {
  const { phone, expectLog } = await visit('Opciones');
  // The arrow is found by its glyph, in a single look without waiting, so it must be drawn by the
  // time `visit` returns.
  const arrow = phone.screen.views.find(({ text }) => text === '\ue5c7')!;
  await phone.touch(arrow.centre);
  await phone.tap('Norte');
  await phone.tap('Otras regiones');
  await phone.tap('Leer picker');
  // Once the entries have been exchanged, the picker reads as null twice instead of `norte`, and
  // the exchange itself logs no `onChange`.
  await expectLog('picker', '[onChange norte][read null null]');
});

test('a picker with a search window finds an entry without its accents', async () => {
  const { phone, expectLog } = await visit('Opciones');
  await phone.tapTwice('Ciudad');
  await phone.type('Buscar', 'meri');
  // `meri` has to match `Mérida` despite case and accent; that `León` is gone shows that the list
  // was filtered at all.
  expect(phone.shows('León')).toBe(false);
  await phone.tap('Mérida');
  await expectLog('search', '[onChange mérida]');
});

test('radio, checkbox, switch and slider report their new values', async () => {
  const { phone, expectLog } = await visit('Opciones');
  // Of the three taps on the radio only two change its value, so its log holds two entries.
  for (const control of ['Grande', 'Grande', 'Ninguno', 'Acepto', 'Avisarme']) await phone.tap(control);
  await phone.send(({ name }) => name === 'RNCSlider', 'rNCSliderValueChange', { value: 30 });
  await expectLog('radio', '[onChange grande][onChange null]');
  await expectLog('checkbox', '[onChange true]');
  await expectLog('switch', '[onChange true]');
  await expectLog('slider', '[onChange 30]');
});

/**
 * Months count from 0, so 2 is March, and the time is local: `march(9)` is the midnight at which 9
 * March 2031 begins.
 */
const march = (day: number, hours = 0, minutes = 0) => new Date(2031, 2, day, hours, minutes).getTime();

/** Android's dialogs for the day and the time, in which the user gives these answers. Without one, they dismiss it. */
const playDialogs =
  (answers: (number | undefined)[]): Play =>
  () => {
    const dialog = (action: string) => ({
      dismiss: async () => true,
      open: async () => {
        // Both dialogs take from this one queue in the order they open, so a datetime needs the
        // day first and the time second. `shift` empties the test's own array, by which the test
        // can tell how many dialogs opened.
        const timestamp = answers.shift();
        return { action: timestamp ? action : 'dismissedAction', timestamp, utcOffset: 0 };
      },
    });
    return { native: { RNCDatePicker: dialog('dateSetAction'), RNCTimePicker: dialog('timeSetAction') } };
  };

// At noon on 12 March, 01:00 is accepted while 00:30 logs nothing, so the lower limit lies between
// them. For the datetime both answers are joined: the day of `march(9)` and the hour of `march(9,
// 16)` give `09-03-2031 16:00`.
test.runIf(os === 'android').each([
  { field: 'date', answers: [march(9)], logs: '[onDateChange 09-03-2031]' },
  { field: 'date', answers: [undefined], logs: '' },
  { field: 'time', answers: [march(12, 1)], logs: '[onDateChange 01:00]' },
  { field: 'time', answers: [march(12, 0, 30)], logs: '' },
  { field: 'datetime', answers: [march(9), march(9, 16)], logs: '[onDateChange 09-03-2031 16:00]' },
])('the dialog for a $field logs "$logs"', async ({ field, answers, logs }) => {
  // The limits of a time are those of the phone's present day.
  vi.spyOn(Date, 'now').mockReturnValue(march(12, 12));
  const { phone, expectLog } = await visit('Fechas', { modules: playDialogs(answers) });
  await phone.tap(field);
  // Where the expected log is empty, this is the proof that the dialog opened and was answered.
  expect(answers).toEqual([]);
  await expectLog(field, logs);
});

test.runIf(os === 'ios')('the wheel reports its date on "Done", and nothing on "Cancel"', async () => {
  const { phone, expectLog } = await visit('Fechas');
  // The cancelled round comes first: had its 8 March been reported, it would stand in the log
  // before the 9th.
  for (const [day, button] of [
    [8, 'Cancel'],
    [9, 'Done'],
  ] as const) {
    await phone.tap('date');
    await phone.send('dateTimePicker', 'change', { timestamp: march(day) });
    await phone.tap(button);
  }
  await expectLog('date', '[onDateChange 09-03-2031]');
});

test('a calendar reports a day, and the agenda draws its week', async () => {
  const { phone, inside, expectLog } = await visit('Calendarios');
  await phone.tap('month.day_2027-03-18');
  await expectLog('month', '[onChange 2027-03-18]');
  await phone.see(inside('agenda', /RCTText/));
});
