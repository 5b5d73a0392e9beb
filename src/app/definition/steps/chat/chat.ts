import { chat, messageRow, noPhoto } from '../../controlNames/chat';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  color,
  computed,
  constant,
  contentOf,
  input,
  outputOf,
  processBody,
  remembered,
  result,
  rowValue,
  runProcess,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import { ifApproved } from '../account/redirect';
import {
  change,
  empty,
  hide,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  offerReload,
  open,
  replaceAllWith,
  show,
  showLoader,
} from '../shared/common';
import { follow } from '../shared/database';
import { fillList, kept, removeRows } from '../shared/lists';
import { remember } from '../shared/memory';
import { joined } from '../shared/values';
import { addToDraft, client, shownClient, takeUpDraft } from './draft';

/** One conversation: who it is with, and its messages. */

// Who it is with

export const noName = text('Cliente');

const showChatPartner = processBody(processes.showChatPartner, [
  ifEmpty(
    'func_wGYcxcNc8bA2Sdz5mn2zBb',
    input('Nombre'),
    [change(chat.client, 'text', noName)],
    [change(chat.client, 'text', input('Nombre'))],
  ),
  change(
    'func_gwJkhgYKC9mbgBwqdTEL2G',
    chat.photo,
    'src',
    computed(
      ifEmpty(
        'func_tELFZzXnkb4E3ab3BmKzcd',
        input('Foto'),
        [result(constant(noPhoto.inChat))],
        [result('func_mhNBt1j6nwANP8yn3Aicgz', input('Foto'))],
      ),
    ),
  ),
  answer('func_vmrjhavCAywSpdpyBAqw14', 'Success'),
]);

export const headerIsOf = (person: Binding) => remember(memory.clientInHeader, person);

const summary = outputOf('func_chatSummary');

/** A tapped message and the way back from one don't lead over the list of chats, which hands the name on. */
const lookUpClient = [
  ifTrue(
    [remembered(memory.clientInHeader), '!=', client],
    [runProcess(processes.showChatPartner), headerIsOf(client)],
  ),
  follow(summary.id, ['Lista de chats', userId, 'Lista de chats', client], {
    successProcess: [
      runProcess(processes.showChatPartner, {
        Foto: summary.at('Fotografia'),
        Nombre: summary.at('Nombre'),
      }),
    ],
  }),
];

// Its messages

/** Neither messages nor a draft may stand under another client's name. */
const startAfresh = ifTrue(
  [shownClient, '!=', client],
  [
    ifFilled(shownClient, [addToDraft(shownClient, contentOf(chat.message))]),
    empty(chat.message),
    remember(memory.clientInChat, client),
    removeRows(chat.list),
    showLoader(),
  ],
);

const byAuthor = (professional: Binding, other: Binding, id?: StepId): Binding =>
  computed(ifTrue(id, [rowValue('ID_Usuario'), '==', userId], [result(professional)], [result(other)]));

const messages = outputOf('func_3ysfTy5ZL5SEkEFxp11ida');

const followMessages = follow(messages.id, ['Chats', client, 'Chats', userId, 'Mensajes'], {
  onNoData: [
    hide('func_afePeRrWZFtLLonaJG1Nz9', chat.list),
    show('func_kjp6RqWoK7ybcDA8qfAij4', chat.empty),
    removeRows(chat.list),
    hideLoader(),
  ],
  successProcess: [
    hide('func_6zEzWBC4JZGuzDJRhDKdh2', chat.empty),
    show('func_VCY2opAXzXyMQ6GgKbELn', chat.list),
    fillList('func_dkSX3Cm6EaoXoJw5uc9Qmg', chat.list, {
      page: pages.chat,
      data: messages.value,
      // The newest message stands at the foot, where the list begins.
      listReverse: constant(true),
      scrollInverted: constant(true),
      orderBy: 'Time',
      changes: {
        [messageRow.bubble]: {
          props: {
            'style|background': byAuthor(
              color('palette:secondary:100'),
              color('palette:black:100'),
              'func_wG9YC77oxgsP2U3hZudXnr',
            ),
          },
        },
        [messageRow.row]: {
          props: {
            'style|alignItems': byAuthor(text('flex-end'), text('flex-start'), 'func_oHhH96b483nibkb8VK9K8M'),
            // The list moves to what the professional has just written.
            focus: byAuthor(constant(true), constant(false)),
          },
        },
        [messageRow.side]: kept,
        [messageRow.words]: {
          ...kept,
          props: {
            text: rowValue('Mensaje'),
            // Side and colour alone tell only those who see them who wrote.
            accessibilityLabel: joined('func_spokenMessage', [
              byAuthor(text('Tú: '), text('Cliente: ')),
              rowValue('Mensaje'),
            ]),
          },
        },
      },
    }),
    hideLoader(),
  ],
  errorProcess: offerReload('No se pudieron cargar los mensajes. Revisa tu conexión e inténtalo de nuevo.'),
});

export const followConversation = [
  // That there are no messages is for the answer to say.
  hide(chat.empty),
  show(chat.list),
  startAfresh,
  takeUpDraft,
  ...lookUpClient,
  followMessages,
];

export const backToChats = [replaceAllWith('func_hPNHCTV59vUVAbrJGWf5EX', pages.chats)];

// A tapped message

const writer = input('id cliente');

const newMessage = processBody(processes.newMessage, [
  ifApproved('func_statusOfWrittenTo', runProcess(processes.newMessage, { 'id cliente': writer }), [
    step(
      'regexTest',
      // What can't be a key of the database names no client.
      { regex: text('[^/.#$[\\]]+'), text: writer },
      {
        successProcess: [open('func_5JXcf8moK3MZBb88azN5Mz', pages.chat, { id: writer })],
        errorProcess: [replaceAllWith(pages.chats)],
      },
    ),
  ]),
]);

export const chatProcesses = [showChatPartner, newMessage];
