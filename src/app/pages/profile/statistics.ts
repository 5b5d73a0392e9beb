/*
 * Shows the profile's counters as a scrolling list of cards under a fixed title. Each card ties
 * its figure to a name from `counters` and starts at '0', and showStatistics runs on load to bring
 * in the figures. The cards take no presses. The list is padded by clearOfHomeButton, with
 * paddingTop set after it to 10, so that the top distance stays this page's own. The tab bar
 * follows the list and is told that this page belongs to 'subscription'.
 */
import { counters } from '../../definition/controlNames/profile';
import { pages } from '../../definition/names';
import { showStatistics } from '../../definition/steps/profile/statistics';
import { type ControlName, icon, label, page, wrapper } from '../../definition/vocabulary';
import { menuHeader } from '../shared/blocks';
import { box, cell, centred, fromTop, full, scrolling, stacked } from '../shared/layout';
import { ground, raisedRow } from '../shared/styles';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { sampleAppointment, upgradeBanner } from './statisticsLeftovers';

/**
 * Stands outside the scrolling box, so it stays in place while the cards move. The label is 89%
 * wide and centred, which puts its left-aligned words 5.5% from the edge. The border is drawn at
 * the bottom only, as a line above the list.
 */
const titleBand = box(
  {
    width: '100%',
    height: '10%',
    flexDirection: 'column',
    background: 'black:50',
    border: [0, 0, 1, 0],
    borderColor: 'black:100',
  },
  centred,
  [
    label('ESTADÍSTICAS DEL PERFIL', {
      width: '89%',
      heightAuto: true,
      color: 'primary:500',
      fontSize: 12,
      fontWeight: 'bold',
      textAlign: 'left',
    }),
  ],
);

/**
 * Figure, caption and icon share the width as 20%, 60% and 20%. raisedRow is spread last, so
 * whatever it sets wins over the size, margin and direction written before it. The label with the
 * figure is 79% of a square of 50, about 39 wide, which is why it must not grow with the phone's
 * text size as the caption may.
 */
const card = (counter: ControlName, name: string, caption: string) =>
  wrapper(
    {
      width: '96%',
      height: 67,
      margin: [0, 0, 5, 0],
      flexDirection: 'column',
      ...raisedRow,
    },
    [
      cell('20%', [
        box(
          { width: 50, height: 50, flexDirection: 'column', background: 'secondary:500', radius: 10 },
          centred,
          [
            label(
              '0',
              {
                width: '79%',
                heightAuto: true,
                color: 'secondary:50',
                fontSize: 30,
                fontWeight: 'bold',
                textAlign: 'center',
              },
              // The square has no room for larger figures.
              { as: counter, name, maxFontSizeMultiplier: 1 },
            ),
          ],
        ),
      ]),
      cell('60%', [
        label(caption, {
          width: '95%',
          heightAuto: true,
          color: 'primary:500',
          fontSize: 12,
          fontWeight: 'normal',
          textAlign: 'left',
        }),
      ]),
      cell('20%', [icon('Feather/check-square', { fontSize: 18, color: 'primary:500' })]),
    ],
  );

/** How many clients looked at the profile, asked for an appointment or wrote. */
export const statisticsPage = page(pages.statistics, {
  name: '05 Estadísticas',
  sideMenu: true,
  style: { ...fromTop, background: ground },
  onLoad: showStatistics,
  controls: [
    menuHeader({
      help: {
        number: 'func_s7zPhGdYgaeRQjDz2WKZ4g',
        dialog: 'func_1W2KVvoXLK6NeCB24spz6P',
        call: 'func_2aaSDNYiiguHZGhmP3pTr8',
        whatsApp: 'func_uJqP1jtpXdvJyADq3jPALi',
      },
    }),
    sampleAppointment,
    upgradeBanner,
    titleBand,
    box(
      { width: '100%', height: '70%', flexDirection: 'column' },
      { ...stacked, padding: clearOfHomeButton, paddingTop: 10 },
      [
        card(counters.clicksToday, 'clics de hoy', 'Numero de clicks en tu\n perfil hoy'),
        card(counters.clicksThisWeek, 'clics de la semana', 'Numero de clicks en tu perfil esta semana'),
        card(counters.clicksInAll, 'clics totales', 'Numero de clicks en tu perfil totales'),
        card(counters.requests, 'solicitudes citas', 'Numero de solicitudes de citas'),
        card(counters.conversations, 'conversaciones', 'Numero de conversaciones'),
      ],
      scrolling,
    ),
    tabBar('subscription'),
  ],
  bottomSheet: { style: { ...full, ...stacked } },
});
