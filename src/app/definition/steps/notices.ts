import { noticeRow, notices } from '../controlNames/chat';
import { pages } from '../names';
import { processes } from '../processes';
import {
  computed,
  constant,
  databasePath,
  listInstructions,
  now,
  ours,
  outputOf,
  processBody,
  result,
  rowValue,
  step,
  text,
} from '../records';
import {
  change,
  formatTime,
  hideLoader,
  offerReload,
  removeSample,
  replaceAllWith,
  setPageValue,
  showLoader,
} from './common';
import { ifApproved } from './redirect';

/** What the administrators write to all professionals. */

const all = outputOf('func_cJRVUd1aiXU48wRBRwSd6N');
const sent = outputOf('func_h23xp79Em3BHsPvqToh1Ea');

export const showNotices = [
  removeSample(notices.list, showLoader()),
  // With this, a notice that is tapped while the page is open mounts the page afresh and is on it.
  setPageValue(ours, 'abierta', now),
  // Ours: the last step for each answer. The stored data names them but does not hold them.
  step(
    all.id,
    'getDataDB',
    { isRealTime: constant(false), pathOnDb: databasePath('MensajesAProfesionistas') },
    {
      onNoData: [
        change('func_rdsgVAnkAjvj6WkN8KdLkx', notices.list, 'isHidden', constant(true)),
        change('func_621eazNtDXbCvR7Rpwxo9q', notices.empty, 'isHidden', constant(false)),
        hideLoader(),
      ],
      successProcess: [
        change('func_o8bijmhHrsw4r6pQ4KK277', notices.list, 'isHidden', constant(false)),
        change('func_ew9mbiZidHqdfZTMBwpGUb', notices.empty, 'isHidden', constant(true)),
        step('func_i2WRKd6iG7XneXudWkBm6s', 'pushCollectionDOM', {
          listData: all.value,
          // Ours is the order, the latest first: the keys of the notices say nothing about their time.
          listReverse: constant(true),
          listInstructions: listInstructions({
            listControlId: notices.list.id,
            listPageId: pages.notifications,
            listOptions: { orderByEnabled: true, orderByField: text('Time_mensaje'), selectorProp: '' },
            modifications: {
              [noticeRow.title]: { props: { text: rowValue('Titulo') } },
              [noticeRow.words]: { props: { text: rowValue('Mensaje') } },
              [noticeRow.time]: {
                props: {
                  text: computed(
                    formatTime(sent.id, rowValue('Time_mensaje'), 'DD/MM/YY hh:mm A'),
                    result('func_jiyEJcA4gDXkXg9axXsX5C', sent.value),
                  ),
                },
              },
            },
          }),
        }),
        hideLoader(),
      ],
      errorProcess: offerReload(
        'No se pudieron cargar tus notificaciones. Revisa tu conexión e inténtalo de nuevo.',
        pages.notifications,
      ),
    },
  ),
];

/** A tapped notice */
const adminNotice = processBody(processes.adminNotice, [
  ifApproved('func_statusOfInformed', [replaceAllWith('func_2v1cdnmU6xDTJZQHQ8KPJm', pages.notifications)]),
]);

export const noticeProcesses = [adminNotice];

export const unusedNoticeSteps = [replaceAllWith('func_cA6SWLPDoRZYAF4HMJ7cee', pages.notifications)];
