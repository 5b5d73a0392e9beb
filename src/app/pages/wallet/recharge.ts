/*
 * Lays out the page for paying by transfer: a header, a scrolling middle of 80% and a foot of 10%
 * with the button that sends. The blocks in the middle are built once, when the module loads, and
 * placed in the page in reading order. Steps reach the changing parts through handles and ids from
 * `controlNames/wallet`, so a control that loses its `as` or `id` can no longer be reached that
 * way. Pressing the panel beside the receipt runs `chooseReceipt`, while the page's bottom sheet
 * offers `pickReceipt` and `takeReceipt`; `sendRecharge` runs from the foot.
 */
import { accounts, noReceipt, offerCard, plainLogos, recharge } from '../../definition/controlNames/wallet';
import { pages } from '../../definition/names';
import {
  backToWallet,
  chooseReceipt,
  loadRecharge,
  pickReceipt,
  takeReceipt,
} from '../../definition/steps/wallet/recharge';
import { leaveOutWaitingRecharge, sendRecharge } from '../../definition/steps/wallet/sendRecharge';
import {
  button,
  icon,
  image,
  inner,
  label,
  page,
  type StyleWords,
  textInput,
  wrapper,
} from '../../definition/vocabulary';
import { backHeader, logo } from '../shared/blocks';
import { box, cell, centred, fromTop, full, scrolling, stacked } from '../shared/layout';
import { photoSheet } from '../shared/photoSheet';
import { ids } from './recharge.ids';

/**
 * The base for the headings, and used unchanged for an account's number. Callers spread it first
 * and put their own values after it, because the later key wins: `{ ...title, width: '100%',
 * textAlign: 'left' }` ends up left-aligned at full width, while spreading `title` last would
 * bring back the centre and 90%.
 */
const title: StyleWords = {
  width: '90%',
  height: 21,
  heightAuto: true,
  color: 'primary:500',
  fontSize: 14,
  fontWeight: 'bold',
  textAlign: 'center',
};

/**
 * Shared by the page's two text inputs. It sets no width, so each input has to add its own: 90%
 * for the amount, 85% for the receipt number. The placeholder has the border's colour and typed
 * text has another, which keeps a sample such as `00254` from passing for an entry.
 */
const field: StyleWords = {
  height: 50,
  padding: [0, 12, 0, 12],
  border: 2,
  radius: 10,
  borderColor: 'primary:100',
  color: 'primary:500',
  placeHolderColor: 'primary:100',
};

/**
 * One line of an offer card, found by `id`, where other controls on this page use `as`. `style` is
 * spread last, so a caller can replace the shared values. The strip is 68 high, so a card at 90%
 * has at most 61. The three font sizes, 12 + 12 + 14, add up to 38, and to 47.5 at the largest
 * scale allowed here; at a scale of 1.7 they would need about 65 and no longer fit.
 */
const offerText = (id: string, text: string, style: StyleWords) =>
  label(
    text,
    { width: '95%', height: 35, heightAuto: true, color: 'primary:400', ...style },
    // Three lines share the height of a card.
    { id, maxFontSizeMultiplier: 1.25 },
  );

/** What is on offer, side by side. */
const offers = box(
  {
    width: '100%',
    height: 68,
    margin: [0, 0, 5, 0],
    padding: [3, 0, 0, 5],
    border: [1, 0, 1, 0],
    borderColor: 'black:100',
    overflow: 'hidden',
  },
  { alignItems: 'center', justifyContent: 'flex-start' },
  [
    box(
      {
        width: 115,
        height: '90%',
        margin: [0, 5, 0, 5],
        border: 1,
        borderColor: 'black:100',
        radius: 5,
        background: 'black:50:0.35',
        overflow: 'hidden',
        flexDirection: 'column',
      },
      stacked,
      [
        offerText(offerCard.name, 'Nombre', { fontSize: 12, fontWeight: 'bold', textAlign: 'center' }),
        offerText(offerCard.duration, 'Duracion', { fontSize: 12, textAlign: 'left', padding: [0, 0, 0, 5] }),
        offerText(offerCard.price, 'Costo', { fontSize: 14, textAlign: 'right', padding: [0, 5, 0, 0] }),
      ],
      { id: offerCard.card, name: 'container_010' },
    ),
  ],
  { as: recharge.offers, name: 'container_Coleccion_Suscripcion' },
);

/** The amount is the price of the chosen offer, so nobody is asked for it. */
const amount = box(
  { width: '90%', height: 66, flexDirection: 'column', overflow: 'hidden' },
  stacked,
  [
    label('Monto a recargar:', { ...title, width: '100%', textAlign: 'left' }),
    textInput('00.00', { ...field, width: '90%' }, { name: 'Monto a recargar', keyboardType: 'number-pad' }),
  ],
  { name: 'container_Monto_A_Recargar', isHidden: true },
);

/**
 * What an account's two labels say at first. The handles don't come from here but from `kind`:
 * `Banco` leads to `Cuenta_Logo_Banco`, `Cuenta_Numero_Banco` and `Cuenta_Nombre_Banco`. A further
 * kind therefore needs those three keys in `accounts`, and its logo key in `plainLogos` as well.
 */
interface Samples {
  /**
   * Text and not a numeric type: the dashes in `0000-0000-0000-0000` must stay, and `0000000000`
   * would shrink to a single 0.
   */
  number: string;
  /**
   * Required, so an account with nothing to say here passes `--`. It is drawn smaller than the
   * number, 12 against 14, and aligned left.
   */
  holder: string;
}

/** One of the accounts to transfer to. The page's load takes the samples away. */
const account = (kind: 'Banco' | 'Billetera', { number, holder }: Samples) =>
  wrapper(
    {
      width: '95%',
      height: 65,
      margin: [5, 0, 5, 0],
      border: 1,
      borderColor: 'secondary:50:0.5',
      radius: 10,
      overflow: 'hidden',
    },
    [
      cell('30%', [
        box({ width: '95%', height: '95%', overflow: 'hidden' }, centred, [
          image(
            plainLogos[`Cuenta_Logo_${kind}`].fileName,
            { ...full, radius: 10 },
            {
              as: accounts[`Cuenta_Logo_${kind}`],
              name: `Cuenta_Logo_${kind}`,
            },
          ),
        ]),
      ]),
      inner({ ...full, ...stacked, width: '70%' }, [
        label(number, title, { as: accounts[`Cuenta_Numero_${kind}`], name: `Cuenta_Numero_${kind}` }),
        label(
          holder,
          {
            width: '100%',
            height: 35,
            heightAuto: true,
            padding: [0, 5, 0, 25],
            color: 'primary:400',
            fontSize: 12,
            textAlign: 'left',
          },
          { as: accounts[`Cuenta_Nombre_${kind}`], name: `Cuenta_Nombre_${kind}` },
        ),
      ]),
    ],
  );

/** The photo of the receipt, and beside it the way to choose one. */
const receipt = wrapper(
  {
    width: '95%',
    height: 143,
    margin: [10, 0, 10, 0],
    border: 1,
    borderColor: 'black:100',
    radius: 10,
    overflow: 'hidden',
  },
  [
    cell('71%', [
      image(
        noReceipt.fileName,
        { ...full, radius: 10 },
        { as: recharge.receipt, name: 'Imagen_comprobante' },
      ),
    ]),
    cell('29%', [
      box(
        {
          ...full,
          flexDirection: 'column',
          background: 'primary:50:0.77',
          border: [0, 0, 0, 2],
          borderColor: 'primary:50',
          radius: [0, 10, 10, 0],
        },
        stacked,
        [
          label(
            'Adjuntar o tomar Comprobante ',
            {
              width: '90%',
              height: 35,
              heightAuto: true,
              color: 'primary:900',
              fontSize: 12,
              fontWeight: 'bold',
              textAlign: 'center',
            },
            // Any larger, and the last word breaks on a small phone.
            { maxFontSizeMultiplier: 1.1 },
          ),
          icon('material/linked_camera', { fontSize: 20, color: 'primary:900' }),
        ],
        { onPress: chooseReceipt },
      ),
    ]),
  ],
);

/** Pays for a subscription by bank transfer: choose it, transfer, send number and photo of the receipt. */
export const rechargePage = page(pages.recharge, {
  name: '08.02 Recargar',
  avoidKeboard: true,
  isDynamicLoadingEnabled: false,
  inputs: ['Detalle_Suscripcion', 'Imagen', 'Tipo_Rega'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: loadRecharge,
  onFirstLoad: leaveOutWaitingRecharge,
  controls: [
    backHeader(logo(93, 45), { onPress: backToWallet }),
    box(
      { width: '100%', height: '80%', flexDirection: 'column' },
      fromTop,
      [
        label('Seleccione una opción a recargar', { ...title, margin: [12, 0, 5, 0] }),
        offers,
        label('Transferencia bancaria', { ...title, margin: [5, 0, 0, 0] }),
        label('*Comunicarse con soporte para agilizar tu recarga.', {
          ...title,
          height: 35,
          margin: [0, 0, 5, 0],
          color: 'primary:400',
          fontSize: 12,
          fontWeight: 'normal',
        }),
        amount,
        label('Nº de comprobante:', {
          ...title,
          margin: [10, 0, 5, 0],
          padding: [0, 0, 0, 10],
          textAlign: 'left',
        }),
        textInput(
          '00254',
          { ...field, width: '85%', margin: [0, 0, 10, 0] },
          {
            as: recharge.receiptNumber,
            name: 'Nº_Operacion',
            accessibilityLabel: 'Nº de comprobante',
            keyboardType: 'default',
          },
        ),
        account('Banco', {
          number: '0000-0000-0000-0000',
          holder: 'Banco y titular de la cuenta',
        }),
        account('Billetera', { number: '0000000000', holder: '--' }),
        receipt,
      ],
      { name: 'con--metodos de pago', ...scrolling, cell: { name: 'container39' } },
    ),
    box({ width: '100%', height: '10%', flexDirection: 'row' }, centred, [
      button(
        'Enviar Pago',
        {
          width: 185,
          height: 49,
          radius: 10,
          background: 'secondary:900',
          color: 'black:50',
          fontSize: 18,
        },
        { onPress: sendRecharge },
      ),
    ]),
  ],
  bottomSheet: photoSheet({ pick: pickReceipt, take: takeReceipt }),
  ids,
});
