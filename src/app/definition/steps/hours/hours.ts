/*
 * Builds the steps and processes for two pages: a list of the week's days with their hours, and an
 * editor for one day. Everything here is declarative: the constants hold step definitions, and a
 * step's output is referred to by the id under which that step runs. The week is read from
 * `weekPath`, and a row hands its key to the day page as "Dia", which extends the same path to the
 * one day. Saving first compares the two picked hours in a process, then goes through `storeDays`;
 * removing deletes the day's path.
 */
import { week, weekday, weekRow } from '../../controlNames/hours';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  type ControlName,
  computed,
  constant,
  contentOf,
  inOneText,
  input,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  result,
  rowKey,
  rowPress,
  runProcess,
  type StepId,
  step,
  text,
  write,
} from '../../vocabulary';
import {
  alert,
  allowAgain,
  booleanResult,
  change,
  fail,
  giveUp,
  goBack,
  hideLoader,
  ifEmpty,
  ifTrue,
  ifUntouched,
  offerReload,
  once,
  open,
  replaceAllWith,
  setPageValue,
  showLoader,
  showStored,
} from '../shared/common';
import { follow, remove } from '../shared/database';
import { fillList, keep, kept, removeSample } from '../shared/lists';
import { convert, formatTime, join } from '../shared/values';
import { inactive, storeDays, weekPath } from './storedDays';

/** When clients can book: the week at a glance, and the hours of one day. */

export const openWeekOverview = [replaceAllWith('func_gGg6mfW7WinNBUMtnD3Rbi', pages.weekOverview)];
export const backToHours = [replaceAllWith('func_hiPMfhiGH3ijQ3EyCfPjuH', pages.hours)];

/**
 * Serves both refusals in `saveWeekday`: no closing hour picked, and a closing hour that isn't
 * later than the opening one.
 */
export const refuseHours = optionalId(() =>
  alert('Elige una hora de inicio y una hora de término posterior.'),
);

// The week

const schedule = outputOf('func_qjPtYko78DpfkgaYsv5zNY');
const weekdayNumbers = outputOf('func_fTTf64yoLXTmGgw5U14ptN');

/**
 * The process starts in `onFinish`, when the range is complete, so one call fills all rows. It
 * also runs when nothing is stored; each row then finds no hours and reads "No disponible".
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

export const showWeek = [
  removeSample(week, showLoader()),
  // Followed: a day that still waits to be stored shows its hours, and loses them if it is refused.
  follow(schedule.id, weekPath, {
    successProcess: [fillWeek],
    onNoData: [fillWeek],
    errorProcess: offerReload(
      'No se pudo cargar tu disponibilidad. Revisa tu conexión e inténtalo de nuevo.',
    ),
  }),
];

const hoursOfRow = input('Horarios', rowKey);
/**
 * Picks one member out of the row's record. `hoursText` uses it only after "Inicio" has proved to
 * be filled.
 */
const take = (id: StepId, member: string, note: string) =>
  convert(id, hoursOfRow, ['object', member], 'get', { note });

/**
 * Each of these three outputs gives its id to a step in `hoursText` and its value to a later one,
 * so `join` has to stay behind both `take` steps.
 */
const opening = outputOf('func_9vmgzbbB7pCPwMM3X981J9');
const closing = outputOf('func_ieysmaDzosZqaTdw41ft3t');
const bothHours = outputOf('func_cfTnVvauqBMjPYEZB7eva2');

/** "9:00 - 18:00" */
const hoursText = computed(
  ifEmpty(
    'func_bXjs396r7e3fURKPMx6pPp',
    input('Horarios', inOneText(rowKey, text('.Inicio'))),
    [result('func_5HuyQEMdVEH1LLEETs5DKg', text('No disponible'))],
    [
      take(opening.id, 'Inicio', 'DATA Inicio Nuevo'),
      take(closing.id, 'Fin', 'DATA Fin'),
      join(bothHours.id, [opening.value, text(' - '), closing.value]),
      result('func_arEDAmZmRVpjoDbifK3Th5', bothHours.value),
    ],
    booleanResult,
  ),
);

const dayOfRow = outputOf('func_u6nT1cF1oTXoQfNUnefh4z');
/**
 * The row key is the index into the names: "0" gives "Lunes" and "6" gives "Domingo". The order
 * has to match the numbering of the stored days.
 */
const dayText = computed(
  convert(
    dayOfRow.id,
    constant(['Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes', 'Sábado', 'Domingo']),
    ['object', rowKey],
    'get',
  ),
  result('func_9VpAXPcsAv6Qn4zCn3dyMv', dayOfRow.value),
);

const openWeekday = (id: StepId) => open(id, pages.weekdayHours, { Dia: rowKey });

/**
 * Reads "Data" and "Horarios" under the names that `fillWeek` passes. Only the day and the hours
 * get computed texts.
 */
const addHours = processBody(processes.addHours, [
  fillList('func_AYZU7k3vGPotw3KfMbxGj', week, {
    page: pages.weekOverview,
    data: input('Data'),
    changes: {
      [weekRow.row]: { events: rowPress('evn_weekday', [openWeekday('func_tTxZes91z2TM9ATsoHJBm4')]) },
      ...keep(
        weekRow.iconColumn,
        weekRow.tile,
        weekRow.tileFace,
        weekRow.icon,
        weekRow.textColumn,
        weekRow.texts,
        weekRow.textStack,
        weekRow.chipColumn,
      ),
      [weekRow.day]: { ...kept, props: { text: dayText } },
      [weekRow.hours]: { ...kept, props: { text: hoursText } },
    },
  }),
]);

// One weekday

const pathOfDay = [...weekPath, pageValue('Dia')];

const dayName = outputOf('func_hYahqfQVyWMQ8PiG3NFjoo');
const storedDay = outputOf('func_iTbXuiRC6ztPznaTz5RxGE');

/**
 * The button for removing is there only when the day has hours to remove. Both outcomes of a load
 * end here, which is what takes the loader away.
 */
const showState = (words: string, hasHours: boolean) => [
  change(weekday.state, 'text', text(words)),
  change(weekday.remove, 'isHidden', constant(!hasHours)),
  hideLoader(),
];

/**
 * With nothing noted under `shownAs`, the value is shown at once. Later answers pass through
 * `ifUntouched`, so that they don't overwrite an hour the user has picked but not saved.
 */
const showHour = (picker: ControlName, shownAs: string, value: Binding, id?: StepId) => {
  const show = showStored(picker, shownAs, value, id);
  return ifEmpty(pageValue(shownAs), show, [ifUntouched(picker, shownAs, show)]);
};

/**
 * An inactive day keeps its hours on show and can still be removed; only the sentence about it
 * differs.
 */
const showHours = [
  showHour(weekday.closing, 'finMostrado', storedDay.at('Fin'), 'func_adRtNQyTApRdmX1wN5b24c'),
  showHour(weekday.opening, 'inicioMostrado', storedDay.at('Inicio'), 'func_c59XUipqVkp14Lgkdsdo2W'),
  ifTrue(
    [storedDay.at('Status'), '===', inactive],
    showState('Este día está inactivo. Tus clientes podrán reservar cuando renueves tu suscripción.', true),
    showState('Tus clientes pueden reservar entre estas horas.', true),
  ),
];

const showNoHours = [
  // Without these two, the pickers would show the hours of the day that was open before.
  showHour(weekday.opening, 'inicioMostrado', text('9:00')),
  showHour(weekday.closing, 'finMostrado', text('18:00')),
  ...showState('No atiendes este día. Elige tus horas y guárdalas para recibir citas.', false),
];

/**
 * A stored day without "Inicio" is treated like a day that isn't stored. After a failed read the
 * page is left, so nobody edits hours that were never loaded.
 */
export const showWeekday = [
  showLoader(),
  formatTime(dayName.id, pageValue('Dia'), 'dddd', { from: 'e' }),
  change('func_av2Y2X3mhACbdjHo9JxVhY', weekday.name, 'text', dayName.value),
  follow(storedDay.id, pathOfDay, {
    successProcess: [ifEmpty(storedDay.at('Inicio'), showNoHours, showHours)],
    onNoData: showNoHours,
    errorProcess: [
      goBack(),
      ...fail('No se pudo cargar el horario. Revisa tu conexión e inténtalo de nuevo.'),
    ],
  }),
];

const openingHour = contentOf(weekday.opening);
const closingHour = contentOf(weekday.closing);

/** It names the day: after a late answer, another day's page may be open. */
const tellOfDay = (before: string, after = '') =>
  step('toastNotification', {
    duration: text('long'),
    message: inOneText(text(before), contentOf(weekday.name, 'text'), text(after)),
  });

/**
 * `once` stays closed until `storeDays` ends it, on success or on failure. The message comes
 * before `goBack` because it takes the day's name from this page.
 */
const storeDay = once(
  showLoader(),
  // Taken now: the pickers may show other hours by the time of the write.
  setPageValue('inicio', openingHour),
  setPageValue('fin', closingHour),
  storeDays({
    ids: { mark: 'func_markForDay', write: 'func_w5F49vKpwYM5ymjH6EEqCo' },
    writes: (day) => [write(pathOfDay, day)],
    then: [tellOfDay('Horario del ', ' guardado'), goBack()],
  }),
);

/**
 * Equal hours are refused too: for 9:00 and 9:00 the process compares 900 with 900 and answers
 * "Error". Nothing is written before it answers "Exito".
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
        { Exito: [storeDay], Error: [refuseHours('func_p9uVxCKbZBcM4KCK84MGih')] },
      ),
    ],
  ),
];

export const removeWeekday = [
  once(showLoader(), {
    ...remove('func_apbQXbhHDd368kvabVLP8H', pathOfDay, {
      sucessProcess: [
        allowAgain,
        hideLoader('func_qvTj85NZXyaoQYb3X1cjHf'),
        tellOfDay('Ya no se puede reservar el '),
        goBack(),
      ],
      errorProcess: giveUp('No se pudo guardar el cambio. Revisa tu conexión e inténtalo de nuevo.'),
    }),
    // Has no effect: only "disabled" would keep the step from running.
    executionStatus: 'debugging',
  }),
];

export const backToWeek = [goBack()];

// Closing after opening

const openingDigits = outputOf('func_r8m8M3QyWN8pqgW8t3RSRP');
const openingNumber = outputOf('func_FuJdQFoJ9haJ8Ypsepawx');
const closingDigits = outputOf('func_wUTSQ1gaH6noUb3C975FTd');
const closingNumber = outputOf('func_ntmCjh7MiKCtpZTqtT1sTA');

/** "18:15" as "1815". One of the hours to choose from is written "1 :00". */
const digitsOf = (id: StepId, hour: Binding) => {
  // The id is derived from the caller's, so the opening and the closing hour each have their own
  // intermediate output.
  const noSpaces = outputOf(`${id}:noSpaces`);
  return convert(
    id,
    computed(convert(noSpaces.id, hour, 'string', 'noSpaces'), result(noSpaces.value)),
    ['string', ':'],
    ['replace', ''],
  );
};

const numberOf = (id: StepId, digits: Binding, note?: string) =>
  convert(id, digits, 'string', 'number', { note });

/**
 * Compared as numbers, since as text "1815" would sort before "900". For 9:00 to 18:15, 1815 > 900
 * answers "Exito". Hours that run past midnight are refused: 22:00 to 2:00 compares 200 with 2200.
 */
const checkClosingAfterOpening = processBody(processes.checkClosingAfterOpening, [
  digitsOf(openingDigits.id, input('Inicio')),
  numberOf(openingNumber.id, openingDigits.value, 'Inicio en numero'),
  digitsOf(closingDigits.id, input('Fin')),
  numberOf(closingNumber.id, closingDigits.value),
  ifTrue(
    'func_fPFnJWKMrE4BYBpkpkFAJk',
    [closingNumber.value, '>', openingNumber.value],
    [answer('func_vwqcBjm11CCpz4azz1hxyD', 'Exito')],
    [answer('func_tLNyJDGf6cTEoPJ1Pshs1P', 'Error')],
  ),
]);

export const hoursProcesses = [addHours, checkClosingAfterOpening];
