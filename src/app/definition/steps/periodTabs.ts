import { dashboard, period, periodTabs } from '../controlNames/dashboard';
import { processes } from '../processes';
import {
  color,
  computed,
  constant,
  contentOf,
  control,
  databasePath,
  now,
  operator,
  ours,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type Step,
  step,
  text,
  userId,
} from '../records';
import { fillPeriod } from './appointmentLists';
import { change, fail, formatTime, hideLoader, setPageValue, showLoader } from './common';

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

const showPeriod = (name: Period, resultId?: string) => {
  const { field, pattern } = periods[name];
  const date = outputOf(`func_${name}OfPeriod`);
  const key = outputOf(`func_${name}KeyOfPeriod`);
  return runProcess(ours, processes.showAppointments, {
    Campo: text(field),
    Filtro: computed(
      formatTime(date.id, now, pattern),
      step(key.id, 'concat', { value1: date.value, value2: userId }),
      result(resultId, key.value),
    ),
  });
};

const show = {
  day: showPeriod('day'),
  // Ours: the stored data names these two ends but does not hold them.
  week: showPeriod('week', 'func_ouiRgHLrYLNV2T3LPXHw9U'),
  month: showPeriod('month', 'func_nCJFsqmcQiK19qg9ML4byL'),
};

const border = (name: Period, width: string) =>
  change(ours, periodTabs[name].tab, 'style.borderBottomWidth', text(width));

/** A press on a tab. The page remembers the choice, so that coming back from an appointment shows it anew. */
export const choose = (name: Period) => [
  setPageValue(ours, 'periodo', text(name)),
  change(ours, period.emptyText, 'text', text(periods[name].none)),
  show[name],
  runProcess(ours, processes.switchTabs, {
    Contenedor: control(dashboard.tabs),
    'Contenedor activo': control(periodTabs[name].tab),
    'Texto activo': control(periodTabs[name].label),
  }),
  ...(['day', 'week', 'month'] as const).map((other) => border(other, other === name ? '3' : '0')),
];

/** Reads the chosen period again; nothing without a choice. */
export const refreshPeriod = step(
  ours,
  'switch',
  {
    value: pageValue('periodo'),
    case: recordOf({ day: text('day'), week: text('week'), month: text('month') }),
  },
  { day: [show.day], week: [show.week], month: [show.month] },
);

// The tabs are stored below the month lists and above the list of a period. They stay in one place when
// they change sides with the months: both are as high as the other's shift.
const tabsAboveMonths = [
  change(ours, dashboard.months, 'style.top', text('10%')),
  change(ours, dashboard.tabs, 'style.top', text('-70%')),
];

/** What a freshly opened dashboard shows: both months, and no tab chosen. */
export const startWithoutPeriod = [
  change(ours, dashboard.tabs, 'isHidden', constant(false)),
  ...(['day', 'week', 'month'] as const).flatMap((name) => [
    border(name, '0'),
    change(ours, periodTabs[name].tab, 'style.background', color('custom:transparent')),
  ]),
  change(ours, period.list, 'isHidden', constant(true)),
  change(ours, period.empty, 'isHidden', constant(true)),
  change(ours, dashboard.months, 'isHidden', constant(false)),
  change(ours, dashboard.months, 'style.height.value', text('70')),
  ...tabsAboveMonths,
];

const appointments = outputOf('func_gf67Z2fyknEna74VERoJak');
const hideMonths = () => [
  change(ours, dashboard.months, 'isHidden', constant(true)),
  change(ours, dashboard.tabs, 'style.top', text('0%')),
];

const lastFilter = 'lastFilter';

/** Of two quick presses the later one counts, whichever answer comes first. */
const ifStillWanted = (steps: Step[]) => [
  step(
    ours,
    'conditional',
    { a: contentOf(period.list, lastFilter), b: pageValue('Filtro'), operator: operator('==') },
    { successProcess: steps },
  ),
];

const showAppointments = processBody(processes.showAppointments, [
  change(ours, period.list, lastFilter, pageValue('Filtro')),
  showLoader('func_2VqsqBjdy16HdWiL72QDnu'),
  step(
    appointments.id,
    'getDataDB',
    { pathOnDb: databasePath('Citas'), orderBy: pageValue('Campo'), filter: pageValue('Filtro') },
    {
      successProcess: ifStillWanted([
        fillPeriod(appointments.value),
        change('func_eACQ8F85QPGAKwW2zpgcBR', period.list, 'isHidden', constant(false)),
        change(ours, period.list, 'style.height.value', text('70')),
        ...hideMonths(),
        // Ours: the stored data names these two but does not hold them.
        change('func_rjgbvnPUYMzuj4w57nK4x1', period.empty, 'isHidden', constant(true)),
        hideLoader('func_v1CWkDucXrP9koQAj9MGYT'),
      ]),
      onNoData: ifStillWanted([
        change('func_73ay2HegZrcwjbw3UiCdtk', period.list, 'isHidden', constant(true)),
        ...hideMonths(),
        change('func_mwqeu2AY2PNqz5BXNvxpTw', period.empty, 'isHidden', constant(false)),
        hideLoader('func_kCLHceuEbQh5kr5amcFFtq'),
      ]),
      errorProcess: ifStillWanted(
        fail('No se pudieron cargar las citas. Revisa tu conexión e inténtalo de nuevo.'),
      ),
    },
  ),
]);

// Ours: the stored data names this step but does not hold it.
const box = outputOf('func_vJLBoeBCBvajQFY85ZF8mt');

const switchTabs = processBody(processes.switchTabs, [
  step(
    box.id,
    'iterateChildren',
    { parent: pageValue('Contenedor'), tags: constant(['View']) },
    {
      onIteration: [
        step('func_8w1i4P3EvFYH4JyxvsxRv9', 'modifyDOM', {
          data: color('custom:transparent'),
          element: box.value,
          property: text('style.background'),
        }),
      ],
    },
  ),
  step('func_7TbbA1yQsT1g13V8WAZ3dY', 'modifyDOM', {
    data: color('palette:black:50'),
    element: pageValue('Contenedor activo'),
    property: text('style.background'),
  }),
  step('func_d8LUn3w3HKM9mxUD4rtpyY', 'modifyDOM', {
    data: color('palette:secondary:900'),
    element: pageValue('Texto activo'),
    property: text('style.color'),
  }),
]);

export const periodProcesses = [showAppointments, switchTabs];
