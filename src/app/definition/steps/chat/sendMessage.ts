import { chat } from '../../controlNames/chat';
import { memory } from '../../memory';
import {
  constant,
  contentOf,
  inOneText,
  now,
  outputOf,
  recordOf,
  remembered,
  step,
  text,
  userId,
  userName,
  userPhoto,
  write,
} from '../../vocabulary';
import { type Notice, owingNotice, sendNotice, takeOnNotice } from '../shared/clientNotices';
import { change, ifEmpty, ifProfileLoaded, ifTrue, toast } from '../shared/common';
import { saveTogether } from '../shared/database';
import { forget, ifFirst, remember } from '../shared/memory';
import { join } from '../shared/values';
import { addToDraft, client, shownClient, takeUpDraft } from './draft';

/** A new message. Each press has its own words and key, so no message waits for another. */

const words = outputOf('func_messageWords');
const key = outputOf('func_messageKey');
const notice: Notice = { kind: 'message', id: key.value, client, words: words.value };

const latest = memory.latestMessage(client);

/** Failed messages come back together, in the order of writing: only when the last one has its outcome. */
const endMessage = [
  ifTrue([remembered(latest), '===', key.value], [forget(latest)]),
  ifEmpty(remembered(latest), [ifTrue([shownClient, '==', client], [takeUpDraft])]),
];

/** By now other messages may have followed, or another chat be open: the alert tells which one is meant. */
const giveBack = [
  addToDraft(client, words.value),
  ...endMessage,
  step('sendAlert', {
    subtitle: inOneText(
      text('No se pudo enviar el mensaje “'),
      words.value,
      text('”. Revisa tu conexión e inténtalo de nuevo.'),
    ),
  }),
];

const store = saveTogether(
  'func_dymweLrSTo6rNS3ArfRyZu',
  {
    writes: [
      write(
        ['Chats', client, 'Chats', userId, 'Mensajes', key.value],
        recordOf({ ID_Usuario: userId, Mensaje: words.value, Time: now }),
      ),
      write(
        ['Lista de chats', client, 'Lista de chats', userId],
        recordOf({
          Fotografia: userPhoto,
          Leido: constant(false),
          Nombre: userName,
          Time: now,
          'Ultimo mensaje': words.value,
        }),
      ),
      owingNotice(notice),
    ],
  },
  {
    sucessProcess: [
      ...endMessage,
      sendNotice('func_8LMb9aux6sbgyzaKyMggjv', notice, [
        toast('El mensaje se envió, pero aún no se pudo avisar al cliente. Lo reintentaremos.'),
      ]),
    ],
    errorProcess: giveBack,
  },
);

const sendUnlessBlank = step(
  'func_nF1BqhZJooeZLWh96Ducyb',
  'regexTest2',
  { regex: text('\\S'), text: contentOf(chat.message) },
  {
    successProcess: [
      join(words.id, [contentOf(chat.message)]),
      step(key.id, 'uuidV1'),
      takeOnNotice(key.value),
      remember(latest, key.value),
      change('func_5ywr2o8qrWXLax98VyZeLH', chat.message, 'value', text('')),
      ifProfileLoaded([store], giveBack),
    ],
  },
);

/** "Enviar". Of two presses in one frame, both would find the words in the field. */
export const send = [ifFirst(memory.takingMessage, [sendUnlessBlank, forget(memory.takingMessage)])];
