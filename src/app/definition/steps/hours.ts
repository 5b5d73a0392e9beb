/*
 * Shows a professional's week, lets one weekday be changed or removed, and checks that closing
 * comes after opening. A weekday's number ties it all together: it is the row's key in the week,
 * the page value "Dia" on the way to the day's page, and the last part of the path where its hours
 * are stored. A day without a record is a day without bookings, so removing a day deletes its
 * record. Saving runs the check as a process and writes only on its "Exito".
 */
import { week, weekday } from '../controlNames/hours';
import { pages } from '../names';
import { processes } from '../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  contentOf,
  databasePath,
  listInstructions,
  operator,
  ours,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  rowKey,
  rowPress,
  runProcess,
  step,
  text,
  userId,
  write,
  writes,
} from '../records';
import {
  alert,
  booleanResult,
  change,
  fail,
  goBack,
  hideLoader,
  ifEmpty,
  offerReload,
  open,
  removeSample,
  replaceAllWith,
  showLoader,
  toast,
} from './common';

/** When clients can book. The week's days are numbered from Monday, "0", in the database and on the way. */

export const openWeekOverview = [replaceAllWith('func_gGg6mfW7WinNBUMtnD3Rbi', pages.weekOverview)];
export const backToHours = [replaceAllWith('func_hiPMfhiGH3ijQ3EyCfPjuH', pages.hours)];

/**
 * Serves both refusals in `saveWeekday`, a missing closing hour and one that is not later, so its
 * words have to fit either.
 */
export const refuseHours = (id: string | undefined = ours) =>
  alert(id, 'Elige una hora de inicio y una hora de término posterior.');

// The week

// Ours: the stored data names this step but does not hold it.
const schedule = outputOf('func_qjPtYko78DpfkgaYsv5zNY');
/**
 * These numbers become the rows. `dayText` has names for 0 to 6 only, so the range must not yield
 * more than these.
 */
const weekdayNumbers = outputOf('func_fTTf64yoLXTmGgw5U14ptN');

/**
 * The rows come from the day numbers and not from the stored hours, so days without hours are
 * listed too. The schedule goes along as an input, because the process reads both through
 * `pageValue`.
 */
const fillWeek = step(
  weekdayNumbers.id,
  'rangeIterator',
  { start: text('0'), end: text('7'), interval: text('1') },
  {
    onFinish: [
      runProcess('func_4qARKnaf3U6XFmESHQSVGn', processes.addHours, {
        Data: weekdayNumbers.value,
        Horarios: schedule.value,
      }),
      hideLoader(),
    ],
  },
);

/**
 * Having no schedule yet is a normal outcome and fills the week as well, with "No disponible" on
 * each day. A failed read must not do that: stored hours would look as if they were gone.
 */
export const showWeek = [
  removeSample(week.list, showLoader()),
  step(
    schedule.id,
    'getDataDB',
    { pathOnDb: databasePath('Horarios', userId, 'Horarios') },
    {
      successProcess: [fillWeek],
      onNoData: [fillWeek],
      errorProcess: offerReload(
        'No se pudo cargar tu disponibilidad. Revisa tu conexión e inténtalo de nuevo.',
        pages.weekOverview,
      ),
    },
  ),
];

/**
 * Looks up the row's day in the input "Horarios": row 2 reads what is stored under 2, Wednesday.
 * This holds because the range starts at 0 and goes up by 1, so a row's position is also its day
 * number.
 */
const hoursOfRow = pageValue('Horarios', rowKey);
/**
 * Takes one member out of the day's record. It runs only in the branch where the row has hours.
 */
const take = (id: string, member: string, note: string) =>
  step(
    id,
    'globalFormatter',
    {
      originData: hoursOfRow,
      originType: text('object'),
      originTypeDetail: text(member),
      targetType: text('get'),
    },
    undefined,
    { note },
  );

const opening = outputOf('func_9vmgzbbB7pCPwMM3X981J9');
const closing = outputOf('func_ieysmaDzosZqaTdw41ft3t');
/**
 * Joins the hours exactly as they are stored. One stored as "1 :00" keeps its space here, although
 * the check on saving drops it.
 */
const bothHours = outputOf('func_cfTnVvauqBMjPYEZB7eva2');

/** "9:00 - 18:00" */
const hoursText = computed(
  ifEmpty(
    'func_bXjs396r7e3fURKPMx6pPp',
    hoursOfRow,
    [result('func_5HuyQEMdVEH1LLEETs5DKg', text('No disponible'))],
    [
      take(opening.id, 'Inicio', 'DATA Inicio Nuevo'),
      take(closing.id, 'Fin', 'DATA Fin'),
      step(bothHours.id, 'concat', { value1: opening.value, value2: text(' - '), value3: closing.value }),
      result('func_arEDAmZmRVpjoDbifK3Th5', bothHours.value),
    ],
    booleanResult,
  ),
);

// Ours: the stored data names this step but does not hold it.
const dayOfRow = outputOf('func_u6nT1cF1oTXoQfNUnefh4z');
/**
 * Picks the name by position: 0 gives "Lunes", 6 gives "Domingo". The order must follow the
 * numbers in the database, or hours would stand beside the wrong day.
 */
const dayText = computed(
  step(dayOfRow.id, 'globalFormatter', {
    originData: constant(['Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes', 'Sábado', 'Domingo']),
    originType: text('object'),
    originTypeDetail: rowKey,
    targetType: text('get'),
  }),
  result('func_9VpAXPcsAv6Qn4zCn3dyMv', dayOfRow.value),
);

/**
 * The row's key becomes "Dia", from which `pathOfDay` takes its last part: the row "Sábado" leads
 * to the record under 5.
 */
const openWeekday = (id: string) => open(id, pages.weekdayHours, { Dia: rowKey });

const kept = { persist: true };
/**
 * Expects the inputs "Data", the day numbers, and "Horarios", the stored hours by day number. The
 * texts of each row read the second one themselves, so a run without it would show every day as
 * "No disponible".
 */
const addHours = processBody(processes.addHours, [
  step('func_AYZU7k3vGPotw3KfMbxGj', 'pushCollectionDOM', {
    listData: pageValue('Data'),
    listInstructions: listInstructions({
      listControlId: week.list.id,
      listPageId: pages.weekOverview,
      listOptions: { selectorProp: '' },
      modifications: {
        // Ours: the stored data names this step but does not hold it.
        [week.row.id]: { events: rowPress('evn_weekday', [openWeekday('func_tTxZes91z2TM9ATsoHJBm4')]) },
        [week.iconColumn.id]: kept,
        [week.tile.id]: kept,
        [week.tileFace.id]: kept,
        [week.icon.id]: kept,
        [week.textColumn.id]: kept,
        [week.texts.id]: kept,
        [week.textStack.id]: kept,
        [week.day.id]: { ...kept, props: { text: dayText } },
        [week.hours.id]: { ...kept, props: { text: hoursText } },
        [week.chipColumn.id]: kept,
      },
    }),
  }),
]);

// One weekday

const pathOfDay = ['Horarios', userId, 'Horarios', pageValue('Dia')];

/**
 * The number is read as a weekday of the locale, so the Spanish locale matters for more than the
 * language: its week begins on Monday, as the stored numbers do.
 */
const dayName = outputOf('func_hYahqfQVyWMQ8PiG3NFjoo');
const storedDay = outputOf('func_iTbXuiRC6ztPznaTz5RxGE');

/**
 * Ends both outcomes in which the read got an answer. The button for removing shows only where
 * there is a record to delete.
 */
const showState = (words: string, isOpen: boolean) => [
  change(ours, weekday.state, 'text', text(words)),
  change(ours, weekday.remove, 'isHidden', constant(!isOpen)),
  hideLoader(),
];

/**
 * On failure the page closes before the alert. Left open, it would show hours other than the
 * stored ones, and saving would write those over them. The 9:00 and 18:00 of a day without a
 * record are only a proposal: nothing is stored until the save.
 */
export const showWeekday = [
  showLoader(),
  step(dayName.id, 'globalFormatter', {
    originData: pageValue('Dia'),
    originType: text('date'),
    originTypeDetail: text('e'),
    targetType: text('date'),
    targetTypeDetail: text('dddd'),
    locale: text('spanish'),
  }),
  change('func_av2Y2X3mhACbdjHo9JxVhY', weekday.name, 'text', dayName.value),
  step(
    storedDay.id,
    'getDataDB',
    { pathOnDb: databasePath(...pathOfDay) },
    {
      successProcess: [
        change('func_adRtNQyTApRdmX1wN5b24c', weekday.closing, 'value', storedDay.at('Fin')),
        change('func_c59XUipqVkp14Lgkdsdo2W', weekday.opening, 'value', storedDay.at('Inicio')),
        ...showState('Tus clientes pueden reservar entre estas horas.', true),
      ],
      // Without these two, the pickers would show the hours of the day that was open before.
      onNoData: [
        change(ours, weekday.opening, 'value', text('9:00')),
        change(ours, weekday.closing, 'value', text('18:00')),
        ...showState('No atiendes este día. Elige tus horas y guárdalas para recibir citas.', false),
      ],
      errorProcess: [
        goBack(),
        ...fail('No se pudo cargar el horario. Revisa tu conexión e inténtalo de nuevo.'),
      ],
    },
  ),
];

/**
 * Stands for what the picker holds when a step runs, so the check and the write both read the
 * picker itself.
 */
const openingHour = contentOf(weekday.opening);
const closingHour = contentOf(weekday.closing);

// Ours, like every alert and the write: the stored data names these steps but does not hold them.
const storeDay = step(
  'func_w5F49vKpwYM5ymjH6EEqCo',
  'setDataDB',
  { updates: writes(write(pathOfDay, recordOf({ Inicio: openingHour, Fin: closingHour }))) },
  {
    sucessProcess: [hideLoader(), toast(ours, 'Horario guardado'), goBack()],
    errorProcess: fail('No se pudo guardar el horario. Revisa tu conexión e inténtalo de nuevo.'),
  },
);

/**
 * The loader starts only after "Exito", so a refusal has none to end and leaves the chosen hours
 * in place. From 9:00 to 18:00 is stored; from 9:00 to 9:00 is refused.
 */
export const saveWeekday = [
  ifEmpty(
    'func_fGrHcN2HVJgyiYHZtbeH4v',
    closingHour,
    [refuseHours('func_wkXJ7B4zcsrXPDjhDyYtaG')],
    [
      runProcess(
        'func_gXHEURr8F7UkhmVXrvNWoE',
        processes.checkClosingAfterOpening,
        { Inicio: openingHour, Fin: closingHour },
        { Exito: [showLoader(), storeDay], Error: [refuseHours('func_p9uVxCKbZBcM4KCK84MGih')] },
      ),
    ],
  ),
];

/**
 * With the record gone, the week shows "No disponible" for this day, and its page takes the path
 * for no data. On failure the page stays open and the loader ends.
 */
export const removeWeekday = [
  showLoader(),
  {
    ...step(
      'func_apbQXbhHDd368kvabVLP8H',
      'deleteDataDB',
      { updates: databasePath(...pathOfDay) },
      {
        sucessProcess: [
          hideLoader('func_qvTj85NZXyaoQYb3X1cjHf'),
          toast(ours, 'Ya no se puede reservar este día'),
          goBack(),
        ],
        errorProcess: fail('No se pudo guardar el cambio. Revisa tu conexión e inténtalo de nuevo.'),
      },
    ),
    // The editor's mark: the step runs as usual.
    executionStatus: 'debugging',
  },
];

/**
 * One step back is enough, since the day's page was opened above the week.
 */
export const backToWeek = [goBack()];

// Closing after opening

// Ours, where a comment doesn't say otherwise: the stored data names these steps but does not hold them.
const openingDigits = outputOf('func_r8m8M3QyWN8pqgW8t3RSRP');
const openingNumber = outputOf('func_FuJdQFoJ9haJ8Ypsepawx');
const closingDigits = outputOf('func_wUTSQ1gaH6noUb3C975FTd');
const closingNumber = outputOf('func_ntmCjh7MiKCtpZTqtT1sTA');

/** "18:15" as "1815". One of the hours to choose from is stored as "1 :00". */
const digitsOf = (id: string, hour: Binding) => {
  // Derived from the caller's id, so the two uses in one process don't share an inner step. "1
  // :00" becomes "1:00" here and "100" after the colon is taken out.
  const noSpaces = outputOf(`${id}:noSpaces`);
  return step(id, 'globalFormatter', {
    originData: computed(
      step(noSpaces.id, 'globalFormatter', {
        originData: hour,
        originType: text('string'),
        targetType: text('noSpaces'),
      }),
      result(ours, noSpaces.value),
    ),
    originType: text('string'),
    originTypeDetail: text(':'),
    targetType: text('replace'),
    targetTypeDetail: text(''),
  });
};

/**
 * Needed for the comparison: as texts, "900" would come after "1800".
 */
const numberOf = (id: string, digits: Binding, note?: string) =>
  step(
    id,
    'globalFormatter',
    { originData: digits, originType: text('string'), targetType: text('number') },
    undefined,
    { note },
  );

/**
 * Without the colon, hours keep their order as long as minutes have two digits: 9:30 gives 930,
 * 10:00 gives 1000. From 9:00 to 18:15 compares 1815 with 900 and answers "Exito". Equal hours
 * answer "Error", and so do hours past midnight: 22:00 to 2:00 compares 200 with 2200. Callers
 * hang their steps on these two answers.
 */
const checkClosingAfterOpening = processBody(processes.checkClosingAfterOpening, [
  digitsOf(openingDigits.id, pageValue('Inicio')),
  numberOf(openingNumber.id, openingDigits.value, 'Inicio en numero'), // stored
  digitsOf(closingDigits.id, pageValue('Fin')),
  numberOf(closingNumber.id, closingDigits.value),
  // stored
  step(
    'func_fPFnJWKMrE4BYBpkpkFAJk',
    'conditional',
    { a: closingNumber.value, b: openingNumber.value, operator: operator('>') },
    {
      successProcess: [answer('func_vwqcBjm11CCpz4azz1hxyD', 'Exito')],
      errorProcess: [answer('func_tLNyJDGf6cTEoPJ1Pshs1P', 'Error')],
    },
  ),
]);

/**
 * The last process reads all that is stored under the user's hours and acts only when there is
 * nothing: it then opens the first choice of hours. A failed read has no steps here, so it does
 * not lead there.
 */
export const hoursProcesses = [
  addHours,
  checkClosingAfterOpening,
  processBody(processes.checkHours, [
    step(
      'func_4YTnBtWod9MC8jWYxG6k1j',
      'getDataDB',
      { pathOnDb: databasePath('Horarios', userId) },
      // Ours: the stored data names this step but does not hold it.
      { onNoData: [replaceAllWith('func_uHAVtthSiWiP5MNhVfidXH', pages.firstHours)] },
    ),
  ]),
];

export const unusedHoursSteps = [
  replaceAllWith('func_9PfCVisirXmCScBbLnPjNT', pages.hours),
  replaceAllWith('func_bZzNxfina1f1CgxWdnEgX8', pages.hours),
  openWeekday('func_m6zAAYfDRNYZSnyAnUmrws'),
  runProcess('func_hb6XuAcWwqfEAmkrJFtuMs', processes.addHours, {
    Data: outputOf('func_oyH48VA3dDvNcgeS1vcepV').value,
    Horarios: schedule.value,
  }),
];
