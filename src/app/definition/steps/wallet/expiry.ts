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
  type Output,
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
  text,
  userId,
  type Write,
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

/** Runs the steps where the status of any stored day compares so with that of a closed one. */
const ifAnyDay = (week: Output, found: Output, is: '==' | '!=', then: Step[]) =>
  read(week.id, weekPath, {
    successProcess: [
      step(
        found.id,
        'collectionFilter',
        { collection: week.value },
        {
          onIteration: [ifTrue([found.at('item.Status'), is, inactive], [result(constant(true))])],
          onDone: [ifFilled(found.value, then)],
        },
      ),
    ],
  });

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

const storeRenewal = optionalId((days: Binding, ...more: Write[]) =>
  saveTogether(
    { writes: [erase([...weekPath, rowKey, 'Status'], { forEach: days }), ...more] },
    { onWaiting: [], errorProcess: notOpened },
  ),
);

const openMarkedDays = storeRenewal('func_storeRenewal', daysToOpen.value, erase(expiryMark.path));

const week = outputOf('func_weekWithoutMark');

const openClosedDays = byMark('func_markOfDaysToOpen', {
  marked: [
    read(daysToOpen.id, weekPath, {
      successProcess: [openMarkedDays],
      onNoData: [openMarkedDays],
      errorProcess: notOpened,
    }),
  ],
  unmarked: [
    // Another app may have put a value of its own in the mark's place, which only that app may erase.
    ifAnyDay(week, outputOf('func_closedDaysWithoutMark'), '==', [storeRenewal(week.value)]),
  ],
  unknown: advise('No pudimos consultar tu horario. Si estaba inactivo, no se pudo reactivar.'),
});

// Watching

const profile = outputOf('func_profileOfPlan');
const end = outputOf('func_presentEndOfPlan');
export const endOfPlanPath = ['Wallet_Suscripcion_Activa', userId, 'Fecha_Fin'];

/** A payment may have been processed since the look began. */
const latestEnd = outputOf('func_latestEndOfPlan');
const closeIfStillEnded = read(latestEnd.id, endOfPlanPath, {
  successProcess: [ifTrue([now, '>', latestEnd.value], [closeDays])],
});

/** An end that is no time passes neither comparison. */
const goByPlan = [
  ifPlanDecides(
    [
      ifTrue([now, '<=', end.value], [openClosedDays]),
      ifTrue(
        [now, '>', end.value],
        [
          byMark('func_markOfEndedPlan', {
            // Earlier versions opened the days and left the mark.
            marked: [
              ifAnyDay(outputOf('func_weekOfEndedPlan'), outputOf('func_openDaysOfEndedPlan'), '!=', [
                closeIfStillEnded,
              ]),
            ],
            unmarked: [closeIfStillEnded],
          }),
        ],
      ),
    ],
    [openClosedDays],
    profile.at('customData.Modalidad'),
  ),
];

/** On the next day at the soonest: the end alone must not interrupt anybody's work. */
const today = formattedTime('func_dayOfPlan', now, 'YYYY-MM-DD');

/** The day doesn't count as looked after: the next connection tries again. */
const tryLater = [remember(memory.planDay, text('unknown'))];

/** Mode and end are read anew: after a night without a connection the app knows those of the day before. */
const lookAfterPlan = [
  remember(memory.planDay, today, {
    onChanged: [
      step(
        profile.id,
        'getDataFromOtherUser',
        { userId },
        {
          successProcess: [
            read(end.id, endOfPlanPath, {
              successProcess: goByPlan,
              onNoData: goByPlan,
              errorProcess: tryLater,
            }),
          ],
          errorProcess: tryLater,
        },
      ),
    ],
  }),
];

const plan = outputOf('func_endOfPlan');

const followEnd = [
  ifEmpty(remembered(memory.planDay), lookAfterPlan, [ifTrue([now, '<=', plan.value], [openClosedDays])]),
];

/**
 * For an app that stays open for weeks. A day that begins without a connection waits for the next one.
 * The mark's answer comes after those that a new connection brings of all that is followed.
 */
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
    { path: endOfPlanPath, untilSignOut: constant(true) },
    { successProcess: followEnd, onNoData: followEnd },
  ),
  // Phones sleep on any page, and connect anew when they wake. During this read the page in front looks first:
  // only from there does the wallet open.
  read({ path: expiryMark.path, atEachConnection: constant(true) }, { onEnd: [lookAfterPlanAgain] }),
];

export const expiryProcesses = [switchHoursOff];
