/*
 * Builds the card controls once, when the module loads, and exports them as finished values for a
 * page to place. `personCard` is the shared layout: it receives ready-made controls and arranges
 * them, so the client's and the business's card differ in content and ids but not in shape. Texts
 * that steps fill in are reached through `as` names from `appointment`, the rest through fixed
 * ids. `cardStyle` is spread into each card first, which lets a card change single values without
 * affecting the others.
 */
import { appointment } from '../../definition/controlNames/appointments';
import { callClient } from '../../definition/steps/appointments/appointment';
import {
  button,
  type Control,
  type ControlOptions,
  icon,
  inner,
  label,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { atLeft, box, cell, centred } from '../shared/layout';
import { idleBadge } from '../shared/styles';

/** The cards on the page of one appointment, and the blocks among them that never show. */

export const cardStyle: StyleWords = {
  width: '97%',
  heightAuto: true,
  margin: [5, 0, 5, 0],
  padding: [10, 0, 10, 0],
  background: 'black:50',
  radius: 15,
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 5 },
  shadowOpacity: 0.11,
  shadowRadius: 5,
  elevation: 10,
};

/**
 * `options` come after the default name, so `{ isHidden: true }` keeps 'textArea1', while an
 * option called `name` would replace it. Leaving `options` out is fine, since spreading undefined
 * adds nothing.
 */
export const heading = (text: string, options?: ControlOptions) =>
  label(
    text,
    {
      width: '93%',
      heightAuto: true,
      margin: [10, 0, 0, 0],
      color: 'black:500',
      fontSize: 15,
      fontWeight: 'bold',
      textAlign: 'left',
    },
    { name: 'textArea1', ...options },
  );

/**
 * Takes the bare icon name and adds the family, so 'phone' becomes 'material/phone'. The id may be
 * undefined, as it is for both icons of the client card.
 */
const smallIcon = (name: string, id?: string) =>
  icon(
    `material/${name}`,
    { width: 22, height: 22, fontSize: 20, color: 'secondary:500' },
    { id, ...idleBadge },
  );

/**
 * The controls arrive finished, so the caller decides on their names, ids, samples and press
 * steps, and the card decides on nothing but their place. In the phone row the widths 12%, 48% and
 * 40% add up to 100%, as do 12% and 88% in the address row; widen one cell and another must
 * shrink.
 */
interface PersonCard {
  name: Control;
  date: Control;
  phone: Control;
  /**
   * A whole control and not a list of steps: the card adds no press handling, so the button has to
   * bring its own.
   */
  call: Control;
  address: Control;
  /**
   * Ids for the two small icons, given both together or not at all. Without them `icons?.phone`
   * yields undefined and the icons carry no id.
   */
  icons?: { phone: string; address: string };
}

/** Four lines: who, when, the phone with its button, the address. */
const personCard = (
  { name, date, phone, call, address, icons }: PersonCard,
  options: ControlOptions,
): Control =>
  box(
    { ...cardStyle, height: 121 },
    centred,
    [
      wrapper({ width: '95%', heightAuto: true, flexDirection: 'column', alignItems: 'flex-start' }, [
        inner({ width: '100%', justifyContent: 'flex-start' }, [
          name,
          date,
          wrapper({ width: '100%', height: 39, margin: [6, 0, 0, 0], alignItems: 'center' }, [
            cell('12%', [smallIcon('phone', icons?.phone)]),
            cell('48%', [phone]),
            cell('40%', [call]),
          ]),
          wrapper({ width: '100%', height: 30, heightAuto: true, margin: [6, 0, 0, 0] }, [
            cell('12%', [smallIcon('location_on', icons?.address)]),
            cell('88%', [address]),
          ]),
        ]),
      ]),
    ],
    { name: 'container22', ...options, cell: { name: 'container23' } },
  );

/**
 * Grows with its text by default. The business card spreads it and then sets height 24 and
 * `heightAuto: false`, which works because the later keys win; the date style below is treated the
 * same way with 14.
 */
const nameStyle: StyleWords = { width: '100%', heightAuto: true, color: 'black:600', fontSize: 16 };
const dateStyle: StyleWords = { width: '100%', heightAuto: true, color: 'black:300', fontSize: 12 };
/**
 * Shared by the phone and the address of both cards, so a change here shows in four labels. The
 * business address narrows its width to 60% and keeps the rest.
 */
const contactStyle: StyleWords = {
  width: '100%',
  heightAuto: true,
  color: 'black:600',
  fontSize: 14,
  fontWeight: 'bold',
};
/**
 * The percentages refer to the parent: 85% of the 40% cell is about 34% of the phone row, which
 * limits how long the caption can be.
 */
const callButtonStyle: StyleWords = {
  width: '85%',
  height: '100%',
  radius: 5,
  background: 'primary:500',
  color: 'black:50',
  fontSize: 12,
  fontWeight: 'bold',
};

/** Who booked the appointment. */
export const clientCard = personCard(
  {
    name: label('Cliente', nameStyle, { as: appointment.client, name: 'Nombre cliente' }),
    date: label('14 Abr 2020 4:20', dateStyle, { as: appointment.agreedTime, name: 'Fecha Pedido' }),
    phone: label('', contactStyle, { as: appointment.phone, name: 'Telefono Cliente' }),
    call: button('Llamar', callButtonStyle, { onPress: callClient }),
    address: label('', contactStyle, { as: appointment.address, name: 'Direccion Cliente' }),
  },
  { id: 'f9c0a527-157d-11ec-afdf-4b9e5df044b3' },
);

/**
 * `heightAuto: false` has to follow the spread, because `cardStyle` sets it to true and the row is
 * meant to stay 82 high. The two cells, 37% and 63%, fill the width.
 */
const cashRow = wrapper(
  { ...cardStyle, height: 82, heightAuto: false },
  [
    cell('37%', [label('Pagar en efectivo:', { color: 'primary:500', textAlign: 'center' })], {
      name: 'container23',
    }),
    cell(
      '63%',
      [
        label(
          '$ 0',
          { color: 'primary:500', fontSize: 26, fontWeight: 'bold', textAlign: 'center' },
          { name: 'a pagar' },
        ),
      ],
      { name: 'container23' },
    ),
  ],
  { name: 'container22', isHidden: true },
);

/**
 * Hidden as a whole: `personCard` spreads these options onto the outer box, so `isHidden` covers
 * the lines inside. The default name 'container22' survives because the options bring none. The
 * cell's name cannot be replaced this way, as `personCard` sets `cell` after the spread.
 */
const businessCard = personCard(
  {
    name: label(
      'Nombre negocio',
      { ...nameStyle, height: 24, heightAuto: false },
      {
        id: 'f9c07e1d-157d-11ec-afdf-4b9e5df044b3',
        name: 'Nombre de Negocio',
      },
    ),
    date: label(
      '14 Abr 2020 4:20',
      { ...dateStyle, height: 14, heightAuto: false },
      { id: 'f9c0a510-157d-11ec-afdf-4b9e5df044b3', name: 'Fecha Buscando' },
    ),
    phone: label('', contactStyle, {
      id: 'f9c0a515-157d-11ec-afdf-4b9e5df044b3',
      name: 'Telefono Negocio',
    }),
    call: button('Llamar', callButtonStyle, { id: 'f9c0a517-157d-11ec-afdf-4b9e5df044b3' }),
    address: label(
      '',
      { ...contactStyle, width: '60%' },
      {
        id: 'f9c0a51c-157d-11ec-afdf-4b9e5df044b3',
        name: 'Direccion Negocio',
      },
    ),
    icons: {
      phone: 'f9c0a513-157d-11ec-afdf-4b9e5df044b3',
      address: 'f9c0a51a-157d-11ec-afdf-4b9e5df044b3',
    },
  },
  { id: 'f9c07e19-157d-11ec-afdf-4b9e5df044b3', isHidden: true },
);

/** No step shows these blocks. */
export const unusedOrderBlocks = [
  cashRow,
  heading('Detalles de la orden:', { isHidden: true }),
  businessCard,
];

/**
 * Sits below the comments card inside `commentsBlock` and starts hidden. The number takes 20% of
 * the width and the text 80%.
 */
const unusedOrderLine = wrapper(
  { width: '94%', height: 51 },
  [
    cell('20%', [
      box({ width: 30, height: 30, border: 1, borderColor: 'primary:100', radius: 7 }, centred, [
        label('9', { color: 'black:500', fontSize: 12, fontWeight: 'bold', textAlign: 'center' }),
      ]),
    ]),
    inner({ width: '80%', height: '100%', ...atLeft }, [
      label('Donuts', { color: 'black:500', fontSize: 12, fontWeight: 'bold', textAlign: 'left' }),
    ]),
  ],
  { id: 'f9c0a51f-157d-11ec-afdf-4b9e5df044b3', isHidden: true },
);

/**
 * The inner card replaces the height and the radius (10 for 15) of `cardStyle` but keeps its
 * `heightAuto: true`, so 121 is not a fixed limit for long comments. The `as` name is on the label
 * itself, so 'Comentarios:' is the text that a step writing to `appointment.comments` addresses.
 */
export const commentsBlock = box(
  { width: '100%', height: 102, heightAuto: true, flexDirection: 'column' },
  centred,
  [
    box({ ...cardStyle, height: 121, radius: 10 }, centred, [
      label(
        'Comentarios:',
        {
          width: '95%',
          height: 35,
          heightAuto: true,
          color: 'primary:500',
          fontSize: 12,
          textAlign: 'left',
        },
        { as: appointment.comments, name: 'textComentarios:' },
      ),
    ]),
    unusedOrderLine,
  ],
  { id: 'f9c0a51d-157d-11ec-afdf-4b9e5df044b3' },
);
