/*
 * Keeps the list of chats in step with the database and opens the chat whose row is pressed. The
 * read at the end of the path feeds one list, and each row works out its own picture, last words
 * and time from the record it shows. A press first runs a process with the partner's picture and
 * name; only its success opens the chat page, with the row's key as the page's "id".
 */
import { chatRow, chats, noPhoto } from '../controlNames/chat';
import { pages } from '../names';
import { processes } from '../processes';
import {
  computed,
  constant,
  databasePath,
  listInstructions,
  now,
  operator,
  ours,
  outputOf,
  result,
  rowKey,
  rowPress,
  rowValue,
  runProcess,
  step,
  text,
  userId,
} from '../records';
import { nameIsOf } from './chat';
import {
  change,
  formatTime,
  hideLoader,
  ifEmpty,
  offerReload,
  open,
  removeSample,
  replaceAllWith,
  setPageValue,
  showLoader,
} from './common';

/** The list of the clients' chats, the latest first. */

const photo = computed(
  ifEmpty(
    'func_ifVEba6TDSK8p6ejgMdLQz',
    rowValue('Fotografia'),
    // Stored as the address of a picture. This one ships with the app.
    [result('func_3Ex1ohATTEUf3yMUJv5JFM', constant(noPhoto.inList))],
    [result('func_jzmNcDnqdLecxifzRq2ycj', rowValue('Fotografia'))],
  ),
);

/**
 * The slice "0,100" keeps the first 100 characters. If that equals the whole text, nothing was cut
 * and it is shown as it is; a message of exactly 100 characters therefore gets no "…".
 */
const beginning = outputOf('func_beginningOfLastWords');
/**
 * Reached only when something was cut: a message of 130 characters becomes its first 100 and the
 * "…".
 */
const shortened = outputOf('func_shortenedLastWords');

/** Ours: one long message would push all other chats off the screen. */
const lastWords = computed(
  step(beginning.id, 'globalFormatter', {
    originData: rowValue('Ultimo mensaje'),
    originType: text('string'),
    targetType: text('slice'),
    targetTypeDetail: text('0,100'),
  }),
  step(
    ours,
    'conditional',
    { a: beginning.value, b: rowValue('Ultimo mensaje'), operator: operator('==') },
    {
      successProcess: [result(ours, beginning.value)],
      errorProcess: [
        step(shortened.id, 'concat', { value1: beginning.value, value2: text('…') }),
        result(ours, shortened.value),
      ],
    },
  ),
);

/**
 * Compared with `today` as text, so both need the same pattern. With different ones, no message
 * would count as today's.
 */
const day = outputOf('func_dayOfLastWords');
const hour = outputOf('func_hourOfLastWords');
/**
 * Comparing dates and not elapsed hours makes midnight the border: at 00:10, a message from 23:50
 * already shows its date.
 */
const today = outputOf('func_todayOfChats');

/** Ours: the hour of today's messages, the date of older ones. */
const time = computed(
  formatTime(day.id, rowValue('Time'), 'DD/MM/YY'),
  formatTime(hour.id, rowValue('Time'), 'HH:mm'),
  formatTime(today.id, now, 'DD/MM/YY'),
  step(
    ours,
    'conditional',
    { a: day.value, b: today.value, operator: operator('==') },
    { successProcess: [result(ours, hour.value)], errorProcess: [result(ours, day.value)] },
  ),
);

/**
 * The process gets the stored picture, which may be empty, and not the replacement that the row
 * shows. The row's key serves as the client's id: the chat page receives it as "id" and builds its
 * paths from it.
 */
const openChat = runProcess(
  'func_4B4kctSxpaJYYC1xUojtzR',
  processes.showChatPartner,
  { Foto: rowValue('Fotografia'), Nombre: rowValue('Nombre') },
  // Ours: the stored data names the last step but does not hold it.
  { Success: [nameIsOf(rowKey), open('func_wGU9g4JpWHkdFw6zhKvXwt', pages.chat, { id: rowKey })] },
);

/**
 * Its id names the read and its value feeds the list, so the rows come from whatever that read
 * last delivered.
 */
const summaries = outputOf('func_gKjFd5hMf3121chBCxqKj9');

/**
 * The read is in real time, so its outcomes can follow one another: an empty list may get its
 * first chat while the page is open. That is why each of the two sets both `isHidden` values.
 * Ordering by "Time" and then reversing puts the latest on top. Each outcome also ends the loader;
 * on failure `offerReload` does it.
 */
export const followChats = [
  removeSample(chats.list, showLoader()),
  step(
    summaries.id,
    'getDataDB',
    { isRealTime: constant(true), pathOnDb: databasePath('Lista de chats', userId, 'Lista de chats') },
    {
      onNoData: [
        // Ours: the stored data names this step but does not hold it.
        change('func_rqT2EtkEin8NsUhb3WbsMp', chats.list, 'isHidden', constant(true)),
        change('func_dJ1ANfsY8yu7JSErr4vGWa', chats.empty, 'isHidden', constant(false)),
        hideLoader(),
      ],
      successProcess: [
        step('func_5kS7Wu9kvKYfLnvC23upBd', 'pushCollectionDOM', {
          listData: summaries.value,
          listReverse: constant(true),
          listInstructions: listInstructions({
            listControlId: chats.list.id,
            listPageId: pages.chats,
            listOptions: { orderByEnabled: true, orderByField: text('Time'), selectorProp: '' },
            modifications: {
              [chatRow.row]: { events: rowPress('evn_8rB9VQGW6KiMcKddAugEHS', [openChat]) },
              [chatRow.photoColumn]: { persist: true },
              [chatRow.wordsColumn]: { persist: true },
              [chatRow.photo]: { persist: true, props: { src: photo } },
              [chatRow.name]: { persist: true, props: { text: rowValue('Nombre') } },
              [chatRow.lastWords]: { persist: true, props: { text: lastWords } },
              [chatRow.time]: { props: { text: time } },
            },
          }),
        }),
        change('func_gTRZf6Xgh3fJEn6igSVfQJ', chats.list, 'isHidden', constant(false)),
        change('func_m8FkHTfySDz4gDnfVFUDTg', chats.empty, 'isHidden', constant(true)),
        hideLoader(),
      ],
      errorProcess: [
        // With this, "Mensajes" opens the page afresh instead of keeping the one that is open.
        setPageValue(ours, 'sin respuesta', constant(true)),
        ...offerReload(
          'No se pudieron cargar tus mensajes. Revisa tu conexión e inténtalo de nuevo.',
          pages.chats,
        ),
      ],
    },
  ),
];

export const unusedChatSteps = [replaceAllWith('func_f7q4dATBvKpHyGBxLtUYD6', pages.chats)];
