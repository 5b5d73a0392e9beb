/*
 * Defines the wallet page: a header with the recharge button, a scrolling middle with balance
 * card, filters and list, and the tab bar below. It holds layout and sample text only; behaviour
 * comes from the imported steps, with followWallet run on load, openRecharge on the header's
 * button and pressFilter on each filter. Handles from `card`, `filterButtons`, `filterRow` and
 * `transactions` mark the controls that other code can reach. One filter name picks both a
 * button's handle and its step, so the two cannot drift apart. Details of a transaction belong to
 * transactionSheet, attached as the page's bottom sheet.
 */
import {
  card,
  type FilterName,
  filterButtons,
  filterRow,
  transactionRow,
  transactions,
} from '../../definition/controlNames/wallet';
import { pages } from '../../definition/names';
import { followWallet, openRecharge, pressFilter } from '../../definition/steps/wallet/wallet';
import {
  type Control,
  type ControlOptions,
  icon,
  inner,
  label,
  page,
  type StyleWords,
  topBar,
  wrapper,
} from '../../definition/vocabulary';
import { logo, menuHeader } from '../shared/blocks';
import { atFoot, box, cell, centred, fromTop, scrolling, stacked } from '../shared/layout';
import { ground } from '../shared/styles';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { transactionSheet } from './transactionSheet';

/**
 * The picture is the button's background, and atFoot puts the word at the bottom edge, with a
 * margin of 6 to keep it off the rim. The file name has to match a key in
 * src/assets/images/index.ts, since controls find their pictures by it.
 */
const rechargeButton = box(
  { width: '98%', height: '95%', flexDirection: 'column', alignItems: 'center' },
  atFoot,
  [
    label(
      'Recargar',
      {
        width: '100%',
        heightAuto: true,
        margin: [0, 0, 6, 0],
        color: 'secondary:500',
        fontSize: 12,
        textAlign: 'center',
      },
      // Any larger, and it reaches into its icon on a small phone.
      { maxFontSizeMultiplier: 1.1 },
    ),
  ],
  { backgroundImage: { fileName: 'recharge.png' }, resizeMode: 'cover', onPress: openRecharge },
);

// The card

const onCard: StyleWords = { width: '90%', heightAuto: true, color: 'black:50', textAlign: 'center' };
/**
 * For the captions "Inicio:" and "Fin". The spread comes first, so secondary:100 replaces the
 * black:50 of onCard, while width and centring stay.
 */
const small: StyleWords = { ...onCard, color: 'secondary:100', fontSize: 12 };
/**
 * For the figures that matter most. It keeps the colour of onCard; the balance spreads it once
 * more and raises the size from 16 to 20.
 */
const strong: StyleWords = { ...onCard, fontSize: 16, fontWeight: 'bold' };

/**
 * The options go to the box and not to the amount inside it, which has its own. That lets the
 * balance be addressed as a block, through card.balanceBlock, and as a text, through card.balance.
 * The height is fixed, without heightAuto.
 */
const amountBlock = (height: number, amount: Control, options: ControlOptions) =>
  box({ width: '100%', height, flexDirection: 'column' }, centred, [amount], options);

/**
 * Two of these fill the card's width. Their contents start at the top, so the two titles stay
 * level even when one half holds more than the other.
 */
const half = (controls: Control[]) =>
  inner({ width: '50%', height: '100%', alignItems: 'center', justifyContent: 'flex-start' }, controls);

/**
 * The left half keeps two blocks under one title: the balance, visible at first, and the period
 * from start to end, hidden at first. Each has its own handle, and so has the title, so they can
 * be changed separately. The right half has a handle only on its amount. The background is drawn
 * with "contain", which shows the whole picture in its own proportions instead of cropping it to
 * the card.
 */
const balanceCard = wrapper(
  {
    width: '95%',
    height: 100,
    heightAuto: true,
    margin: [12, 0, 12, 0],
    padding: [16, 0, 16, 0],
    flexDirection: 'column',
    background: 'secondary:900',
    radius: 15,
  },
  [
    half([
      label(
        'Saldo Actual',
        { ...onCard, fontSize: 14, fontWeight: 'bold' },
        { as: card.title, name: 'Text_Titulo_Saldo' },
      ),
      amountBlock(
        62,
        label('$ 00.00', { ...strong, fontSize: 20 }, { as: card.balance, name: 'Saldo_Actual_HU' }),
        {
          as: card.balanceBlock,
          name: 'container_Saldo_Wallet_HU',
          isHidden: false,
        },
      ),
      box(
        { width: '100%', height: 100, heightAuto: true, flexDirection: 'column', alignItems: 'center' },
        centred,
        [
          label('Inicio:', { ...small, margin: [8, 0, 0, 0] }),
          label('DD/MM/YY', { ...onCard, fontSize: 13 }, { as: card.start, name: 'text_Inicio_HU' }),
          label('Fin', { ...small, margin: [8, 0, 0, 0] }),
          label('DD/MM/YY', strong, { as: card.end, name: 'text_Fin_HU' }),
        ],
        { as: card.periodBlock, name: 'container_Suscripcion_Wallet_HU', isHidden: true },
      ),
    ]),
    half([
      label('Pagos sin revisar:', { ...onCard, fontSize: 14, fontWeight: 'bold' }),
      amountBlock(68, label('$ 00.00', strong, { as: card.underReview, name: 'Saldo_En_Revisión' }), {
        name: 'container_En_Revision_',
      }),
    ]),
  ],
  { backgroundImage: { fileName: 'walletCard.png' }, resizeMode: 'contain' },
);

// The filters

const filter = (name: FilterName, words: string, boxName = 'container') =>
  cell('25%', [
    box(
      {
        width: '95%',
        height: '95%',
        background: 'secondary:100',
        border: 2,
        borderStyle: 'solid',
        borderColor: 'transparent',
        radius: 10,
      },
      centred,
      [
        label(
          words,
          {
            width: '100%',
            heightAuto: true,
            color: 'black:600',
            fontSize: 11,
            fontWeight: 'bold',
            textAlign: 'center',
          },
          // Any larger, and "Rechazadas" breaks on a small phone.
          { maxFontSizeMultiplier: 1.2 },
        ),
      ],
      { as: filterButtons[name], name: boxName, onPress: pressFilter(name) },
    ),
  ]);

// The list

const line = (id: string, sample: string, style: StyleWords, options: ControlOptions = {}) =>
  label(
    sample,
    {
      width: '97%',
      height: 35,
      heightAuto: true,
      color: 'black:400',
      fontSize: 12,
      textAlign: 'left',
      ...style,
    },
    { id, ...options },
  );

/**
 * The border is drawn inside the height, so of the 50 only 50 - 6 - 6 = 38 show the button's own
 * colour. It must keep the same `ground` as the page's background, or it would appear as a frame.
 * Like the row's texts, the button is marked by an `id` from transactionRow and not by a handle
 * under `as`.
 */
const detailsButton = box(
  // The border keeps the buttons of neighbouring rows apart.
  {
    width: '100%',
    height: 50,
    background: 'secondary:500',
    border: [6, 4, 6, 4],
    borderColor: ground,
    radius: 14,
  },
  centred,
  [
    label(
      'Detalle',
      {
        width: '100%',
        heightAuto: true,
        color: 'black:50',
        fontSize: 15,
        fontWeight: 'bold',
        textAlign: 'center',
      },
      // Any larger, and the word breaks on a small phone.
      { maxFontSizeMultiplier: 1.15 },
    ),
  ],
  { id: transactionRow.details },
);

/**
 * The columns take 12% + 68% + 20%, the full width, so a new one needs room from the others. The
 * button's 50 and the bottom border's 1 just fit into the height of 52. For the date, `width:
 * undefined` has to be written out: the spread in `line` copies the key and so removes the default
 * of 97%, which would remain if the key were left out.
 */
const sampleRow = wrapper(
  { width: '95%', height: 52, flexDirection: 'column', border: [0, 0, 1, 0], borderColor: 'black:100' },
  [
    cell('12%', [icon('Fontisto/wallet', { width: 20, height: 20, color: 'secondary:500', fontSize: 20 })]),
    inner({ width: '68%', height: '100%', justifyContent: 'center' }, [
      // Without a width it ends where its column does. Long dates reach over the icon, which stands lower.
      // Any larger, and they take two lines on a small phone.
      line(
        transactionRow.date,
        'Fecha y hora',
        { width: undefined, margin: [0, 0, 0, -35], textAlign: 'right' },
        { maxFontSizeMultiplier: 1.15 },
      ),
      line(transactionRow.kind, 'Tipo ', {}),
      line(transactionRow.amount, '$00.00', { color: 'black:900', fontWeight: 'bold' }),
    ]),
    cell('20%', [detailsButton]),
  ],
);

/** Switched off: the header takes its place. */
const emptyTopBar = topBar(
  { width: '100%', height: 44, background: 'secondary:900' },
  (['33%', '33%', '34%'] as const).map((width, index) =>
    inner({ width, height: '100%', flexDirection: 'column', background: 'transparent' }, [], {
      name: `Container${index + 1}`,
    }),
  ),
  { active: false },
);

/** What is paid until when, what is under review, and every recharge with its receipt. */
export const walletPage = page(pages.wallet, {
  name: '07 Wallet',
  sideMenu: true,
  statusBarHidden: false,
  toolbar: false,
  inputs: ['filtro'],
  style: { ...fromTop, background: ground },
  onLoad: followWallet,
  controls: [
    menuHeader({ centre: logo(93, 45), right: [rechargeButton] }),
    box(
      { width: '100%', height: '80%', flexDirection: 'column', overflow: 'hidden' },
      { ...stacked, padding: clearOfHomeButton },
      [
        balanceCard,
        wrapper(
          { width: '95%', height: 49 },
          [
            filter('processed', 'Recargas realizadas', 'container_Realizadas'),
            filter('consumptions', 'Consumos'),
            filter('pending', 'Recargas pendientes'),
            filter('rejected', 'Recargas Rechazadas'),
          ],
          { as: filterRow, name: 'container_Boton_Principal' },
        ),
        box({ width: '100%', height: 164, heightAuto: true, margin: [8, 0, 0, 0] }, stacked, [sampleRow], {
          as: transactions,
        }),
      ],
      scrolling,
    ),
    tabBar('subscription'),
  ],
  topNavigationBar: emptyTopBar,
  bottomSheet: transactionSheet,
});
