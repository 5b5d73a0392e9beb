import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  constant,
  erase,
  now,
  outputOf,
  pageValue,
  processBody,
  remembered,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  text,
  userData,
  userId,
  write,
} from '../../vocabulary';
import { expiryMark, inactive, weekPath } from '../hours/storedDays';
import { alert, ifEmpty, ifTrue, replaceAllWith } from '../shared/common';
import { read, saveTogether } from '../shared/database';
import { remember } from '../shared/memory';

/**
 * A plan that has run out closes the professional's days, and a payment opens them again.
 * Days and mark always change in one write: days closed without the mark would stay closed for good.
 * Nobody has asked for these reads and writes, so one that is slow or can't be read says nothing.
 */

/** With the steps for an expiry that is marked, and for one that is not. */
function byMark(id: StepId, marked: Step[], unmarked: Step[]) {
  const mark = outputOf(id);
  return read(mark.id, expiryMark.path, {
    successProcess: [ifTrue([mark.value, '===', expiryMark.value], marked, unmarked)],
    onNoData: unmarked,
  });
}

// Closing

const daysToClose = outputOf('func_qPmediA5qSNfXz4o3sfGwW');
const pathOfDaysToClose = ['Horarios', pageValue('ID_Profesionista'), 'Horarios'];

const storeExpiry = saveTogether(
  'func_dADR9adS5XeKD1WpKkwd8V',
  {
    writes: [
      write([...pathOfDaysToClose, rowKey, 'Status'], pageValue('Status_Horarios'), {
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

const storeRenewal = saveTogether(
  'func_storeRenewal',
  { writes: [erase([...weekPath, rowKey, 'Status'], { forEach: daysToOpen.value }), erase(expiryMark.path)] },
  {
    onWaiting: [],
    errorProcess: [
      alert(
        'Tu suscripción está vigente, pero no se pudo reactivar tu horario. Cierra y abre la app para intentarlo de nuevo.',
        'Aviso',
      ),
    ],
  },
);

const openDays = read(daysToOpen.id, weekPath, { successProcess: [storeRenewal], onNoData: [storeRenewal] });

// Watching

const end = outputOf('func_endOfPlan');

/** An end that is no time passes neither comparison. */
const followPlan = read(
  end.id,
  { path: ['Wallet_Suscripcion_Activa', userId, 'Fecha_Fin'], untilSignOut: constant(true) },
  {
    successProcess: [
      ifTrue([now, '<=', end.value], [byMark('func_markOfRunningPlan', [openDays], [])]),
      // Only at the start: the wallet must not take the place of a page in the middle of the work.
      ifEmpty(remembered(memory.planChecked), [
        ifTrue([now, '>', end.value], [byMark('func_markOfEndedPlan', [], [closeDays])]),
      ]),
    ],
    onEnd: [remember(memory.planChecked, constant(true))],
  },
);

const mode = userData('Modalidad');

/** Once for each start of an approved professional, when the profile has come. Whoever has no mode yet gets this one. */
export const watchPlan = ifEmpty(
  mode,
  [followPlan],
  [ifTrue([mode, '===', text('Suscripcion')], [followPlan])],
);

export const expiryProcesses = [switchHoursOff];
