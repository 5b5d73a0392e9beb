import { sessionLength } from '../../controlNames/hours';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  type ControlName,
  color,
  constant,
  contentOf,
  control,
  eventValue,
  inOneText,
  input,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  runProcess,
  type StepId,
  step,
  text,
  thisControl,
  userData,
  userId,
  write,
} from '../../vocabulary';
import {
  alert,
  allowAgain,
  booleanResult,
  byValue,
  change,
  giveUp,
  goBack,
  hide,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  once,
  open,
  replaceAllWith,
  setPageValue,
  show,
  showLoader,
  toast,
} from '../shared/common';
import { follow, saveTogether } from '../shared/database';
import { convert } from '../shared/values';

/** How long an appointment lasts: one of four lengths, or the minutes typed below "Otro". */

const pathOfLength = ['Horarios', userId, 'duracion'];

const setLength = optionalId((value: Binding) => setPageValue('duracion', value));

/** Somebody has chosen on this device. "Otro" without minutes is a choice too. */
const isChosen = pageValue('elegida');
const noteChoice = setPageValue('elegida', constant(true));

const select = (id: StepId, choice: Binding, isOther?: true) =>
  runProcess(id, processes.selectDuration, {
    Current: choice,
    Parent: control(sessionLength.choices),
    'Contenedor de otro': control(sessionLength.otherRow),
    // The field itself, not what it holds.
    'Campo de mins de otro': contentOf(sessionLength.minutes, ''),
    Otro: isOther && constant(true),
  });

export const choose = {
  '15': [
    noteChoice,
    select('func_tcdDPXcEyP6nMEBWF1HoF1', thisControl),
    setLength('func_cn35HJjZDsqPUrJnX9zPic', text('15')),
  ],
  '30': [
    noteChoice,
    setLength('func_j5wQUDhJxNZPj271k1x3aQ', text('30')),
    select('func_aXUZnpRyW8ioYyLe4eB9px', thisControl),
  ],
  '45': [
    noteChoice,
    setLength('func_4b2BjJqmyTPoYuyPDEdudJ', text('45')),
    select('func_2zFGZZE1tUoUvCkBZv18kd', thisControl),
  ],
  '60': [
    noteChoice,
    setLength('func_rad7TdyQDaZcsVe1KfCE5j', text('60')),
    select('func_evAsrGi87J8cHtGxzmxkuC', thisControl),
  ],
  other: [
    noteChoice,
    setLength('func_mVrucECUK1zMJZxNDykJnw', constant(false)),
    select('func_bfK1TLctjNwc4H94Nwudvt', thisControl, true),
    // Minutes of an earlier try would look chosen.
    change(sessionLength.minutes, 'value', text('')),
  ],
};

export const typeMinutes = [noteChoice, setLength('func_7L5qDznenBoqsAYsTksTZH', eventValue())];

/** Takes the mark from all choices in the box. */
const unmark = (id: StepId, changeId: StepId | undefined, parent: Binding) => {
  const choice = outputOf(id);
  return step(
    choice.id,
    'iterateChildren',
    { parent, tags: constant(['View']) },
    {
      onIteration: [
        change(changeId, choice.value, 'style.borderColor', color('palette:black:100')),
        change(choice.value, 'isSelected', constant(false)),
      ],
    },
  );
};

const selectDuration = processBody(processes.selectDuration, [
  unmark('func_sD8XbL2UgU4G6UvZYkjm3', 'func_k3D87H46oaxY6NkKcZRVQc', input('Parent')),
  change(
    'func_8HXVYpQ3a8Ws8re7PkZ1fC',
    input('Current'),
    'style.borderColor',
    color('palette:secondary:900'),
  ),
  change(input('Current'), 'isSelected', constant(true)),
  ifTrue(
    'func_tW6LedebZsCGR9aNS9UhCV',
    [input('Otro'), '==', constant(true)],
    [
      show(input('Contenedor de otro')),
      change('func_Gh6THtiwTyPeHyKvJAAEJ', input('Campo de mins de otro'), 'focus', constant(true)),
    ],
    [hide('func_7NmfUhrjdFhUsq3a3w8Miw', input('Contenedor de otro'))],
  ),
]);

// Filling the page, also at each return to it. The mark of an earlier visit goes first.

const stored = outputOf('func_n5FLrBSy5KmFEKQLzZL7DX');
/** As clients read it. */
const lengthInUse = pageValue('duracionEnUso');
const mark = (id: StepId, choice: ControlName, isOther?: true) => select(id, control(choice), isOther);

// It may be stored as a number.
const markLength = byValue('func_j8SRBH9uwGwYMq1UMv2xBM', inOneText(pageValue('duracion')), {
  '15': [mark('func_5NdMKbFge4BYSkNT7gFtKN', sessionLength['15'])],
  '30': [mark('func_aoTsD44NoESJJMUhQ2GtR8', sessionLength['30'])],
  '45': [mark('func_h646MpSpwEdQiQGrw89xdX', sessionLength['45'])],
  '60': [mark('func_24MQxGjfhSWCrGqypKRyuC', sessionLength['60'])],
  onDefault: [
    mark('func_oaWaAypUpEonde3v6bz5Nf', sessionLength.other, true),
    change('func_vxtwd5zGcQAJhe7NvTEakA', sessionLength.minutes, 'value', pageValue('duracion')),
  ],
});

/** An answer does not undo a choice, and what is marked already would only open the keyboard again. */
const showLength = (length: Binding) =>
  ifEmpty(isChosen, [
    ifTrue([length, '!=', pageValue('duracion')], [setLength(length), ifFilled(length, [markLength])]),
  ]);

export const showStoredLength = [
  ifEmpty(isChosen, [
    ifEmpty(pageValue('duracion'), [
      unmark('func_earlierChoice', undefined, control(sessionLength.choices)),
      hide(sessionLength.otherRow),
    ]),
    follow(stored.id, pathOfLength, {
      successProcess: [setPageValue('duracionEnUso', stored.value), showLength(stored.value)],
      // It may stand in the member's own data alone, where no client sees it.
      onNoData: [setPageValue('duracionEnUso', constant(undefined)), showLength(userData('duracion'))],
    }),
  ]),
];

export const openSessionLength = [open('func_5PY9idRGmVbnv5byeMitEt', pages.sessionLength)];
/** After the first hours. The page then leads on to the dashboard instead of back. */
export const openFirstSessionLength = [open(pages.sessionLength, { primeraVez: constant(true) })];

// Leaving it

const leave = (id?: StepId) =>
  ifEmpty(id, pageValue('primeraVez'), [goBack()], [replaceAllWith(pages.dashboard)]);

export const decideLengthLater = [leave('func_sDx3fBr8F8Pq7w7Qh92Gyv')];

const minutes = outputOf('func_minutesToStore');
/** As digits alone: " 030" is stored as "30". */
const length = inOneText(minutes.value);

/** Clients read the length beside the hours; the member record has it too. */
const storeLength = saveTogether(
  'func_qBVfJzUKCj5j9vftmF78D8',
  {
    writes: [write(pathOfLength, length)],
    member: recordOf({ customData: recordOf({ duracion: length }) }),
  },
  {
    sucessProcess: [allowAgain, hideLoader(), toast('Duración guardada'), leave()],
    errorProcess: giveUp('No se pudo guardar la duración. Revisa tu conexión e inténtalo de nuevo.'),
  },
);

const refuseLength = giveUp('Escribe la duración en minutos, por ejemplo 120.');
const minutesOfADay = text('1440');

/** With "0", a word or more than a day for a length, clients could book no appointment at all. */
const storeIfWholeMinutes = step(
  'regexTest',
  { regex: text('\\s*0*[1-9]\\d*\\s*'), text: inOneText(pageValue('duracion')) },
  {
    successProcess: [
      convert(minutes.id, pageValue('duracion'), 'string', 'number'),
      ifTrue([minutes.value, '<=', minutesOfADay], [storeLength], refuseLength),
    ],
    errorProcess: refuseLength,
  },
);

export const saveLength = [
  once(
    showLoader('func_iTSAK4VsnojTw6T8hcbjyG'),
    ifEmpty(
      'func_6FxFe1t1Ab6ukygmD6QYHK',
      pageValue('duracion'),
      [
        allowAgain,
        hideLoader('func_wXphZorL6CupoK8Q3F4ewE'),
        alert('func_ox2KYrnubm6An7aBD8MtWR', 'Debes seleccionar una duracion'),
      ],
      [
        ifEmpty(
          isChosen,
          [
            // Nothing to store. By now, another device may even have stored another length.
            ifEmpty(lengthInUse, [storeIfWholeMinutes], [allowAgain, hideLoader(), leave()]),
          ],
          [storeIfWholeMinutes],
        ),
      ],
      booleanResult,
    ),
  ),
];

export const sessionLengthProcesses = [selectDuration];
