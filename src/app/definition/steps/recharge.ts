/*
 * Fills the recharge page and handles the receipt's photo. `loadRecharge` runs two processes
 * defined here: one reads the offers and answers with them, the other writes the accounts into the
 * controls it is given. A third process marks the chosen card, both on a press and when the list
 * is filled again. The choice lives in page values, so it outlasts the cards, which are removed
 * and rebuilt at each load.
 */
import { accounts, offerCard, recharge } from '../controlNames/recharge';
import { pages } from '../names';
import { processes } from '../processes';
import {
  answer,
  type Binding,
  color,
  constant,
  control,
  databasePath,
  listInstructions,
  ours,
  outputOf,
  pageValue,
  processBody,
  rowKey,
  rowPress,
  rowValue,
  runProcess,
  type Step,
  step,
  text,
  thisControl,
  userData,
} from '../records';
import {
  hideLoader,
  ifEmpty,
  joined,
  offerReload,
  removeRows,
  replaceAllWith,
  say,
  setPageValue,
  showLoader,
  toast,
} from './common';
import { moneyOf } from './money';
import { choosePictureFor, closeSheet, takePicture, uploadPicture } from './photo';

/**
 * The recharge page: what is on offer, where to transfer the money, and the photo of the receipt.
 * `sendRecharge.ts` sends it. Where a comment says "Ours", the stored data names the step but does
 * not hold it.
 */

// The offers

const offers = outputOf('func_4F5fo1SLjJuj4Pch1ExVQk');
/**
 * Holds the row key of the chosen card, next to `Detalle_Suscripcion`, which holds the row itself.
 * The key is what finds the card again once the list is rebuilt.
 */
const chosenCard = 'Oferta elegida';

/**
 * `card` is the pressed control itself or, after a refill, the stored row key. The list goes along
 * as `Padre` so that the process can clear the other cards.
 */
const mark = (id: string | undefined, card: Binding) =>
  runProcess(id, processes.selectOffer, { Boton: card, Padre: control(recharge.offers) });

/**
 * A press stores the row and its key before it marks the card. The texts are made per row: a
 * `Duracion` of 30 reads "30 días". The mark is renewed in `onDone` because the cards must exist
 * by then; with nothing chosen yet, no card is marked.
 */
const fillOffers = step(
  'func_5nGTB83DaBqSjHcvUjRKcd',
  'pushCollectionDOM',
  {
    listData: offers.value,
    isHorizontal: constant(true),
    listInstructions: listInstructions({
      listControlId: recharge.offers.id,
      listPageId: pages.recharge,
      listOptions: { selectorProp: '' },
      modifications: {
        [offerCard.card]: {
          events: rowPress('evn_chooseOffer', [
            setPageValue('func_kU5FPoKAdKFgV5baJQ5gwG', 'Detalle_Suscripcion', rowValue()),
            setPageValue(ours, chosenCard, rowKey),
            mark('func_db2MxHJNXTLiQocnC2EjBP', thisControl),
          ]),
        },
        [offerCard.name]: { props: { text: rowValue('Nombre') } },
        [offerCard.duration]: {
          props: {
            // Ours
            text: joined('func_oiCdMg2S519xj3LsLDGf2c', rowValue('Duracion'), text(' días')),
          },
        },
        [offerCard.price]: {
          props: { text: moneyOf('func_ipqPJc5Rs3cx1xHXAsHRSg', rowValue('Costo')) },
        },
      },
    }),
  },
  // Back from a page above this one, the choice still holds and has to be seen.
  { onDone: [ifEmpty(ours, pageValue(chosenCard), [], [mark(ours, pageValue(chosenCard))])] },
);

const onOffer = outputOf('func_5xevDa2A4isxLWoFtEPdzo');

/**
 * Having no offers also answers `Success`, only without a value, so that the `Success` steps of
 * `loadRecharge` still run and hide the loader. An error gives no answer; there `offerReload`
 * takes over.
 */
const readOffers = processBody(processes.subscriptionOffers, [
  step(
    onOffer.id,
    'getDataDB',
    {
      pathOnDb: databasePath('Wallet_Suscripciones'),
      orderBy: text('Modalidad_Status'),
      // Ours: such as "SuscripcionActivo"
      filter: joined(
        'func_x6B3QXE4kcdFTreo6hCAua',
        userData('Modalidad'),
        text('Activo'),
        'func_24JbSdNvhiB7mnJ8eebTw4',
      ),
    },
    {
      successProcess: [answer('func_9CyFj6zwGcwSAqHj1xdkjR', 'Success', onOffer.value)],
      // Ours
      onNoData: [
        toast('func_tCMgWWy8aTj73e84wZ5PZf', 'Por ahora no hay opciones de recarga. Contacta a soporte.'),
        answer(ours, 'Success'),
      ],
      errorProcess: offerReload(
        'No se pudieron cargar las opciones de recarga. Revisa tu conexión e inténtalo de nuevo.',
        pages.recharge,
      ),
    },
  ),
]);

/** The chosen card gets a coloured border, all others lose theirs. */
const eachCard = outputOf('func_2u8yyXs9tS2zUtGvfZ65zS');
/**
 * Shared by both steps of `selectOffer`, so that clearing and marking work on the same property.
 */
const borderColor = text('style.borderColor');

/**
 * Clearing has to come first: the loop also passes over the chosen card and would otherwise wipe
 * its new colour. Only the colour changes, so a card without a mark has a transparent border
 * rather than none.
 */
const selectOffer = processBody(processes.selectOffer, [
  step(
    eachCard.id,
    'iterateChildren',
    { parent: pageValue('Padre'), tags: constant(['View']) },
    {
      onIteration: [
        step('func_6oo2cmGazyb7zGpdU1HHnT', 'modifyDOM', {
          data: color('custom:transparent'),
          element: eachCard.value,
          property: borderColor,
        }),
      ],
    },
  ),
  step('func_1m73T59BTecTiFx8GGREuv', 'modifyDOM', {
    data: color('palette:secondary:500:1'),
    element: pageValue('Boton'),
    property: borderColor,
  }),
]);

// Where to transfer the money

type Detail = keyof typeof accounts;

const settings = outputOf('func_w3d4aUDsTdHZKzommnYMi2');

/**
 * `detail` does two jobs: it names the member of the settings record and the page value that holds
 * the control. `Cuenta_Numero_Banco`, for instance, is read from the record and written into the
 * control that `loadRecharge` passed under that same name. A key of `accounts` must therefore
 * match the stored name exactly.
 */
const show = (id: string | undefined, detail: Detail, path: 'text' | 'src') =>
  step(id, 'modifyDOM', { data: settings.at(detail), element: pageValue(detail), property: text(path) });

/** Without a logo of its own, an account keeps the one that the page has for its kind. */
const showLogo = (id: string | undefined, detail: Detail) =>
  ifEmpty(ours, settings.at(detail), [], [show(id, detail, 'src')]);

/**
 * Serves both a missing record and a failed read, since the page has nothing to show in either
 * case.
 */
const noAccounts = [say(ours, 'No pudimos cargar las cuentas para transferir.')];

/**
 * Both accounts come from one record, `0` under `Configuraciones`. Only the logos are tested for
 * being empty; numbers and names are written as they come.
 */
const showAccounts = processBody(processes.showPaymentAccounts, [
  // Ours
  step(
    settings.id,
    'getDataDB',
    { pathOnDb: databasePath('Configuraciones', text('0')) },
    {
      successProcess: [
        showLogo(ours, 'Cuenta_Logo_Banco'),
        show(ours, 'Cuenta_Numero_Banco', 'text'),
        show('func_cwJD3BzrBsVSSBjGzy5v1W', 'Cuenta_Nombre_Banco', 'text'),
        showLogo('func_b2UhtEj66qVjJzxoFReNrX', 'Cuenta_Logo_Billetera'),
        show('func_93p9THKm69UQt8rTg8LSUP', 'Cuenta_Numero_Billetera', 'text'),
        show(ours, 'Cuenta_Nombre_Billetera', 'text'),
      ],
      onNoData: noAccounts,
      errorProcess: noAccounts,
    },
  ),
]);

// Opening and leaving

export const loadRecharge = [
  showLoader(),
  // The cards of the last visit would still show what was chosen then.
  removeRows(recharge.offers, { isHorizontal: constant(true) }),
  runProcess(offers.id, processes.subscriptionOffers, undefined, {
    Success: [
      fillOffers,
      setPageValue('func_m5zrgzK7YhEtknoVYTrrUj', 'Tipo_Rega', userData('Modalidad')),
      hideLoader('func_i4JuCH2VQV25LEFjvMnmMB'),
    ],
  }),
  runProcess(
    ours,
    processes.showPaymentAccounts,
    Object.fromEntries(Object.entries(accounts).map(([detail, shownBy]) => [detail, control(shownBy)])),
  ),
];

/**
 * A function, so each use gets a step list of its own. The wallet replaces all pages, which leaves
 * no recharge page to go back to.
 */
export const backToWallet = () => [replaceAllWith(ours, pages.wallet)];

// The photo of the receipt

export const chooseReceipt = choosePictureFor(recharge.receipt, 'Imagen');

/**
 * `Imagen` is the name under which `chooseReceipt` hands over the receipt's control, so the two
 * must agree. `then` is left to the caller because the closing steps differ in ids and order.
 */
const uploadReceipt = (id: string | undefined, picture: Binding, then: Step[]) =>
  uploadPicture(id, { picture, shownBy: 'Imagen', size: '600', then });

/**
 * The upload sits in the picker's `successProcess`, so nothing is uploaded unless the picker
 * succeeds. `outputOf(id)` refers to this same picker.
 */
const pick = (id: string, isMediaGalery: boolean, upload: string, then: Step[]) =>
  step(
    id,
    'showFileBrowser',
    { typeFile: text('images'), isMediaGalery: constant(isMediaGalery) },
    { successProcess: [uploadReceipt(upload, outputOf(id).value, then)] },
  );

/**
 * Each system has its own picker and upload ids, since an output is found by its step's id.
 * Android passes `false` for `isMediaGalery`, the others `true`. On the web the loader goes before
 * the sheet, elsewhere after it.
 */
export const pickReceipt = [
  step('func_gn6taDHNwo4RTT41vDmUT6', 'basedOnCurrentOs', undefined, {
    onAndroid: [
      pick('func_4d7Jzz7hhxBkTW9x7r4RLc', false, 'func_3fmnFKZu1WqLnq7Gwy3pVu', [
        // Ours, like what follows an upload on the other systems, and the picker on iOS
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
 * The camera has one way for all systems and joins the picked pictures at `uploadReceipt`, so the
 * receipt ends up in the same control at the same size.
 */
export const takeReceipt = [
  takePicture(taken.id, [uploadReceipt(ours, taken.value, [closeSheet(ours), hideLoader()])]),
];

/**
 * `runProcess` refers to a process by its entry in `processes` alone; the bodies that belong to
 * those entries are handed out here.
 */
export const rechargeProcesses = [readOffers, selectOffer, showAccounts];
