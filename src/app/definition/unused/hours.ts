import { sessionLength, type Weekday, workingDays } from '../controlNames/hours';
import { pages } from '../names';
import { processes } from '../processes';
import {
  alert,
  booleanResult,
  fail,
  hideLoader,
  ifEmpty,
  ifTrue,
  open,
  replaceAllWith,
  setPageValue,
  showLoader,
} from '../steps/shared/common';
import { keepInMember, read, remove, save } from '../steps/shared/database';
import { formatTime } from '../steps/shared/values';
import {
  type Binding,
  computed,
  constant,
  contentOf,
  control,
  eventValue,
  input,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  text,
  thisControl,
  userId,
} from '../vocabulary';

/**
 * Default hours, a check that there are any, the week stored day by day,
 * and second copies of the steps that choose a session length.
 */

const signatures = {
  defaultHours: {
    id: 'appp_3UREpGiW1duDShguoEH4iJ',
    name: 'Valores default',
    inputs: ['Fin', 'Inicio'],
    outcomes: [],
  },
  checkHours: {
    id: 'appp_hwZDzzwuVGBGy4y5pqq2cg',
    name: 'VerificarHorarios',
    inputs: [],
    outcomes: [],
  },
} as const;

const notSaved = fail('No se pudo guardar tu horario. Revisa tu conexión e inténtalo de nuevo.');

const storeDay = (id: StepId | undefined, day: Binding, hours: Record<string, Binding>, then: Step[]) =>
  save(id, ['Horarios', userId, 'Horarios', day], recordOf(hours), {
    sucessProcess: then,
    errorProcess: notSaved,
  });

/** The same hours for some days by default. */
const storeDefault = (id: StepId, day: string, then: Step[]) =>
  storeDay(id, text(day), { Inicio: input('Inicio'), Fin: input('Fin') }, then);

const defaultHours = processBody(signatures.defaultHours, [
  storeDefault('func_tWiigCmFo3HoyQzN9t1ZGb', 'lunes', [
    storeDefault('func_7i4nNBpZzJpigFkqEqk99t', 'martes', [
      storeDefault('func_6AWJr2rwdVGYcoJJmmtkbq', 'miercoles', [
        storeDefault('func_7dHCA4t2H8gHg65oiSq2t1', 'jueves', [
          keepInMember('func_hKbu3PgF2bxXo7P6Edr7rY', 'status', text('activo'), {
            then: [replaceAllWith('func_unaHzQo5yg7FNfmcvDiMxN', pages.dashboard)],
          }),
        ]),
      ]),
    ]),
  ]),
]);

interface DayIds {
  test?: [id: StepId, note: string];
  write?: StepId;
  /** Two steps give the day's key: its number in the week, and the answer with it. */
  key: [number: StepId, answer?: StepId];
}

const dayIds: Record<Weekday, DayIds> = {
  lunes: {
    test: ['func_cTvQvKbTBByzGCiG7aHPHg', 'Lunes'],
    write: 'func_wWMACWjpb44fdwifZTYPxT',
    key: ['func_fs4E3xdPb61FjNDf6Cmw7M', 'func_9CqRLG67rny1GhMBh5taFq'],
  },
  martes: {
    test: ['func_6ZwA9dg2LhxHe1J6DGzgzw', 'Martes'],
    write: 'func_4FX2XUotcas39ri7RWqasL',
    key: ['func_whPtKdJVC4L4e6SgbdiKaS', 'func_tNdvGQHDMhdnCh6LCY3Muk'],
  },
  miércoles: {
    test: ['func_5hRJhQmKTLpuDd6rpVBQyr', 'miércoles'],
    write: 'func_kWLq9FWnym3PfjqipfCxXr',
    key: ['func_c7asQ43642hXJ2btSsVu8G', 'func_qbeLrisMZfUQZYRxBYJR6E'],
  },
  jueves: {
    test: ['func_kK2TZMMVFdZbZH63CrDYBN', 'jueves'],
    write: 'func_tcHQFMwCxWKBCdbYk3rpJU',
    key: ['func_numberOfThursday'],
  },
  viernes: {
    test: ['func_aWgP5fMFA78jBkmJpw6oLH', 'Viernes'],
    write: 'func_8LXzCny1keJDPPqZ3z9xUY',
    key: ['func_zDVk3NWokZ59MftD3ZSAp', 'func_d2AiPdCTSpSfEDJ2vKYCaa'],
  },
  sábado: {
    write: 'func_2AaASe9tiH2u6oiGUjwWhg',
    key: ['func_ua26QdDejUVoRMLEn5Pw5w', 'func_85KE9ytUbGddEkVrkjs7vV'],
  },
  domingo: { key: ['func_isEQptgk6sVHyosGBySMfw', 'func_jxANFSXu26RqXA2pPJqmvT'] },
};

function storeIfTicked(day: Weekday) {
  const {
    test: [testId, note] = [],
    write,
    key: [number, answer],
  } = dayIds[day];
  const key = computed(
    formatTime(number, text(day), 'e', { from: 'dddd' }),
    result(answer, outputOf(number).value),
  );
  return ifTrue(
    testId,
    [contentOf(workingDays[day]), '==', constant(true)],
    [storeDay(write, key, { Inicio: pageValue('inicio'), Fin: pageValue('fin') }, [])],
    undefined,
    { note, ...booleanResult },
  );
}

const storeWeekDayByDay = remove('func_kFnvo9ouWCwe5aT5SVHVVG', ['Horarios', userId, 'Horarios'], {
  sucessProcess: (Object.keys(dayIds) as Weekday[]).map(storeIfTicked),
});

const schedule = outputOf('func_qjPtYko78DpfkgaYsv5zNY');

const openWeekday = (id: StepId) => open(id, pages.weekdayHours, { Dia: rowKey });

const checkHours = processBody(signatures.checkHours, [
  read('func_4YTnBtWod9MC8jWYxG6k1j', ['Horarios', userId], {
    onNoData: [replaceAllWith('func_uHAVtthSiWiP5MNhVfidXH', pages.firstHours)],
  }),
]);

const setLength = optionalId((value: Binding) => setPageValue('duracion', value));

const select = (id: StepId, choice: Binding, isOther?: true) =>
  runProcess(id, processes.selectDuration, {
    Current: choice,
    Parent: control(sessionLength.choices),
    'Contenedor de otro': control(sessionLength.otherRow),
    // The field itself, not what it holds.
    'Campo de mins de otro': contentOf(sessionLength.minutes, ''),
    Otro: isOther && constant(true),
  });

const askForLength = (id: StepId) => alert(id, 'Debes seleccionar una duracion');

export const unusedHours = {
  processes: [defaultHours, checkHours],
  steps: [
    storeWeekDayByDay,
    keepInMember('func_e62eVbuin2j7JwNPVAacQt', 'duracion', pageValue('duracion')),
    replaceAllWith('func_9PfCVisirXmCScBbLnPjNT', pages.hours),
    replaceAllWith('func_bZzNxfina1f1CgxWdnEgX8', pages.hours),
    openWeekday('func_m6zAAYfDRNYZSnyAnUmrws'),
    runProcess('func_hb6XuAcWwqfEAmkrJFtuMs', processes.addHours, {
      Data: outputOf('func_oyH48VA3dDvNcgeS1vcepV').value,
      Horarios: schedule.value,
    }),
    select('func_m1b2St4EnbfEbH88AgEh3D', thisControl),
    select('func_9GH1RZCf6Kv3xBiqCcTTuY', thisControl),
    select('func_abGHYqxsyCwRp5iWwayt9V', thisControl),
    setLength('func_93fDc135Hy87DzTeqkFSbf', text('45')),
    setLength('func_iacRBFnb9aEqTk5zAauaPA', text('60')),
    setLength('func_mjm4XdFKTwodptJkUXShpv', constant(false)),
    setLength('func_d8Tv5jcBndux28i9wdeef2', eventValue()),
    ifEmpty(
      'func_jm7H9kYq2TdWZZsYuwhwUa',
      pageValue('duracion'),
      [askForLength('func_5xT59uSMr4x3YkRpXcpPAd')],
      [
        showLoader('func_dNQc31G6qJJvUVGfCRGE1x'),
        keepInMember('func_D5iksBie7pTbu9RpzEtLQ', 'duracion', pageValue('duracion'), {
          error: [hideLoader('func_682k4vY8ktkGggSHSoMra1')],
          notLoggedIn: [hideLoader('func_kyEyPPUuTcKrBvftuJHzuD')],
          then: [hideLoader('func_qspgad7xnQdG7epj1mhLcL')],
        }),
      ],
    ),
  ],
};
