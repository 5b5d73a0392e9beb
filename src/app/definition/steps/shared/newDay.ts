import { now, outputOf, step, text } from '../../vocabulary';
import { ifTrue, reload } from './common';
import { formatTime } from './values';

const dayOfOpening = outputOf('func_dayOfOpening');
const today = outputOf('func_today');

/** With the time zone: in another one the hours are others too. */
const dayPattern = 'YYYY-MM-DD Z';

/** For a page that speaks of today. Phones keep pages for days, and this one has to move on with them. */
export const reloadOnAnotherDay = [
  formatTime(dayOfOpening.id, now, dayPattern),
  step(
    'setInterval',
    { time: text('20') },
    {
      onDone: [
        formatTime(today.id, now, dayPattern),
        ifTrue([today.value, '!=', dayOfOpening.value], [reload()]),
      ],
    },
  ),
];
