import { noReceipt, recharge } from '../../controlNames/wallet';
import { processes } from '../../processes';
import {
  answer,
  computed,
  constant,
  contentOf,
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
  userId,
  userName,
  userPhone,
} from '../../vocabulary';
import {
  alert,
  change,
  empty,
  fail,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  partner,
  say,
  sayInMiddle,
  showLoader,
  toast,
} from '../shared/common';
import { save } from '../shared/database';
import { join, joined } from '../shared/values';
import { backToWallet } from './recharge';

/** "Enviar Pago": each check stops at its message, so that one press shows one message. */

const offer = pageValue('Detalle_Suscripcion');

// The checks

/** The ids of one way through the last two checks. */
interface LastChecks {
  number: StepId;
  noNumber: StepId;
  receipt: StepId;
  noReceipt: StepId;
  passed: StepId;
}

const checkNumberAndReceipt = (ids: LastChecks) =>
  ifEmpty(
    ids.number,
    pageValue('N_Operacion'),
    [sayInMiddle(ids.noNumber, 'Indique el numero de operación del comprobante.')],
    [
      ifTrue(
        ids.receipt,
        [text(noReceipt.fileName), text('=='), pageValue('Comprobante', 'fileName')],
        [sayInMiddle(ids.noReceipt, 'Adjunte comprobante de pago.')],
        [answer(ids.passed, 'Success')],
      ),
    ],
  );

const checkRecharge = processBody(processes.checkRecharge, [
  step(
    'func_hWWRsXFXG2NE83f3B4dZCw',
    'switch',
    {
      case: recordOf({ Recarga: text('Porcentaje'), Suscripcion: text('Suscripcion') }),
      value: pageValue('Tipo_Recarga'),
    },
    {
      Recarga: [
        ifEmpty(
          'func_gN5SjBjfRu9LRRmLcRfmFo',
          pageValue('Monto_a_Recargar'),
          [say('func_piJQrHjebvyzYhFzYStC8F', 'Seleccione una opción a recargar.')],
          [
            checkNumberAndReceipt({
              number: 'func_241bfXZfGsa7FpbgTt1bL8',
              noNumber: 'func_2FnfhBSdzAUi5BXZ1XZ8vo',
              receipt: 'func_ehqF6N7FzFj6DxiYV7R2zM',
              noReceipt: 'func_nBB6jT2Pb8vccVMxo3RYc2',
              passed: 'func_h7LAvZhPEn7ZiUT3fypkPM',
            }),
          ],
        ),
      ],
      Suscripcion: [
        ifEmpty(
          'func_rVM5EMq81S6tg7xbQ67Gxm',
          offer,
          [sayInMiddle('func_cNjTCqKp2teNzkZC2Fx6qE', 'Seleccione un tipo de suscripción.')],
          [
            checkNumberAndReceipt({
              number: 'func_23VRcNmecjTNcgNfq1z2r5',
              noNumber: 'func_nU154Pt96tM3vY6MhLgj4S',
              receipt: 'func_1zybYJCWh2pDWkkE68H4BZ',
              noReceipt: 'func_jWF3E1NNB6Qt1BqLcRps1J',
              passed: 'func_ibENdVdpWECuomhnatigsf',
            }),
          ],
        ),
      ],
      onDefault: [alert('No encontramos tu modalidad de pago. Contacta a soporte.')],
    },
  ),
]);

// The request

const notSent = fail('No se pudo enviar la recarga. Revisa tu conexión e inténtalo de nuevo.');

/**
 * A request that seems lost may still arrive. The next attempt, or a quick second press, then replaces it
 * under the same key, and only the latest attempt is finished: the administrators hear of it once.
 */
const key = outputOf('func_rechargeKey');
const attempt = outputOf('func_rechargeAttempt');
const form = recharge.receiptNumber;

const beginAttempt = [
  ifEmpty(contentOf(form, 'key'), [change(form, 'key', { source: 'uuidv1' })]),
  join(key.id, [contentOf(form, 'key')]),
  step(attempt.id, 'uuidV1'),
  change(form, 'attempt', attempt.value),
];

const receipt = outputOf('func_1BbPdZD18iTWhey2Ld7KR1');

const request = recordOf({
  App: text('Repartidor'),
  Comprobante: receipt.value,
  Detalle_Suscripcion: offer,
  Duracion: computed(
    ifEmpty(
      'func_j4iMbLsQVz5MEjBk7H16jG',
      offer,
      [result(text('0'))],
      [result(pageValue('Detalle_Suscripcion', 'Duracion'))],
    ),
  ),
  Fecha: now,
  ID_Usuario: userId,
  ID_Usuario_Status: joined(
    'func_mN3Cqjtp59C8dvGq1ipwgZ',
    [userId, text('Pendiente')],
    'func_edDKViByZF1qLvpcJgnuFh',
  ),
  Nombre: userName,
  Saldo_Enviado: pageValue('Detalle_Suscripcion', 'Costo'),
  Status: text('Pendiente'),
  Telefono_Conductor: userPhone,
  Tipo_: pageValue('Tipo_Recarga'),
});

const finish: Step[] = [
  empty('func_f3HYjR7CkqBV2mzh1XJeKk', form),
  empty('func_pXs4Sya3ZDLf87zJNMyZHM', form, 'key'),
  change('func_gaCH3JivyN22kR9vrf4vwP', recharge.receipt, 'src', constant(noReceipt)),
  step('func_f6HsWLCYr5Bu7T328EHRtQ', 'sendPush', {
    title: text('Notificación:'),
    body: text('Hay una nueva solicitud de recarga'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'newRecharge'),
  }),
  hideLoader('func_mrro7ggVNPuxRe3bxxocmw'),
  toast('func_wvsCQUVQYdkLVXa9Z4Vyxi', 'Recarga enviada. Te avisaremos cuando esté aprobada.'),
  answer('func_tgY7CxnU8X5RmDwMXpr7PH', 'Success'),
];

const saveRecharge = processBody(processes.saveRecharge, [
  runProcess(
    'func_dYAXaAzND8T9hzSY5jVLhJ',
    processes.checkRecharge,
    {
      Comprobante: pageValue('Comprobante'),
      Detalle_Suscripcion: offer,
      Monto_a_Recargar: pageValue('Detalle_Suscripcion', 'Costo'),
      N_Operacion: pageValue('N_Operaion'),
      Tipo_Recarga: pageValue('Tipo_Recarga'),
    },
    {
      Success: [
        showLoader('func_dCZgghhWduT2KTW6DVHSPJ'),
        ...beginAttempt,
        step(
          receipt.id,
          'uploadFile',
          { uri: pageValue('Comprobante') },
          {
            successProcess: [
              save('func_h4EoZJmJfwEpQK32vpYWFw', ['Solicitud_Wallet', key.value], request, {
                sucessProcess: [ifTrue([contentOf(form, 'attempt'), '==', attempt.value], finish)],
                errorProcess: notSent,
              }),
            ],
            errorProcess: notSent,
          },
        ),
      ],
    },
  ),
]);

export const sendRecharge = [
  runProcess(
    'func_cuzydes9kmykfUmCLccKMr',
    processes.saveRecharge,
    {
      Comprobante: contentOf(recharge.receipt, 'src'),
      Detalle_Suscripcion: offer,
      Monto_Recarga: pageValue('Detalle_Suscripcion', 'Costo'),
      N_Operaion: contentOf(recharge.receiptNumber),
      Tipo_Recarga: pageValue('Tipo_Rega'),
    },
    // After a late answer the professional may be elsewhere already. What is open there stays.
    { Success: [ifFilled(offer, backToWallet)] },
  ),
];

export const sendRechargeProcesses = [checkRecharge, saveRecharge];
