/*
 * Describes the chats page as data: the parts are built once when the module loads, the inner ones
 * first, and page() receives the finished tree. Two areas of 80% height share the place between
 * header and tab bar: the notice for an empty list, which starts hidden, and the list, which
 * starts visible. Showing both at once would overfill the page. The list holds a single sample row
 * whose parts carry ids from chatRow, and followChats is given as the step for loading.
 */
import { chatRow, chats, noPhoto } from '../../definition/controlNames/chat';
import { pages } from '../../definition/names';
import { followChats } from '../../definition/steps/chat/chats';
import { icon, image, inner, label, page, type StyleWords, wrapper } from '../../definition/vocabulary';
import { idleBanner, menuHeader } from '../shared/blocks';
import { atLeft, box, cell, centred, fromTop, full, stacked } from '../shared/layout';
import { raisedRow } from '../shared/styles';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';
import { ids } from './chats.ids';

/**
 * Hidden at first, so that the page does not say there are no chats before its loading steps have
 * run. The column is reversed: the label comes first in the array but stands below the icon, and
 * the icon's margin of 12 at its bottom keeps the two apart.
 */
const noChats = box(
  { width: '100%', height: '80%' },
  centred,
  [
    box(
      { width: '77%', height: 229, radius: 10, background: '#f9f9f9' },
      { ...centred, flexDirection: 'column-reverse' },
      [
        label('No tienes chats activos', {
          width: '90%',
          heightAuto: true,
          color: 'black:700',
          fontSize: 11,
          textAlign: 'center',
        }),
        icon('Feather/message-circle', { margin: [0, 0, 12, 0], fontSize: 40, color: 'secondary:500' }),
      ],
    ),
  ],
  { as: chats.empty, name: 'Sinn chats', isHidden: true },
);

/** What a client has written may be of any length, and must not push the next rows away. */
const line = (id: string, sample: string, style: StyleWords) =>
  label(sample, { width: '97%', heightAuto: true, textAlign: 'left', ...style }, { id, numberOfLines: 3 });

/**
 * Has no onPress and no id of its own, so it only looks like a button. Its 84% is measured in a
 * column of 20%: on a row 360 wide the column gets 72 and this box about 60, which is why the text
 * may grow only from 12 to 14.4.
 */
const details = box({ width: '84%', height: 50, radius: 5, background: 'secondary:500' }, centred, [
  label(
    'Detalles',
    {
      width: '100%',
      heightAuto: true,
      color: 'black:50',
      fontSize: 12,
      fontWeight: 'bold',
      textAlign: 'center',
    },
    // Any larger, and the word breaks on a small phone.
    { maxFontSizeMultiplier: 1.2 },
  ),
]);

/**
 * The columns of 20%, 60% and 20% fill the row exactly, so widening one means narrowing another. A
 * radius of 150 is far more than half of 52 and makes the photo round, while 'cover' crops a
 * picture that is not square. The same placeholder is both the first picture and the fallback, so
 * a photo that fails to load leaves the row looking as it began.
 */
const row = wrapper(
  {
    width: '96%',
    height: 85,
    heightAuto: true,
    margin: [0, 0, 5, 0],
    padding: [10, 0, 10, 0],
    ...raisedRow,
  },
  [
    cell(
      '20%',
      [
        image(
          noPhoto.inList.fileName,
          { width: 52, height: 52, radius: 150 },
          { id: chatRow.photo, resizeMode: 'cover', fallbackSrc: noPhoto.inList },
        ),
      ],
      { id: chatRow.photoColumn },
    ),
    inner(
      { width: '60%', height: '100%', ...atLeft },
      [
        line(chatRow.name, 'Cliente', {
          width: '100%',
          color: 'black:900',
          fontSize: 15,
          fontWeight: 'bold',
        }),
        line(chatRow.lastWords, 'Mensaje jhgjhg', { margin: [3, 0, 0, 0], color: 'black:500', fontSize: 12 }),
      ],
      { id: chatRow.wordsColumn },
    ),
    cell('20%', [details]),
  ],
  { id: chatRow.row },
);

/** Who wrote last, and what. A tap opens the conversation. */
export const chatsPage = page(pages.chats, {
  name: '06 Chats',
  sideMenu: true,
  statusBarHidden: false,
  toolbar: false,
  style: { ...stacked, background: 'primary:50' },
  onLoad: followChats,
  controls: [
    menuHeader({
      menu: 'func_8brxmLSeUXoYKBp7U4wgZM',
      help: {
        number: 'func_71bbCscKJa6wZnnD7RuxsQ',
        dialog: 'func_aJSjqeYrtGedjybpnSgoSu',
        call: 'func_8xPDonWSXKSbm2o4QrgHoB',
        whatsApp: 'func_wP3kvJkQexULMpL87Jm63r',
      },
      centre: 'Mensaje de cleintes',
    }),
    idleBanner('¡Activar suscripción!'),
    noChats,
    box({ width: '100%', height: '80%' }, { ...fromTop, padding: clearOfHomeButton, paddingTop: 8 }, [row], {
      as: chats.list,
      name: 'Con chats',
    }),
    tabBar('subscription', {
      hours: 'func_os8rPa41CmEoMpmerYBkin',
      chats: 'func_4V68qaVfZGaFGPJVKgxkf6',
      home: 'func_b59SHGSx9QaDCZufPkuDDq',
      statistics: 'func_2ALhtLxQNVhiaqsYYSEAwT',
      last: 'func_24zCbuZEUjKkTWVLbiWzMq',
    }),
  ],
  bottomSheet: {
    id: '617a0b91-a39e-11ea-a3e6-c5f386f261a7',
    style: { ...full, ...stacked, background: 'secondary:500' },
  },
  ids,
});
