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
  now,
  type Output,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  remembered,
  result,
  rowValue,
  runProcess,
  type StepId,
  step,
  text,
  userId,
  userName,
  userPhoto,
  write,
  writes,
} from '../../vocabulary';
import { ifApproved } from '../account/redirect';
import {
  alert,
  change,
  hide,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  offerReload,
  open,
  partner,
  replaceAllWith,
  show,
  showLoader,
  toast,
} from '../shared/common';
import { follow } from '../shared/database';
import { fillList, kept, removeRows } from '../shared/lists';
import { forget, ifFirst, remember } from '../shared/memory';
import { join } from '../shared/values';

/** One conversation: who it is with, its messages, and a new one. */

const client = pageValue('id');

// Who it is with

const showChatPartner = processBody(processes.showChatPartner, [
  ifEmpty(
    'func_wGYcxcNc8bA2Sdz5mn2zBb',
    pageValue('Nombre'),
    [change(chat.client, 'text', text('Cliente'))],
    [change(chat.client, 'text', pageValue('Nombre'))],
  ),
  change(
    'func_gwJkhgYKC9mbgBwqdTEL2G',
    chat.photo,
    'src',
    computed(
      ifEmpty(
        'func_tELFZzXnkb4E3ab3BmKzcd',
        pageValue('Foto'),
        [result(constant(noPhoto.inChat))],
        [result('func_mhNBt1j6nwANP8yn3Aicgz', pageValue('Foto'))],
      ),
    ),
  ),
  answer('func_vmrjhavCAywSpdpyBAqw14', 'Success'),
]);

/** Whose name the header shows. It outlives the page, like all changes of controls. */
export const nameIsOf = (person: Binding) => change(chat.client, 'client', person);

const summary = outputOf('func_chatSummary');

/** A tapped message and the way back from one don't lead over the list of chats, which hands the name on. */
const lookUpClient = [
  ifTrue(
    [contentOf(chat.client, 'client'), '!=', client],
    [runProcess(processes.showChatPartner), nameIsOf(client)],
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

const shownClient = remembered(memory.clientInChat);

// Its messages

/** Neither messages nor a draft may stand under another client's name. */
const startAfresh = ifTrue(
  [shownClient, '!=', client],
  [
    ifFilled(shownClient, [remember(memory.draft(shownClient), contentOf(chat.message))]),
    change(chat.message, 'value', remembered(memory.draft(client))),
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
        [messageRow.words]: { ...kept, props: { text: rowValue('Mensaje') } },
      },
    }),
    hideLoader(),
  ],
  errorProcess: offerReload('No se pudieron cargar los mensajes. Revisa tu conexión e inténtalo de nuevo.'),
});

export const followConversation = [startAfresh, ...lookUpClient, followMessages];

export const backToChats = [replaceAllWith('func_hPNHCTV59vUVAbrJGWf5EX', pages.chats)];

// A new message

// The answer may come when the professional writes on or has opened another chat, so a press settles
// what is sent and to whom.
const receiver = outputOf('func_messageReceiver');
const words = outputOf('func_messageWords');
const key = outputOf('func_messageKey');
const settle = ({ id }: Output, value: Binding) => join(id, [value]);

const sending = memory.sending(client);
const messageKey = memory.messageKey(client);

/** A message that seems lost may still arrive. The next attempt then replaces it under the same key. */
const takeKey = [
  ifEmpty(remembered(messageKey), [remember(messageKey, { source: 'uuidv1' })]),
  settle(key, remembered(messageKey)),
];

const tellClient = step(
  'func_8LMb9aux6sbgyzaKyMggjv',
  'sendPush',
  {
    title: text('Nuevo mensaje'),
    body: words.value,
    targetUserUid: receiver.value,
    targetAppId: partner('clientAppId', 'newMessage', { 'id profesional': userId }),
  },
  { onError: [toast('El mensaje se envió, pero no se pudo avisar al cliente.')] },
);

/** Words that were changed since stay. With another chat open by now, what was sent is a draft. */
const clearWords = ifTrue(
  [shownClient, '==', receiver.value],
  [
    ifTrue(
      [contentOf(chat.message), '==', words.value],
      [change('func_5ywr2o8qrWXLax98VyZeLH', chat.message, 'value', text(''))],
    ),
  ],
  [
    ifTrue(
      [remembered(memory.draft(receiver.value)), '==', words.value],
      [forget(memory.draft(receiver.value))],
    ),
  ],
);

const store = step(
  'func_dymweLrSTo6rNS3ArfRyZu',
  'setDataDB',
  {
    updates: writes(
      // The message itself, in one write with the line in the client's list of chats.
      write(
        ['Chats', receiver.value, 'Chats', userId, 'Mensajes', key.value],
        recordOf({ ID_Usuario: userId, Mensaje: words.value, Time: now }),
      ),
      write(
        ['Lista de chats', receiver.value, 'Lista de chats', userId],
        recordOf({
          Fotografia: userPhoto,
          Leido: constant(false),
          Nombre: userName,
          Time: now,
          'Ultimo mensaje': words.value,
        }),
      ),
    ),
  },
  {
    sucessProcess: [forget(sending), forget(messageKey), clearWords, tellClient],
    errorProcess: [
      forget(sending),
      alert('No se pudo enviar el mensaje. Revisa tu conexión e inténtalo de nuevo.'),
    ],
  },
);

/** "Enviar". Blank messages stay, and a second press waits for the first. */
export const send = [
  step(
    'func_nF1BqhZJooeZLWh96Ducyb',
    'regexTest2',
    { regex: text('\\S'), text: contentOf(chat.message) },
    {
      successProcess: [
        ifFirst(sending, [
          settle(receiver, client),
          settle(words, contentOf(chat.message)),
          ...takeKey,
          store,
        ]),
      ],
    },
  ),
];

// A tapped message

const newMessage = processBody(processes.newMessage, [
  ifApproved('func_statusOfWrittenTo', [
    open('func_5JXcf8moK3MZBb88azN5Mz', pages.chat, { id: pageValue('id cliente') }),
  ]),
]);

export const chatProcesses = [showChatPartner, newMessage];
