/*
 * Assembles the wallet page's bottom sheet from parts that are built once, when the module loads,
 * and hold sample text such as "$ 00.00". Controls that other code has to reach carry a handle
 * from `sheet` under `as`; the rest have at most a `name`. The one action wired here is
 * closeTransaction, on the header's button. The finished object goes to wallet.ts, which hands it
 * to its page as `bottomSheet`.
 */
import { sheet } from '../../definition/controlNames/wallet';
import { closeTransaction } from '../../definition/steps/wallet/transactions';
import {
  type ColorWords,
  type Control,
  type ControlName,
  icon,
  label,
  type StyleWords,
  webView,
  wrapper,
} from '../../definition/vocabulary';
import { atFoot, box, cell, centred, full, scrolling, stacked } from '../shared/layout';

/** The wallet's bottom sheet: everything about one recharge, with its receipt. */

const corners = [15, 15, 0, 0] as const;

/**
 * The caller's style is spread last, so it wins over these defaults key by key. The header's
 * title, for example, replaces width and textAlign but keeps the colour primary:500 and the
 * automatic height.
 */
const words = (text: string, style: StyleWords, options?: Parameters<typeof label>[2]) =>
  label(text, { width: '90%', heightAuto: true, color: 'primary:500', textAlign: 'left', ...style }, options);

/**
 * The empty first cell is as wide as the button's cell, 20% + 60% + 20%, which keeps the title in
 * the middle of the sheet. The button shows only an icon, so its accessibilityLabel is what a
 * screen reader has to read out.
 */
const header = wrapper({ width: '100%', height: '10%', radius: corners }, [
  cell('20%'),
  cell('60%', [
    words('Detalle de transacción', { width: '100%', fontSize: 14, fontWeight: 'bold', textAlign: 'center' }),
  ]),
  cell('20%', [
    box(
      { width: '100%', height: '98%' },
      centred,
      [icon('AntDesign/closecircleo', { width: 29, height: 29, color: 'secondary:900', fontSize: 25 })],
      { onPress: closeTransaction, accessibilityLabel: 'Cerrar' },
    ),
  ]),
]);

/**
 * Only the amount has a handle, sheet.amount; the caption above it is fixed text.
 */
const amountCard = box(
  {
    width: '69%',
    height: 57,
    margin: [8, 0, 16, 0],
    flexDirection: 'column',
    background: 'secondary:100',
    radius: 15,
  },
  centred,
  [
    words('Saldo debitado:', { color: 'primary:700', fontSize: 14, fontWeight: 'bold' }),
    words(
      '$ 00.00',
      { width: '100%', fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
      { as: sheet.amount, name: 'Monto_Debitado_Sheet' },
    ),
  ],
);

/** "Status:" and the like, at the right of its cell, so that it stands against its value. */
const rowLabel = (text: string) => words(text, { fontSize: 12, fontWeight: 'bold', textAlign: 'right' });
/** Any larger, and "Suscripcion" breaks on a small phone. */
const rowValue = (name: string, as?: ControlName) =>
  words('Status:', { fontSize: 12 }, { as, name, maxFontSizeMultiplier: 1.2 });

/**
 * Returns two controls, not a box around them, so callers must spread the result into their own
 * list. "Origen:" thus becomes a bold caption of size 14 and a value of size 12, both in
 * primary:A700.
 */
const above = (caption: string, name: string, sample: string, color: ColorWords) => [
  words(caption, { color, fontSize: 14, fontWeight: 'bold' }),
  words(sample, { color, fontSize: 12 }, { name }),
];

/** No step shows this block: the sheet opens with it hidden. */
const consumption = box(
  { width: '98%', height: 150, heightAuto: true, flexDirection: 'column' },
  centred,
  [
    wrapper({ width: '80%', height: 29, heightAuto: true, flexDirection: 'column' }, [
      cell('50%', [rowLabel('Status:')]),
      cell('50%', [rowValue('Status_Viaje')]),
    ]),
    ...above('Cliente:', 'Cliente_Sheet', 'Nombre del cliente', 'primary:500'),
    ...above('Origen:', 'Origen_Sheet', 'Dirección', 'primary:A700'),
    ...above('Destino:', 'Destino_Sheet', 'Dirección', 'primary:400'),
  ],
  { as: sheet.consumption, name: 'container_Consumo_Detalle_Viaje', isHidden: false },
);

/**
 * Four cells of 25% fill the first row: two captions, each followed by its value. The receipt
 * alone asks for a height of 300, more than the 251 given here, so heightAuto has to stay.
 */
const recharge = box(
  { width: '98%', height: 251, heightAuto: true, flexDirection: 'column' },
  centred,
  [
    wrapper({ width: '100%', height: 29, heightAuto: true, flexDirection: 'column' }, [
      cell('25%', [rowLabel('Status:')]),
      cell('25%', [rowValue('Status_Recarga_Shhet', sheet.status)]),
      cell('25%', [rowLabel('Tipo:')]),
      cell('25%', [rowValue('Tipo_Recarga_Sheet', sheet.kind)]),
    ]),
    words(
      'Comprobante:',
      { width: '95%', margin: [16, 0, 8, 0], fontSize: 16, fontWeight: 'bold' },
      { as: sheet.receiptTitle },
    ),
    webView({ width: '100%', height: 300 }, { as: sheet.receipt, href: '' }),
  ],
  { as: sheet.recharge, name: 'container_Recarga_Sheet', isHidden: false },
);

/**
 * The sheet takes the lower 80% of a transparent ground. Inside it the header's 10% and the body's
 * 90% add up to the whole, so a change to one needs the opposite change to the other. Only the
 * body is given `scrolling`, which keeps the close button in place while the details move.
 */
export const transactionSheet = {
  active: true,
  style: { ...full, ...atFoot, background: 'transparent', padding: 0 },
  controls: [
    box(
      {
        width: '100%',
        height: '80%',
        flexDirection: 'column',
        overflow: 'hidden',
        background: 'black:50',
        radius: corners,
      },
      atFoot,
      [
        header,
        box(
          { width: '100%', height: '90%', flexDirection: 'column' },
          stacked,
          [
            amountCard,
            words('Fecha de operación:', { width: '93%', fontSize: 14, fontWeight: 'bold' }),
            words('Fecha ', { width: '93%', fontSize: 12 }, { as: sheet.date, name: 'Fecha_Sheet' }),
            consumption,
            words('', { margin: [8, 0, 8, 0], fontSize: 16, fontWeight: 'bold' }),
            recharge,
          ],
          scrolling,
        ),
      ],
    ),
  ],
} satisfies { active: boolean; style: StyleWords; controls: Control[] };
