/*
 * Follows the summaries of the chats kept under the signed-in user and fills a list with them, one
 * row per client with photo, name and last message. A pressed row hands its photo and name to the
 * chat page's header before that page opens, so the header needn't wait for a read. The row's key
 * travels along as the page's `id`, which the chat page uses to find the conversation.
 */
import { chatRow, chats, noPhoto } from '../../controlNames/chat';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  computed,
  constant,
  outputOf,
  result,
  rowKey,
  rowPress,
  rowValue,
  runProcess,
  userId,
} from '../../vocabulary';
import { hide, hideLoader, ifEmpty, offerReload, open, show, showLoader } from '../shared/common';
import { follow } from '../shared/database';
import { fillList, kept, removeSample } from '../shared/lists';
import { headerIsOf, noName } from './chat';

/** The list of the clients' chats, the latest first. */

const photo = computed(
  ifEmpty(
    'func_ifVEba6TDSK8p6ejgMdLQz',
    rowValue('Fotografia'),
    [result('func_3Ex1ohATTEUf3yMUJv5JFM', constant(noPhoto.inList))],
    [result('func_jzmNcDnqdLecxifzRq2ycj', rowValue('Fotografia'))],
  ),
);

/**
 * Falls back to the same words as the header in showChatPartner, so a client without a name is
 * called "Cliente" in both places.
 */
const name = computed(ifEmpty(rowValue('Nombre'), [result(noName)], [result(rowValue('Nombre'))]));

/**
 * The order matters: the header is filled first, and its Success answer then records whose it is
 * and opens the page. Without that record, lookUpClient would find another client in memory and
 * reset the header to "Cliente" and the stock photo until the summary arrives. The raw values are
 * passed, since showChatPartner does its own fallback for empty ones.
 */
const openChat = runProcess(
  'func_4B4kctSxpaJYYC1xUojtzR',
  processes.showChatPartner,
  { Foto: rowValue('Fotografia'), Nombre: rowValue('Nombre') },
  { Success: [headerIsOf(rowKey), open('func_wGU9g4JpWHkdFw6zhKvXwt', pages.chat, { id: rowKey })] },
);

const summaries = outputOf('func_gKjFd5hMf3121chBCxqKj9');

/**
 * Both answers set the list as well as the empty notice, because a followed read can answer again:
 * a first chat that arrives later must undo what onNoData hid.
 */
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
          [chatRow.name]: { ...kept, props: { text: name } },
          [chatRow.lastWords]: { ...kept, props: { text: rowValue('Ultimo mensaje') } },
        },
      }),
      show('func_gTRZf6Xgh3fJEn6igSVfQJ', chats.list),
      hide('func_m8FkHTfySDz4gDnfVFUDTg', chats.empty),
      hideLoader(),
    ],
    errorProcess: offerReload('No se pudieron cargar tus mensajes. Revisa tu conexión e inténtalo de nuevo.'),
  }),
];
