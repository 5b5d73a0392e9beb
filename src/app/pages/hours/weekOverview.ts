import { week, weekRow } from '../../definition/controlNames/hours';
import { pages } from '../../definition/names';
import { backToHours, showWeek } from '../../definition/steps/hours/hours';
import { icon, label, page, wrapper } from '../../definition/vocabulary';
import { backHeader } from '../shared/blocks';
import { box, cell, centred, fromTop, full, scrolling, stacked } from '../shared/layout';
import { ids } from './weekOverview.ids';

/** Stands for each weekday, Monday to Sunday, once the list is filled. */
const sampleDay = wrapper(
  {
    width: '93%',
    height: 85,
    heightAuto: true,
    margin: [3, 0, 0, 0],
    padding: [3, 0, 3, 0],
    border: [1, 0, 1, 0],
    borderColor: '#f4f4f4',
  },
  [
    cell(
      '19%',
      [
        box(
          { width: 50, height: 50, radius: 10, background: 'primary:900' },
          centred,
          [icon('material/query_builder', { fontSize: 20, color: 'primary:50' }, { id: weekRow.icon })],
          { id: weekRow.tile, cell: { id: weekRow.tileFace } },
        ),
      ],
      { id: weekRow.iconColumn },
    ),
    cell(
      '58%',
      [
        box(
          { width: '100%', heightAuto: true, radius: 3 },
          stacked,
          [
            label(
              'Lunes',
              { width: '90%', heightAuto: true, color: 'primary:500', fontSize: 14, fontWeight: 'bold' },
              { id: weekRow.day },
            ),
            label(
              'No disponible',
              { width: '90%', heightAuto: true, color: 'primary:200', fontSize: 12 },
              { id: weekRow.hours },
            ),
          ],
          { id: weekRow.texts, cell: { id: weekRow.textStack } },
        ),
      ],
      { id: weekRow.textColumn },
    ),
    cell(
      '23%',
      [
        box({ width: '94%', height: 50, radius: 10, background: 'secondary:500' }, centred, [
          label(
            'Detalles',
            {
              width: '97%',
              heightAuto: true,
              margin: [3, 0, 3, 0],
              color: 'secondary:50',
              fontSize: 12,
              fontWeight: 'bold',
              textAlign: 'center',
            },
            // Any larger, and the word breaks on a small phone.
            { maxFontSizeMultiplier: 1.3 },
          ),
        ]),
      ],
      { id: weekRow.chipColumn },
    ),
  ],
  { id: weekRow.row },
);

/** The hours of each weekday. A press on a day changes them. */
export const weekOverviewPage = page(pages.weekOverview, {
  name: '04.2 horarioconfi',
  avoidKeboard: true,
  statusBarHidden: false,
  toolbar: false,
  style: { ...fromTop, background: 'black:50' },
  onLoad: showWeek,
  controls: [
    backHeader('Editar disponibilidad', { onPress: backToHours }),
    box(
      { width: '100%', height: '90%' },
      fromTop,
      [
        label('Disponibilidad', {
          width: '88%',
          heightAuto: true,
          margin: [20, 10, 0, 10],
          color: 'primary:500',
          fontSize: 16,
          fontWeight: 'bold',
        }),
        label('Configure las horas en las que la gente pueda programar reuniones.', {
          width: '88%',
          heightAuto: true,
          margin: [5, 10, 0, 10],
          color: 'black:500',
          fontSize: 12,
        }),
        box({ width: '100%', height: 310, heightAuto: true, margin: [10, 0, 0, 0] }, centred, [sampleDay], {
          as: week,
        }),
      ],
      scrolling,
    ),
  ],
  bottomSheet: { style: { ...full, ...stacked, background: 'secondary:500' } },
  ids,
});
