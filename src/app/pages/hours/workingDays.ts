/*
 * Lays out the setup page on which the days sharing the first hours are ticked. The keys of
 * workingDays decide which rows appear and in what order, so a key added there gets its row here
 * without further change. checkFirstHours runs when the page loads, turnDay when a day's words are
 * pressed, and saveWorkingDays when the button at the foot is pressed.
 */
import { type Weekday, workingDays } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import {
  backToFirstHours,
  checkFirstHours,
  saveWorkingDays,
  turnDay,
} from '../../definition/steps/hours/firstHours';
import { checkbox, inner, label, page, wrapper } from '../../definition/vocabulary';
import { backArrow } from '../shared/blocks';
import { atFoot, atLeft, box, cell, scrollingFromMiddle, stacked } from '../shared/layout';
import {
  buttonBand,
  changeLaterNote,
  logoHeader,
  setupBody,
  setupIcon,
  setupTitle,
  stepButton,
} from './setupBlocks';

/**
 * These days start unticked; a day not listed here starts ticked.
 */
const weekend: Weekday[] = ['sábado', 'domingo'];

/**
 * The words beside the box are a press target of their own: turnDay(name) is bound to the same key
 * as the checkbox, so both must keep using `name`.
 */
const day = (name: Weekday) => {
  // Only the shown text gets a capital, 'sábado' becoming 'Sábado'; the key stays in lower case
  // for lookups.
  const words = name[0].toUpperCase() + name.slice(1);
  return wrapper({ width: '90%', height: 44 }, [
    cell('15%', [
      checkbox(words, { color: 'secondary:900' }, { as: workingDays[name], value: !weekend.includes(name) }),
    ]),
    inner({ width: '85%', height: '100%', ...atLeft }, [
      label(
        words,
        { width: '100%', height: 44, padding: [12, 0, 0, 0], color: 'black:900', fontSize: 15 },
        { onPress: turnDay(name) },
      ),
    ]),
  ]);
};

/** After the first hours: the days on which they hold. */
export const workingDaysPage = page(pages.workingDays, {
  name: '03.1 Agrega días',
  inputs: ['inicio', 'fin'],
  statusBarHidden: true,
  style: { ...atFoot, background: 'primary:500' },
  onLoad: checkFirstHours,
  controls: [
    logoHeader({ left: [backArrow(backToFirstHours)] }),
    setupBody(
      [
        setupIcon('Feather/calendar', 36),
        setupTitle('Días de atención'),
        label('Qué días puedes recibir citas', {
          width: '71%',
          heightAuto: true,
          margin: [0, 0, 20, 0],
          color: 'black:50',
          fontSize: 12,
          textAlign: 'center',
        }),
        box(
          { width: '90%', height: 332, radius: 10, background: 'black:50' },
          stacked,
          (Object.keys(workingDays) as Weekday[]).map(day),
        ),
        changeLaterNote(),
        buttonBand([stepButton('Siguiente', 'arrow_forward', { onPress: saveWorkingDays })]),
      ],
      scrollingFromMiddle,
    ),
  ],
});
