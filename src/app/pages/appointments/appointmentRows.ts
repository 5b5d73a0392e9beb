/*
 * Turns a set of row ids into a list control with a single row inside. Both builders give each id
 * the same role, such as name, status, day or hour, so steps can find the matching part of a row
 * in either list. They share the icon, the stripe and the text helper, and differ in sizes,
 * colours and in whether the list starts visible. Nothing is kept between calls; the dashboard
 * calls `monthList` twice and passes separate ids each time, which keeps the two months apart.
 */
import type { RowIds } from '../../definition/controlNames/appointments';
import {
  type ColorWords,
  type Control,
  type ControlName,
  type ControlOptions,
  icon,
  inner,
  label,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { atLeft, box, cell, centred, fromTop } from '../shared/layout';
import { ground, idleBadge, raisedRow, softShadow } from '../shared/styles';
import { clearOfHomeButton } from '../shared/tabBar';

/** The dashboard's lists: each holds the one sample row that all rows are copies of. */

const statusIcon = (id: string, style: StyleWords) =>
  icon('Feather/check-circle', { color: 'secondary:900', ...style }, { id, ...idleBadge });

/**
 * The 4% belongs to a sum that both callers rely on: 4 + 71 + 25 in the month row and 4 + 72 + 24
 * in the period row. Change it, and a column in each has to give way. The caller supplies the
 * height, 57 or '100%', and the radius of 9 on two corners matches the month card's own radius.
 */
const stripe = (ids: RowIds, style: StyleWords) =>
  inner(
    { width: '4%', height: '100%', ...atLeft },
    [
      box({ width: '100%', background: 'secondary:500', radius: [9, 0, 0, 9], ...style }, centred, [], {
        id: ids.stripe,
        cell: { id: ids.stripeFiller },
      }),
    ],
    { id: ids.stripeColumn },
  );

/** What a client has written may be of any length, and must not push the next rows away. */
const line = (
  id: string,
  sample: string,
  color: ColorWords,
  style: StyleWords,
  options: ControlOptions = {},
) =>
  label(
    sample,
    { heightAuto: true, color, textAlign: 'left', ...style },
    { id, numberOfLines: 3, ...options },
  );

/** This month's or the next month's appointments: name and status, then day over hour. */
export function monthList(list: ControlName, name: string, ids: RowIds, sampleDay: string): Control {
  // Shared by the day and the hour. Its `textAlign` replaces the left alignment that `line` sets,
  // because `line` spreads the given style last. With the day's margin of 2 the two labels need 19
  // + 2 + 19 = 40, which fits into the card's 67.
  const time: StyleWords = {
    width: '94%',
    height: 19,
    fontSize: 12,
    fontWeight: 'bold',
    textAlign: 'center',
  };
  // Any larger, and "MIÉRCOLES" breaks on a small phone.
  const narrow = { maxFontSizeMultiplier: 1.1 };
  // Widths multiply on the way in: the card takes 96% of an 89% cell, about 85% of the row, and
  // the time column gets 25% of that, roughly 21%. That is why the day has little room to spare.
  // `heightAuto` is set on the row, the card and the texts alike, so that a name of three lines
  // can stretch all of them; dropping it at one level would cut the text off there.
  const row = wrapper(
    {
      width: '100%',
      height: 191,
      heightAuto: true,
      margin: [5, 0, 5, 0],
      border: [0, 0, 1, 0],
      borderColor: 'black:100:0.52',
    },
    [
      cell('11%', [statusIcon(ids.icon, { width: 28, height: 27, fontSize: 25 })], { id: ids.iconColumn }),
      cell(
        '89%',
        [
          wrapper(
            { width: '96%', height: 67, heightAuto: true, background: 'black:50', radius: 9, ...softShadow },
            [
              stripe(ids, { height: 57 }),
              cell(
                '71%',
                [
                  line(ids.name, 'Nombre de la persona', 'black:500', {
                    width: '95%',
                    height: 19,
                    fontSize: 12,
                    fontWeight: 'bold',
                  }),
                  line(ids.status, 'Status', 'black:300', { width: '94%', height: 14, fontSize: 12 }),
                ],
                { id: ids.nameColumn },
              ),
              inner(
                { width: '25%', height: '100%', ...atLeft },
                [
                  line(ids.day, sampleDay, 'black:500', { ...time, margin: [0, 0, 2, 0] }, narrow),
                  line(ids.hour, '08:00', 'black:500', time, narrow),
                ],
                { id: ids.timeColumn },
              ),
            ],
            { id: ids.card },
          ),
        ],
        { id: ids.cardColumn },
      ),
    ],
    { id: ids.row },
  );
  // `as` names the whole list, while the ids inside belong to the row. No scrolling is set here,
  // since the dashboard places both month lists in one box that scrolls as a whole.
  return box(
    { width: '100%', height: 195, heightAuto: true, background: ground },
    { alignItems: 'center', justifyContent: 'flex-start' },
    [row],
    { as: list, name, cell: { name: 'container3' } },
  );
}

/** The appointments of the chosen day, week or month: name and status, then hour over date. */
export function periodList(list: ControlName, name: string, ids: RowIds): Control {
  // Base for the status, the hour and the date. The hour raises the font size to 13 and makes it
  // bold after the spread, but keeps the width and margin so that it lines up with the date.
  const small: StyleWords = { width: '91%', margin: [3, 3, 0, 3], fontSize: 12 };
  // Unlike the month row this one has a fixed height: 80, of which the card takes 74. The name is
  // therefore held to two lines; `line` spreads its options after `numberOfLines: 3`, so the 2
  // given here wins. The other texts keep the limit of three.
  const row = wrapper(
    { width: '100%', height: 80 },
    [
      cell('13%', [statusIcon(ids.icon, { fontSize: 24 })], { id: ids.iconColumn }),
      cell(
        '87%',
        [
          wrapper(
            {
              width: '96%',
              height: 74,
              ...raisedRow,
            },
            [
              stripe(ids, { height: '100%' }),
              cell(
                '72%',
                [
                  line(
                    ids.name,
                    'Nombre de la persona',
                    'primary:500',
                    { width: '91%', fontSize: 14, fontWeight: 'bold' },
                    { numberOfLines: 2 },
                  ),
                  line(ids.status, 'Status', 'primary:300', small),
                ],
                { id: ids.nameColumn },
              ),
              inner(
                { width: '24%', height: '100%', ...atLeft },
                [
                  line(ids.hour, '08:00', 'primary:900', { ...small, fontSize: 13, fontWeight: 'bold' }),
                  line(ids.day, '12/12', 'primary:300', small),
                ],
                { id: ids.timeColumn },
              ),
            ],
            { id: ids.card },
          ),
        ],
        { id: ids.cardColumn },
      ),
    ],
    { id: ids.row },
  );
  // Starts hidden, unlike the month lists, so a step has to show it by its `as` name before any
  // row can be seen. The padding is written after `fromTop` so that it wins over one that might
  // come from there.
  return box(
    { width: '100%', height: '28%', background: 'transparent' },
    { ...fromTop, padding: clearOfHomeButton },
    [row],
    { as: list, name, isHidden: true, scroll: { vertical: false, horizontal: false } },
  );
}
