/*
 * Supplies the wallet's list of transactions and the sheet that shows one of them. Both reading
 * processes answer `Success` with records or with an empty object, which is the form
 * `addTransactions` takes as `Data`. A pressed row hands its whole record to `transactionSheet`,
 * so the sheet reads nothing from the database. Rows and sheet take their texts from the same
 * processes, `formatMoney` and `longDate`, and so agree.
 */
import { sheet, transactionRow, transactions } from '../../controlNames/wallet';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  color,
  computed,
  constant,
  input,
  outputOf,
  processBody,
  result,
  rowPress,
  rowValue,
  runProcess,
  type StepId,
  step,
  text,
} from '../../vocabulary';
import {
  change,
  closeSheet,
  hide,
  hideLoader,
  ifEmpty,
  ifNumber,
  offerReload,
  show,
  showLoader,
} from '../shared/common';
import { follow } from '../shared/database';
import { fillList, kept, removeRows } from '../shared/lists';
import { formatTime, join, joined } from '../shared/values';
import { moneyOf } from './money';
import { noDate } from './subscription';

/** Recharges and consumptions: where they are read, their list, and the sheet with one of them. */

// Reading. It goes on until the page changes, and answers without any transaction too.

const none = constant({});

const recharges = outputOf('func_gtmj52ZZRt6fJvgwcw235f');

/**
 * The filter joins both inputs in the order in which `sendRecharge.ts` writes `ID_Usuario_Status`:
 * "u1" and "Pendiente" look for "u1Pendiente". Finding nothing is an answer too, so the caller
 * goes on with an empty list. An error gives no answer; the rows are removed here instead.
 */
const readRecharges = processBody(processes.walletRecharges, [
  follow(
    recharges.id,
    {
      path: ['Solicitud_Wallet'],
      filter: joined(
        'func_5mjpVT2kTDBX3diTAexfEZ',
        [input('ID_Conductor'), input('Status')],
        'func_3cx5Dpau38obzRrs9QJaN6',
      ),
      orderBy: text('ID_Usuario_Status'),
    },
    {
      onNoData: [answer('func_noj9MG4ujvHE8yr97J5c9S', 'Success', none)],
      successProcess: [answer('func_wSh2jBWc3qhyNkP19duvaa', 'Success', recharges.value)],
      errorProcess: [
        // The rows are those of another filter, or of the last visit.
        removeRows(transactions),
        ...offerReload('No se pudieron cargar tus movimientos. Revisa tu conexión e inténtalo de nuevo.'),
      ],
    },
  ),
]);

/** No collection holds consumptions. */
const readConsumptions = processBody(processes.walletConsumptions, [answer('Success', none)]);

// The list

const longDateText = outputOf('func_2usScJNxLsA3ALkW7r67hc');

/**
 * Formats first and answers with that step's output. A `Timestamp` that is no number gives the
 * dashes of `noDate`, so a row without a date still gets a text.
 */
const longDate = processBody(processes.longDate, [
  ifNumber(
    input('Timestamp'),
    [
      formatTime(longDateText.id, input('Timestamp'), 'LLLL'),
      answer('func_aGHVVeZrvwuj6AgcRHLyVS', 'Fecha_Larga', longDateText.value),
    ],
    [answer('Fecha_Larga', noDate)],
  ),
]);

/** "martes, 12 de mayo de 2026 10:00" */
const longDateOf = (id: StepId, time: Binding, resultId?: StepId) =>
  computed(
    runProcess(
      id,
      processes.longDate,
      { Timestamp: time },
      { Fecha_Larga: [result(resultId, outputOf(id).value)] },
    ),
  );

/**
 * The loader shown at a press is not hidden here but at the end of `transactionSheet`, once the
 * sheet has been told to open. The `hideLoader` given last belongs to the filling of the list.
 */
const addTransactions = processBody(processes.addTransactions, [
  fillList(
    'func_7YKMAWYnMrQXT6esBpgaur',
    transactions,
    {
      page: pages.wallet,
      data: input('Data'),
      changes: {
        [transactionRow.date]: {
          ...kept,
          props: {
            text: longDateOf('func_gZ4gxauiFfhaANoZN4AePP', rowValue('Fecha'), 'func_8TZCfiifG4fRDAiPWN3bre'),
          },
        },
        [transactionRow.kind]: { ...kept, props: { text: rowValue('Tipo_') } },
        [transactionRow.amount]: {
          ...kept,
          props: {
            text: moneyOf(
              'func_dEWqwb4n8aeHkr9sFGASSN',
              rowValue('Saldo_Enviado'),
              'func_9JmZHvGo3p1Tujy4ZHJUk7',
            ),
          },
        },
        [transactionRow.details]: {
          ...kept,
          events: rowPress('evn_transactionDetails', [
            showLoader('func_2Vj7GiSuYNPLkM2dubEQz1'),
            runProcess('func_9k5qi4u2rmwEaSsgfMToo4', processes.transactionSheet, { Data: rowValue() }),
          ]),
        },
      },
    },
    [hideLoader()],
  ),
]);

// One transaction

const amount = outputOf('func_ouxLkFRr6Do1ixbjX2PhsB');
/**
 * The amount with its sign: "$ 1,234.50 MXN" becomes "+ $ 1,234.50 MXN".
 */
const signedAmount = outputOf('func_8hDzsfaQ9By4GVGCfy2JmT');
/**
 * The raw amount decides about the sign, not the formatted text: for an unknown amount that text
 * is "--", and a plus before it would make no sense.
 */
const sent = input('Data', 'Saldo_Enviado');
const receipt = input('Data', 'Comprobante');

/**
 * Title and picture go together, so that no heading stands over an empty place.
 */
const showReceipt = (isThere: boolean) => [
  change(sheet.receiptTitle, 'isHidden', constant(!isThere)),
  change(sheet.receipt, 'isHidden', constant(!isThere)),
];

/**
 * All rows share one sheet, so whatever the last transaction left has to be overwritten or hidden.
 * That is why a missing receipt hides its controls, and a present one gets its `href` before they
 * are shown. Opening comes last, through a short timer, after the changes have been issued;
 * `close: false` makes the toggle open the sheet. The loader from the row's press goes away in the
 * same step.
 */
const transactionSheet = processBody(processes.transactionSheet, [
  change(
    'func_jVdokwK2DfmKRrz7kBmjwv',
    sheet.amount,
    'text',
    computed(
      runProcess(
        amount.id,
        processes.formatMoney,
        { Cantidad: sent },
        {
          Formato: [
            ifNumber(
              sent,
              [
                join(signedAmount.id, [text('+ '), amount.value]),
                result('func_5SwFGzhPosXjZN6vDJny9n', signedAmount.value),
              ],
              [result(amount.value)],
            ),
          ],
        },
      ),
    ),
  ),
  change(
    'func_79CGZiGaq72crpTrfgULSj',
    sheet.date,
    'text',
    longDateOf('func_f6jUMjePEzVBphbkuY6wZ7', input('Data', 'Fecha')),
  ),
  show('func_j28jvcbAm2Lroc9U6AU6r4', sheet.recharge),
  hide('func_canprQHXEnNYVhAWgKThNG', sheet.consumption),
  change('func_vuGQns3bEUQCx6UWdwA2gR', sheet.status, 'text', input('Data', 'Status')),
  change('func_hQQ8xFhvnhb978DUqVuk5H', sheet.amount, 'style.color', color('palette:secondary:700:1')),
  change('func_1jh4DE3Y3SzrF9Jnqmt6R7', sheet.kind, 'text', input('Data', 'Tipo_')),
  ifEmpty('func_vCPcbWhYVfjJhvArC573UC', receipt, showReceipt(false), [
    change(sheet.receipt, 'href', receipt),
    ...showReceipt(true),
  ]),
  step(
    'func_g7yaSYuLV2TA1DB6cH6VXB',
    'setTimeOut',
    { delay: text('1') },
    {
      onDone: [
        step('func_bK8TfddzKMCG5bMkauE1MZ', 'toggleBottomMenu', { close: constant(false) }),
        hideLoader('func_3mLuD3tTNcqz8hXXsMiPQS'),
      ],
    },
  ),
]);

/**
 * Leaves the contents in place, as the next `transactionSheet` writes over them before it opens
 * the sheet.
 */
export const closeTransaction = [closeSheet()];

export const transactionProcesses = [
  readRecharges,
  readConsumptions,
  longDate,
  addTransactions,
  transactionSheet,
];
