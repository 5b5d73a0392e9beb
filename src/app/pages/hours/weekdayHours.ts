import { weekday } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import { backToWeek, removeWeekday, saveWeekday, showWeekday } from '../../definition/steps/hours/hours';
import { button, icon, label, page } from '../../definition/vocabulary';
import { backHeader, mainButton } from '../shared/blocks';
import { box, centred, fromTop, scrolling } from '../shared/layout';
import { hourPickers } from './hourPickers';

/** One weekday: its hours, or none at all. */
export const weekdayHoursPage = page(pages.weekdayHours, {
  name: '04.3 Horario del día',
  inputs: ['Dia'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: showWeekday,
  controls: [
    backHeader('Editar disponibilidad', { onPress: backToWeek }),
    box(
      { width: '100%', height: '90%' },
      fromTop,
      [
        box(
          { width: 64, height: 64, margin: [30, 0, 12, 0], radius: 16, background: 'primary:900' },
          centred,
          [icon('material/query_builder', { fontSize: 28, color: 'primary:50' })],
        ),
        label('Horario de cada', {
          width: '86%',
          heightAuto: true,
          color: 'black:500',
          fontSize: 14,
          textAlign: 'center',
        }),
        label(
          '',
          {
            width: '86%',
            height: 34,
            color: 'primary:500',
            fontSize: 24,
            fontWeight: 'bold',
            textAlign: 'center',
          },
          { as: weekday.name },
        ),
        label(
          '',
          {
            width: '86%',
            height: 34,
            margin: [6, 0, 0, 0],
            color: 'black:500',
            fontSize: 13,
            textAlign: 'center',
          },
          { as: weekday.state },
        ),
        hourPickers(weekday),
        mainButton('Guardar', { onPress: saveWeekday }, { margin: [10, 0, 10, 0] }),
        button(
          'No atender este día',
          {
            width: '90%',
            height: 48,
            radius: 12,
            background: 'transparent',
            color: 'primary:900',
            fontSize: 14,
          },
          { as: weekday.remove, onPress: removeWeekday },
        ),
      ],
      scrolling,
    ),
  ],
});
