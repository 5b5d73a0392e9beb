import { firstHours } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import { decideHoursLater, openWorkingDays } from '../../definition/steps/hours/firstHours';
import { label, page } from '../../definition/vocabulary';
import { atFoot, scrollingFromMiddle, stacked } from '../shared/layout';
import { ids } from './firstHours.ids';
import { hourPickers } from './hourPickers';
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

/** The first thing after the approval: the hours in which appointments can be booked. The days come next. */
export const firstHoursPage = page(pages.firstHours, {
  name: '03 Agrega horario',
  inputs: ['horarios'],
  statusBarHidden: true,
  toolbar: false,
  style: { ...atFoot, background: 'primary:500' },
  controls: [
    logoHeader({ fileName: '77MvmoRxXzr99yPy6xJ8ZK.png' }),
    setupBody(
      [
        setupIcon('AntDesign/clockcircleo', 36),
        setupTitle('Horario de disponibilidad'),
        label('En qué horario puedes recibir citas', {
          width: '71%',
          height: 48,
          heightAuto: true,
          color: 'black:50',
          fontSize: 12,
          textAlign: 'center',
        }),
        hourPickers(firstHours),
        changeLaterNote(),
        buttonBand([stepButton('Siguiente', 'arrow_forward', { onPress: openWorkingDays })]),
        laterButton({ onPress: decideHoursLater }),
      ],
      scrollingFromMiddle,
    ),
  ],
  bottomSheet: {
    id: 'aa6764d0-9a2d-11ea-ba7b-bf691c5d38ce',
    style: {
      width: '100%',
      height: '100%',
      ...stacked,
      background: 'secondary:500',
    },
  },
  ids,
});
