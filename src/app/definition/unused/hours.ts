import { sessionLength } from '../controlNames/hours';
import { pages } from '../names';
import { processes } from '../processes';
import {
  alert,
  fail,
  hideLoader,
  ifEmpty,
  open,
  replaceAllWith,
  setPageValue,
  showLoader,
} from '../steps/shared/common';
import { keepInMember, read, save } from '../steps/shared/database';
import {
  type Binding,
  constant,
  contentOf,
  control,
  eventValue,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  rowKey,
  runProcess,
  type Step,
  type StepId,
  text,
  thisControl,
  userId,
} from '../vocabulary';

/** Default hours, a check that there are any, and second copies of the steps that choose a session length. */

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
  storeDay(id, text(day), { Inicio: pageValue('Inicio'), Fin: pageValue('Fin') }, then);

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
