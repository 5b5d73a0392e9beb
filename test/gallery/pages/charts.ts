/*
 * Builds the page with one chart of each listed type over the same labels and colours.
 */
import { exhibit, scrollingPage } from '../kit';

/**
 * The type is also the id, so a second chart of one type would repeat an id.
 */
const chart = (typeGraphic: string, data: number[]) =>
  exhibit('graphicView', typeGraphic, {
    typeGraphic,
    data,
    labels: ['Ene', 'Feb', 'Mar'],
    pieColors: ['#23818a', '#4b5d7e', '#d9a441'],
    style: { width: '100%', height: 160, color: '#23818a', borderColor: '#4b5d7e' },
  });

export const chartsPage = scrollingPage('Gráficas', [
  chart('lineChart', [3, 8, 5]),
  chart('bezierChart', [3, 8, 5]),
  chart('barChart', [3, 8, 5]),
  chart('progressChart', [0.3, 0.8, 0.5]),
  chart('pieChart', [3, 8, 5]),
]);
