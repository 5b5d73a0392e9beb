import { type Binding, inOneText, now, type Output, outputOf, step, text } from '../../vocabulary';
import { ifTrue, reload } from './common';
import { formattedTime, join } from './values';

/**
 * Phones keep pages for days, and nothing tells steps that the day or the profile has changed. So the page
 * looks for it, also at each return to the app, and starts afresh. `shown` keeps the value of its opening.
 */
export function reloadOnChange(shown: Output, value: Binding, seconds: string) {
  // A missing value reads the same both times.
  const present = inOneText(value);
  return [
    join(shown.id, [present]),
    step(
      'setInterval',
      { time: text(seconds) },
      { onDone: [ifTrue([present, '!=', shown.value], [reload()])] },
    ),
  ];
}

/** For a page that speaks of today. With the time zone: in another one the hours are others too. */
export const reloadOnAnotherDay = reloadOnChange(
  outputOf('func_dayOfOpening'),
  formattedTime('func_today', now, 'YYYY-MM-DD Z'),
  '20',
);
