/*
 * Builds the steps that fill the wallet's card and its list of transactions. followWallet is the
 * entry: it clears the sample contents, then, for a signed-in user, shows the paid mode, sums up
 * the pending recharges and reads the processed ones. Pressing a filter takes the same reading
 * path with another name. The reads share two remembered values, the chosen filter and whether it
 * was pressed. Both must be set before a read starts, because the answer is checked against them
 * when it arrives.
 */
import { card, type FilterName, filterButtons, filterRow, transactions } from '../../controlNames/wallet';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  color,
  constant,
  control,
  input,
  type Output,
  outputOf,
  processBody,
  remembered,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  thisControl,
  thisRoute,
  userData,
  userId,
} from '../../vocabulary';
import { ifApproved } from '../account/redirect';
import {
  change,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifNumber,
  ifProfileLoaded,
  ifTrue,
  replaceAllWith,
  say,
  setPageValue,
  showLoader,
  whenProfileLoaded,
} from '../shared/common';
import { follow } from '../shared/database';
import { removeSample } from '../shared/lists';
import { remember } from '../shared/memory';
import { reloadOnAnotherDay, reloadOnChange } from '../shared/newDay';
import { convert, joined } from '../shared/values';
import { lookAfterPlanAgain } from './expiry';
import { followCurrency, noAmount, withLatestMoney } from './money';
import { noDate } from './subscription';

/** The professional's payments at a glance: what is paid, what is under review, and the filtered list. */

export const openRecharge = [replaceAllWith(pages.recharge)];

// The sum under review

const waiting = outputOf('func_hqNhqC79qfbNDZh3tWvsen');
/**
 * One element of what waiting found, reached through 'item'. Those are the Solicitud_Wallet
 * records whose ID_Usuario_Status joins the user's id with 'Pendiente'.
 */
const request = outputOf('func_tUkmQdJ8yTNvoQS46oeaHB');
/**
 * The opening Saldo as a number. The page value goes back to it before each summing; otherwise a
 * second answer would add the same requests on top of the earlier total.
 */
const start = outputOf('func_startOfSum');
/**
 * Saldo plus the amount of the current request, written back to Saldo for the next round. Requests
 * of 100, 'abc' and 50 give 0 + 100 = 100, then nothing for 'abc', then 100 + 50 = 150. The loop
 * is 'sync' because each addition needs the total stored by the one before.
 */
const sum = outputOf('func_4sZwpoRzasS9BgAxJo7HNT');

/** Answers without a value where no request waits. Amounts are typed by hand: one that is no number is left out. */
const sumUnderReview = processBody(processes.pendingBalance, [
  convert(start.id, input('Saldo'), 'string', 'number'),
  follow(
    waiting.id,
    {
      path: ['Solicitud_Wallet'],
      filter: joined(
        'func_ebZpeqNe3hsZHmcoPstfhp',
        [userId, text('Pendiente')],
        'func_sV6CCYczRpYvRBN2zaZT1D',
      ),
      orderBy: text('ID_Usuario_Status'),
    },
    {
      onNoData: [answer('func_sYiBQQEsXRNTpzK5RghzKh', 'Success')],
      errorProcess: [change(card.underReview, 'text', noAmount)],
      successProcess: [
        // Each change is summed up from the start again.
        setPageValue('Saldo', start.value),
        step(
          request.id,
          'forEach',
          { collection: waiting.value, sync: text('sync') },
          {
            onIteration: [
              ifNumber(request.at('item.Saldo_Enviado'), [
                step(sum.id, 'arithmetic', {
                  a: input('Saldo'),
                  b: request.at('item.Saldo_Enviado'),
                  operator: text('+'),
                }),
                setPageValue('Saldo', sum.value),
              ]),
            ],
            onDone: [answer('func_6VogzKyZCVke9N6gt6fvJf', 'Success', input('Saldo'))],
          },
        ),
      ],
    },
  ),
]);

/**
 * The answer of the summing process: a number, or no value when no request waits.
 */
const underReview = outputOf('func_wavh3ZasATitDkqwL1Bmb7');

const underReviewText = outputOf('func_6aLSceiCbg6apV4Xg53BR4');

/**
 * Hands latestSum the new answer together with the words, so that memory and card change at the
 * same time.
 */
const showNoSum = (words: Binding) => [
  remember(memory.latestSum, underReview.value),
  change(card.underReview, 'text', words),
];

/**
 * The change is passed to withLatestMoney instead of standing beside it, as it reads
 * underReviewText, the output whose id withLatestMoney receives.
 */
const showSum = withLatestMoney(
  underReviewText,
  underReview.value,
  memory.latestSum,
  change('func_5cuyfZue9FpoGGAdbdjVDw', card.underReview, 'text', underReviewText.value),
);

/**
 * Starts the sum at 0 and sorts the answer into three cases. The number test comes first: an
 * answer without a value fails it, and the card says that nothing is under review. A number that
 * counts as empty shows noAmount, and any other number goes to showSum.
 */
const showSumUnderReview = runProcess(
  underReview.id,
  processes.pendingBalance,
  { Saldo: constant(0) },
  {
    Success: [
      ifNumber(
        underReview.value,
        [ifEmpty(underReview.value, showNoSum(noAmount), showSum)],
        showNoSum(text('No tienes recargas por revisar')),
      ),
    ],
  },
);

// The filters

interface Filter {
  /** Holds the transactions that were found. */
  found: Output;
  none: string;
  /** Of the recharges; consumptions have none. */
  status?: string;
  /** The ids of the steps that fill the list and mark the button. */
  fill?: StepId;
  mark?: StepId;
}

/**
 * The Record type makes the compiler ask for an entry for each FilterName. An entry without a
 * status is read as consumptions, one with a status as recharges.
 */
const filters: Record<FilterName, Filter> = {
  processed: {
    found: outputOf('func_pyXPAX6pJUtszXU7kUTgc1'),
    status: 'Procesado',
    none: 'Aún no tienes recargas realizadas',
  },
  consumptions: { found: outputOf('func_consumptions'), none: 'Aún no tienes consumos' },
  pending: {
    found: outputOf('func_pendingRecharges'),
    status: 'Pendiente',
    none: 'No tienes recargas pendientes',
  },
  rejected: {
    found: outputOf('func_pmXYdDQb3CDy6ForViZvXZ'),
    status: 'Rechazado',
    none: 'No tienes recargas rechazadas',
    fill: 'func_ddNFauAaxVfaKfF2NNovA5',
    mark: 'func_4JeXcREUGnBeuqmZ3unvs4',
  },
};

/**
 * Holds the name of the filter whose answer may fill the list. It belongs to the current route, as
 * does the mark below.
 */
const chosenFilter = memory.walletFilter(thisRoute);
/**
 * True after a press, false when the page chose the filter by itself. It is tested with ifFilled,
 * so a stored false has to count as not filled.
 */
const wasPressed = memory.filterPressed(thisRoute);

/**
 * Builds the read of one filter with a guard around its answer. Say 'pending' is pressed and then
 * 'rejected': when the pending recharges arrive, memory holds 'rejected', the comparison with
 * 'pending' fails, and the list stays as it is. An empty result still goes to addTransactions
 * before the message is considered.
 */
function readFor(name: FilterName) {
  const { found, status, none, fill } = filters[name];
  // The filters chosen before go on answering. Their transactions must not take the place of these.
  const ifStillChosen = ifTrue(
    [remembered(chosenFilter), '==', text(name)],
    [
      runProcess(fill, processes.addTransactions, { Data: found.value }),
      ifFilled(remembered(wasPressed), [ifEmpty(found.value, [say(none)])]),
    ],
  );
  const outcomes = { Success: [ifStillChosen] };
  return status === undefined
    ? runProcess(found.id, processes.walletConsumptions, { ID_Conductor: userId }, outcomes)
    : runProcess(
        found.id,
        processes.walletRecharges,
        { ID_Conductor: userId, Status: text(status) },
        outcomes,
      );
}

/**
 * Built once and shared: opening the wallet and pressing 'processed' run the same step under the
 * same id.
 */
const reads: Record<FilterName, Step> = {
  processed: readFor('processed'),
  consumptions: readFor('consumptions'),
  pending: readFor('pending'),
  rejected: readFor('rejected'),
};

/** Only whoever has pressed a filter is told that it finds nothing. */
const choose = (name: FilterName, { isPressed }: { isPressed: boolean }) => [
  remember(chosenFilter, text(name)),
  remember(wasPressed, constant(isPressed)),
];

/**
 * The choice is remembered before the read starts, since the guard compares with it. The mark goes
 * to thisControl, so these steps have to hang on the filter button itself.
 */
export const pressFilter = (name: FilterName) => [
  ...choose(name, { isPressed: true }),
  showLoader(),
  reads[name],
  runProcess(filters[name].mark, processes.chooseElement, {
    Elegido: thisControl,
    Padre: control(filterRow),
  }),
];

const candidate = outputOf('func_c2zvrZ9T9htYGx38MFZKak');

/**
 * Clears the marks first and sets the new one in onDone, so that the clearing cannot wipe it. The
 * rounds may run 'async', as each touches a different control. Clearing reaches the first control
 * inside each child of Padre, so Elegido has to be such an inner control; otherwise its mark would
 * survive the next choice.
 */
const chooseElement = processBody(processes.chooseElement, [
  step(
    candidate.id,
    'forEach',
    { collection: input('Padre', 'controls'), sync: text('async') },
    {
      onIteration: [
        change(
          'func_hSxZjLrws1uBYGny2dDj1M',
          candidate.at('item.controls.0'),
          'style.borderColor',
          color('custom:transparent'),
        ),
        change(candidate.at('item.controls.0'), 'isSelected', constant(false)),
      ],
      onDone: [
        change(
          'func_n6su5FFBh8JJYxYVAB5Wfm',
          input('Elegido'),
          'style.borderColor',
          color('palette:secondary:500'),
        ),
        change(input('Elegido'), 'isSelected', constant(true)),
      ],
    },
  ),
]);

/**
 * Passes the controls themselves, not their contents. followWallet runs this step at once, and
 * again when a profile that was not yet there has loaded, because Modalidad is read from it.
 */
const showWhatIsPaid = runProcess('func_b4Vies9a6qNMtcHLQLy85a', processes.showSubscription, {
  Container_Saldo: control(card.balanceBlock),
  Container_Suscripcion: control(card.periodBlock),
  Fin: control(card.end),
  ID_Usuario: userId,
  Inicio: control(card.start),
  Modalidad: userData('Modalidad'),
  Modalidad_Text: control(card.title),
  Text_Saldo: control(card.balance),
});

/** The page that opens afresh follows only what its own card shows. */
const reloadInAnotherMode = reloadOnChange(outputOf('func_shownMode'), userData('Modalidad'), '2');

/** Runs whenever the wallet comes to the front. */
export const followWallet = [
  ...reloadOnAnotherDay,
  followCurrency,
  // Until they are known, the card must not show an amount or a date that nobody has.
  removeSample(
    transactions,
    change(card.underReview, 'text', noAmount),
    change(card.balance, 'text', noAmount),
    change(card.start, 'text', noDate),
    change(card.end, 'text', noDate),
  ),
  step('func_gASM1EMos2zz3tkbwVyChd', 'isLoggedIn', undefined, {
    isLoggedIn: [
      showWhatIsPaid,
      showSumUnderReview,
      showLoader('func_tUXjfMeQ7cgYnGT6Skj6uy'),
      runProcess('func_6xAFga6aJfrcjUcFQDBuwz', processes.chooseElement, {
        Elegido: control(filterButtons.processed),
        Padre: control(filterRow),
      }),
      ...choose('processed', { isPressed: false }),
      reads.processed,
      // The mode is part of the profile, which may come late.
      ifProfileLoaded([], [whenProfileLoaded([showWhatIsPaid])]),
      whenProfileLoaded(reloadInAnotherMode),
    ],
    isNotLoggedIn: [hideLoader('func_dmkvzcqdHkpakZYwpkzDcC')],
  }),
  lookAfterPlanAgain,
];

// A tapped message

const rechargeApproved = processBody(processes.rechargeApproved, [
  ifApproved('func_statusOfPayer', runProcess(processes.rechargeApproved), [
    replaceAllWith('func_5sqDyD9E38ZFRquutiHwGa', pages.wallet),
  ]),
]);

/**
 * The first two bodies are reached from the steps above through their signatures; in this module
 * the third is named only by its own body.
 */
export const walletProcesses = [sumUnderReview, chooseElement, rechargeApproved];
