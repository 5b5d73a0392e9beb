import { chat, messageRow, noPhoto } from '../../definition/controlNames/chat';
import { pages } from '../../definition/names';
import { backToChats, followConversation, send } from '../../definition/steps/chat/chat';
import { button, image, label, page, type StyleWords, textInput, wrapper } from '../../definition/vocabulary';
import { backArrow } from '../shared/blocks';
import { box, cell, centred, full, stacked } from '../shared/layout';

const header = wrapper(
  { width: '100%', height: '10%', background: 'black:50', border: [0, 0, 1, 0], borderColor: 'black:100' },
  [
    cell('15%', [backArrow(backToChats)]),
    cell('15%', [
      image(
        noPhoto.inChat.fileName,
        { width: 40, height: 40, radius: 150, border: 1, borderColor: 'black:200' },
        { as: chat.photo, name: 'Imagen_Profesional', resizeMode: 'cover' },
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

const words: StyleWords = { heightAuto: true, color: 'black:900', fontSize: 14 };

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
  ids: {
    onLoad: 'evn_nBR7GyvVudvrpPqnHnjgBq',
    '0': 'e44077b0-a39b-11ea-9531-cdc6d8353fdb',
    '0.0': 'e44077b1-a39b-11ea-9531-cdc6d8353fdb',
    '0.0.0': '73a722e0-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0:onPress': '73a79810-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0': '73a722e1-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0.0': '73a722e2-2411-11ec-b4dc-3b7127ee2888',
    '0.1': 'e44077b5-a39b-11ea-9531-cdc6d8353fdb',
    '0.2': 'e44077b7-a39b-11ea-9531-cdc6d8353fdb',
    '0.2.0': 'e44077b6-a39b-11ea-9531-cdc6d8353fdb',
    '0.3': '0c6605c0-47dd-11ec-aa01-31e476594237',
    '1.0': 'e44077b9-a39b-11ea-9531-cdc6d8353fdb',
    '1.0.0.0.0.0': '67ff9ee1-a39d-11ea-a3e6-c5f386f261a7',
    '2.0': 'e44077be-a39b-11ea-9531-cdc6d8353fdb',
    '2.0.0': 'e44077bf-a39b-11ea-9531-cdc6d8353fdb',
    '2.0.0.0': 'e44077c0-a39b-11ea-9531-cdc6d8353fdb',
    '2.0.0.0.0': 'e44077c1-a39b-11ea-9531-cdc6d8353fdb',
    '3': 'e44077c2-a39b-11ea-9531-cdc6d8353fdb',
    '3.0': 'e44077c3-a39b-11ea-9531-cdc6d8353fdb',
    '3.0.0': 'e4409ec0-a39b-11ea-9531-cdc6d8353fdb',
    '3.0.0.0': 'e4409ec1-a39b-11ea-9531-cdc6d8353fdb',
    '3.1': '0042eaa0-47de-11ec-aa01-31e476594237',
    '3.1.0:onPress': 'evn_rzpkBvieFw1yQaVBJg28Gh',
  },
});
