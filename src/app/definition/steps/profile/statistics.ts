import { counters } from '../../controlNames/profile';
import {
  type Binding,
  type ControlName,
  contentOf,
  now,
  outputOf,
  type Step,
  type StepId,
  text,
  userId,
} from '../../vocabulary';
import { booleanResult, change, ifEmpty, ifTrue, toast } from '../shared/common';
import { readHoweverLate } from '../shared/database';
import { reloadOnAnotherDay } from '../shared/newDay';
import { convert, formatTime } from '../shared/values';

/** The profile's numbers: who looked at it, who asked for an appointment, who wrote. */

const notLoaded = [toast('No pudimos actualizar tus estadísticas. Revisa tu conexión.')];

/** The square of a counter is wide enough for two large digits, or for more of them in smaller sizes. */
const fitDigits = (counter: ControlName) => {
  const setSize = (size: string) => change(counter, 'style.fontSize.value', text(size));
  const ifAbove = (limit: string, then: Step, otherwise: Step) =>
    ifTrue([contentOf(counter, 'text'), '>', text(limit)], [then], [otherwise]);
  return ifAbove('99', ifAbove('9999', setSize('10'), setSize('16')), setSize('30'));
};

// Clicks, which the clients' app counts in the approved record, each beside the key of its day or week

const approved = outputOf('func_s2M6HsPHJaJfszWU5XYSU2');
const today = outputOf('func_qB4JtobVZruCyASXZ1xuxz');
const thisWeek = outputOf('func_6kXwLBhYUZcq27FNT47mcu');

interface Period {
  counter: ControlName;
  /** The members of the approved record: the count, and the key of its day or week. */
  clicks: string;
  storedKey: string;
  key: Binding;
}

/** An old key means that nobody has looked since. */
const showClicksOf = (
  { counter, clicks, storedKey, key }: Period,
  ids: Record<'check' | 'show' | 'showNone', StepId>,
) => {
  const showNone = [change(ids.showNone, counter, 'text', text('0'))];
  const show = [change(ids.show, counter, 'text', approved.at(clicks))];
  return [
    ifTrue(
      ids.check,
      [key, '==', approved.at(storedKey)],
      [ifEmpty(approved.at(clicks), showNone, show)],
      showNone,
      {
        note: clicks,
        ...booleanResult,
      },
    ),
    fitDigits(counter),
  ];
};

const showClicks = [
  formatTime(today.id, now, 'DDMMYYYY'),
  ...showClicksOf(
    { counter: counters.clicksToday, clicks: 'Clics dia', storedKey: 'Dia actual', key: today.value },
    {
      check: 'func_2FQE2xLmgDr4ULgwZ927EQ',
      show: 'func_4u29E1qFGXpnyEf7AG6ebV',
      showNone: 'func_7Z5UDd2AB9L6tAxn7GhcJV',
    },
  ),
  formatTime(thisWeek.id, now, 'WWYY', { note: 'Semana actual actual' }),
  ...showClicksOf(
    {
      counter: counters.clicksThisWeek,
      clicks: 'Clics semana',
      storedKey: 'Semana actual',
      key: thisWeek.value,
    },
    {
      check: 'func_gJ9Gnczisgh4Eb7t7D99sr',
      show: 'func_6td15THSVTpWTxdkvE1eMR',
      showNone: 'func_e7z9Hc1zq934hkfWKHGnoy',
    },
  ),
  ifEmpty(
    'func_7PWPJGBQ7j4fFHi8yFgWoZ',
    approved.at('Clics totales'),
    [change('func_66gKNHSS5qUwxqpQHFD93R', counters.clicksInAll, 'text', text('0'))],
    [change('func_9YK8zubRCpUemw6KSjcURP', counters.clicksInAll, 'text', approved.at('Clics totales'))],
    { note: 'Clics totales', ...booleanResult },
  ),
  fitDigits(counters.clicksInAll),
];

const countClicks = readHoweverLate(approved.id, ['Solicitudes aprobadas', userId], {
  successProcess: showClicks,
  onNoData: showClicks,
  errorProcess: notLoaded,
});

// Appointment requests and conversations

const listOf = (id: StepId, records: Binding) => convert(id, records, 'object', 'arrayWithId');

const appointments = outputOf('func_cPqugi2998GqHDKEgEj89J');
const appointmentList = outputOf('func_kfQz6NH5zYRZo1FKLRuxy7');

const countRequests = readHoweverLate(
  appointments.id,
  { path: ['Citas'], orderBy: text('Profesional id'), filter: userId },
  {
    successProcess: [
      listOf(appointmentList.id, appointments.value),
      change('func_vgdhRY6MBXanWcbBvfQk4W', counters.requests, 'text', appointmentList.at('length')),
    ],
    onNoData: [change('func_5yTEW8UxKfMm3xTCjqcKbm', counters.requests, 'text', text('0'))],
    errorProcess: notLoaded,
    onEnd: [fitDigits(counters.requests)],
  },
  { note: 'Citas' },
);

const chats = outputOf('func_chatsOfStatistics');
const chatList = outputOf('func_chatListOfStatistics');

const countConversations = readHoweverLate(chats.id, ['Lista de chats', userId, 'Lista de chats'], {
  successProcess: [
    listOf(chatList.id, chats.value),
    change(counters.conversations, 'text', chatList.at('length')),
  ],
  onNoData: [change(counters.conversations, 'text', text('0'))],
  errorProcess: notLoaded,
  onEnd: [fitDigits(counters.conversations)],
});

// After years of work the appointments take long to come. What is asked for later waits for them.
export const showStatistics = [...reloadOnAnotherDay, countClicks, countConversations, countRequests];
