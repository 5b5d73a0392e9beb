import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  constant,
  erase,
  input,
  now,
  optionalId,
  outputOf,
  processBody,
  remembered,
  result,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  step,
  userId,
  write,
} from '../../vocabulary';
import { expiryMark, ifPlanDecides, inactive, weekPath } from '../hours/storedDays';
import { alert, ifEmpty, ifFilled, ifTrue, replaceAllWith } from '../shared/common';
import { read, readAtOnce, saveTogether } from '../shared/database';
import { remember } from '../shared/memory';
import { formattedTime } from '../shared/values';

/**
 * A plan that has run out closes the professional's days, and a payment or another mode opens them again.
 * Days and mark always change in one write. Earlier versions stored one after the other, so days can be
 * closed without the mark.
 * Nobody has asked for these reads and writes, so one that is slow says nothing.
 */

function byMark(
  id: StepId,
  { marked, unmarked, unknown }: Partial<Record<'marked' | 'unmarked' | 'unknown', Step[]>>,
) {
  const mark = outputOf(id);
  return read(mark.id, expiryMark.path, {
    successProcess: [ifTrue([mark.value, '===', expiryMark.value], marked, unmarked)],
    onNoData: unmarked,
    errorProcess: unknown,
  });
}

// Closing

const daysToClose = outputOf('func_qPmediA5qSNfXz4o3sfGwW');
const pathOfDaysToClose = ['Horarios', input('ID_Profesionista'), 'Horarios'];

const storeExpiry = saveTogether(
  'func_dADR9adS5XeKD1WpKkwd8V',
  {
    writes: [
      write([...pathOfDaysToClose, rowKey, 'Status'], input('Status_Horarios'), {
        forEach: daysToClose.value,
      }),
      write(expiryMark.path, expiryMark.value),
    ],
  },
  {
    sucessProcess: [answer('func_xcnvx1axFv5dSvJrzsPmJf', 'Success')],
    onWaiting: [],
    onEnd: [alert('func_7unFCHp4Gh4BaWUZ3uFd3y', 'Suscripción vencida.', 'Aviso')],
  },
);

const switchHoursOff = processBody(processes.switchHoursOff, [
  read(daysToClose.id, pathOfDaysToClose, { successProcess: [storeExpiry], onNoData: [storeExpiry] }),
]);

const closeDays = runProcess(
  'func_fNp4u1ggGGZfqhtsZ2rvx9',
  processes.switchHoursOff,
  { ID_Profesionista: userId, Status_Horarios: inactive },
  {
    Success: [
      // Any other page that has been opened since stays anyway.
      ifEmpty(remembered(memory.dashboardAskedFor), [
        replaceAllWith('func_ftLGKQHdLfbzuW7reDG37R', pages.wallet),
      ]),
    ],
  },
);

// Opening

const daysToOpen = outputOf('func_daysToOpen');

const advise = (words: string) => [
  alert(`${words} Cierra la app por completo y ábrela de nuevo para intentarlo otra vez.`, 'Aviso'),
];
const notOpened = advise('Tu horario sigue inactivo: no se pudo reactivar.');

const storeRenewal = optionalId((days: Binding) =>
  saveTogether(
    { writes: [erase([...weekPath, rowKey, 'Status'], { forEach: days }), erase(expiryMark.path)] },
    { onWaiting: [], errorProcess: notOpened },
  ),
);

const openMarkedDays = storeRenewal('func_storeRenewal', daysToOpen.value);

const week = outputOf('func_weekWithoutMark');
const closedDays = outputOf('func_closedDaysWithoutMark');

const openClosedDays = byMark('func_markOfDaysToOpen', {
  marked: [
    read(daysToOpen.id, weekPath, {
      successProcess: [openMarkedDays],
      onNoData: [openMarkedDays],
      errorProcess: notOpened,
    }),
  ],
  unmarked: [
    read(week.id, weekPath, {
      successProcess: [
        step(
          closedDays.id,
          'collectionFilter',
          { collection: week.value },
          {
            onIteration: [ifTrue([closedDays.at('item.Status'), '===', inactive], [result(constant(true))])],
            onDone: [ifFilled(closedDays.value, [storeRenewal(week.value)])],
          },
        ),
      ],
    }),
  ],
  unknown: advise('No pudimos consultar tu horario. Si estaba inactivo, no se pudo reactivar.'),
});

// Watching

const end = remembered(memory.endOfPlan);

/** An end that is no time passes neither comparison. */
const goByPlan = ifPlanDecides(
  [
    ifTrue([now, '<=', end], [openClosedDays]),
    ifTrue(
      [now, '>', end],
      [
        byMark('func_markOfEndedPlan', {
          // A phone that has slept knows the present end only once the mark has been answered.
          unmarked: [ifTrue([now, '>', end], [closeDays])],
        }),
      ],
    ),
  ],
  [openClosedDays],
);

/** On the next day at the soonest: the end alone must not interrupt anybody's work. */
const today = formattedTime('func_dayOfPlan', now, 'YYYY-MM-DD');
const goByPlanOnceADay = remember(memory.planDay, today, { onChanged: [goByPlan] });

const plan = outputOf('func_endOfPlan');

const takeEnd = [
  remember(memory.endOfPlan, plan.value),
  ifEmpty(remembered(memory.planDay), [goByPlanOnceADay], [ifTrue([now, '<=', end], [openClosedDays])]),
];

const lookAfterPlan = [ifFilled(remembered(memory.planDay), [goByPlanOnceADay])];

/** For an app that stays open for weeks. A day that begins without a connection waits for the next one. */
export const lookAfterPlanAgain = ifFilled(remembered(memory.planDay), [
  ifTrue(
    [remembered(memory.planDay), '!=', today],
    [readAtOnce(expiryMark.path, { successProcess: lookAfterPlan, onNoData: lookAfterPlan })],
  ),
]);

/** From each start of an approved professional on, once it is known how they pay. */
export const watchPlan = [
  read(
    plan.id,
    { path: ['Wallet_Suscripcion_Activa', userId, 'Fecha_Fin'], untilSignOut: constant(true) },
    { successProcess: takeEnd, onNoData: takeEnd },
  ),
  // Phones sleep on any page, and connect anew when they wake.
  read({ path: expiryMark.path, atEachConnection: constant(true) }, { onEnd: lookAfterPlan }),
];

export const expiryProcesses = [switchHoursOff];
