import { startBlocks } from '../../controlNames/account';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  constant,
  databasePath,
  input,
  optionalId,
  outputOf,
  processBody,
  remembered,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import {
  alert,
  byValue,
  change,
  hideLoader,
  ifEmpty,
  ifTrue,
  offerRetry,
  replaceAllWith,
  setPageValue,
  showLoader,
  whenProfileLoaded,
} from '../shared/common';
import { keepInMember, read, readAtOnce } from '../shared/database';
import { ifFirst, remember } from '../shared/memory';
import { leaveSearchIndex, updateSearchIndex } from '../shared/searchIndex';
import { catchUp } from './catchUp';
import { completeMember } from './completeMember';
import { fillUserBlock } from './userBlock';

/**
 * Which page fits the account. Sign-in, sign-up, the start page, an approval and
 * a withdrawn deletion all end here. The loader stays up until the page stands.
 */

export const redirect = optionalId(() => runProcess(processes.redirectUser));

const toldOfRefusal = 'avisadoSinNotificaciones';

const askOnPhone = step('func_5mVZA6cWsxQgogYKR6a6V1', 'pushNotificationRequestPermission', undefined, {
  error: [
    // The phone keeps the refusal, and would have it told at every start.
    step(
      'getDataLocal',
      { pathOnLS: databasePath(toldOfRefusal) },
      {
        onNoData: [
          step('setDataDbLocalDirect', { path: text(toldOfRefusal), data: constant(true) }),
          alert('func_9FG4wM9QPgcezbGvzkvxmv', 'No hay permisos', 'Notificaciones'),
        ],
      },
    ),
  ],
});

/** Only from then on does the device get messages. An applicant needs it too, to hear of the approval. */
export const askForPushPermission = ifFirst(memory.askedForPush, [
  step('basedOnCurrentOs', undefined, {
    onIos: [askOnPhone],
    onAndroid: [askOnPhone],
    // Most browsers get no messages, and people there needn't hear of it.
    onWeb: [step('pushNotificationRequestPermission')],
  }),
]);

/** What an approved professional's phone needs once, until the next sign-out. */
const prepareForWork = ifFirst(memory.preparedForWork, [
  whenProfileLoaded([fillUserBlock(), completeMember, askForPushPermission]),
]);

const startPageOffersRetry = (isOffered: boolean) => [
  change(startBlocks.atWork, 'isHidden', constant(isOffered)),
  change(startBlocks.retry, 'isHidden', constant(!isOffered)),
];

/**
 * The page that was open may not fit the account any more. So the start page stands
 * behind the dialog, with its own way to try again for whoever closes that.
 */
const offerToTryAgain: Step[] = [
  replaceAllWith(pages.start, { waitsForRetry: constant(true) }),
  hideLoader(),
  ...startPageOffersRetry(true),
  offerRetry('No pudimos consultar tu cuenta. Revisa tu conexión e inténtalo de nuevo.', [redirect()]),
];

/** Once: the search index may answer when the person has long been signed out. */
const signOutRefused = ifEmpty(input('despedido'), [
  setPageValue('despedido', constant(true)),
  step('logout', undefined, {
    successProcess: [
      replaceAllWith('func_d6Stc1LvR251wRVW91UxCt', pages.landing),
      hideLoader(),
      alert(
        'Tu cuenta no está aprobada. Si tienes dudas, ponte en contacto con soporte.',
        'Cuenta no aprobada',
      ),
    ],
    errorProcess: offerToTryAgain,
  }),
]);

/** Nobody can leave the clients' search once signed out. The write comes last, since steps after it wait for it. */
const leaveSearchAndSignOut = [
  leaveSearchIndex([signOutRefused]),
  keepInMember('func_5VC9QbpBsPqDhSQRE86mCL', 'status', text('rechazada'), { onWaiting: [] }),
];

/** The hours may come late, and the approval may have been taken back meanwhile. */
const ifStillApproved = (then: Step[]) => [
  ifTrue([remembered(memory.accountStatus), '==', text('activo')], then),
];

const openWorkplace = read(['Horarios', userId, 'Horarios'], {
  successProcess: ifStillApproved([
    replaceAllWith('func_49AMigKNgAB9Z7o5wbeT1n', pages.dashboard),
    hideLoader(),
    prepareForWork,
  ]),
  onNoData: ifStillApproved([
    replaceAllWith('func_bYju8huwKtExYT7ki2yrEj', pages.firstHours),
    hideLoader(),
    prepareForWork,
  ]),
  errorProcess: ifStillApproved(offerToTryAgain),
});

const openWaitingPage = [replaceAllWith('func_314EgS7Q4b1VeatfvrRwJe', pages.underReview), hideLoader()];

const status = outputOf('func_pY1RPNQJscaWfc5EBgR9zA');
const openPageForStatus = byValue(status.value, {
  pendiente: openWaitingPage,
  eliminar: [replaceAllWith('func_eUDYvggq1HLXjjX5R7UzYZ', pages.accountDeletion), hideLoader()],
  rechazada: leaveSearchAndSignOut,
  activo: [openWorkplace],
  // Nobody who has a status may apply again. On the waiting page is the way to the support.
  onDefault: openWaitingPage,
});

/** Before the page opens, since the status may change again until then. */
const noteStatus = remember(memory.accountStatus, status.value, {
  // Clients find whoever is approved, and nobody else. The index may answer the removal after the next approval.
  onChanged: [
    ifTrue(
      [status.value, '==', text('activo')],
      [updateSearchIndex()],
      [leaveSearchIndex(ifStillApproved([updateSearchIndex()]))],
    ),
  ],
});

/** In a new session, and after each change of the status. What is to be caught up on may wait for the profile. */
const followUp = [
  ifFirst(memory.statusWatched, [runProcess('func_6i5FZ2UeyvMmgogArTiMd3', processes.evaluateSuspension)]),
  catchUp(status.value),
];

export const redirectProcesses = [
  processBody(processes.redirectUser, [
    showLoader(),
    ...startPageOffersRetry(false),
    read(status.id, ['Solicitudes', userId, 'Status'], {
      successProcess: [
        ifTrue([status.value, '!=', text('rechazada')], [noteStatus]),
        openPageForStatus,
        // Whoever was refused is signed out by now.
        ifTrue([status.value, '!=', text('rechazada')], followUp),
      ],
      onNoData: [
        noteStatus,
        replaceAllWith('func_5B7WgHdNr6vAQ7QkcTmLBD', pages.registration),
        hideLoader(),
        ...followUp,
      ],
      errorProcess: offerToTryAgain,
    }),
  ]),
  processBody(processes.redirectUser2, [runProcess('func_vZhSLobmuqPkztMo6ja72x', processes.redirectUser)]),
];

/**
 * For the pages that a tapped message opens: whoever may not see them yet gets the page that fits.
 * `again` runs the message's process anew.
 */
export const ifApproved = (statusId: StepId, again: Step, then: Step[]) => {
  const status = outputOf(statusId);
  return readAtOnce(status.id, ['Solicitudes', userId, 'Status'], {
    successProcess: [ifTrue([status.value, '==', text('activo')], then, [redirect()])],
    onNoData: [redirect()],
    errorProcess: [
      offerRetry('No pudimos abrir la notificación. Revisa tu conexión e inténtalo de nuevo.', [again]),
    ],
  });
};
