/*
 * Describes the page on which the length of an appointment is chosen, from four fixed lengths or a
 * number typed in. showStoredLength is the step for loading, each chip carries its own steps from
 * choose, and the field for minutes reports its changes to typeMinutes. Nothing is kept by the
 * controls here: "Siguiente" runs saveLength, and the button below it runs decideLengthLater
 * instead. The names in sessionLength tie these steps to the chips and to the row for another
 * length, which starts hidden.
 */
import { sessionLength } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import {
  choose,
  decideLengthLater,
  saveLength,
  showStoredLength,
  typeMinutes,
} from '../../definition/steps/hours/sessionLength';
import {
  type Control,
  type ControlOptions,
  inner,
  label,
  page,
  textInput,
  wrapper,
} from '../../definition/vocabulary';
import { atFoot, box, cell, centred, full, scrollingFromMiddle, stacked } from '../shared/layout';
import { ids } from './sessionLength.ids';
import {
  buttonBand,
  changeLaterNote,
  laterButton,
  logoHeader,
  setupBody,
  setupIcon,
  setupTitle,
  stepButton,
} from './setupBlocks';

/**
 * Makes one label for each text, one above the other: ['45', 'min'] gives a bold 45 of size 14
 * over a plain min of size 12. The unit is recognised by the exact text 'min', so another spelling
 * would come out large and bold. The options go to the box, not to the cell around it, so the
 * press area is the bordered part. Five cells of 20% fill the row; a sixth would not fit.
 */
const chip = (
  texts: string[],
  options: ControlOptions,
  borderColor: 'black:100' | 'primary:50' = 'black:100',
) =>
  cell('20%', [
    box(
      {
        width: '80%',
        height: '80%',
        flexDirection: 'column',
        border: 1,
        borderStyle: 'solid',
        borderColor,
        background: 'black:50',
      },
      centred,
      texts.map((text) =>
        label(
          text,
          {
            width: '90%',
            height: 18,
            color: 'primary:500',
            textAlign: 'center',
            ...(text === 'min' ? { fontSize: 12 } : { fontSize: 14, fontWeight: 'bold' }),
          },
          // Any larger, and "Otro" breaks on a small phone.
          { maxFontSizeMultiplier: 1.3 },
        ),
      ),
      options,
    ),
  ]);

/**
 * One column of the row for another length; the three widths of 33%, 43% and 24% make 100%. The
 * border values run from the top clockwise, so borderBottom draws only a line below. With its
 * default of 0 the colour has no effect, and just the field for the minutes, which passes 1, is
 * underlined.
 */
const part = (width: `${number}%`, control: Control, borderBottom = 0) =>
  inner({ width, height: '100%', ...centred, border: [0, 0, borderBottom, 0], borderColor: 'black:200' }, [
    control,
  ]);
/**
 * Shared by the caption and the unit, so that both sides of the field look alike.
 */
const words = (text: string) =>
  label(text, { width: '100%', heightAuto: true, color: 'primary:500', fontSize: 13, textAlign: 'center' });

/**
 * Hidden at the start, since it is needed only for a length outside the four chips. 17% of the
 * card's 159 is about 27, less than the 56 that the field takes with its margins, hence
 * heightAuto. The number pad only chooses the keyboard: an emptied field or pasted text still
 * reaches typeMinutes. The field has a spoken label of its own because caption and unit are
 * separate controls.
 */
const otherRow = wrapper(
  { width: '88%', height: '17%', heightAuto: true },
  [
    part('33%', words('DURACIÓN:')),
    part(
      '43%',
      textInput(
        '120',
        {
          width: '47%',
          height: 36,
          margin: [10, 0, 10, 0],
          color: 'black:900',
          placeHolderColor: 'black:200',
          fontSize: 15,
        },
        {
          as: sessionLength.minutes,
          name: 'mins',
          accessibilityLabel: 'Duración en minutos',
          keyboardType: 'number-pad',
          onChange: typeMinutes,
        },
      ),
      1,
    ),
    part('24%', words('min')),
  ],
  { as: sessionLength.otherRow, name: 'otro', isHidden: true },
);

/** How long an appointment lasts: the last step of the first set-up, and an entry of "Horarios". */
export const sessionLengthPage = page(pages.sessionLength, {
  name: '03.2 Agrega duración',
  inputs: ['duracion'],
  avoidKeboard: true,
  statusBarHidden: true,
  toolbar: false,
  style: { ...atFoot, background: 'transparent' },
  onLoad: showStoredLength,
  controls: [
    logoHeader(),
    setupBody(
      [
        setupIcon('MaterialCommunityIcons/camera-timer', 54),
        setupTitle('Duración de sesiones'),
        label(
          'Intervalo entre un servicio y otro',
          { width: '71%', height: 48, color: 'black:50', fontSize: 10, textAlign: 'center' },
          { isHidden: true },
        ),
        box(
          { width: '90%', height: 159, margin: [16, 0, 10, 0], radius: 10, background: 'black:50' },
          stacked,
          [
            label('Elige el tiempo de intervalo:', {
              width: '86%',
              height: 27,
              color: 'primary:500',
              fontSize: 14,
              textAlign: 'left',
            }),
            wrapper(
              { width: '90%', height: 63, flexDirection: 'column', background: 'transparent' },
              [
                chip(['15', 'min'], { as: sessionLength['15'], name: '15min', onPress: choose['15'] }),
                chip(['30', 'min'], { as: sessionLength['30'], name: '30min', onPress: choose['30'] }),
                chip(['45', 'min'], { as: sessionLength['45'], name: '45min', onPress: choose['45'] }),
                chip(
                  ['60', 'min'],
                  { as: sessionLength['60'], name: '60min', onPress: choose['60'] },
                  'primary:50',
                ),
                chip(['Otro'], { as: sessionLength.other, name: 'otro', onPress: choose.other }),
              ],
              { as: sessionLength.choices, name: 'duraciones' },
            ),
            otherRow,
          ],
        ),
        changeLaterNote(),
        buttonBand([
          stepButton('Regresar', 'arrow_back', { isHidden: true }),
          stepButton('Siguiente', 'arrow_forward', { onPress: saveLength }),
        ]),
        laterButton({ onPress: decideLengthLater }, { border: 1, borderColor: 'secondary:50' }),
      ],
      scrollingFromMiddle,
    ),
  ],
  bottomSheet: { id: 'c19896be-9a2d-11ea-ba7b-bf691c5d38ce', style: full },
  ids,
});
