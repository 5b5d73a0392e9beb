import { pages } from '../../definition/names';
import { goHome } from '../../definition/steps/appointments/periodTabs';
import { startAfreshOn } from '../../definition/steps/shared/common';
import { type Control, icon, inner, label, type StepId, wrapper } from '../../definition/vocabulary';
import { box, cell, centred, stacked } from './layout';
import { idleBadge } from './styles';

/** The bar's two forms: the fifth entry, and how the fourth is written beside it. */
const forms = {
  subscription: {
    statistics: 'Estadísticas',
    last: { source: 'AntDesign/wallet', text: 'Suscripción', page: pages.wallet },
  },
  profile: {
    statistics: 'estadisticas',
    last: { source: 'Fontisto/person', text: 'Perfil', page: pages.profile },
  },
};

/** The ids of the steps that the entries run. */
interface StepIds {
  hours?: StepId;
  chats?: StepId;
  home?: StepId;
  statistics?: StepId;
  last?: StepId;
}

/** Padding for what scrolls above the bar: its last row can be pulled out from under the raised button. */
export const clearOfHomeButton: [number, number, number, number] = [0, 0, 40, 0];

const entry = (source: string, iconName: string, text: string, page: string, stepId?: StepId) =>
  cell('20%', [
    box(
      { width: '95%', height: '95%', flexDirection: 'column', radius: 10 },
      stacked,
      [
        icon(
          source,
          {
            fontSize: 22,
            color: 'secondary:500',
            // This font's line is higher than its glyphs: the label would stand lower than its neighbours.
            ...(source.startsWith('AntDesign') && { margin: [-1, 0, -1, 0] }),
          },
          { name: iconName, ...idleBadge },
        ),
        label(
          text,
          {
            width: '100%',
            heightAuto: true,
            // Some glyphs reach below their box.
            margin: [3, 0, 0, 0],
            fontSize: 10,
            color: 'secondary:500',
            textAlign: 'center',
          },
          // Five labels share the width of the screen.
          { maxFontSizeMultiplier: 1.2 },
        ),
      ],
      { onPress: [startAfreshOn(stepId, page)] },
    ),
  ]);

const home = (stepId?: StepId) =>
  inner({ width: '20%', height: '100%', alignItems: 'center', justifyContent: 'flex-start' }, [
    box(
      {
        width: 60,
        height: 60,
        margin: [-28, 0, 0, 0],
        radius: 150,
        background: 'black:50',
        shadowColor: '#000',
        shadowOffset: { width: 5, height: 5 },
        shadowOpacity: 0.34,
        shadowRadius: 6.27,
        elevation: 10,
      },
      centred,
      [
        box({ width: 45, height: 45, radius: 150, background: 'secondary:500' }, centred, [
          icon('Feather/home', { fontSize: 22, color: 'black:50' }, idleBadge),
        ]),
      ],
      { onPress: goHome(stepId) },
    ),
  ]);

/** The way between the app's main pages, at the foot of each of them. */
export function tabBar(form: keyof typeof forms, steps: StepIds = {}): Control {
  const { statistics, last } = forms[form];
  return wrapper(
    {
      width: '100%',
      height: '10%',
      background: 'black:50',
      border: [1, 0, 0, 0],
      borderColor: 'secondary:50',
    },
    [
      entry('FontAwesome/calendar', 'Icon', 'Horarios', pages.hours, steps.hours),
      entry('FontAwesome/envelope-o', 'Icon6', 'Mensajes', pages.chats, steps.chats),
      home(steps.home),
      entry(
        'MaterialCommunityIcons/vector-polyline',
        'Icon6',
        statistics,
        pages.statistics,
        steps.statistics,
      ),
      entry(last.source, 'actuales icono', last.text, last.page, steps.last),
    ],
  );
}
