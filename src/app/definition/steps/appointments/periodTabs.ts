import { dashboard, period, periodTabs } from '../../controlNames/appointments';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  color,
  computed,
  constant,
  control,
  inOneText,
  input,
  now,
  outputOf,
  processBody,
  recordOf,
  remembered,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import { byValue, change, hide, hideLoader, ifTrue, show, showLoader, startAfreshOn } from '../shared/common';
import { follow } from '../shared/database';
import { removeRows } from '../shared/lists';
import { forget, remember } from '../shared/memory';
import { formatTime, formattedTime, join } from '../shared/values';
import { fillPeriod, notLoaded } from './appointmentLists';

/** "Hoy", "Esta Semana" and "Este Mes": one list for all three takes the place of the month lists. */

type Period = keyof typeof periodTabs;

const periods = {
  day: { field: 'Dia cita profesionista', pattern: 'DDMMYYYY', none: 'No tienes citas agendadas hoy' },
  week: {
    field: 'Semana cita profesionista',
    pattern: 'wwYYYY',
    none: 'No tienes citas agendadas esta semana',
  },
  month: { field: 'Mes cita profesionista', pattern: 'MMYYYY', none: 'No tienes citas agendadas este mes' },
};

const fillWith = (name: Period, resultId?: StepId) => {
  const { field, pattern } = periods[name];
  const date = outputOf(`func_${name}OfPeriod`);
  const key = outputOf(`func_${name}KeyOfPeriod`);
  return runProcess(processes.showAppointments, {
    Campo: text(field),
    Filtro: computed(
      formatTime(date.id, now, pattern),
      join(key.id, [date.value, userId]),
      result(resultId, key.value),
    ),
  });
};

const dayOfThisWeek = (day: number) => {
  const place = outputOf(`func_place${day}InWeek`);
  const date = outputOf(`func_date${day}OfWeek`);
  return computed(
    formatTime(place.id, now, `GGGG-WW-[${day}]`),
    formatTime(date.id, place.value, periods.day.pattern, { from: 'GGGG-WW-E' }),
    result(inOneText(date.value, userId)),
  );
};

/**
 * A week's key holds the year of each day. Around New Year a week therefore has two keys, and
 * shares one with a week a year away: its appointments are found by their days.
 */
const fillWithDaysOfWeek = runProcess(processes.showAppointments, {
  Campo: text(periods.day.field),
  // No day: it only tells this list from every other.
  Filtro: formattedTime('func_weekByDays', now, 'GGGG-WW'),
  Dias: recordOf(Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((day) => [day, dayOfThisWeek(day)]))),
});

const fill = {
  day: fillWith('day'),
  week: byValue(formattedTime('func_weekNumber', now, 'WW'), {
    '52': [fillWithDaysOfWeek],
    '53': [fillWithDaysOfWeek],
    '01': [fillWithDaysOfWeek],
    onDefault: [fillWith('week', 'func_ouiRgHLrYLNV2T3LPXHw9U')],
  }),
  month: fillWith('month', 'func_nCJFsqmcQiK19qg9ML4byL'),
};

const forEachPeriod = (steps: (name: Period) => Step[]) =>
  Object.fromEntries((Object.keys(periods) as Period[]).map((name) => [name, steps(name)]));

/** Underlines this tab, or none. */
const underline = (chosen?: Period) =>
  Object.entries(periodTabs).flatMap(([name, { tab }]) => [
    change(tab, 'style.borderBottomWidth', text(name === chosen ? '3' : '0')),
    change(tab, 'isSelected', constant(name === chosen)),
  ]);

const showPeriod = (name: Period) => [
  fill[name],
  runProcess(processes.switchTabs, {
    Contenedor: control(dashboard.tabs),
    'Contenedor activo': control(periodTabs[name].tab),
    'Texto activo': control(periodTabs[name].label),
  }),
  ...underline(name),
];

const showMonths = [
  ...underline(),
  ...Object.values(periodTabs).map(({ tab }) => change(tab, 'style.background', color('custom:transparent'))),
  forget(memory.listedPeriod),
  hide(period.list),
  hide(period.empty),
  show(dashboard.months),
];

/** A press on a tab. Its list begins anew, at its top. */
export const choose = (name: Period) => [
  remember(memory.chosenPeriod, text(name)),
  forget(memory.listedPeriod),
  ...showPeriod(name),
];

/** Home is the dashboard with both months, whichever of its tabs was chosen. */
export const goHome = (id?: StepId) => [forget(memory.chosenPeriod), startAfreshOn(id, pages.dashboard)];

/** With every load: the mark and the list of the tab that was chosen last, or both months. */
export const showChosenPeriod = [
  show(dashboard.tabs),
  change(dashboard.months, 'style.height.value', text('70')),
  byValue(remembered(memory.chosenPeriod), { ...forEachPeriod(showPeriod), onDefault: showMonths }),
];

const appointments = outputOf('func_gf67Z2fyknEna74VERoJak');
/** The key alone would not do: a week and a month can have the same number. */
const thisPeriod = inOneText(input('Campo'), input('Filtro'));

/** The read of a tab that was left goes on until the page changes. Its answers no longer count. */
const ifStillListed = (...steps: Step[]) => [
  ifTrue([remembered(memory.listedPeriod), '==', thisPeriod], steps),
];

/** What stands in the place of the list while that has no rows. */
const note = (words: string) => change(period.emptyText, 'text', text(words));

const showAppointments = processBody(processes.showAppointments, [
  remember(memory.listedPeriod, thisPeriod, {
    // At once, so that no other rows stand under the mark, whatever becomes of the read.
    onChanged: [
      showLoader('func_2VqsqBjdy16HdWiL72QDnu'),
      hide(dashboard.months),
      hide(period.list),
      removeRows(period.list),
      note('Cargando tus citas…'),
      show(period.empty),
    ],
  }),
  follow(
    appointments.id,
    {
      path: ['Citas'],
      orderBy: input('Campo'),
      filter: input('Filtro'),
      anyOf: input('Dias'),
    },
    {
      successProcess: ifStillListed(
        fillPeriod(appointments.value, [hideLoader('func_v1CWkDucXrP9koQAj9MGYT')]),
        change(period.list, 'style.height.value', text('70')),
        show('func_eACQ8F85QPGAKwW2zpgcBR', period.list),
        hide('func_rjgbvnPUYMzuj4w57nK4x1', period.empty),
      ),
      onNoData: ifStillListed(
        hide('func_73ay2HegZrcwjbw3UiCdtk', period.list),
        byValue(
          remembered(memory.chosenPeriod),
          forEachPeriod((name) => [note(periods[name].none)]),
        ),
        show('func_mwqeu2AY2PNqz5BXNvxpTw', period.empty),
        hideLoader('func_kCLHceuEbQh5kr5amcFFtq'),
      ),
      errorProcess: ifStillListed(note('No se pudieron cargar tus citas.'), ...notLoaded),
    },
  ),
]);

const box = outputOf('func_vJLBoeBCBvajQFY85ZF8mt');

const switchTabs = processBody(processes.switchTabs, [
  step(
    box.id,
    'iterateChildren',
    { parent: input('Contenedor'), tags: constant(['View']) },
    {
      onIteration: [
        change('func_8w1i4P3EvFYH4JyxvsxRv9', box.value, 'style.background', color('custom:transparent')),
      ],
    },
  ),
  change(
    'func_7TbbA1yQsT1g13V8WAZ3dY',
    input('Contenedor activo'),
    'style.background',
    color('palette:black:50'),
  ),
  change('func_d8LUn3w3HKM9mxUD4rtpyY', input('Texto activo'), 'style.color', color('palette:secondary:900')),
]);

export const periodTabProcesses = [showAppointments, switchTabs];
