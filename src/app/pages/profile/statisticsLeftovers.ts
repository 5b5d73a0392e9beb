/*
 * Builds a sample appointment and a banner as finished constants that the statistics page places
 * above its title. The texts are fixed, and no control carries a name from controlNames. `line`
 * gives the words a common look, `card` arranges them, and sampleAppointment sets the card beside
 * an icon.
 */
import { icon, inner, label, type StyleWords, wrapper } from '../../definition/vocabulary';
import { idleBanner } from '../shared/blocks';
import { atLeft, box, cell, fromTop, full } from '../shared/layout';

/** Two blocks of the statistics page that never show. No step knows them. */

const line = (sample: string, height: number, fontSize: number, style: StyleWords = {}) =>
  label(sample, {
    width: '90%',
    height,
    color: 'primary:500',
    fontSize,
    fontWeight: 'bold',
    textAlign: 'left',
    ...style,
  });

/**
 * The coloured strip takes 5% at the left, beside 65% and 30%. Its left corners repeat the card's
 * radius of 20, so that it follows the outline.
 */
const card = wrapper(
  { width: '98%', height: 86, flexDirection: 'column', radius: 20, background: '#f5f5f5' },
  [
    inner({ width: '5%', height: '100%' }, [
      wrapper({ ...full, flexDirection: 'column', radius: [20, 0, 0, 20], background: 'secondary:500' }, [
        inner(full),
      ]),
    ]),
    cell('65%', [
      line('Nombre de la persona', 16, 15, { heightAuto: true }),
      line('Status', 16, 12, { border: [1, 0, 0, 0], borderColor: 'black:100' }),
    ]),
    inner({ width: '30%', height: '100%', ...atLeft }, [line('12/12', 23, 15), line('08:00', 23, 22)]),
  ],
);

/**
 * isHidden matters to the layout: shown, its 60% and the page's list of 70% would together exceed
 * the screen.
 */
export const sampleAppointment = box(
  { width: '100%', height: '60%', flexDirection: 'column' },
  fromTop,
  [
    wrapper({ width: '100%', height: 102, flexDirection: 'column' }, [
      cell('13%', [icon('material/check_circle_outline', { fontSize: 24, color: 'secondary:500' })]),
      inner({ width: '87%', height: '100%', ...atLeft }, [card]),
    ]),
  ],
  { name: 'citas hoy', isHidden: true, scroll: { horizontal: false, vertical: false } },
);

export const upgradeBanner = idleBanner('¡Mejora tu perfil VIP!', { flexDirection: 'row-reverse' });
