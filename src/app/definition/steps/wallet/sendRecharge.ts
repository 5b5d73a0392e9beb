/*
 * Checks the recharge form, uploads the receipt and stores the request as pending. Control passes
 * from `sendRecharge` to `saveRecharge`, which runs `checkRecharge` and goes on only after its
 * `Success`. Then come the upload, a new key and the write, in this order, since each needs the
 * result of the one before. The slot `memory.sendingRecharge` bars a second sending meanwhile, so
 * every end of a sending has to forget it. Only a stored request answers `Success`, and that leads
 * back to the wallet.
 */
import { noReceipt, recharge } from '../../controlNames/wallet';
import { memory } from '../../memory';
import { processes } from '../../processes';
import {
  answer,
  computed,
  constant,
  contentOf,
  input,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  remembered,
  result,
  runProcess,
  type StepId,
  step,
  text,
  userData,
  userId,
  userName,
  userPhone,
  write,
} from '../../vocabulary';
import { announceRecharge } from '../account/catchUp';
import {
  alert,
  change,
  empty,
  fail,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifNumber,
  ifProfileLoaded,
  ifTrue,
  reload,
  say,
  sayInMiddle,
  scrollTo,
  showLoader,
  toast,
} from '../shared/common';
import { holds, saveTogether } from '../shared/database';
import { owing } from '../shared/followUps';
import { forget, ifFirst } from '../shared/memory';
import { forgetWaitingPicture } from '../shared/photo';
import { joined, trimmed } from '../shared/values';
import { backToWallet, ifOffersLoaded } from './recharge';

/** "Enviar Pago": each check stops at its message, so that one press shows one message. */

const offer = input('Detalle_Suscripcion');
/**
 * Taken from the chosen offer itself. The check gets it only if it is a number, while the request
 * stores it as it is.
 */
const price = input('Detalle_Suscripcion', 'Costo');

// The checks

/** The ids of one way through the last two checks. */
interface LastChecks {
  /**
   * `number` and `receipt` name the two tests, `noNumber` and `noReceipt` their messages, and
   * `passed` the answer. Both modes build these checks, each with its own set.
   */
  number: StepId;
  noNumber: StepId;
  receipt: StepId;
  noReceipt: StepId;
  passed: StepId;
}

/**
 * The number is tested first, the receipt only when there is a number. A missing receipt is not an
 * empty input but the placeholder picture, known by its `fileName`; a picture with another
 * `fileName`, or with none, passes.
 */
const checkNumberAndReceipt = (ids: LastChecks) =>
  ifEmpty(
    ids.number,
    input('N_Operacion'),
    [
      scrollTo(recharge.receiptNumber),
      sayInMiddle(ids.noNumber, 'Indique el numero de operación del comprobante.'),
    ],
    [
      ifTrue(
        ids.receipt,
        [text(noReceipt.fileName), text('=='), input('Comprobante', 'fileName')],
        [scrollTo(recharge.receipt), sayInMiddle(ids.noReceipt, 'Adjunte comprobante de pago.')],
        [answer(ids.passed, 'Success')],
      ),
    ],
  );

/**
 * Empty in two cases: no offer is chosen, or the offer's `Costo` is no number, such as "gratis".
 * The checks look at `offer` to tell them apart, and `noPrice` is for the second.
 */
const amount = input('Monto_a_Recargar');
const noPrice = sayInMiddle('Esta opción no tiene precio. Elige otra o contacta a soporte.');

/**
 * The keys of `case` name the branches and its values are what `Tipo_Recarga` is compared with:
 * "Porcentaje" leads to `Recarga`, "Suscripcion" to the branch of the same name, any other mode to
 * `onDefault`. The two branches test offer and price in opposite order but agree in the outcome:
 * without an offer they scroll to the list, without a price they show `noPrice`. Nothing but the
 * last checks answers `Success`, so a failed check ends the sending.
 */
const checkRecharge = processBody(processes.checkRecharge, [
  step(
    'func_hWWRsXFXG2NE83f3B4dZCw',
    'switch',
    {
      case: recordOf({ Recarga: text('Porcentaje'), Suscripcion: text('Suscripcion') }),
      value: input('Tipo_Recarga'),
    },
    {
      Recarga: [
        ifEmpty(
          'func_gN5SjBjfRu9LRRmLcRfmFo',
          amount,
          [
            ifEmpty(
              offer,
              [
                scrollTo(recharge.offers),
                say('func_piJQrHjebvyzYhFzYStC8F', 'Seleccione una opción a recargar.'),
              ],
              [noPrice],
            ),
          ],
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
          [
            scrollTo(recharge.offers),
            sayInMiddle('func_cNjTCqKp2teNzkZC2Fx6qE', 'Seleccione un tipo de suscripción.'),
          ],
          [
            ifEmpty(
              amount,
              [noPrice],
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
        ),
      ],
      onDefault: [alert('No encontramos tu modalidad de pago. Contacta a soporte.')],
    },
  ),
]);

// The request

const receipt = outputOf('func_1BbPdZD18iTWhey2Ld7KR1');

/**
 * Usable only after the upload, because `Comprobante` is the stored file and not the picture on
 * the phone. `ID_Usuario_Status` joins id and status without a gap: user "u1" gives "u1Pendiente".
 * The list of transactions is filtered by that text, so it has to agree with `ID_Usuario` and
 * `Status`.
 */
const request = recordOf({
  App: text('Repartidor'),
  Comprobante: receipt.value,
  Detalle_Suscripcion: offer,
  Duracion: computed(
    ifEmpty(
      'func_j4iMbLsQVz5MEjBk7H16jG',
      offer,
      [result(text('0'))],
      [result(input('Detalle_Suscripcion', 'Duracion'))],
    ),
  ),
  Fecha: now,
  ID_Usuario: userId,
  ID_Usuario_Status: joined(
    'func_mN3Cqjtp59C8dvGq1ipwgZ',
    [userId, text('Pendiente')],
    'func_edDKViByZF1qLvpcJgnuFh',
  ),
  N_Operacion: input('N_Operaion'),
  Nombre: userName,
  Saldo_Enviado: price,
  Status: text('Pendiente'),
  Telefono_Conductor: userPhone,
  Tipo_: input('Tipo_Recarga'),
});

/**
 * The receipt goes back to the placeholder that `checkNumberAndReceipt` recognises, so an emptied
 * form can't pass the checks.
 */
const emptyForm = [
  empty('func_f3HYjR7CkqBV2mzh1XJeKk', recharge.receiptNumber),
  change('func_gaCH3JivyN22kR9vrf4vwP', recharge.receipt, 'src', constant(noReceipt)),
];

/** The late answer can't empty a form that has been opened since, and the same payment could be sent again. */
export const leaveOutWaitingRecharge = [ifFilled(remembered(memory.sendingRecharge), emptyForm)];

/**
 * The answer stands last: it ends `saveRecharge` with `Success`, and the page is left for the
 * wallet.
 */
const sent = [
  ...emptyForm,
  forgetWaitingPicture,
  forget(memory.sendingRecharge),
  announceRecharge,
  hideLoader('func_mrro7ggVNPuxRe3bxxocmw'),
  toast('func_wvsCQUVQYdkLVXa9Z4Vyxi', 'Recarga enviada. Te avisaremos cuando esté aprobada.'),
  answer('func_tgY7CxnU8X5RmDwMXpr7PH', 'Success'),
];

/**
 * Serves a missing profile, a failed upload and a failed write alike. If the slot were kept, the
 * next press would only hear that the earlier recharge is still being sent. The form stays filled
 * for another try.
 */
const notSent = [
  forget(memory.sendingRecharge),
  ...fail('No se pudo enviar la recarga. Revisa tu conexión e inténtalo de nuevo.'),
];

/**
 * Made anew for each sending, after the upload. The write and its condition in `store` both use it
 * and so speak of the same record.
 */
const key = outputOf('func_rechargeKey');

/**
 * The request and the member's note of the notice still owed go out in one call. The condition
 * asks that no `ID_Usuario` stands under the key yet, which is so for a fresh one.
 */
const store = saveTogether(
  'func_h4EoZJmJfwEpQK32vpYWFw',
  {
    writes: [write(['Solicitud_Wallet', key.value], request)],
    member: recordOf({ customData: recordOf(owing('rechargeNotice')) }),
    // After a lost answer the write goes out again, and is refused if the recharge is decided by then. It was sent all the same.
    onlyIf: [holds(['Solicitud_Wallet', key.value, 'ID_Usuario'], constant(null))],
  },
  { sucessProcess: sent, errorProcess: notSent },
);

/**
 * The file goes first, and if that fails nothing is written.
 */
const upload = step(
  receipt.id,
  'uploadFile',
  { uri: input('Comprobante') },
  { successProcess: [step(key.id, 'uuidV1'), store], errorProcess: notSent },
);

/** Without the profile the request would lack name and phone. */
const send = ifFirst(
  memory.sendingRecharge,
  [ifProfileLoaded([showLoader('func_dCZgghhWduT2KTW6DVHSPJ'), upload], notSent)],
  [say('La recarga anterior todavía se está enviando.')],
);

/**
 * Renames as it hands over: `N_Operaion` here is `N_Operacion` in the check. A price of 150
 * arrives there as 150, while one that is no number arrives as nothing and ends at `noPrice`.
 */
const saveRecharge = processBody(processes.saveRecharge, [
  runProcess(
    'func_dYAXaAzND8T9hzSY5jVLhJ',
    processes.checkRecharge,
    {
      Comprobante: input('Comprobante'),
      Detalle_Suscripcion: offer,
      // A price that is no number shows as none.
      Monto_a_Recargar: computed(ifNumber(price, [result(price)])),
      N_Operacion: input('N_Operaion'),
      Tipo_Recarga: input('Tipo_Recarga'),
    },
    { Success: [send] },
  ),
]);

/**
 * Everything is read from the page here, at the press; the processes below work on their inputs
 * alone. The operation number is trimmed, so one made of blanks counts as missing.
 */
const checkAndSend = runProcess(
  'func_cuzydes9kmykfUmCLccKMr',
  processes.saveRecharge,
  {
    Comprobante: contentOf(recharge.receipt, 'src'),
    Detalle_Suscripcion: pageValue('Detalle_Suscripcion'),
    Monto_Recarga: pageValue('Detalle_Suscripcion', 'Costo'),
    N_Operaion: trimmed('func_receiptNumber', contentOf(recharge.receiptNumber)),
    Tipo_Recarga: pageValue('Tipo_Rega'),
  },
  { Success: backToWallet },
);

/**
 * The flag is tested first, because `Tipo_Rega` is only filled together with it. If the page was
 * loaded under "Porcentaje" and the user is now on "Suscripcion", nothing is sent and the page
 * reloads.
 */
export const sendRecharge = [
  ifOffersLoaded([
    // An administrator may change the mode meanwhile, and a payment of the former one would not count.
    ifTrue(
      [pageValue('Tipo_Rega'), '===', userData('Modalidad')],
      [checkAndSend],
      [sayInMiddle('Tu modalidad de pago cambió. Elige una opción de nuevo.'), reload()],
    ),
  ]),
];

export const sendRechargeProcesses = [checkRecharge, saveRecharge];
