/*
 * Builds the form for rating an appointment: the client, a row of stars, a picker, a notes field
 * and two buttons. `showRatedAppointment` runs on load and `startRating` on the first load. The
 * stars, the picker and the notes are controls with `as` names, which is how steps can reach them.
 * The back arrow and the button for later both run `goBack`, without sending.
 */
import { rating } from '../../definition/controlNames/appointments';
import { pages } from '../../definition/names';
import {
  chooseStars,
  sendRating,
  showRatedAppointment,
  startRating,
} from '../../definition/steps/appointments/rating';
import { goBack } from '../../definition/steps/shared/common';
import {
  button,
  icon,
  label,
  page,
  picker,
  type StyleWords,
  textInput,
  wrapper,
} from '../../definition/vocabulary';
import { backHeader, framedField, mainButton } from '../shared/blocks';
import { box, cell, centred, fromTop, scrolling } from '../shared/layout';

/**
 * The given style comes last, so a caller may replace the width or the alignment as well as add to
 * them.
 */
const line = (style: StyleWords): StyleWords => ({
  width: '90%',
  heightAuto: true,
  textAlign: 'center',
  ...style,
});

/**
 * An array and not a wrapper, because the page spreads it straight into its scrolling box. Both
 * labels start empty and wait for a step to fill them.
 */
const clientBlock = [
  box({ width: 64, height: 64, margin: [24, 0, 12, 0], radius: 32, background: 'secondary:100' }, centred, [
    icon('material/person', { fontSize: 32, color: 'secondary:500' }),
  ]),
  label('', line({ color: 'black:900', fontSize: 20, fontWeight: 'bold' }), {
    as: rating.client,
    numberOfLines: 3,
  }),
  label('', line({ margin: [4, 0, 0, 0], color: 'black:500', fontSize: 14 }), { as: rating.time }),
];

/**
 * One star for each entry of `chooseStars`. The index starts at 0, so the first star is named '1'
 * and read out as '1 estrella', and index 4 gives '5' and '5 estrellas'. The cells are 20% wide,
 * so five entries fill the row.
 */
const stars = wrapper(
  { width: '80%', height: 56, margin: [16, 0, 28, 0] },
  chooseStars.map((onPress, index) =>
    cell('20%', [
      icon(
        'material/star_border',
        { fontSize: 48, color: '#f5a623' },
        {
          name: String(index + 1),
          accessibilityLabel: index === 0 ? '1 estrella' : `${index + 1} estrellas`,
          onPress,
        },
      ),
    ]),
  ),
  { as: rating.stars },
);

/**
 * Shared by the picker and the notes field; the latter replaces the margin to add 6 above its
 * text.
 */
const fieldStyle: StyleWords = {
  width: '92%',
  height: '75%',
  margin: [0, 0, 0, 12],
  color: 'black:900',
  placeHolderColor: 'black:400',
  fontSize: 15,
};

/**
 * Each sentence becomes both the label and the value of its item, so rewording one also changes
 * the value that is picked.
 */
const answers = [
  'Todo salió bien',
  'El cliente llegó tarde',
  'El cliente no se presentó',
  'Hubo un contratiempo',
];

/** Opens by itself after an appointment, so every way out of it has to be plain. */
export const ratingPage = page(pages.rating, {
  name: '04.08 Calificar cita',
  avoidKeboard: true,
  inputs: ['id cita'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: showRatedAppointment,
  onFirstLoad: startRating,
  controls: [
    backHeader('Califica la cita', { onPress: [goBack()] }),
    box(
      { width: '100%', height: '90%' },
      fromTop,
      [
        ...clientBlock,
        stars,
        framedField(
          '¿Cómo estuvo la cita?',
          picker('Elige una opción', fieldStyle, {
            as: rating.howItWent,
            arrowsEnabled: true,
            items: answers.map((answer) => ({ label: answer, value: answer })),
          }),
        ),
        framedField(
          'Notas (opcional)',
          textInput(
            'Lo que quieras agregar',
            { ...fieldStyle, margin: [6, 0, 0, 12] },
            { as: rating.comment, multiline: true },
          ),
          { height: 110 },
        ),
        mainButton('Enviar calificación', { onPress: sendRating }),
        button(
          'Más tarde',
          {
            width: '90%',
            height: 48,
            margin: [8, 0, 16, 0],
            radius: 12,
            background: 'transparent',
            color: 'secondary:700',
            fontSize: 15,
          },
          { as: rating.later, onPress: [goBack()] },
        ),
      ],
      scrolling,
    ),
  ],
});
