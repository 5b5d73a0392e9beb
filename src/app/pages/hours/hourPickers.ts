/*
 * Builds the list of hours once, when the module loads, and shares it between two pickers placed
 * side by side in one card. The caller passes the control names for opening and closing, under
 * which the chosen hours can be reached.
 */
import {
  type Control,
  type ControlName,
  icon,
  inner,
  label,
  picker,
  wrapper,
} from '../../definition/vocabulary';
import { box, cell, full, stacked } from '../shared/layout';

/** The card "DE: … A: …" with the two hours between which a day can be booked. */

// The texts are stored with each day as they stand here, "1 :00" included: other apps know them so.
const halfHours = Array.from(
  { length: 49 },
  (_, half) => `${Math.floor(half / 2)}:${half % 2 ? '30' : '00'}`,
);
/**
 * The 49 half hours run from 0:00 to 24:00. One is respelled and two bring a quarter along, so 51
 * texts come out, still in order of time.
 */
const hours = halfHours.flatMap((hour) => {
  // Replaces the text, so '1:00' itself is not on offer. The comparison is exact and leaves
  // '11:00' and '21:00' alone.
  if (hour === '1:00') return ['1 :00'];
  // '18:00' gives '18:00' and '18:15', with '18:30' next.
  return hour === '18:00' || hour === '21:00' ? [hour, hour.replace(':00', ':15')] : [hour];
});
/**
 * Label and value are the same text, so a default must be spelled as in the list: '9:00', not
 * '09:00'.
 */
const items = hours.map((hour) => ({ label: hour, value: hour }));

/**
 * A wider label starts further to the left within its half.
 */
const hourLabel = (text: string, width: `${number}%`) =>
  inner({ width: '50%', height: '100%', alignItems: 'flex-end', justifyContent: 'center' }, [
    label(text, {
      width,
      height: 19,
      color: 'primary:500',
      fontSize: 15,
      fontWeight: 'bold',
      textAlign: 'left',
    }),
  ]);

/**
 * The wrapper draws the frame around icon and picker, so the picker's own border and ground are
 * transparent.
 */
const hourField = (as: ControlName, name: string, placeHolder: string, defaultValue: string) =>
  cell('50%', [
    wrapper(
      {
        width: '95%',
        height: '80%',
        border: 1,
        borderColor: 'black:100',
        radius: 10,
        background: 'black:50:0.5',
      },
      [
        cell('20%', [icon('material/access_time', { fontSize: 20, color: 'secondary:500' })]),
        cell('80%', [
          picker(
            placeHolder,
            {
              ...full,
              color: 'primary:400',
              background: 'transparent',
              borderColor: 'transparent',
              fontSize: 16,
            },
            { as, name, items, defaultValue, placeholder: '12:00', arrowsEnabled: false },
          ),
        ]),
      ],
    ),
  ]);

export const hourPickers = ({ opening, closing }: { opening: ControlName; closing: ControlName }): Control =>
  box({ width: '90%', height: 159, margin: [16, 0, 0, 0], radius: 10, background: 'black:50' }, stacked, [
    wrapper({ width: '98%', height: '17%' }, [hourLabel('DE:', '95%'), hourLabel('A:', '92%')]),
    wrapper({ width: '100%', height: '53%' }, [
      hourField(opening, 'Inicio', 'Hora de inicio', '9:00'),
      hourField(closing, 'Fin', 'Hora de termino', '18:00'),
    ]),
  ]);
