import { firstHours, type Weekday, workingDays } from '../../controlNames/hours';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  constant,
  contentOf,
  erase,
  outputOf,
  pageValue,
  recordOf,
  result,
  rowKey,
  runProcess,
  type StepId,
  step,
  write,
} from '../../vocabulary';
import {
  alert,
  change,
  goBack,
  ifEmpty,
  ifTrue,
  once,
  open,
  replaceAllWith,
  say,
  showLoader,
} from '../shared/common';
import { refuseHours } from './hours';
import { openFirstSessionLength } from './sessionLength';
import { storeDays, weekPath } from './storedDays';

/** The first choice after the approval: the hours, then the days on which they hold. */

export const openWorkingDays = [
  open('func_bu8mND1PrfbcfdypUN1fsT', pages.workingDays, {
    inicio: contentOf(firstHours.opening),
    fin: contentOf(firstHours.closing),
  }),
];

/** "Definir más tarde": the next start asks again, and "Horarios" offers it at any time. */
export const decideHoursLater = [replaceAllWith(pages.dashboard)];

const hoursOfAllDays = { Inicio: pageValue('inicio'), Fin: pageValue('fin') };
export const backToFirstHours = [goBack()];

/** Hours that no day can have go back to be chosen anew. */
export const checkFirstHours = [
  runProcess(processes.checkClosingAfterOpening, hoursOfAllDays, {
    Error: [...backToFirstHours, refuseHours()],
  }),
];

const tickIds: Partial<Record<Weekday, StepId>> = {
  miércoles: 'func_3DKAx5pytMQt2GpRZYErZX',
  jueves: 'func_7ZZqoyq7jyfEvo4uZGk6NT',
  viernes: 'func_mk44RqVZi48otC6eHFmxy6',
};

/** A press on the day's name does what a press on its box does. */
export const turnDay = (day: Weekday) => [
  ifTrue(
    [contentOf(workingDays[day]), '==', constant(true)],
    [change(workingDays[day], 'value', constant(false))],
    [change(tickIds[day], workingDays[day], 'value', constant(true))],
  ),
];

const ticksByDayNumber = recordOf(
  Object.fromEntries(Object.values(workingDays).map((box, number) => [number, contentOf(box)])),
);
const ticked = outputOf('func_tickedDays');

const storeWeek = storeDays({
  ids: { mark: 'func_markForWeek', write: 'func_storeWeek' },
  // Days of an earlier round that are no longer ticked go too.
  writes: (day) => [erase(weekPath), write([...weekPath, rowKey], day, { forEach: ticked.value })],
  then: [say('Horario guardado'), ...openFirstSessionLength],
});

export const saveWorkingDays = [
  step(
    ticked.id,
    'collectionFilter',
    { collection: ticksByDayNumber },
    {
      onIteration: [result(ticked.at('item'))],
      onDone: [ifEmpty(ticked.value, [alert('Elige al menos un día.')], [once(showLoader(), storeWeek)])],
    },
  ),
];
