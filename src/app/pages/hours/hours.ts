/*
 * Describes a menu page with two cards, one leading to the week's availability and one to the
 * length of a session. It holds no hours itself and has no loading step: each card only carries a
 * list of steps, imported from the definitions, that is run on a press. The cards sit in an area
 * of 80% height between the header and the tab bar, in the order in which they are written.
 */
import { pages } from '../../definition/names';
import { openWeekOverview } from '../../definition/steps/hours/hours';
import { openSessionLength } from '../../definition/steps/hours/sessionLength';
import { icon, inner, label, page, type Step, wrapper } from '../../definition/vocabulary';
import { menuHeader } from '../shared/blocks';
import { atLeft, box, cell, centred, fromTop } from '../shared/layout';
import { ground } from '../shared/styles';
import { tabBar } from '../shared/tabBar';

/**
 * The steps hang on the outer wrapper, so the whole card is the target and the chevron is only a
 * sign. The columns of 22%, 66% and 12% add up to 100%. The disc is round because its radius of 24
 * is half of its side of 48, so the two must change together.
 */
const entry = (source: string, title: string, explanation: string, onPress: Step[]) =>
  wrapper(
    {
      width: '90%',
      height: 96,
      margin: [16, 0, 0, 0],
      radius: 14,
      background: 'black:50',
      border: 1,
      borderColor: 'black:100',
    },
    [
      cell('22%', [
        box({ width: 48, height: 48, radius: 24, background: 'secondary:100' }, centred, [
          icon(source, { fontSize: 22, color: 'secondary:900' }),
        ]),
      ]),
      inner({ width: '66%', height: '100%', ...atLeft }, [
        label(title, {
          width: '100%',
          heightAuto: true,
          color: 'black:900',
          fontSize: 16,
          fontWeight: 'bold',
        }),
        label(explanation, {
          width: '100%',
          heightAuto: true,
          margin: [4, 0, 0, 0],
          color: 'black:500',
          fontSize: 13,
        }),
      ]),
      cell('12%', [icon('Feather/chevron-right', { fontSize: 20, color: 'black:400' })]),
    ],
    { onPress },
  );

/** The way to everything that decides when clients can book. */
export const hoursPage = page(pages.hours, {
  name: '04.1 Horarios',
  sideMenu: true,
  style: { ...fromTop, background: ground },
  controls: [
    menuHeader({
      centre: 'Horarios',
      help: {
        number: 'func_qPjAvRAkymfaNQQc6SGsn9',
        dialog: 'func_h9s5Ysm7k7xJJVfjikdNYN',
        call: 'func_jnhj4EY8fbEEGjzUvGBhjm',
        whatsApp: 'func_3nKNXmnZ48eTsnhNZWqJSF',
      },
    }),
    box({ width: '100%', height: '80%' }, fromTop, [
      entry('Feather/calendar', 'Disponibilidad', 'Los días y las horas en que atiendes.', openWeekOverview),
      entry(
        'Feather/clock',
        'Duración de sesiones',
        'Cuánto tiempo reservas para cada cliente.',
        openSessionLength,
      ),
    ]),
    tabBar('subscription'),
  ],
});
