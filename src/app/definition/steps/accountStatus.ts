import { accountDeletionText, pages } from '../names';
import { processes } from '../processes';
import {
  computed,
  constant,
  databasePath,
  now,
  operator,
  ours,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type Step,
  step,
  text,
  userEmail,
  userId,
  userName,
  userPhone,
  write,
  writes,
} from '../records';
import { booleanResult, change, fail, hideLoader, partner, replaceAllWith, showLoader } from './common';
import { redirect } from './redirect';
import { supportDialog, supportNumberPath } from './support';

/**
 * What becomes of an account: waiting for approval, refused, about to be
 * deleted, kept after all. The status stands in the request, in the approved
 * record and in the member's own data.
 */

const isText = (value: ReturnType<typeof pageValue>, wanted: string) => ({
  a: value,
  b: text(wanted),
  operator: operator('=='),
});

// Waiting for approval

const request = outputOf('func_g4FC28iacCKe7AGiCmFkby');

const moveOnWhenApproved = step(
  request.id,
  'getDataDB',
  { isRealTime: constant(true), pathOnDb: databasePath('Solicitudes', userId) },
  {
    successProcess: [
      step(
        'func_a47petzGFPF8FXaVzDPYtU',
        'conditional',
        isText(request.at('Status'), 'activo'),
        // Ours: the stored data names this step but does not hold it.
        { successProcess: [redirect('func_qeivrKfgvcKUhR1ux4PtH1')] },
        booleanResult,
      ),
    ],
  },
);

const supportNumber = outputOf('func_dJagHcXfHLBMHP72FW1Qt2');

export const watchTheRequest = [
  moveOnWhenApproved,
  step(
    supportNumber.id,
    'getDataDB',
    { pathOnDb: supportNumberPath },
    { onEnd: [step(ours, 'setPageValue', { key: text('soporte'), value: supportNumber.value })] },
  ),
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
  step(
    watchedStatus.id,
    'getDataDB',
    { isRealTime: constant(true), pathOnDb: databasePath('Solicitudes', userId, 'Status') },
    {
      onEnd: [
        step(
          'func_92SGBfvRbb3nizMB2mdphT',
          'conditional',
          { a: watchedStatus.value, b: text('rechazada'), operator: text('==') },
          {
            successProcess: [
              step(
                'func_5VC9QbpBsPqDhSQRE86mCL',
                'setUserCustomData',
                { key: text('status'), value: text('rechazada') },
                { then: toStart, error: toStart },
              ),
            ],
          },
        ),
      ],
    },
  ),
]);

// About to be deleted

const statusIn = (collection: string, status: string) => ({
  updates: writes(write([collection, userId], recordOf({ Status: text(status) }))),
});

/** The request's status decides which page fits the account: nothing follows where it could not be written. */
const setStatus = (id: string, status: string, then: Step[]) =>
  step(id, 'setDataDB', statusIn('Solicitudes', status), {
    sucessProcess: then,
    errorProcess: fail('No se pudo guardar el cambio. Inténtalo de nuevo.'),
  });

/** Once it is written, the change is made: a copy that cannot be written holds up none of the rest. */
const copyStatus = (ids: { approved: string; member: string }, status: string, then: Step[]) =>
  step(ids.approved, 'setDataDB', statusIn('Solicitudes aprobadas', status), {
    onEnd: [
      step(
        ids.member,
        'setUserCustomData',
        { key: text('status'), value: text(status) },
        { then, error: then, notLoggedIn: [hideLoader(), replaceAllWith(ours, pages.landing)] },
      ),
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
  // Ours: the index is mended by its next run; the professional goes on either way.
  error: [redirect('func_rHVrD6xpKWSb8GCyz2owx8')],
  // The stored label is that of its two siblings.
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
        step(
          'func_7TPVTPYZ83Deutsi98tgw4',
          'setDataDB',
          { updates: writes(write(['Solicitudes de eliminacion de cuentas', userId], deletionRequest)) },
          {
            // Ours: the stored data names the first step but does not hold it.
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
  step(
    'func_9btL84kkph6Ukw6RnQDrBH',
    'confirmationAlert',
    {
      title: text('Solicitar eliminar cuenta'),
      subtitle: text('Quieres solicitar eliminar tu cuenta y tus datos de la app?'),
      acceptText: text('Si, por favor'),
      cancelText: text('No, gracias'),
    },
    { onAccept: [runProcess('func_7zfbTmq9v6AF3jYwZUp41f', processes.askForDeletion)] },
  ),
];

const openRequest = outputOf('func_8K669Bmu3CT87SFwmTDU3B');
const lastDay = outputOf('func_ws5vtfsbVkWMSyDNpw9W5V');
const deadlineLine = outputOf('func_hMgPHJ5VXrw6kzHRKeUFbc');

export const showTheDeadline = [
  step(
    openRequest.id,
    'getDataDB',
    { pathOnDb: databasePath('Solicitudes de eliminacion de cuentas', userId) },
    {
      onEnd: [
        runProcess('func_55aAo1AZLF8SofBe7yk8XQ', processes.timeLeftToWithdraw, {
          timeEliminar: openRequest.at('timeEliminar'),
          timeSolicitud: openRequest.at('timeSolicitud'),
        }),
      ],
    },
  ),
];

const timeLeft = processBody(processes.timeLeftToWithdraw, [
  // Ours: the stored data names this step but does not hold it.
  step(lastDay.id, 'globalFormatter', {
    originData: pageValue('timeEliminar'),
    originType: text('date'),
    originTypeDetail: text('x'),
    targetType: text('date'),
    targetTypeDetail: text('D [de] MMMM [de] YYYY'),
    locale: text('spanish'),
  }),
  step(
    ours,
    'isUndefined',
    { valueToTest: pageValue('timeEliminar') },
    {
      successProcess: [change(ours, accountDeletionText, 'text', text('Tu cuenta está por eliminarse.'))],
      errorProcess: [
        change(
          'func_faWerCDFREzyYyVvuBWcaB',
          accountDeletionText,
          'text',
          computed(
            step(deadlineLine.id, 'concat', {
              value1: text('Tienes hasta el día '),
              value2: lastDay.value,
              value3: text(
                ' para cancelar tu solicitud de eliminación de cuenta, después de eso no se podrá recuperar.',
              ),
            }),
            result('func_v1JEgCpDCs9F5YsLyTMdTW', deadlineLine.value),
          ),
        ),
      ],
    },
  ),
]);

// Kept after all

// Ours: the stored data names this step but does not hold it.
const accountIsBack = [
  runProcess(
    'func_x7qhDLqXRmnBJ79QHhQpfU',
    processes.updateIndex,
    { id: userId },
    { Exito: [redirect()], Error: [redirect()] },
  ),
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
      step(
        'func_eCs3ZX1v8gjBesvJKw6nwj',
        'deleteDataDB',
        { updates: databasePath('Solicitudes de eliminacion de cuentas', userId) },
        {
          sucessProcess: [tellAdministrators],
          errorProcess: fail('No se pudo cancelar la solicitud. Inténtalo de nuevo.'),
        },
      ),
    ]),
  ]),
];

const currentStatus = outputOf('func_qZgjB2osdff9mNeM4tzjqi');

/** Only an account that is about to be deleted comes back; a waiting or refused one doesn't approve itself. */
const withdrawBody = processBody(processes.withdrawDeletion, [
  showLoader(),
  // Ours: the stored data names this step but does not hold it.
  step(
    currentStatus.id,
    'getDataDB',
    { pathOnDb: databasePath('Solicitudes', userId, 'Status') },
    {
      successProcess: [
        step(
          ours,
          'switch',
          {
            value: currentStatus.value,
            case: recordOf({ eliminar: text('eliminar'), activo: text('activo') }),
          },
          {
            eliminar: withdrawRequest,
            // The last try was interrupted: without the rest, the account would still be deleted.
            activo: withdrawRequest,
            onDefault: [redirect()],
          },
        ),
      ],
      onNoData: [redirect()],
      errorProcess: fail('No se pudo cancelar la solicitud. Revisa tu conexión e inténtalo de nuevo.'),
    },
  ),
]);

export const withdrawDeletion = [
  step(
    'func_n7jUEm7ZuxiP67Fqq8Lw7U',
    'confirmationAlert',
    {
      title: text('Cancelar solicitud'),
      subtitle: text('Quieres cancelar tu solicitud de eliminación de cuenta?'),
      acceptText: text('Si, por favor'),
      cancelText: text('No, gracias'),
    },
    { onAccept: [runProcess('func_f2yAtSTfGvHbEjXvG1mjg7', processes.withdrawDeletion)] },
  ),
];

export const accountStatusProcesses = [
  evaluateSuspension,
  askForDeletionBody,
  timeLeft,
  withdrawBody,
  processBody(processes.requestApproved, [replaceAllWith('func_kLmHPt9CkYvvjowEHLvLpn', pages.underReview)]),
];

export const unusedAccountSteps = [
  step(
    'func_hKTf2XBYYmFv9aFq6oexWN',
    'setUserCustomData',
    { key: text('status'), value: text('pendiente') },
    { then: [replaceAllWith('func_pKA7GATynnzhPQt1mJyeUR', pages.underReview)] },
  ),
];
