import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  constant,
  erase,
  input,
  now,
  outputOf,
  processBody,
  remembered,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  userId,
  write,
} from '../../vocabulary';
import { expiryMark, ifPlanDecides, inactive, weekPath } from '../hours/storedDays';
import { alert, ifEmpty, ifTrue, replaceAllWith } from '../shared/common';
import { read, saveTogether } from '../shared/database';
import { remember } from '../shared/memory';

/**
 * A plan that has run out closes the professional's days, and a payment or another mode opens them again.
 * Days and mark always change in one write: days closed without the mark would stay closed for good.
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

const storeRenewal = saveTogether(
  'func_storeRenewal',
  { writes: [erase([...weekPath, rowKey, 'Status'], { forEach: daysToOpen.value }), erase(expiryMark.path)] },
  { onWaiting: [], errorProcess: notOpened },
);

const openClosedDays = byMark('func_markOfDaysToOpen', {
  marked: [
    read(daysToOpen.id, weekPath, {
      successProcess: [storeRenewal],
      onNoData: [storeRenewal],
      errorProcess: notOpened,
    }),
  ],
  unknown: advise('No pudimos consultar tu horario. Si estaba inactivo, no se pudo reactivar.'),
});

// Watching

const end = outputOf('func_endOfPlan');

/** An end that is no time passes neither comparison. */
const followPlan = read(
  end.id,
  { path: ['Wallet_Suscripcion_Activa', userId, 'Fecha_Fin'], untilSignOut: constant(true) },
  {
    successProcess: [
      ifTrue([now, '<=', end.value], [openClosedDays]),
      // Only at the start: the wallet must not take the place of a page in the middle of the work.
      ifEmpty(remembered(memory.planChecked), [
        ifTrue([now, '>', end.value], [byMark('func_markOfEndedPlan', { unmarked: [closeDays] })]),
      ]),
    ],
    onEnd: [remember(memory.planChecked, constant(true))],
  },
);

/** Once for each start of an approved professional, when the profile has come. */
export const watchPlan = ifPlanDecides([followPlan], [openClosedDays]);

export const expiryProcesses = [switchHoursOff];
