import { accountDeletionText } from '../../controlNames/account';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  computed,
  constant,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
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
} from '../../vocabulary';
import {
  ask,
  booleanResult,
  byValue,
  change,
  fail,
  hideLoader,
  ifEmpty,
  ifTrue,
  partner,
  replaceAllWith,
  setPageValue,
  showLoader,
} from '../shared/common';
import { follow, keepInMember, read, remove, save } from '../shared/database';
import { updateSearchIndex } from '../shared/searchIndex';
import { supportDialog, supportNumberPath } from '../shared/support';
import { formatTime, joined } from '../shared/values';
import { redirect } from './redirect';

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
  runProcess('func_6i5FZ2UeyvMmgogArTiMd3', processes.evaluateSuspension),
];

/** "¡Contáctanos!" on the waiting page. */
export const contactWhileWaiting = [
  supportDialog(pageValue('soporte'), { call: 'func_fqGRyQPtogWcCPQPr78Tvj' }),
];

// Refused

const watchedStatus = outputOf('func_dA7e9tn1gT12zCHSeReaiw');
/** The start page's own check then signs the person out and says why. */
const toStart = [replaceAllWith('func_mqwvQUZmdVfmaWiDweSZT8', pages.start)];

const evaluateSuspension = processBody(processes.evaluateSuspension, [
  follow(watchedStatus.id, ['Solicitudes', userId, 'Status'], {
    onEnd: [
      ifTrue(
        'func_92SGBfvRbb3nizMB2mdphT',
        [watchedStatus.value, text('=='), text('rechazada')],
        [
          keepInMember('func_5VC9QbpBsPqDhSQRE86mCL', 'status', text('rechazada'), {
            then: toStart,
            error: toStart,
          }),
        ],
      ),
    ],
  }),
]);

// About to be deleted

/** The request's status decides which page fits the account: nothing follows where it could not be written. */
const setStatus = (id: StepId, status: string, then: Step[]) =>
  save(id, ['Solicitudes', userId], recordOf({ Status: text(status) }), {
    sucessProcess: then,
    errorProcess: fail('No se pudo guardar el cambio. Inténtalo de nuevo.'),
  });

/** Once it is written, the change is made: a copy that cannot be written holds up none of the rest. */
const copyStatus = (ids: { approved: StepId; member: StepId }, status: string, then: Step[]) =>
  save(ids.approved, ['Solicitudes aprobadas', userId], recordOf({ Status: text(status) }), {
    onEnd: [
      keepInMember(ids.member, 'status', text(status), {
        then,
        error: then,
        notLoggedIn: [hideLoader(), replaceAllWith(pages.landing)],
      }),
    ],
  });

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

const removedFromIndex = runProcess('func_gmPjz93T92BVZQfGSYbCMX', processes.removeFromIndex, undefined, {
  // The index is mended by its next run; the professional goes on either way.
  error: [redirect('func_rHVrD6xpKWSb8GCyz2owx8')],
  // It is labelled like the process that it leads to.
  success: [
    {
      ...runProcess('func_d6r3ruN8D92mFfr74U5WhZ', processes.redirectUser2),
      name: processes.redirectUser.name,
    },
  ],
});

const askForDeletionBody = processBody(processes.askForDeletion, [
  showLoader('func_jM3zxY1b3eMuxGQC5FFGjP'),
  setStatus('func_3fsp7QGpfd9wAmB6iYsK9T', 'eliminar', [
    copyStatus(
      { approved: 'func_cWj6c1j2TpYPwnzJ4DRepf', member: 'func_izVjL3GTw2JcCaLprfyamP' },
      'eliminar',
      [
        save(
          'func_7TPVTPYZ83Deutsi98tgw4',
          ['Solicitudes de eliminacion de cuentas', userId],
          deletionRequest,
          {
            sucessProcess: [hideLoader('func_pkV56WEoryJ2zDG6UfrbqS'), removedFromIndex],
            errorProcess: fail('No se pudo guardar la solicitud. Inténtalo de nuevo.'),
          },
        ),
      ],
    ),
  ]),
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
  read(openRequest.id, ['Solicitudes de eliminacion de cuentas', userId], {
    onEnd: [
      runProcess('func_55aAo1AZLF8SofBe7yk8XQ', processes.timeLeftToWithdraw, {
        timeEliminar: openRequest.at('timeEliminar'),
        timeSolicitud: openRequest.at('timeSolicitud'),
      }),
    ],
  }),
];

const timeLeft = processBody(processes.timeLeftToWithdraw, [
  formatTime(lastDay.id, pageValue('timeEliminar'), 'D [de] MMMM [de] YYYY'),
  ifEmpty(
    pageValue('timeEliminar'),
    [change(accountDeletionText, 'text', text('Tu cuenta está por eliminarse.'))],
    [
      change(
        'func_faWerCDFREzyYyVvuBWcaB',
        accountDeletionText,
        'text',
        joined(
          deadlineLine.id,
          [
            text('Tienes hasta el día '),
            lastDay.value,
            text(
              ' para cancelar tu solicitud de eliminación de cuenta, después de eso no se podrá recuperar.',
            ),
          ],
          'func_v1JEgCpDCs9F5YsLyTMdTW',
        ),
      ),
    ],
  ),
]);

// Kept after all

const accountIsBack = [
  updateSearchIndex('func_x7qhDLqXRmnBJ79QHhQpfU', { done: [redirect()], failed: [redirect()] }),
];

const tellAdministrators = step(
  'func_bMLFqRrTL2SMVx6DzsP7zq',
  'sendPush',
  {
    androidVisibility: text('public'),
    body: text('Un prestador de servicio cancelo su solicitud de eliminación'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'deletionWithdrawn'),
    title: text('Se cancelo una solicitud'),
    vibrate: constant(true),
  },
  // The account is back already: a notice that could not be sent changes nothing.
  { onSuccess: accountIsBack, onError: accountIsBack },
);

const withdrawRequest = [
  setStatus('func_jx1iJnaT526G7f7s9EeD72', 'activo', [
    copyStatus({ approved: 'func_2PKP9tk5uGN7FfA7yaEAgC', member: 'func_6pdVJpN1ge2JDVTiTnh5z1' }, 'activo', [
      remove('func_eCs3ZX1v8gjBesvJKw6nwj', ['Solicitudes de eliminacion de cuentas', userId], {
        sucessProcess: [tellAdministrators],
        errorProcess: fail('No se pudo cancelar la solicitud. Inténtalo de nuevo.'),
      }),
    ]),
  ]),
];

const currentStatus = outputOf('func_qZgjB2osdff9mNeM4tzjqi');

/** Only an account that is about to be deleted comes back; a waiting or refused one doesn't approve itself. */
const withdrawBody = processBody(processes.withdrawDeletion, [
  showLoader(),
  read(currentStatus.id, ['Solicitudes', userId, 'Status'], {
    successProcess: [
      byValue(currentStatus.value, {
        eliminar: withdrawRequest,
        // The last try was interrupted: without the rest, the account would still be deleted.
        activo: withdrawRequest,
        onDefault: [redirect()],
      }),
    ],
    onNoData: [redirect()],
    errorProcess: fail('No se pudo cancelar la solicitud. Revisa tu conexión e inténtalo de nuevo.'),
  }),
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
  processBody(processes.requestApproved, [replaceAllWith('func_kLmHPt9CkYvvjowEHLvLpn', pages.underReview)]),
];
