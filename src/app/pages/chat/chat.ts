/*
 * Lays out a conversation as three strips that fill the page: a header of 10%, the message list of
 * 75% and the input bar of 15%. `followConversation` runs on load, and the send button runs
 * `send`. The list starts with one sample message, and a hidden panel stands ready for a
 * conversation without any. Steps reach these parts through the names in `chat` and `messageRow`.
 */
import { chat, messageRow, noPhoto } from '../../definition/controlNames/chat';
import { pages } from '../../definition/names';
import { backToChats, followConversation } from '../../definition/steps/chat/chat';
import { send } from '../../definition/steps/chat/sendMessage';
import { button, image, label, page, type StyleWords, textInput, wrapper } from '../../definition/vocabulary';
import { backArrow } from '../shared/blocks';
import { box, cell, centred, full, stacked } from '../shared/layout';
import { ids } from './chat.ids';

/**
 * The cells add up to 100%: 15 + 15 + 56 + 14, the last one empty. The photo starts with the same
 * picture that it falls back to, so a client without a photo looks no different from one whose
 * photo fails to load. The '-' holds the place of the client's name, which is limited to two
 * lines.
 */
const header = wrapper(
  { width: '100%', height: '10%', background: 'black:50', border: [0, 0, 1, 0], borderColor: 'black:100' },
  [
    cell('15%', [backArrow(backToChats)]),
    cell('15%', [
      image(
        noPhoto.inChat.fileName,
        { width: 40, height: 40, radius: 150, border: 1, borderColor: 'black:200' },
        { as: chat.photo, name: 'Imagen_Profesional', resizeMode: 'cover', fallbackSrc: noPhoto.inChat },
      ),
    ]),
    cell('56%', [
      label('Chat con:', {
        width: '90%',
        height: 23,
        heightAuto: true,
        color: 'primary:500',
        fontSize: 12,
        fontWeight: 'bold',
        textAlign: 'left',
      }),
      label(
        '-',
        {
          width: '100%',
          height: 23,
          heightAuto: true,
          padding: [0, 0, 0, 11],
          color: 'black:900',
          fontSize: 15,
          textAlign: 'left',
        },
        { as: chat.client, name: 'text_Nombre_Profesional', numberOfLines: 2 },
      ),
    ]),
    cell('14%'),
  ],
);

/**
 * Spread first into the message and the empty panel's sentence, which then add their own width and
 * alignment.
 */
const words: StyleWords = { heightAuto: true, color: 'black:900', fontSize: 14 };

/**
 * Ids mark every level, from the cell around the row down to the text, so a step can treat the
 * side, the bubble and the words separately.
 */
const message = box(
  { width: '100%', height: 66, heightAuto: true, margin: [4, 0, 4, 0], padding: [0, 10, 0, 10] },
  { alignItems: 'flex-end' },
  [
    box(
      {
        width: '80%',
        height: 66,
        heightAuto: true,
        padding: [10, 0, 10, 0],
        radius: 12,
        background: 'primary:50',
      },
      centred,
      [
        label(
          'Mensaje de chat del usuario.',
          { ...words, width: '93%', height: 44, textAlign: 'left' },
          { id: messageRow.words },
        ),
      ],
      { id: messageRow.bubble },
    ),
  ],
  { id: messageRow.row, cell: { id: messageRow.side } },
);

/**
 * Starts hidden while the list starts visible. It is 80% high, so together with the list's 75% it
 * would not fit on the page: whoever shows one has to hide the other.
 */
const noMessages = box(
  { width: '100%', height: '80%', background: 'black:50' },
  centred,
  [
    box({ width: '90%', height: 89, radius: 12, background: 'primary:50' }, centred, [
      label('Aun no hay mensajes, escribe algo para iniciar una conversación', {
        ...words,
        width: '90%',
        textAlign: 'center',
      }),
    ]),
  ],
  { as: chat.empty, name: 'vacio', isHidden: true },
);

/**
 * The field and the button share the width as 80% and 20%. `chat.message` names the input itself
 * and not its border, since that is where the typed text is. The button's icon is configured but
 * not enabled, so the caption 'Enviar' is what identifies it.
 */
const inputBar = wrapper({ width: '100%', height: '15%', background: 'black:50' }, [
  cell('80%', [
    box({ width: '95%', height: '90%', border: 1, borderColor: 'black:200', radius: 12 }, centred, [
      textInput(
        'Mensaje...',
        { width: '93%', height: '90%', color: 'black:900', placeHolderColor: 'black:200', fontSize: 15 },
        { as: chat.message, name: 'mensaje', placesAutocomplete: false },
      ),
    ]),
  ]),
  cell('20%', [
    button(
      'Enviar',
      {
        width: 50,
        height: 50,
        radius: 150,
        background: 'secondary:900',
        color: 'black:50',
        fontSize: 12,
        fontWeight: 'bold',
      },
      {
        as: chat.send,
        onPress: send,
        iconConfig: { enabled: false, icon: { family: 'FontAwesome', name: 'send-o' } },
      },
    ),
  ]),
]);

/** The conversation with one client, the newest message at the foot. */
export const chatPage = page(pages.chat, {
  name: '06.01 Chat',
  inputs: ['id'],
  statusBarHidden: true,
  avoidKeboard: true,
  toolbar: false,
  style: stacked,
  onLoad: followConversation,
  controls: [
    header,
    box(
      { width: '100%', height: '75%', background: 'black:50' },
      { ...stacked, padding: [8, 0, 8, 0] },
      [message],
      { as: chat.list, name: 'chat' },
    ),
    noMessages,
    inputBar,
  ],
  bottomSheet: { id: 'e4409ec5-a39b-11ea-9531-cdc6d8353fdb', style: full },
  ids,
});
