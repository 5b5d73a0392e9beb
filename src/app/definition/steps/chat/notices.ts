/*
 * Fills the notifications page from one list in the database and declares the process for a tapped
 * notice. The sample row goes first, then the list is read, and the answer decides what is seen:
 * the rows, the notice that there are none, or an offer to load again. The list and the empty
 * notice take turns, so both outcomes that change them set the two together.
 */
import { noticeRow, notices } from '../../controlNames/chat';
import { pages } from '../../names';
import { processes } from '../../processes';
import { constant, outputOf, processBody, rowValue, runProcess } from '../../vocabulary';
import { ifApproved } from '../account/redirect';
import { hide, hideLoader, offerReload, show, showLoader, startAfreshOn } from '../shared/common';
import { readAtOnce } from '../shared/database';
import { fillList, removeSample } from '../shared/lists';
import { formattedTime } from '../shared/values';

/** What the administrators write to all professionals. */

const all = outputOf('func_cJRVUd1aiXU48wRBRwSd6N');
/**
 * Only the id is used here: the formatting step in each row runs under it. The pattern has a
 * twelve-hour "hh", so 14:05 is written as 02:05 and needs the "A" to differ from the early
 * morning.
 */
const sent = outputOf('func_h23xp79Em3BHsPvqToh1Ea');

export const showNotices = [
  removeSample(notices.list, showLoader()),
  readAtOnce(
    all.id,
    { path: ['MensajesAProfesionistas'], isRealTime: constant(false), howeverLate: constant(true) },
    {
      onNoData: [
        hide('func_rdsgVAnkAjvj6WkN8KdLkx', notices.list),
        show('func_621eazNtDXbCvR7Rpwxo9q', notices.empty),
        hideLoader(),
      ],
      successProcess: [
        show('func_o8bijmhHrsw4r6pQ4KK277', notices.list),
        hide('func_ew9mbiZidHqdfZTMBwpGUb', notices.empty),
        fillList('func_i2WRKd6iG7XneXudWkBm6s', notices.list, {
          page: pages.notifications,
          data: all.value,
          changes: {
            [noticeRow.title]: { props: { text: rowValue('Titulo') } },
            [noticeRow.words]: { props: { text: rowValue('Mensaje') } },
            [noticeRow.time]: {
              props: {
                text: formattedTime(
                  sent.id,
                  rowValue('Time_mensaje'),
                  'DD/MM/YY hh:mm A',
                  'func_jiyEJcA4gDXkXg9axXsX5C',
                ),
              },
            },
          },
        }),
        hideLoader(),
      ],
      errorProcess: offerReload(
        'No se pudieron cargar tus notificaciones. Revisa tu conexión e inténtalo de nuevo.',
      ),
    },
  ),
];

/** A tapped notice */
const adminNotice = processBody(processes.adminNotice, [
  ifApproved('func_statusOfInformed', runProcess(processes.adminNotice), [
    startAfreshOn('func_2v1cdnmU6xDTJZQHQ8KPJm', pages.notifications),
  ]),
]);

/**
 * The process hands `ifApproved` a run of itself, along with the steps that open the notifications
 * page afresh.
 */
export const noticeProcesses = [adminNotice];
