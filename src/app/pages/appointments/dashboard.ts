/*
 * Lays out the home page with two views that share one screen. The scrolling box with the banner
 * and the two months starts visible; the tabs, the period list and its empty panel start hidden.
 * Loading runs `followAppointments`, and the first load also runs `askForRating`; a press on a tab
 * runs the steps that `choose` returns for that period. The page keeps no state itself, so what is
 * shown depends on steps that reach these controls by their `as` names.
 */
import {
  dashboard,
  nextMonth,
  nextMonthRow,
  period,
  periodRow,
  periodTabs,
  thisMonth,
  thisMonthRow,
} from '../../definition/controlNames/appointments';
import { pages } from '../../definition/names';
import { followAppointments, openWallet } from '../../definition/steps/appointments/dashboard';
import { choose } from '../../definition/steps/appointments/periodTabs';
import { askForRating } from '../../definition/steps/appointments/rating';
import { type ControlName, icon, image, inner, label, page, wrapper } from '../../definition/vocabulary';
import { menuHeader } from '../shared/blocks';
import { atLeft, box, cell, centred, fromTop, full, scrolling, stacked } from '../shared/layout';
import { ground, idleBadge } from '../shared/styles';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { monthList, periodList } from './appointmentRows';
import { ids } from './dashboard.ids';

/**
 * The press steps sit on the outer wrapper, so the icon and the text both open the wallet and need
 * no handler of their own. It starts visible; a step that wants it gone has to hide
 * `dashboard.banner`.
 */
const subscriptionBanner = wrapper(
  {
    width: '100%',
    height: 48,
    background: 'secondary:900',
    border: [0, 0, 1, 0],
    borderColor: 'primary:50',
  },
  [
    inner({ width: '20%', height: '100%', alignItems: 'flex-end', justifyContent: 'center' }, [
      icon('material/work', { width: 20, height: 20, fontSize: 20, color: 'black:50' }, idleBadge),
    ]),
    inner({ width: '80%', height: '100%', ...atLeft }, [
      label('¡Activar suscripción!', {
        width: '80%',
        height: 13,
        heightAuto: true,
        color: 'black:50',
        fontSize: 14,
        fontWeight: 'bold',
        textAlign: 'center',
        textDecoration: 'underline',
      }),
    ]),
  ],
  { as: dashboard.banner, name: 'banner_VIP', onPress: openWallet },
);

/**
 * Both months start with the same caption, so the `as` name is what tells the titles apart:
 * `thisMonth.title` and `nextMonth.title`.
 */
const monthTitle = (as: ControlName, name: string) =>
  label(
    'Recargas en Curso:',
    {
      width: '100%',
      height: 28,
      heightAuto: true,
      margin: [10, 0, 0, 0],
      padding: [0, 0, 0, 10],
      color: 'black:500',
      fontSize: 14,
      fontWeight: 'bold',
      textAlign: 'left',
    },
    { as, name },
  );

/**
 * Starts hidden while the list of the same month starts visible, so a step that finds no
 * appointments has to show this one by its name. `isHidden` is on the outer box, which takes the
 * padding of 20 above and below with it and leaves no gap in the column. The radius of 150 is far
 * more than half of the 65 square, so the picture's background comes out as a circle.
 */
const emptyMonth = (as: ControlName, name: string, text: string) =>
  box(
    {
      width: '100%',
      height: 23,
      heightAuto: true,
      padding: [20, 0, 20, 0],
      flexDirection: 'column',
      background: ground,
    },
    centred,
    [
      box(
        {
          width: '89%',
          height: 87,
          heightAuto: true,
          padding: [10, 0, 10, 0],
          radius: 20,
          background: ground,
          shadowColor: '#000',
          shadowOffset: { width: 0, height: 0 },
          shadowOpacity: 0.18,
          shadowRadius: 6.27,
          elevation: 10,
        },
        stacked,
        [
          box({ width: 65, height: 65, radius: 150, background: 'black:50' }, centred, [
            image('u1vz2kugcw7G9AZsv4uJVt.png', { width: 40, height: 45 }),
          ]),
          label(
            text,
            {
              width: '90%',
              height: 41,
              heightAuto: true,
              margin: [5, 0, 0, 0],
              color: 'secondary:500',
              fontSize: 12,
              textAlign: 'center',
            },
            { name: 'textArea1' },
          ),
        ],
      ),
    ],
    { as, name, isHidden: true, cell: { name: 'container33' } },
  );

/**
 * `name` serves three times: it picks the tab's control, its label and the period passed to
 * `choose`, so the three cannot drift apart. Its type admits nothing but keys of `periodTabs`, and
 * a misspelt period fails to compile. `width` must be a number with a percent sign; the three
 * calls use 33%, 34% and 33%, which fill the row exactly. All tabs are built with the same
 * underline and colours, so marking the chosen one is left to the steps.
 */
const tab = (
  width: `${number}%`,
  text: string,
  name: keyof typeof periodTabs,
  names: { tab: string; label: string },
) =>
  cell(width, [
    box(
      { ...full, background: 'black:50', border: [0, 0, 3, 0], borderColor: 'secondary:900' },
      centred,
      [
        label(
          text,
          { width: '100%', height: 21, color: 'secondary:900', fontSize: 14, textAlign: 'center' },
          { as: periodTabs[name].label, name: names.label },
        ),
      ],
      { as: periodTabs[name].tab, name: names.tab, onPress: choose(name) },
    ),
  ]);

/**
 * A sibling of the period list, not its child, so hiding the list does not hide this panel; each
 * has its own name and both start hidden. Their heights, 70% and 28%, nearly fill the page by
 * themselves, which leaves no room for the month view beside them. The sentence has a name of its
 * own, `period.emptyText`, so that its wording, which speaks of today, can be changed without
 * touching the panel.
 */
const emptyPeriod = box(
  { width: '100%', height: '70%', padding: [10, 0, 0, 0], background: 'transparent' },
  centred,
  [
    box({ width: '80%', height: '54%', radius: 30, background: 'secondary:50' }, stacked, [
      icon('Feather/calendar', { margin: [0, 0, 10, 0], fontSize: 47, color: 'primary:500' }, idleBadge),
      label(
        'No tienes citas agendadas hoy',
        { width: '92%', heightAuto: true, color: 'primary:500', fontSize: 12, textAlign: 'center' },
        { as: period.emptyText },
      ),
    ]),
  ],
  { as: period.empty, name: 'SIN CITAS', isHidden: true },
);

/** Home: who comes this month and the next, or in the day, week or month of the chosen tab. */
export const dashboardPage = page(pages.dashboard, {
  name: '04 Citas',
  sideMenu: true,
  style: { ...fromTop, background: ground },
  onLoad: followAppointments,
  onFirstLoad: askForRating,
  controls: [
    menuHeader({
      help: {
        number: 'func_5pbz3z4JCgGb3wHU2CGPeV',
        dialog: 'func_tbfjFCi5pj8uQdwDQVbRRY',
        whatsApp: 'func_1RukemCH8efjZJ3kJ41kuj',
      },
    }),
    wrapper(
      { width: '100%', height: '10%', border: [0, 0, 1, 0], borderColor: 'primary:50' },
      [
        tab('33%', 'Hoy', 'day', { tab: 'contenedordia', label: 'textodia' }),
        tab('34%', 'Esta Semana', 'week', { tab: 'contenedorsemana', label: 'textosemana' }),
        tab('33%', 'Este Mes', 'month', { tab: 'contendormes', label: 'textomes' }),
      ],
      { as: dashboard.tabs, name: 'tabs', isHidden: true },
    ),
    box(
      { width: '100%', height: '80%', flexDirection: 'column' },
      { ...stacked, padding: clearOfHomeButton },
      [
        subscriptionBanner,
        monthTitle(thisMonth.title, 'Titulo_ES_MES'),
        monthList(thisMonth.list, 'DATA_ES_MES--', thisMonthRow, 'LUNES 12'),
        emptyMonth(thisMonth.empty, 'EMPTY_ESTE_MES', 'Sin solicitudes'),
        monthTitle(nextMonth.title, 'Titulo_SIGUIENTE_MES'),
        monthList(nextMonth.list, 'DATA_SIGUIENTE_MES', nextMonthRow, 'LUNES'),
        emptyMonth(nextMonth.empty, 'EMPTY_SIGUIENTE_MES', 'Sin solicitudes para el siguiente mes'),
      ],
      { as: dashboard.months, name: 'container_Principal', ...scrolling },
    ),
    periodList(period.list, 'citas hoy', periodRow),
    emptyPeriod,
    tabBar('subscription'),
  ],
  bottomSheet: { style: { ...full, ...stacked, background: 'secondary:500' } },
  ids,
});
