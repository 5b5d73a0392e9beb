/*
 * Fills the recharge page and prepares what the sending steps read later. `loadRecharge` clears
 * what the last visit left, then runs two processes: one answers with the offers, the other keeps
 * the accounts up to date. The `Success` of the offers fills the list, copies the user's
 * `Modalidad` into the page value `Tipo_Rega` and sets the flag `offersLoaded`. A pressed card
 * puts its whole row into `Detalle_Suscripcion`. A receipt, picked or taken, goes through one
 * upload, `uploadReceipt`.
 */
import { accounts, offerCard, plainLogos, recharge } from '../../controlNames/wallet';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  color,
  computed,
  constant,
  contentOf,
  control,
  input,
  optionalId,
  outputOf,
  processBody,
  remembered,
  result,
  rowPress,
  rowValue,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  thisControl,
  thisRoute,
  userData,
} from '../../vocabulary';
import {
  change,
  closeSheet,
  hideLoader,
  ifEmpty,
  ifNumber,
  ifProfileLoaded,
  ifTrue,
  offerReload,
  replaceAllWith,
  say,
  setPageValue,
  showLoader,
  toast,
} from '../shared/common';
import { follow, readAtOnce, settingsPath } from '../shared/database';
import { fillList, removeRows } from '../shared/lists';
import { remember } from '../shared/memory';
import { choosePictureFor, pickPicture, takePicture, uploadPicture } from '../shared/photo';
import { joined } from '../shared/values';
import { moneyOf } from './money';

/**
 * The recharge page: what is on offer, where to transfer the money, and the photo of the receipt.
 * `sendRecharge.ts` sends it.
 */

// The offers

const offers = outputOf('func_4F5fo1SLjJuj4Pch1ExVQk');

/**
 * So 1 gives "1 día" and 30 gives "30 días". What is neither a number nor any text gives an empty
 * text.
 */
const duration = rowValue('Duracion');

/** A number counts days. Words, such as "1 mes", stand as they are. */
const durationText = computed(
  ifNumber(
    duration,
    [
      ifTrue(
        [duration, '==', constant(1)],
        [result(text('1 día'))],
        [result(joined('func_oiCdMg2S519xj3LsLDGf2c', [duration, text(' días')]))],
      ),
    ],
    [ifEmpty(duration, [result(text(''))], [result(duration)])],
  ),
);

/**
 * Runs inside the `Success` of the offers, as `offers.value` has rows only then. A press first
 * keeps the row for the sending steps and then has `selectOffer` mark the card. That process sees
 * nothing of the page by itself, so it is handed the pressed card and the list around it. The
 * steps given last take away the loader that `loadRecharge` shows.
 */
const fillOffers = fillList(
  'func_5nGTB83DaBqSjHcvUjRKcd',
  recharge.offers,
  {
    page: pages.recharge,
    data: offers.value,
    isHorizontal: constant(true),
    changes: {
      [offerCard.card]: {
        events: rowPress('evn_chooseOffer', [
          setPageValue('func_kU5FPoKAdKFgV5baJQ5gwG', 'Detalle_Suscripcion', rowValue()),
          runProcess('func_db2MxHJNXTLiQocnC2EjBP', processes.selectOffer, {
            Boton: thisControl,
            Padre: control(recharge.offers),
          }),
        ]),
      },
      [offerCard.name]: { props: { text: rowValue('Nombre') } },
      [offerCard.duration]: { props: { text: durationText } },
      [offerCard.price]: {
        props: { text: moneyOf('func_ipqPJc5Rs3cx1xHXAsHRSg', rowValue('Costo')) },
      },
    },
  },
  [hideLoader('func_i4JuCH2VQV25LEFjvMnmMB')],
);

const onOffer = outputOf('func_5xevDa2A4isxLWoFtEPdzo');

/**
 * Shared by the three ways to end up without offers: the profile is missing, the read fails, or
 * "Enviar Pago" is pressed before the offers have come.
 */
const offersFailed = offerReload(
  'No se pudieron cargar las opciones de recarga. Revisa tu conexión e inténtalo de nuevo.',
);

/**
 * Set only in the `Success` of the offers, next to `Tipo_Rega`. An answer without any offer sets
 * it too: it says that the question was answered, not that there is something to choose.
 */
const offersLoaded = memory.offersLoaded(thisRoute);

/**
 * Runs `then` once the flag is set, and offers the reload in its place until then.
 * `sendRecharge.ts` puts it before everything else it does.
 */
export const ifOffersLoaded = (then: Step[]) => ifEmpty(remembered(offersLoaded), offersFailed, then);

/**
 * Answers `Success` with the offers, or with nothing after the toast when there are none.
 * `loadRecharge` goes on in both cases, so the loader is hidden and the flag is set. After an
 * error there is no answer, and the steps under `Success` don't run.
 */
const readOffers = processBody(processes.subscriptionOffers, [
  ifProfileLoaded(
    [
      readAtOnce(
        onOffer.id,
        {
          path: ['Wallet_Suscripciones'],
          // As the accounts do: the one question that stands for both goes with either answer.
          howeverLate: constant(true),
          orderBy: text('Modalidad_Status'),
          // Such as "SuscripcionActivo"
          filter: joined(
            'func_x6B3QXE4kcdFTreo6hCAua',
            [userData('Modalidad'), text('Activo')],
            'func_24JbSdNvhiB7mnJ8eebTw4',
          ),
        },
        {
          successProcess: [answer('func_9CyFj6zwGcwSAqHj1xdkjR', 'Success', onOffer.value)],
          onNoData: [
            toast('func_tCMgWWy8aTj73e84wZ5PZf', 'Por ahora no hay opciones de recarga. Contacta a soporte.'),
            answer('Success'),
          ],
          errorProcess: offersFailed,
        },
      ),
    ],
    offersFailed,
  ),
]);

/**
 * The card whose turn it is in the loop of `selectOffer`. The loop has to come before the two
 * changes to `Boton`: it passes over the pressed card as well and would otherwise wipe out its
 * border and its `isSelected`.
 */
const eachCard = outputOf('func_2u8yyXs9tS2zUtGvfZ65zS');

/** The chosen card gets a coloured border, all others lose theirs. */
const selectOffer = processBody(processes.selectOffer, [
  step(
    eachCard.id,
    'iterateChildren',
    { parent: input('Padre'), tags: constant(['View']) },
    {
      onIteration: [
        change(
          'func_6oo2cmGazyb7zGpdU1HHnT',
          eachCard.value,
          'style.borderColor',
          color('custom:transparent'),
        ),
        change(eachCard.value, 'isSelected', constant(false)),
      ],
    },
  ),
  change(
    'func_1m73T59BTecTiFx8GGREuv',
    input('Boton'),
    'style.borderColor',
    color('palette:secondary:500:1'),
  ),
  change(input('Boton'), 'isSelected', constant(true)),
]);

// Where to transfer the money

type Detail = keyof typeof accounts;

/**
 * Has a value only within the answers of the `follow` in `showAccounts`, so `show` and `showLogo`
 * belong in its `successProcess`.
 */
const settings = outputOf('func_w3d4aUDsTdHZKzommnYMi2');

/**
 * Stands for an account detail that is not set, and for all four texts until the settings have
 * come.
 */
const nothing = text('--');

/**
 * `detail` serves twice: as the name of the input that holds the control, and as the name of the
 * field in the settings. Both names have to stay equal, and equal to the keys of `accounts`, from
 * which `loadRecharge` builds the inputs.
 */
const show = optionalId((detail: Detail) =>
  change(
    input(detail),
    'text',
    computed(ifEmpty(settings.at(detail), [result(nothing)], [result(settings.at(detail))])),
  ),
);

/**
 * Without a logo in the settings the plain one is put in, so that a logo which is removed while
 * the page is open doesn't stay beside the new account.
 */
const showLogo = (detail: keyof typeof plainLogos, id?: StepId) =>
  ifEmpty(
    settings.at(detail),
    [change(input(detail), 'src', constant(plainLogos[detail]))],
    [change(id, input(detail), 'src', settings.at(detail))],
  );

/** Nobody is to pay to a sample, or to the account of the last visit. */
const blankAccounts = (
  [
    'Cuenta_Numero_Banco',
    'Cuenta_Nombre_Banco',
    'Cuenta_Numero_Billetera',
    'Cuenta_Nombre_Billetera',
  ] as const
).map((detail) => change(input(detail), 'text', nothing));

const noAccounts = 'No pudimos cargar las cuentas para transferir.';

/**
 * The texts are blanked before the settings are asked for, since the answer comes later. They are
 * blanked once more when there is no data, because a followed read may have shown accounts before
 * that.
 */
const showAccounts = processBody(processes.showPaymentAccounts, [
  ...blankAccounts,
  // Followed: money that goes to an account which has just been corrected is gone.
  follow(settings.id, settingsPath, {
    successProcess: [
      showLogo('Cuenta_Logo_Banco'),
      show('Cuenta_Numero_Banco'),
      show('func_cwJD3BzrBsVSSBjGzy5v1W', 'Cuenta_Nombre_Banco'),
      showLogo('Cuenta_Logo_Billetera', 'func_b2UhtEj66qVjJzxoFReNrX'),
      show('func_93p9THKm69UQt8rTg8LSUP', 'Cuenta_Numero_Billetera'),
      show('Cuenta_Nombre_Billetera'),
    ],
    onNoData: [...blankAccounts, say(noAccounts)],
    errorProcess: offerReload(noAccounts),
  }),
]);

// Opening and leaving

export const loadRecharge = [
  showLoader(),
  // The cards of the last visit would still show what was chosen then.
  removeRows(recharge.offers, { isHorizontal: constant(true) }),
  // Back from a page above this one, the chosen offer may be gone or cost more.
  setPageValue('Detalle_Suscripcion', constant(undefined)),
  runProcess(offers.id, processes.subscriptionOffers, undefined, {
    Success: [
      fillOffers,
      setPageValue('func_m5zrgzK7YhEtknoVYTrrUj', 'Tipo_Rega', userData('Modalidad')),
      remember(offersLoaded, constant(true)),
    ],
  }),
  runProcess(
    processes.showPaymentAccounts,
    Object.fromEntries(Object.entries(accounts).map(([detail, shownBy]) => [detail, control(shownBy)])),
  ),
];

export const backToWallet = [replaceAllWith(pages.wallet)];

// The photo of the receipt

export const chooseReceipt = choosePictureFor(recharge.receipt, 'Imagen');

/**
 * `id` names the upload, and its output is the stored picture that the last step compares with the
 * one on show. The steps in `then` run in any case; only the message depends on that comparison.
 */
const uploadReceipt = (id: StepId, picture: Binding, then: Step[]) =>
  uploadPicture(id, {
    picture,
    shownBy: 'Imagen',
    size: '600',
    then: [
      ...then,
      // One that is stored late doesn't show in a form that was opened since.
      ifTrue([contentOf(recharge.receipt, 'src'), '==', outputOf(id).value], [say('Comprobante adjunto')]),
    ],
  });

/**
 * Two ids, as there are two steps: the output of `id` is the picked picture, which the step
 * `upload` then stores.
 */
const pick = (id: StepId, isMediaGalery: boolean, upload: StepId, then: Step[]) =>
  pickPicture(id, [uploadReceipt(upload, outputOf(id).value, then)], isMediaGalery);

/**
 * The systems differ in the flag given to `pickPicture`: false on Android, true on iOS and on the
 * web. Each branch has ids of its own, and closes the sheet and hides the loader once its upload
 * is through.
 */
export const pickReceipt = [
  step('func_gn6taDHNwo4RTT41vDmUT6', 'basedOnCurrentOs', undefined, {
    onAndroid: [
      pick('func_4d7Jzz7hhxBkTW9x7r4RLc', false, 'func_3fmnFKZu1WqLnq7Gwy3pVu', [
        closeSheet('func_rn6sinJtyEFFN6rjNWYpao'),
        hideLoader('func_wYHC74jqpJvw1avsW6XiQG'),
      ]),
    ],
    onIos: [
      pick('func_nckD4uDwU84SSRExQUD62W', true, 'func_ebptoLrkP3ajnRZShmtv2s', [
        closeSheet('func_vE9obkMzos9JXhjk63xPB2'),
        hideLoader('func_tY7iH9EBfoYrUYiaG4cUHP'),
      ]),
    ],
    onWeb: [
      pick('func_eQNuPaGHhvss5oX6t3Trf9', true, 'func_e6VBxCKQskJNqnc775YpzE', [
        hideLoader('func_3VKNegX43nYCdFjPD9LrWX'),
        closeSheet('func_pPhEegPSpHom1jBAznzbhu'),
      ]),
    ],
  }),
];

const taken = outputOf('func_takenReceipt');

/**
 * Needs no branches by system. From the picture on, it takes the same way as a picked one.
 */
export const takeReceipt = [
  takePicture(taken.id, [
    uploadReceipt('func_uploadTakenReceipt', taken.value, [closeSheet(), hideLoader()]),
  ]),
];

export const rechargeProcesses = [readOffers, selectOffer, showAccounts];
