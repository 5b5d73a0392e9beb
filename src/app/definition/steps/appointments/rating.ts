import { rating } from '../../controlNames/appointments';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  computed,
  constant,
  contentOf,
  control,
  erase,
  input,
  optionalId,
  outputOf,
  type PathParts,
  pageValue,
  processBody,
  recordOf,
  remembered,
  result,
  runProcess,
  type StepId,
  step,
  text,
  thisControl,
  userId,
  write,
} from '../../vocabulary';
import {
  alert,
  allowAgain,
  booleanResult,
  change,
  empty,
  fail,
  giveUp,
  goBack,
  hideLoader,
  ifEmpty,
  ifTrue,
  once,
  open,
  replaceAllWith,
  scrollTo,
  setPageValue,
  showLoader,
} from '../shared/common';
import { follow, holds, read, readAtOnce, remove, saveTogether } from '../shared/database';
import { forget, ifFirst, remember } from '../shared/memory';
import { convert, formatTime } from '../shared/values';

/** The professional's rating of an appointment that is over, and when the app asks for it. */

const key = pageValue('id cita');

const pendingRatings: PathParts = ['Calificaciones pendientes', userId, 'Pendientes'];

/** An appointment that is gone can't be rated, so the app stops asking for it. Nobody has to wait for that. */
const stopAsking = (id: StepId) => remove(id, [...pendingRatings, key], { onWaiting: [] });

// When the app asks

/**
 * With the dashboard, which opens anew at each way home. Whoever puts the rating off is asked again after
 * the next appointment or the next start of the app, not at every turn.
 */
export const askForRating = [ifFirst(memory.ratingAsked, [runProcess(processes.checkPendingRating)])];

const askAgain = forget(memory.ratingAsked);

/** While one still knows how it went. The others wait. */
export const askForRatingOf = (finished: Binding) => [remember(memory.finishedLast, finished), askAgain];

const pending = outputOf('func_hNXycry2UPCbtn6ULZuGco');
const pendingList = outputOf('func_DghnkCG22wUGFwNNS693P');
const ofLastFinished = outputOf('func_pendingOfLastFinished');
const candidate = outputOf('func_candidateForRating');
const its = outputOf('func_appointmentOfCandidate');

/** Whose rating it is to be. What is gone can be nobody else's: the page then stops asking for it. */
const professional = computed(
  read(its.id, ['Citas', candidate.at('item.Id cita')], {
    successProcess: [result(its.at('Profesional id'))],
    onNoData: [result(userId)],
  }),
);

/**
 * One account serves all apps of the project: where the professional was the client, the clients' app asks.
 * Only the appointment tells, and there may be hundreds, so they are read one by one up to the first.
 */
const askForFirstOwn = [
  convert(pendingList.id, pending.value, 'object', 'arrayWithoutId'),
  step(
    candidate.id,
    'forEach',
    { collection: pendingList.value },
    {
      onIteration: [
        ifEmpty(input('encontrada'), [
          ifTrue(
            [professional, '==', userId],
            [
              setPageValue('encontrada', constant(true)),
              open('func_36Y152F8WETNTLsqWbzf8q', pages.rating, { 'id cita': candidate.at('item.Id cita') }),
            ],
          ),
        ]),
      ],
    },
  ),
];

const checkPendingRating = processBody(processes.checkPendingRating, [
  follow(
    pending.id,
    // Followed, so that it ends with the page: a late answer must not cover what was opened meanwhile.
    pendingRatings,
    {
      successProcess: [
        convert(ofLastFinished.id, pending.value, ['object', remembered(memory.finishedLast)], 'get'),
        ifEmpty(ofLastFinished.value, askForFirstOwn, [
          open(pages.rating, { 'id cita': remembered(memory.finishedLast) }),
        ]),
      ],
    },
  ),
]);

// The page

const appointment = outputOf('func_ksjabo7JJzj9VkHxp6VhTe');
const time = outputOf('func_xdbbTQFxEcDVBfV47twrJF');

/** Who came, and when. */
export const showRatedAppointment = [
  change(rating.client, 'text', text('')),
  change(rating.time, 'text', text('')),
  showLoader(),
  read(appointment.id, ['Citas', key], {
    successProcess: [
      change('func_qksQVvNtfB39NkGrXTec8Y', rating.client, 'text', appointment.at('Usuario nombre')),
      formatTime(time.id, appointment.at('Time cita'), 'LLLL'),
      change('func_mRVGxi6uvJdZnZRTxU56xu', rating.time, 'text', time.value),
      hideLoader('func_ofBB77zobjAFGJ3cuXMUmn'),
    ],
    onNoData: [
      stopAsking('func_x4JzuPYK4Hd35bJSRPtUhZ'),
      hideLoader('func_6HZCsh26NiX3sM3NAQvNMy'),
      goBack(),
    ],
    errorProcess: [
      goBack(),
      ...fail('No se pudo cargar la cita que falta calificar. Podrás hacerlo más tarde.'),
    ],
  }),
];

const drawStars = optionalId((last: Binding) =>
  runProcess(processes.rateWithStars, { Actual: last, Contenedor: control(rating.stars) }),
);

/** Controls keep what the rating before left in them. */
export const startRating = [
  drawStars(constant({ name: '0' })),
  empty(rating.howItWent),
  change('func_31oRqSpkZW4VupB94c52NU', rating.comment, 'value', text('')),
];

const choose = (count: string, keepId?: StepId, drawId?: StepId) => [
  setPageValue(keepId, 'calificacion', text(count)),
  drawStars(drawId, thisControl),
];

/** What a press on each star runs. */
export const chooseStars = [
  choose('1', 'func_jhck6TktMnDXSrRT42Rswe', 'func_2ve58KDNciRGwmebMbtGYB'),
  choose('2', 'func_at8TB8LfzQd9jjqyBFM7JE', 'func_3pvFhNY6g9d1DBsRREBgig'),
  choose('3', 'func_hvydHgGHDBnmzDu4Y5BF9v', 'func_4FV5vww5g9tvePUtkXHnqc'),
  choose('4', undefined, 'func_6TNUQAmwWxcjATtEa9zrXt'),
  choose('5'),
];

const star = outputOf('func_mgzLi2G6tcfbEaveCWg9eA');

const drawStar = (id: StepId, glyph: string) => change(id, star.value, 'src.name', text(glyph));

const rateWithStars = processBody(processes.rateWithStars, [
  step(
    star.id,
    'iterateChildren',
    { parent: input('Contenedor'), tags: constant(['icon']) },
    {
      onIteration: [
        ifTrue(
          'func_4M8XYuXQNuyXRD2LPBnYbH',
          [star.at('name'), '<=', input('Actual', 'name')],
          [drawStar('func_jrtwwmH4hYdn3jK1nUpd6Y', 'star')],
          [drawStar('func_aU6Yh65dVUMyUSUUTpWwtz', 'star_border')],
          booleanResult,
        ),
        ifTrue(
          [star.at('name'), '==', input('Actual', 'name')],
          [change(star.value, 'isSelected', constant(true))],
          [change(star.value, 'isSelected', constant(false))],
        ),
      ],
    },
  ),
]);

const answers = recordOf({
  'Calificacion comentarios profesional': contentOf(rating.comment),
  'Calificacion profesional': pageValue('calificacion'),
  'Como estuvo la cita': contentOf(rating.howItWent),
});

const notSent = giveUp('No se pudo enviar la calificación. Revisa tu conexión e inténtalo de nuevo.');
const leaveWith = (message: string) => [...giveUp(message), goBack()];

const storeRating = saveTogether(
  'func_2mvUb9gf68zAbH9YkfMZfc',
  {
    writes: [write(['Citas', key], answers), erase([...pendingRatings, key])],
    onlyIf: [
      // Otherwise the three answers would make a new record in the place of a deleted one.
      holds(['Citas', key, 'Profesional id'], userId),
      // The page opens on each device of the professional. The first rating counts.
      holds(['Citas', key, 'Calificacion profesional'], constant(null)),
    ],
  },
  {
    sucessProcess: [
      allowAgain,
      askAgain,
      hideLoader('func_22eb1JrmpnCq3rYXiGReHS'),
      replaceAllWith('func_anhfJuYmKPjyPVySJPGNR1', pages.dashboard),
    ],
    onChanged: [
      stopAsking('func_iVZ8eix1RfCoBQ6BNMMcCX'),
      readAtOnce(['Citas', key], {
        successProcess: leaveWith('Esta cita ya está calificada.'),
        onNoData: leaveWith('Esta cita ya no existe.'),
        errorProcess: notSent,
      }),
    ],
    errorProcess: notSent,
  },
);

export const sendRating = [
  ifEmpty(
    'func_9bRtDP6bABjf1yjoFXqF2f',
    pageValue('calificacion'),
    [scrollTo(rating.stars), alert('func_8TH4Wa9YE3RfJQmYYPrT2N', 'Debes agregar una calificacion')],
    [
      ifEmpty(
        'func_6kTLEpkUaGwttt4Q8LGkqE',
        contentOf(rating.howItWent),
        [scrollTo(rating.howItWent), alert('func_fHmTSYc1MWRHSrnt1R7oUK', 'Comenta como estuvo la cita')],
        [once(showLoader('func_j32823t3c4aRRM9C2vmBhY'), storeRating)],
        booleanResult,
      ),
    ],
    booleanResult,
  ),
];

export const ratingProcesses = [checkPendingRating, rateWithStars];
