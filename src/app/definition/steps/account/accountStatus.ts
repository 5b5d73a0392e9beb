import { accountDeletionText } from '../../controlNames/account';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  computed,
  constant,
  erase,
  input,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  remembered,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userEmail,
  userId,
  userName,
  userPhone,
  type Write,
  write,
} from '../../vocabulary';
import {
  alert,
  allowAgain,
  ask,
  booleanResult,
  change,
  giveUp,
  ifEmpty,
  ifFilled,
  ifProfileLoaded,
  ifTrue,
  once,
  replaceAllWith,
  say,
  setPageValue,
  showLoader,
} from '../shared/common';
import { follow, holds, read, readHoweverLate, saveTogether } from '../shared/database';
import { owing } from '../shared/followUps';
import { inOwnRecords } from '../shared/ownRecords';
import { contactSupport, supportDialog, supportNumberPath } from '../shared/support';
import { formatTime, joined } from '../shared/values';
import { announceWithdrawal } from './catchUp';
import { askForPushPermission, redirect } from './redirect';

/**
 * What becomes of an account: waiting for approval, refused, about to be
 * deleted, kept after all. The status stands in the request, in the approved
 * record and in the member's own data.
 */

// Waiting for approval

const request = outputOf('func_g4FC28iacCKe7AGiCmFkby');

const moveOnWhenApproved = follow(request.id, ['Solicitudes', userId], {
  successProcess: [
    ifTrue(
      'func_a47petzGFPF8FXaVzDPYtU',
      [request.at('Status'), '==', text('activo')],
      [redirect('func_qeivrKfgvcKUhR1ux4PtH1')],
      undefined,
      booleanResult,
    ),
  ],
});

const supportNumber = outputOf('func_dJagHcXfHLBMHP72FW1Qt2');

export const watchTheRequest = [
  moveOnWhenApproved,
  read(supportNumber.id, supportNumberPath, { onEnd: [setPageValue('soporte', supportNumber.value)] }),
  askForPushPermission,
];

/** "¡Contáctanos!" on the waiting page, whose own read of the number may have failed. */
export const contactWhileWaiting = [
  ifEmpty(pageValue('soporte'), contactSupport('func_supportNumberAgain'), [
    supportDialog(pageValue('soporte'), { call: 'func_fqGRyQPtogWcCPQPr78Tvj' }),
  ]),
];

// Changed while the app is open, by an administrator or on another device

const watchedStatus = outputOf('func_dA7e9tn1gT12zCHSeReaiw');

const openFittingPage = [
  ifTrue(
    'func_92SGBfvRbb3nizMB2mdphT',
    [watchedStatus.value, '!=', remembered(memory.accountStatus)],
    [redirect()],
  ),
];

/** Until the sign-out: whichever page is open gives way to the one that fits, as at a start. */
const evaluateSuspension = processBody(processes.evaluateSuspension, [
  read(
    watchedStatus.id,
    { path: ['Solicitudes', userId, 'Status'], untilSignOut: constant(true) },
    { successProcess: openFittingPage, onNoData: openFittingPage },
  ),
]);

// About to be deleted

interface StatusChange {
  from: string;
  to: string;
  /** What becomes of the deletion request. */
  request: Write;
  followUps?: Record<string, Binding>;
}

/** One write, or the administrators would delete an account whose owner works on. The page that fits opens by itself. */
const changeStatus = (
  id: StepId,
  { from, to, request, followUps }: StatusChange,
  outcomes: { then: Step[]; failure: string },
) =>
  saveTogether(
    id,
    {
      writes: [...inOwnRecords(recordOf({ Status: text(to) })), request],
      member: recordOf({ customData: recordOf({ status: text(to), ...followUps }) }),
      // A waiting or refused account doesn't approve itself.
      onlyIf: [holds(['Solicitudes', userId, 'Status'], text(from))],
    },
    {
      sucessProcess: [allowAgain, ...outcomes.then],
      errorProcess: giveUp(outcomes.failure),
      onChanged: [...giveUp('El estado de tu cuenta cambió mientras tanto.'), redirect()],
    },
  );

const deletionRequestPath = ['Solicitudes de eliminacion de cuentas', userId];

const inThirtyDays = outputOf('func_iCEGLDTEGDQ5HRpHnes3ku');
const deletionRequest = recordOf({
  App: text('Rizivivevevuv'),
  Nombre: userName,
  email: userEmail,
  status: text('eliminar'),
  telefono: userPhone,
  timeEliminar: computed(
    step(inThirtyDays.id, 'arithmetic', { a: now, b: text('2592000000'), operator: text('+') }),
    result('func_jqvYS24Mgf5tryCc5MWxbv', inThirtyDays.value),
  ),
  timeSolicitud: now,
  user_id: userId,
});

const deletionNotStored = 'No se pudo guardar la solicitud. Inténtalo de nuevo.';

const storeDeletion = changeStatus(
  'func_3fsp7QGpfd9wAmB6iYsK9T',
  { from: 'activo', to: 'eliminar', request: write(deletionRequestPath, deletionRequest) },
  { then: [say('Solicitud de eliminación enviada')], failure: deletionNotStored },
);

const askForDeletionBody = processBody(processes.askForDeletion, [
  // Without the profile the request would name nobody.
  ifProfileLoaded(
    [once(showLoader('func_jM3zxY1b3eMuxGQC5FFGjP'), storeDeletion)],
    [alert(deletionNotStored)],
  ),
]);

/** "Eliminar cuenta" in the side menu. */
export const askForDeletion = [
  ask(
    'func_9btL84kkph6Ukw6RnQDrBH',
    {
      title: 'Solicitar eliminar cuenta',
      subtitle: 'Quieres solicitar eliminar tu cuenta y tus datos de la app?',
      accept: 'Si, por favor',
      cancel: 'No, gracias',
    },
    [runProcess('func_7zfbTmq9v6AF3jYwZUp41f', processes.askForDeletion)],
  ),
];

const openRequest = outputOf('func_8K669Bmu3CT87SFwmTDU3B');
const lastDay = outputOf('func_ws5vtfsbVkWMSyDNpw9W5V');
const deadlineLine = outputOf('func_hMgPHJ5VXrw6kzHRKeUFbc');

export const showTheDeadline = [
  change(accountDeletionText, 'text', text('Tu cuenta está por eliminarse.')),
  readHoweverLate(openRequest.id, deletionRequestPath, {
    onEnd: [
      runProcess('func_55aAo1AZLF8SofBe7yk8XQ', processes.timeLeftToWithdraw, {
        timeEliminar: openRequest.at('timeEliminar'),
        timeSolicitud: openRequest.at('timeSolicitud'),
      }),
    ],
  }),
];

const timeLeft = processBody(processes.timeLeftToWithdraw, [
  formatTime(lastDay.id, input('timeEliminar'), 'D [de] MMMM [de] YYYY'),
  ifFilled(lastDay.value, [
    change(
      'func_faWerCDFREzyYyVvuBWcaB',
      accountDeletionText,
      'text',
      joined(
        deadlineLine.id,
        [
          text('Tienes hasta el día '),
          lastDay.value,
          text(' para cancelar tu solicitud de eliminación de cuenta, después de eso no se podrá recuperar.'),
        ],
        'func_v1JEgCpDCs9F5YsLyTMdTW',
      ),
    ),
  ]),
]);

// Kept after all

const storeWithdrawal = changeStatus(
  'func_jx1iJnaT526G7f7s9EeD72',
  {
    from: 'eliminar',
    to: 'activo',
    request: erase(deletionRequestPath),
    followUps: owing('withdrawalNotice'),
  },
  {
    then: [announceWithdrawal],
    failure: 'No se pudo cancelar la solicitud. Inténtalo de nuevo.',
  },
);

const withdrawBody = processBody(processes.withdrawDeletion, [
  once(showLoader('func_qZgjB2osdff9mNeM4tzjqi'), storeWithdrawal),
]);

export const withdrawDeletion = [
  ask(
    'func_n7jUEm7ZuxiP67Fqq8Lw7U',
    {
      title: 'Cancelar solicitud',
      subtitle: 'Quieres cancelar tu solicitud de eliminación de cuenta?',
      accept: 'Si, por favor',
      cancel: 'No, gracias',
    },
    [runProcess('func_f2yAtSTfGvHbEjXvG1mjg7', processes.withdrawDeletion)],
  ),
];

export const accountStatusProcesses = [
  evaluateSuspension,
  askForDeletionBody,
  timeLeft,
  withdrawBody,
  // The page of those who wait sees the approval, and moves on by itself.
  processBody(processes.requestApproved, [replaceAllWith('func_kLmHPt9CkYvvjowEHLvLpn', pages.underReview)]),
];
