import { chatRow, chats, noPhoto } from '../../controlNames/chat';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  computed,
  constant,
  now,
  outputOf,
  result,
  rowKey,
  rowPress,
  rowValue,
  runProcess,
  text,
  userId,
} from '../../vocabulary';
import { hide, hideLoader, ifEmpty, ifTrue, offerReload, open, show, showLoader } from '../shared/common';
import { follow } from '../shared/database';
import { fillList, kept, removeSample } from '../shared/lists';
import { convert, formatTime, join } from '../shared/values';
import { nameIsOf } from './chat';

/** The list of the clients' chats, the latest first. */

const photo = computed(
  ifEmpty(
    'func_ifVEba6TDSK8p6ejgMdLQz',
    rowValue('Fotografia'),
    [result('func_3Ex1ohATTEUf3yMUJv5JFM', constant(noPhoto.inList))],
    [result('func_jzmNcDnqdLecxifzRq2ycj', rowValue('Fotografia'))],
  ),
);

const beginning = outputOf('func_beginningOfLastWords');
const shortened = outputOf('func_shortenedLastWords');

/** One long message would push all other chats off the screen. */
const lastWords = computed(
  convert(beginning.id, rowValue('Ultimo mensaje'), 'string', ['slice', '0,100']),
  ifTrue(
    [beginning.value, '==', rowValue('Ultimo mensaje')],
    [result(beginning.value)],
    [join(shortened.id, [beginning.value, text('…')]), result(shortened.value)],
  ),
);

const day = outputOf('func_dayOfLastWords');
const hour = outputOf('func_hourOfLastWords');
const today = outputOf('func_todayOfChats');

/** The hour of today's messages, the date of older ones. */
const time = computed(
  formatTime(day.id, rowValue('Time'), 'DD/MM/YY'),
  formatTime(hour.id, rowValue('Time'), 'HH:mm'),
  formatTime(today.id, now, 'DD/MM/YY'),
  ifTrue([day.value, '==', today.value], [result(hour.value)], [result(day.value)]),
);

const openChat = runProcess(
  'func_4B4kctSxpaJYYC1xUojtzR',
  processes.showChatPartner,
  { Foto: rowValue('Fotografia'), Nombre: rowValue('Nombre') },
  { Success: [nameIsOf(rowKey), open('func_wGU9g4JpWHkdFw6zhKvXwt', pages.chat, { id: rowKey })] },
);

const summaries = outputOf('func_gKjFd5hMf3121chBCxqKj9');

export const followChats = [
  removeSample(chats.list, showLoader()),
  follow(summaries.id, ['Lista de chats', userId, 'Lista de chats'], {
    onNoData: [
      hide('func_rqT2EtkEin8NsUhb3WbsMp', chats.list),
      show('func_dJ1ANfsY8yu7JSErr4vGWa', chats.empty),
      hideLoader(),
    ],
    successProcess: [
      fillList('func_5kS7Wu9kvKYfLnvC23upBd', chats.list, {
        page: pages.chats,
        data: summaries.value,
        listReverse: constant(true),
        orderBy: 'Time',
        changes: {
          [chatRow.row]: { events: rowPress('evn_8rB9VQGW6KiMcKddAugEHS', [openChat]) },
          [chatRow.photoColumn]: kept,
          [chatRow.wordsColumn]: kept,
          [chatRow.photo]: { ...kept, props: { src: photo } },
          [chatRow.name]: { ...kept, props: { text: rowValue('Nombre') } },
          [chatRow.lastWords]: { ...kept, props: { text: lastWords } },
          [chatRow.time]: { props: { text: time } },
        },
      }),
      show('func_gTRZf6Xgh3fJEn6igSVfQJ', chats.list),
      hide('func_m8FkHTfySDz4gDnfVFUDTg', chats.empty),
      hideLoader(),
    ],
    errorProcess: offerReload('No se pudieron cargar tus mensajes. Revisa tu conexión e inténtalo de nuevo.'),
  }),
];
