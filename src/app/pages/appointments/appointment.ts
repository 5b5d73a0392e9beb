/*
 * Builds the page of one appointment from blocks that are made once, when the module loads, and
 * then listed in `appointmentPage`. The page takes its inputs, runs `showAppointment` on load and
 * leaves each press to an imported step. Texts such as "Status" or "00:00 hrs" are placeholders
 * under control names from `appointment`, while the three action blocks are named by
 * `actionBlocks`. Order matters in the list: `navigateBlock` has a height of 70 and a top margin
 * of -70, so it must come straight after the map that it overlaps, and `statusRow` then starts
 * right below the map.
 */
import { actionBlocks, appointment, regionWithoutPlace } from '../../definition/controlNames/appointments';
import { pages } from '../../definition/names';
import { navigate, showAppointment } from '../../definition/steps/appointments/appointment';
import { cancel, confirm, finish, reject } from '../../definition/steps/appointments/appointmentActions';
import {
  button,
  type Control,
  type ControlName,
  icon,
  label,
  map,
  page,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { buttonIcon, logo, menuHeader } from '../shared/blocks';
import { box, cell, centred, fromTop, scrolling } from '../shared/layout';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { ids } from './appointment.ids';
import { cardStyle, clientCard, commentsBlock, heading, unusedOrderBlocks } from './appointmentCards';
import { placeSheet } from './placeSheet';

/** Lies over the lower edge of the map. */
const navigateBlock = wrapper({ width: '100%', height: 70, margin: [-70, 0, 0, 0] }, [
  cell('50%'),
  cell('50%', [
    button(
      'Navegar',
      {
        width: '85%',
        height: '74%',
        radius: 5,
        background: 'secondary:500',
        color: 'black:50',
        fontSize: 12,
        fontWeight: 'bold',
      },
      { name: 'Button_navegar', onPress: navigate },
    ),
  ]),
]);

/**
 * Half of the status row, with a rounded field around whatever control it is given. Title and
 * value both go through it, so their fields stay the same size: 88% of a 50% cell, or 44% of the
 * row's inner width.
 */
const statusCell = (content: Control) =>
  cell('50%', [box({ width: '88%', height: 42, radius: 10, background: '#f4f4f4' }, centred, [content])]);

/**
 * Common to the title and the value of the status; colour, weight and alignment are added by each.
 */
const statusText: StyleWords = { width: '92%', heightAuto: true, fontSize: 14 };

/**
 * The title is aligned right and the value left, so that the two meet at the middle of the row.
 * Only the value has a control name, `appointment.status`; the title is fixed text.
 */
const statusRow = wrapper(
  {
    width: '93%',
    heightAuto: true,
    margin: [5, 0, 5, 0],
    padding: [5, 0, 5, 0],
    border: 1,
    borderColor: 'black:100',
    radius: 10,
    background: 'black:50',
  },
  [
    statusCell(
      label(
        'Status:',
        { ...statusText, color: 'secondary:500', fontWeight: 'bold', textAlign: 'right' },
        { name: 'text' },
      ),
    ),
    statusCell(
      label(
        'Status',
        { ...statusText, color: 'black:900', textAlign: 'left' },
        { as: appointment.status, name: 'status' },
      ),
    ),
  ],
);

/**
 * One centred line of the time card. `style` is spread last, so a caller can override the defaults
 * as well as add a colour. `name` is left out altogether when it is not given, because spreading
 * `undefined` adds no key: "Dia:" gets no `name`, whereas the date gets "textFecha".
 */
const timeText = (text: string, style: StyleWords, as?: ControlName, name?: string) =>
  label(
    text,
    { width: '100%', heightAuto: true, fontSize: 14, textAlign: 'center', ...style },
    { as, ...(name && { name }) },
  );

/**
 * `flexDirection` has to follow the spread of `cardStyle` to take effect whatever that style says.
 * The date and hour written here are placeholders; only these two lines have control names.
 */
const timeCard = wrapper({ ...cardStyle, flexDirection: 'column' }, [
  cell('70%', [
    timeText('Dia:', { color: 'black:500', fontWeight: 'bold' }),
    timeText('Lunes, 00 de Enero 0000', { color: 'black:900' }, appointment.day, 'textFecha'),
  ]),
  cell('30%', [
    timeText('Hora:', { color: 'black:500', fontWeight: 'bold' }),
    timeText('00:00 hrs', { color: 'black:900' }, appointment.hour, 'textHora'),
  ]),
]);

/**
 * Confirming and rejecting side by side, each button 90% of its half. The block is named as a
 * whole, so both buttons are shown or hidden together. It sets no `isHidden`, unlike the two
 * blocks after it.
 */
const answerBlock = wrapper(
  { width: '100%', height: 77, heightAuto: false },
  [
    cell('50%', [
      button(
        'Confirmar cita',
        {
          width: '90%',
          height: 63,
          radius: 5,
          background: 'secondary:900',
          color: 'secondary:50',
          fontSize: 14,
        },
        {
          id: 'c35b0dc2-1736-11ec-b94a-8105a855a827',
          iconConfig: buttonIcon('AntDesign/checkcircleo'),
          onPress: confirm,
        },
      ),
    ]),
    cell('50%', [
      button(
        'Rechazar cita',
        { width: '90%', height: 63, radius: 5, background: 'primary:400', color: 'primary:50', fontSize: 14 },
        {
          id: 'c35bf822-1736-11ec-b94a-8105a855a827',
          iconConfig: buttonIcon('material/remove_circle'),
          onPress: reject,
        },
      ),
    ]),
  ],
  { as: actionBlocks.answer, name: 'confirmar' },
);

/**
 * Starts hidden, so it stays out of sight until something shows the block named
 * `actionBlocks.cancel`. The id and the press belong to the button, the visibility to the wrapper
 * around it.
 */
const cancelBlock = wrapper(
  { width: '100%', height: 77, heightAuto: false },
  [
    cell('100%', [
      button(
        'Cancelar Cita',
        {
          width: 186,
          height: 42,
          radius: 10,
          border: 2,
          borderStyle: 'solid',
          borderColor: 'black:900',
          background: 'transparent',
          color: 'black:900',
        },
        { id: 'aef20a50-173b-11ec-b94a-8105a855a827', onPress: cancel },
      ),
    ]),
  ],
  { as: actionBlocks.cancel, name: 'containerCancelar', isHidden: true },
);

/**
 * The press sits on the whole row, not on a button inside it, so icon, text and the space around
 * them all react. The empty last cell of 20% balances the icon's 20% and keeps the text centred in
 * the row.
 */
const finishRow = wrapper(
  {
    width: '93%',
    height: 62,
    radius: 9,
    border: 1,
    borderColor: 'black:100:0.77',
    background: 'secondary:500',
  },
  [
    cell('20%', [icon('AntDesign/checkcircleo', { fontSize: 20, color: 'black:50' })]),
    cell('60%', [
      label(
        'Marcar Como finalizada',
        {
          width: '100%',
          heightAuto: true,
          color: 'black:50',
          fontSize: 14,
          fontWeight: 'bold',
          textAlign: 'center',
        },
        { name: 'textArea1' },
      ),
    ]),
    cell('20%'),
  ],
  { id: 'f9c0a53e-157d-11ec-afdf-4b9e5df044b3', onPress: finish },
);

/**
 * Gives the row the named wrapper by which it can be shown or hidden, as the other two action
 * blocks have. This one starts visible.
 */
const finishBlock = wrapper(
  { width: '100%', height: 77, heightAuto: true },
  [cell('100%', [finishRow], { name: 'container3' })],
  { as: actionBlocks.finish, name: 'containerFinalizar', isHidden: false },
);

/** One appointment: who comes, when, where, in which state, and what can be done about it. */
export const appointmentPage = page(pages.appointment, {
  name: '04.07 DetallesCita',
  sideMenu: true,
  isDynamicLoadingEnabled: false,
  inputs: ['detalles_cita', 'idCita', 'idUsuario'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: showAppointment,
  controls: [
    menuHeader({ centre: logo(83, 41) }),
    box(
      { width: '100%', height: '80%', flexDirection: 'column', background: '#f2f2f2', overflow: 'hidden' },
      { ...fromTop, padding: clearOfHomeButton },
      [
        map(regionWithoutPlace, { width: '100%', height: 242 }, { as: appointment.map }),
        navigateBlock,
        statusRow,
        timeCard,
        heading('Detalles del cliente:'),
        clientCard,
        ...unusedOrderBlocks,
        commentsBlock,
        answerBlock,
        cancelBlock,
        finishBlock,
      ],
      { name: 'container6', ...scrolling, cell: { name: 'container7' } },
    ),
    tabBar('profile'),
  ],
  bottomSheet: placeSheet,
  ids,
});
