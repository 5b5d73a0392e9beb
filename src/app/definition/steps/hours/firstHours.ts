import { firstHours, type Weekday, workingDays } from '../../controlNames/hours';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  computed,
  constant,
  contentOf,
  outputOf,
  pageValue,
  recordOf,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import {
  alert,
  booleanResult,
  type Comparison,
  change,
  fail,
  goBack,
  hideLoader,
  ifTrue,
  open,
  replaceAllWith,
  showLoader,
} from '../shared/common';
import { remove, save } from '../shared/database';
import { formatTime } from '../shared/values';
import { refuseHours } from './hours';
import { openFirstSessionLength } from './sessionLength';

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

interface StepIds {
  /** The step that asks whether the day is ticked, and its note. */
  test?: StepId;
  note?: string;
  write?: StepId;
  /** Two steps give the day's key: its number in the week, and the answer with it. */
  number: StepId;
  key?: StepId;
  tick?: StepId;
}

const stepIds: Record<Weekday, StepIds> = {
  lunes: {
    test: 'func_cTvQvKbTBByzGCiG7aHPHg',
    note: 'Lunes',
    write: 'func_wWMACWjpb44fdwifZTYPxT',
    number: 'func_fs4E3xdPb61FjNDf6Cmw7M',
    key: 'func_9CqRLG67rny1GhMBh5taFq',
  },
  martes: {
    test: 'func_6ZwA9dg2LhxHe1J6DGzgzw',
    note: 'Martes',
    write: 'func_4FX2XUotcas39ri7RWqasL',
    number: 'func_whPtKdJVC4L4e6SgbdiKaS',
    key: 'func_tNdvGQHDMhdnCh6LCY3Muk',
  },
  miércoles: {
    test: 'func_5hRJhQmKTLpuDd6rpVBQyr',
    note: 'miércoles',
    write: 'func_kWLq9FWnym3PfjqipfCxXr',
    number: 'func_c7asQ43642hXJ2btSsVu8G',
    key: 'func_qbeLrisMZfUQZYRxBYJR6E',
    tick: 'func_3DKAx5pytMQt2GpRZYErZX',
  },
  jueves: {
    test: 'func_kK2TZMMVFdZbZH63CrDYBN',
    note: 'jueves',
    write: 'func_tcHQFMwCxWKBCdbYk3rpJU',
    number: 'func_numberOfThursday',
    tick: 'func_7ZZqoyq7jyfEvo4uZGk6NT',
  },
  viernes: {
    test: 'func_aWgP5fMFA78jBkmJpw6oLH',
    note: 'Viernes',
    write: 'func_8LXzCny1keJDPPqZ3z9xUY',
    number: 'func_zDVk3NWokZ59MftD3ZSAp',
    key: 'func_d2AiPdCTSpSfEDJ2vKYCaa',
    tick: 'func_mk44RqVZi48otC6eHFmxy6',
  },
  sábado: {
    write: 'func_2AaASe9tiH2u6oiGUjwWhg',
    number: 'func_ua26QdDejUVoRMLEn5Pw5w',
    key: 'func_85KE9ytUbGddEkVrkjs7vV',
  },
  domingo: { number: 'func_isEQptgk6sVHyosGBySMfw', key: 'func_jxANFSXu26RqXA2pPJqmvT' },
};
const weekdays = Object.keys(workingDays) as Weekday[];

const isTicked = (day: Weekday): Comparison => [contentOf(workingDays[day]), '==', constant(true)];

/** A press on the day's name does what a press on its box does. */
export const turnDay = (day: Weekday) => [
  ifTrue(
    isTicked(day),
    [change(workingDays[day], 'value', constant(false))],
    [change(stepIds[day].tick, workingDays[day], 'value', constant(true))],
  ),
];

const keyOf = (day: Weekday) => {
  const number = outputOf(stepIds[day].number);
  return computed(
    formatTime(number.id, text(day), 'e', { from: 'dddd' }),
    result(stepIds[day].key, number.value),
  );
};

const notSaved = fail('No se pudo guardar tu horario. Revisa tu conexión e inténtalo de nuevo.');

const storeDay = (id: StepId | undefined, day: Binding, hours: Record<string, Binding>, then: Step[]) =>
  save(id, ['Horarios', userId, 'Horarios', day], recordOf(hours), {
    sucessProcess: then,
    errorProcess: notSaved,
  });

/** Day after day: a refused write ends the round, and the next press begins it anew. */
const storeTickedDays = weekdays.reduceRight<Step[]>(
  (next, day) => {
    const { test, note, write: id } = stepIds[day];
    return [
      ifTrue(test, isTicked(day), [storeDay(id, keyOf(day), hoursOfAllDays, next)], next, {
        note,
        ...booleanResult,
      }),
    ];
  },
  [hideLoader(), ...openFirstSessionLength],
);

// "truetruefalse…": whether any day is ticked.
const allTicks = outputOf('func_allTicks');

export const saveWorkingDays = [
  step(
    'regexTest2',
    {
      regex: text('true'),
      text: computed(
        step(allTicks.id, 'concat', {
          valueDynamic: recordOf(
            Object.fromEntries(weekdays.map((day) => [day, contentOf(workingDays[day])])),
          ),
        }),
        result(allTicks.value),
      ),
    },
    {
      successProcess: [
        showLoader(),
        // Days of an earlier round that are no longer ticked go too.
        remove('func_kFnvo9ouWCwe5aT5SVHVVG', ['Horarios', userId, 'Horarios'], {
          sucessProcess: storeTickedDays,
          errorProcess: notSaved,
        }),
      ],
      errorProcess: [alert('Elige al menos un día.')],
    },
  ),
];
