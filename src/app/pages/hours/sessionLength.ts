import { sessionLength } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import {
  choose,
  decideLengthLater,
  saveLength,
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
import { atFoot, box, cell, centred, full, stacked } from '../shared/layout';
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
        label(text, {
          width: '90%',
          height: 18,
          color: 'primary:500',
          textAlign: 'center',
          ...(text === 'min' ? { fontSize: 12 } : { fontSize: 14, fontWeight: 'bold' }),
        }),
      ),
      options,
    ),
  ]);

const part = (width: `${number}%`, control: Control, borderBottom = 0) =>
  inner({ width, height: '100%', ...centred, border: [0, 0, borderBottom, 0], borderColor: 'black:200' }, [
    control,
  ]);
const words = (text: string) =>
  label(text, { width: '100%', heightAuto: true, color: 'primary:500', fontSize: 13, textAlign: 'center' });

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
        { as: sessionLength.minutes, name: 'mins', keyboardType: 'number-pad', onChange: typeMinutes },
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
  controls: [
    logoHeader(),
    setupBody([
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
    ]),
  ],
  bottomSheet: { id: 'c19896be-9a2d-11ea-ba7b-bf691c5d38ce', style: full },
  ids: {
    '0': 'c1986fa0-9a2d-11ea-ba7b-bf691c5d38ce',
    '0.0': 'c1986fa1-9a2d-11ea-ba7b-bf691c5d38ce',
    '0.1': 'c1986fa2-9a2d-11ea-ba7b-bf691c5d38ce',
    '0.1.0': '24150510-dc16-11ea-9155-a15efab452e0',
    '0.2': 'c1986fa3-9a2d-11ea-ba7b-bf691c5d38ce',
    '1': 'c1986fa4-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0': 'c1986fa5-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.0': '80768c00-dc18-11ea-9155-a15efab452e0',
    '1.0.1': 'c1986fa6-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.2': '641bc9d0-dc18-11ea-9155-a15efab452e0',
    '1.0.3': 'c1986fa7-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0': 'c1986fa8-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.0': '73fd7e20-dc18-11ea-9155-a15efab452e0',
    '1.0.3.0.1.0': 'c1986faa-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.0.0:onPress': 'evn_685a2qDHywk7tx7pga34cm',
    '1.0.3.0.1.0.0.0': 'c1986fac-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.0.0.0.0': 'c1986fad-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.0.0.0.1': 'c1986fae-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.1': 'c1986faf-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.1.0:onPress': 'evn_cAhXnpisXzAGi3vUD6wWiR',
    '1.0.3.0.1.1.0.0': 'c1986fb1-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.1.0.0.0': 'c1986fb2-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.1.0.0.1': 'c1986fb3-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.2': 'c1986fb4-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.2.0:onPress': 'evn_5fkhx1nyWuLNpmM4XBYesF',
    '1.0.3.0.1.2.0.0': 'c1986fb6-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.2.0.0.0': 'c1986fb7-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.2.0.0.1': 'c1986fb8-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.3': 'c1986fb9-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.3.0:onPress': 'evn_aTj5ttJYBFzTfMkzx1kuZD',
    '1.0.3.0.1.3.0.0': 'c1986fbb-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.3.0.0.0': 'c1986fbc-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.3.0.0.1': 'c1986fbd-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.4': 'c1986fbe-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.4.0:onPress': 'evn_ioyF7nbrmN8jEteqaWf26V',
    '1.0.3.0.1.4.0.0': 'c1986fc0-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.1.4.0.0.0': 'c1986fc1-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.2.0': 'c19896b1-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.2.0.0': 'c19896b2-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.2.1': 'c19896b3-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.2.1.0:onChange': 'evn_jZYro6mJm1xBtUsyhwDEh1',
    '1.0.3.0.2.2': 'c19896b5-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.3.0.2.2.0': 'c19896b6-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.4': 'c19896b7-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.5': 'c19896b8-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.5.0': 'c19896b9-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.5.0.0': 'c19896ba-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.5.0.1': 'c19896bc-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.5.0.1:onPress': 'evn_fTSUdpbeiVstHknPBUyNNe',
    '1.0.6': 'c19896bd-9a2d-11ea-ba7b-bf691c5d38ce',
    '1.0.6:onPress': 'evn_fdJEYcxbRzHUNSAfp7Jvyy',
  },
});
