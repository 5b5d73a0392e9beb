/*
 * Describes the page of notices in the same way as a list page with two faces: a notice for the
 * empty list, hidden at the start, and the list itself, each 80% high and meant for the same
 * place. The list is given one sample card, and showNotices is the step for loading. The card's
 * texts are samples, reached through the ids in noticeRow.
 */
import { noticeRow, notices } from '../../definition/controlNames/chat';
import { pages } from '../../definition/names';
import { showNotices } from '../../definition/steps/chat/notices';
import { icon, label, page, type StyleWords } from '../../definition/vocabulary';
import { menuHeader } from '../shared/blocks';
import { box, centred, fromTop, stacked } from '../shared/layout';
import { ground } from '../shared/styles';
import { clearOfHomeButton, tabBar } from '../shared/tabBar';

/**
 * The style is spread last, so a caller can replace the width or the alignment set here. There is
 * no limit on the number of lines: a long notice is shown in full.
 */
const line = (id: string, sample: string, style: StyleWords) =>
  label(sample, { width: '92%', heightAuto: true, textAlign: 'left', ...style }, { id });

/**
 * The side padding is 0, and the indent comes from the lines being 92% of the card: on a list 360
 * wide the card is about 331 and its text about 305. Only the three texts have ids, the card has
 * none.
 */
const notice = box(
  {
    width: '92%',
    height: 96,
    heightAuto: true,
    margin: [12, 0, 0, 0],
    padding: [14, 0, 14, 0],
    background: 'black:50',
    border: 1,
    borderColor: 'black:100',
    radius: 14,
  },
  stacked,
  [
    line(noticeRow.title, 'Aviso', { color: 'black:900', fontSize: 15, fontWeight: 'bold' }),
    line(noticeRow.words, 'Mensaje', { margin: [4, 0, 0, 0], color: 'black:700', fontSize: 14 }),
    line(noticeRow.time, '01/01/27 08:00 AM', { margin: [8, 0, 0, 0], color: 'black:400', fontSize: 12 }),
  ],
);

/** What the administrators write to all professionals. */
export const notificationsPage = page(pages.notifications, {
  name: '07 Notificaciones',
  sideMenu: true,
  style: { ...fromTop, background: ground },
  onLoad: showNotices,
  controls: [
    menuHeader({ centre: 'Notificaciones', help: { number: 'func_supportNumberForNotices' } }),
    box(
      { width: '100%', height: '80%' },
      centred,
      [
        icon('Feather/bell', { margin: [0, 0, 12, 0], fontSize: 40, color: 'secondary:500' }),
        label('No tienes notificaciones', {
          width: '90%',
          heightAuto: true,
          color: 'black:500',
          fontSize: 14,
          textAlign: 'center',
        }),
      ],
      { as: notices.empty, isHidden: true },
    ),
    box({ width: '100%', height: '80%' }, { ...fromTop, padding: clearOfHomeButton }, [notice], {
      as: notices.list,
    }),
    tabBar('subscription'),
  ],
});
