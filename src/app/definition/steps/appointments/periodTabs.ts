import { dashboard, period, periodTabs } from '../../controlNames/appointments';
import { processes } from '../../processes';
import {
  color,
  computed,
  constant,
  contentOf,
  control,
  now,
  outputOf,
  pageValue,
  processBody,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import {
  byValue,
  change,
  fail,
  hide,
  hideLoader,
  ifTrue,
  setPageValue,
  show,
  showLoader,
} from '../shared/common';
import { read } from '../shared/database';
import { formatTime, join } from '../shared/values';
import { fillPeriod } from './appointmentLists';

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

const fill = {
  day: fillWith('day'),
  week: fillWith('week', 'func_ouiRgHLrYLNV2T3LPXHw9U'),
  month: fillWith('month', 'func_nCJFsqmcQiK19qg9ML4byL'),
};

const border = (name: Period, width: string) =>
  change(periodTabs[name].tab, 'style.borderBottomWidth', text(width));

/** A press on a tab. The page remembers the choice, so that coming back from an appointment shows it anew. */
export const choose = (name: Period) => [
  setPageValue('periodo', text(name)),
  change(period.emptyText, 'text', text(periods[name].none)),
  fill[name],
  runProcess(processes.switchTabs, {
    Contenedor: control(dashboard.tabs),
    'Contenedor activo': control(periodTabs[name].tab),
    'Texto activo': control(periodTabs[name].label),
  }),
  ...(['day', 'week', 'month'] as const).map((other) => border(other, other === name ? '3' : '0')),
];

/** Reads the chosen period again; nothing without a choice. */
export const refreshPeriod = byValue(pageValue('periodo'), {
  day: [fill.day],
  week: [fill.week],
  month: [fill.month],
});

// The tabs stand below the month lists and above the list of a period. They stay in one place when
// they change sides with the months: both are as high as the other's shift.
const tabsAboveMonths = [
  change(dashboard.months, 'style.top', text('10%')),
  change(dashboard.tabs, 'style.top', text('-70%')),
];

/** What a freshly opened dashboard shows: both months, and no tab chosen. */
export const startWithoutPeriod = [
  show(dashboard.tabs),
  ...(['day', 'week', 'month'] as const).flatMap((name) => [
    border(name, '0'),
    change(periodTabs[name].tab, 'style.background', color('custom:transparent')),
  ]),
  hide(period.list),
  hide(period.empty),
  show(dashboard.months),
  change(dashboard.months, 'style.height.value', text('70')),
  ...tabsAboveMonths,
];

const appointments = outputOf('func_gf67Z2fyknEna74VERoJak');
const hideMonths = [hide(dashboard.months), change(dashboard.tabs, 'style.top', text('0%'))];

const lastFilter = 'lastFilter';

/** Of two quick presses the later one counts, whichever answer comes first. */
const ifStillChosen = (steps: Step[]) => [
  ifTrue([contentOf(period.list, lastFilter), '==', pageValue('Filtro')], steps),
];

const showAppointments = processBody(processes.showAppointments, [
  change(period.list, lastFilter, pageValue('Filtro')),
  showLoader('func_2VqsqBjdy16HdWiL72QDnu'),
  read(
    appointments.id,
    { path: ['Citas'], orderBy: pageValue('Campo'), filter: pageValue('Filtro') },
    {
      successProcess: ifStillChosen([
        fillPeriod(appointments.value),
        show('func_eACQ8F85QPGAKwW2zpgcBR', period.list),
        change(period.list, 'style.height.value', text('70')),
        ...hideMonths,
        hide('func_rjgbvnPUYMzuj4w57nK4x1', period.empty),
        hideLoader('func_v1CWkDucXrP9koQAj9MGYT'),
      ]),
      onNoData: ifStillChosen([
        hide('func_73ay2HegZrcwjbw3UiCdtk', period.list),
        ...hideMonths,
        show('func_mwqeu2AY2PNqz5BXNvxpTw', period.empty),
        hideLoader('func_kCLHceuEbQh5kr5amcFFtq'),
      ]),
      errorProcess: ifStillChosen(
        fail('No se pudieron cargar las citas. Revisa tu conexión e inténtalo de nuevo.'),
      ),
    },
  ),
]);

const box = outputOf('func_vJLBoeBCBvajQFY85ZF8mt');

const switchTabs = processBody(processes.switchTabs, [
  step(
    box.id,
    'iterateChildren',
    { parent: pageValue('Contenedor'), tags: constant(['View']) },
    {
      onIteration: [
        change('func_8w1i4P3EvFYH4JyxvsxRv9', box.value, 'style.background', color('custom:transparent')),
      ],
    },
  ),
  change(
    'func_7TbbA1yQsT1g13V8WAZ3dY',
    pageValue('Contenedor activo'),
    'style.background',
    color('palette:black:50'),
  ),
  change(
    'func_d8LUn3w3HKM9mxUD4rtpyY',
    pageValue('Texto activo'),
    'style.color',
    color('palette:secondary:900'),
  ),
]);

export const periodTabProcesses = [showAppointments, switchTabs];
