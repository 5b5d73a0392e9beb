/*
 * Declares a page as data: small builders turn a caption, a control name and a sample text into
 * cards, and the page definition stacks those cards in one scrolling box between the back header
 * and the tab bar. `showBriefly` runs on load, and the controls it may have to reach carry an `as`
 * name from `brief`. The buttons hold no logic of their own but pass on imported step lists. The
 * blocks for answering and navigating start visible and the one for cancelling starts hidden, so
 * any change between those states has to come from steps that use their names.
 */
import { appointmentBrief as brief } from '../../definition/controlNames/appointments';
import { pages } from '../../definition/names';
import { navigate } from '../../definition/steps/appointments/appointment';
import { confirm } from '../../definition/steps/appointments/appointmentActions';
import {
  cancelBriefly,
  rejectBriefly,
  showBriefly,
} from '../../definition/steps/appointments/appointmentBrief';
import { goBack } from '../../definition/steps/shared/common';
import {
  button,
  type Control,
  type ControlName,
  type ControlOptions,
  label,
  page,
  type Step,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { backHeader, buttonIcon } from '../shared/blocks';
import { box, cell, centred, fromTop, full, scrolling, stacked } from '../shared/layout';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { ids } from './appointmentBrief.ids';

/**
 * Spread first in both card builders, so whatever they list after it wins. Height is left out on
 * purpose of the shared part: `labelled` fixes it at 82, while `plain` sets `heightAuto` and adds
 * padding. In the fixed card, 82 less the caption's margin of 8 and the value box of 42 leaves 32
 * for the caption and the border, so a larger caption font needs a larger card.
 */
const frame: StyleWords = {
  width: '93%',
  margin: [8, 0, 0, 0],
  border: 1,
  borderColor: 'black:100',
  radius: 10,
  background: 'black:50',
};

/** A label with its value below it. */
const labelled = (caption: string, as: ControlName, name: string, sample: string) =>
  box({ ...frame, height: 82, heightAuto: false, flexDirection: 'column' }, stacked, [
    label(caption, {
      width: '97%',
      heightAuto: true,
      margin: [8, 0, 0, 0],
      color: 'primary:500',
      fontSize: 13,
      fontWeight: 'bold',
      textAlign: 'center',
    }),
    box({ width: '88%', height: 42, heightAuto: false }, centred, [
      label(
        sample,
        {
          width: '90%',
          heightAuto: true,
          color: 'secondary:500',
          fontSize: 12,
          fontWeight: 'bold',
          textAlign: 'center',
        },
        { as, name },
      ),
    ]),
  ]);

/** A card as high as its text. */
const plain = (card: ControlName, as: ControlName, name: string, sample: string) =>
  box(
    { ...frame, heightAuto: true, padding: [12, 0, 12, 0] },
    centred,
    [
      label(
        sample,
        {
          width: '95%',
          heightAuto: true,
          color: 'primary:500',
          fontSize: 13,
          fontWeight: 'normal',
          textAlign: 'left',
        },
        { as, name },
      ),
    ],
    { as: card },
  );

/**
 * `style` is spread last, so a caller can replace the defaults: the cancel button passes margin 0
 * and radius 10 and gets those instead of 5 and 5, while the other three keep both. Width, height
 * and colours have no default here, so each caller has to give them.
 */
const action = (text: string, icon: string, onPress: Step[], style: StyleWords) =>
  button(text, { fontSize: 14, margin: 5, radius: 5, ...style }, { iconConfig: buttonIcon(icon), onPress });

/**
 * The height is fixed, and what the button leaves of it becomes the gap around it: 90 with a
 * button of 63 leaves 27, and 61 with one of 53 leaves 8. `options` go on the wrapper and not on a
 * button, so `brief.answer` stands for the confirm and reject buttons together. Called with one
 * empty cell and no options, it serves as a plain spacer of 50.
 */
const block = (height: number, cells: Control[], options: ControlOptions = {}) =>
  wrapper(
    { width: '100%', height, heightAuto: false, margin: [6, 0, 0, 0], flexDirection: 'column' },
    cells,
    options,
  );

/**
 * One appointment without map and cards: when, who, and what can be done about it.
 * No step opens this page: the dashboard's rows open the one in `appointment.ts`.
 */
export const appointmentBriefPage = page(pages.appointmentBrief, {
  name: '04.06 Detalles de cita',
  avoidKeboard: false,
  inputs: ['detalles cita', 'id cita'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: showBriefly,
  controls: [
    backHeader('Detalles de cita', { onPress: [goBack()] }),
    box(
      { width: '100%', height: '80%', heightAuto: false },
      { ...fromTop, padding: clearOfHomeButton },
      [
        labelled('Fecha:', brief.day, 'Fecha', 'Lunes, 13 de Enero 2020'),
        labelled('Horario', brief.hour, 'hora', '19:00 hrs'),
        labelled('Estatus', brief.status, 'status', 'Status'),
        plain(brief.clientCard, brief.client, 'nombre', 'Nombre'),
        plain(brief.phoneCard, brief.phone, 'telefono', 'Teléfono'),
        plain(brief.commentsCard, brief.comments, 'detalles', 'Detalles'),
        block(
          90,
          [
            cell('50%', [
              action('Confirmar cita', 'AntDesign/checkcircle', confirm, {
                width: '90%',
                height: 63,
                background: 'secondary:900',
                color: 'secondary:50',
              }),
            ]),
            cell('50%', [
              action('Rechazar cita', 'material/remove_circle', rejectBriefly, {
                width: '90%',
                height: 63,
                background: 'primary:400',
                color: 'primary:50',
              }),
            ]),
          ],
          { as: brief.answer, name: 'confirmar' },
        ),
        block(
          61,
          [
            cell('100%', [
              action('Ir a la cita', 'MaterialCommunityIcons/map-marker-distance', navigate, {
                width: '70%',
                height: 53,
                background: 'secondary:900',
                color: 'primary:50',
              }),
            ]),
          ],
          { as: brief.navigate, name: 'containerNavegar' },
        ),
        block(50, [cell('100%')]),
        block(
          90,
          [
            cell('100%', [
              action('Cancelar', 'material/cancel', cancelBriefly, {
                width: '90%',
                height: 48,
                margin: 0,
                radius: 10,
                background: '#8d193a',
                color: 'black:50',
              }),
            ]),
          ],
          { as: brief.cancel, name: 'cancelar', isHidden: true },
        ),
      ],
      scrolling,
    ),
    tabBar('profile'),
  ],
  bottomSheet: {
    id: '20ddf220-a9e6-11ea-9fea-cdf7e97b7002',
    style: { ...full, ...stacked, background: 'secondary:500' },
  },
  ids,
});
