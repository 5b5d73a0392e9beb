import { dashboard, nextMonth, thisMonth } from '../../controlNames/appointments';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  control,
  input,
  now,
  optionalId,
  outputOf,
  processBody,
  remembered,
  result,
  runProcess,
  type StepId,
  step,
  text,
  thisPageAgain,
  userData,
  userId,
} from '../../vocabulary';
import { ifApproved } from '../account/redirect';
import {
  change,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  open,
  reload,
  replaceAllWith,
  showLoader,
  whenProfileLoaded,
} from '../shared/common';
import { follow } from '../shared/database';
import { removeRows } from '../shared/lists';
import { forget, ifFirst, remember } from '../shared/memory';
import { reloadOnAnotherDay, reloadOnChange } from '../shared/newDay';
import { convert, formatTime, join } from '../shared/values';
import { endOfPlanPath, lookAfterPlanAgain } from '../wallet/expiry';
import { fillNextMonth, fillThisMonth, notLoaded } from './appointmentLists';
import { showChosenPeriod } from './periodTabs';

/** The professional's home: the appointments of this month and the next, live. */

/** Shows the list or, in its place, the note that there is nothing in it. */
const showList = optionalId(({ list, empty }: typeof thisMonth, hasRows: boolean) =>
  runProcess(processes.swapContainers, {
    Container_A: control(list),
    Container_B: control(empty),
    Value_A: constant(!hasRows),
    Value_B: constant(hasRows),
  }),
);

const swapContainers = processBody(processes.swapContainers, [
  change('func_pnSNLVNNfvCCbQToAh8cxE', input('Container_A'), 'isHidden', input('Value_A')),
  change('func_aJEQguNFsqu93LiwuvFsWx', input('Container_B'), 'isHidden', input('Value_B')),
]);

// One moment for both titles and both lists, so that they always speak of the same months. From the
// middle of a month, 30 days lead into the next one: on 31 January as on 1 March.

const middleOfMonth = outputOf('func_middleOfMonthText');
const thisMonthTime = outputOf('func_middleOfMonth');

const takeTheMonth = [
  formatTime(middleOfMonth.id, now, 'YYYY-MM-15'),
  convert(thisMonthTime.id, middleOfMonth.value, ['date', 'YYYY-MM-DD'], ['date', 'x']),
];

const toNextMonth = (id: StepId) =>
  step(id, 'arithmetic', { a: thisMonthTime.value, b: text('2628000000'), operator: text('+') });

const monthTitle = (id: StepId, month: Binding) =>
  join(id, [text('Citas para el mes de '), month, text(':')]);

const thisMonthName = outputOf('func_zFwkAy5bg3jWS1Dz8RgmP');
const thisMonthTitle = outputOf('func_79CvPUMpssXzaPNGfQjiKf');
const nextMonthTime = outputOf('func_dre8QTELQ87HzD6bFTUPUj');
const nextMonthName = outputOf('func_63RDdEc34Uwq9kPFDwKAWq');
const nextMonthTitle = outputOf('func_u3nmNv6bBCquq7j5a6LCDm');

const showThisMonthTitle = change(
  'func_bAPnmGMhSzMw8sCcvm9KM',
  thisMonth.title,
  'text',
  computed(
    formatTime(thisMonthName.id, thisMonthTime.value, 'MMMM'),
    monthTitle(thisMonthTitle.id, thisMonthName.value),
    result('func_qgo1MsnUvC2oJKCjriEJdf', thisMonthTitle.value),
  ),
  { note: 'titulo este mes' },
);
const showNextMonthTitle = change(
  'func_h3DAwpkMkFWCu7v91mngqJ',
  nextMonth.title,
  'text',
  computed(
    toNextMonth(nextMonthTime.id),
    formatTime(nextMonthName.id, nextMonthTime.value, 'MMMM'),
    monthTitle(nextMonthTitle.id, nextMonthName.value),
    result('func_7CykFEyDSaVVMmZQPorxKq', nextMonthTitle.value),
  ),
  { note: 'titulo siguiente mes' },
);

/** Whoever comes back finds the rows of the last visit, uncovered. The sample's or another month's go. */
const dropStaleRows = remember(memory.listedMonth, middleOfMonth.value, {
  onChanged: [forget(memory.monthsAnswered), removeRows(thisMonth.list), removeRows(nextMonth.list)],
});

const appointmentsThisMonth = outputOf('func_rhzP69ehxKHKqZvfJKNLf3');
const thisMonthDate = outputOf('func_thisMonthDate');
const thisMonthKey = outputOf('func_thisMonthKey');

const noteAnswer = remember(memory.monthsAnswered, constant(true));

const followThisMonth = follow(
  appointmentsThisMonth.id,
  {
    path: ['Citas'],
    orderBy: text('Mes cita profesionista'),
    filter: computed(
      formatTime(thisMonthDate.id, thisMonthTime.value, 'MMYYYY'),
      join(thisMonthKey.id, [thisMonthDate.value, userId]),
      result(thisMonthKey.value),
    ),
  },
  {
    successProcess: [showList(thisMonth, true), fillThisMonth(appointmentsThisMonth.value), noteAnswer],
    onNoData: [showList(thisMonth, false), hideLoader(), noteAnswer],
    errorProcess: notLoaded,
  },
);

const appointmentsNextMonth = outputOf('func_jRoxX7HzMhyFvTPPgxKtHp');
const nextMonthInstant = outputOf('func_oghc6xgMk1PHkPDatTC2u5');
const nextMonthDate = outputOf('func_52EoYRhCA8wHrxx3MeS57Y');
const nextMonthKey = outputOf('func_hkzXngvuDdPxuMf3viowgP');

const followNextMonth = runProcess(
  appointmentsNextMonth.id,
  processes.showMonthAppointments,
  {
    Campo: text('Mes cita profesionista'),
    Filtro: computed(
      toNextMonth(nextMonthInstant.id),
      formatTime(nextMonthDate.id, nextMonthInstant.value, 'MMYYYY'),
      join(nextMonthKey.id, [nextMonthDate.value, userId]),
      result('func_9ASHxsC7vzq17xDGSzKSvF', nextMonthKey.value),
    ),
  },
  {
    // The title may say that an earlier read has failed.
    Data: [
      showNextMonthTitle,
      showList('func_u1Qzb6spUQfGtC1YYrc9qP', nextMonth, true),
      fillNextMonth(appointmentsNextMonth.value),
    ],
    Empty: [
      showNextMonthTitle,
      showList('func_q2uq4kHfZa51EZgps4GX1Z', nextMonth, false),
      hideLoader('func_nFrq76mn971PcsYg6zdtKm'),
    ],
  },
  { note: 'PROXIMO MES' },
);

const monthAppointments = outputOf('func_pqvyxPDTpsSfSbNpa4XjjZ');

const showMonthAppointments = processBody(processes.showMonthAppointments, [
  ifEmpty(remembered(memory.monthsAnswered), [showLoader('func_cTbUaAKSZEq2YQ4CnyKX6V')]),
  follow(
    monthAppointments.id,
    { path: ['Citas'], orderBy: input('Campo'), filter: input('Filtro') },
    {
      successProcess: [answer('Data', monthAppointments.value)],
      onNoData: [answer('func_h6T8dza4RzhBRRcHznTe85', 'Empty', monthAppointments.value)],
      // In the page: for both months there would be two messages one above the other.
      errorProcess: [
        change(nextMonth.title, 'text', text('No se pudieron cargar las citas del siguiente mes.')),
      ],
      onEnd: [hideLoader()],
    },
  ),
]);

// The banner that offers a subscription

const subscriptionEnd = outputOf('func_subscriptionEnd');
const offerSubscription = runProcess('func_dy2XXeMQotHrXbJVDFydSw', processes.hideSubscriptionButton, {
  Value: constant(false),
});
const offerNothing = (id: StepId) =>
  runProcess(id, processes.hideSubscriptionButton, { Value: constant(true) });

const offerIfNoPlanRuns = follow(subscriptionEnd.id, endOfPlanPath, {
  successProcess: [
    ifTrue(
      [subscriptionEnd.value, '>', now],
      [offerNothing('func_3TW8PPEZfdiShwaPNUzVAm')],
      [offerSubscription],
    ),
  ],
  onNoData: [offerSubscription],
});

const balance = outputOf('func_wuaDF4pwqvTFSZndUBBTSf');
const moneyLeft = outputOf('func_vnYh4yEXCyUQnWnW5YMhdn');
const balanceMessage = outputOf('func_h8GCNdpeZCXtFyukpjuZff');

/** Once a start, and again when the dashboard has seen a balance that was filled run out. */
const tellOfLowBalance = ifFirst(memory.toldOfLowBalance, [
  runProcess(
    moneyLeft.id,
    processes.formatMoney,
    { Cantidad: balance.value },
    {
      Formato: [
        join(balanceMessage.id, [text('Tienes '), moneyLeft.value, text(' de saldo en tu Wallet.')]),
        // It may have been filled while the currency was read.
        ifFilled(remembered(memory.toldOfLowBalance), [
          step('func_gqi8jo54CPeuyduLDrx4Go', 'sendAlert', {
            title: text('Aviso'),
            subtitle: balanceMessage.value,
          }),
        ]),
      ],
    },
  ),
]);

const offerIfBalanceIsLow = follow(balance.id, ['Wallet', userId, 'Saldo_Disponible'], {
  successProcess: [
    ifTrue(
      'func_d5VhsL5sTrKxm9qDV8q2tE',
      [balance.value, '<=', text('5')],
      [offerSubscription, tellOfLowBalance],
      [offerNothing('func_71GNCZs72SR9sgHmucbU8o'), forget(memory.toldOfLowBalance)],
    ),
  ],
  onNoData: [offerSubscription],
});

/** Followed, so that a payment counts at once. Quietly: an answer that does not come leaves the banner as it is. */
const offerSubscriptionIfDue = whenProfileLoaded([
  ifTrue([userData('Modalidad'), '==', text('Porcentaje')], [offerIfBalanceIsLow], [offerIfNoPlanRuns]),
  ...reloadOnChange(outputOf('func_modeOfBanner'), userData('Modalidad'), '2'),
]);

const hideSubscriptionButton = processBody(processes.hideSubscriptionButton, [
  change('func_vZbB2RNzc6TbmDxYEHpVr9', dashboard.banner, 'isHidden', input('Value')),
]);

export const openWallet = [replaceAllWith(pages.wallet)];

/** Runs whenever the dashboard comes to the front. */
export const followAppointments = [
  ...reloadOnAnotherDay,
  ...takeTheMonth,
  showThisMonthTitle,
  showNextMonthTitle,
  dropStaleRows,
  // A tab's list hides the months. The way back to them loads the page anew.
  ifEmpty(remembered(memory.chosenPeriod), [
    ifEmpty(remembered(memory.monthsAnswered), [showLoader()]),
    followThisMonth,
    followNextMonth,
  ]),
  ...showChosenPeriod,
  offerSubscriptionIfDue,
  lookAfterPlanAgain,
];

// A tapped message

const pageInFront = outputOf('func_pageOfInvited');

/**
 * "Nueva cita" opens the dashboard above the present page. The appointment may be
 * for any day, so the months stand there, whichever tab was chosen.
 */
const newAppointment = processBody(processes.newAppointment, [
  remember(memory.dashboardAskedFor, constant(true)),
  ifApproved('func_statusOfInvited', runProcess(processes.newAppointment), [
    convert(pageInFront.id, thisPageAgain, ['object', 'pageId'], 'get'),
    remember(memory.chosenPeriod, undefined, {
      onChanged: [ifTrue([pageInFront.value, '==', text(pages.dashboard)], [reload()])],
    }),
    open('func_mXue7g9PcLPSL5P8BjYW9a', pages.dashboard),
  ]),
]);

export const dashboardProcesses = [
  swapContainers,
  showMonthAppointments,
  hideSubscriptionButton,
  newAppointment,
];
