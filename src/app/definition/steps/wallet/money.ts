import { memory } from '../../memory';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  inOneText,
  input,
  type Output,
  outputOf,
  processBody,
  remembered,
  result,
  runProcess,
  type Slot,
  type Step,
  type StepId,
  text,
  thisRoute,
} from '../../vocabulary';
import { ifEmpty, ifFilled, ifNumber, ifTrue } from '../shared/common';
import { follow, read, settingsPath } from '../shared/database';
import { remember } from '../shared/memory';
import { convert, join } from '../shared/values';

/** Amounts as people read them: "$ 1,234.50 MXN". The administrators set what stands around the number. */

const blank = text(' ');

/** In the place of an amount that is unknown, or no number. */
export const noAmount = text('--');

const currency = outputOf('func_wkGYx7Lj1sZgB6dkdumvSD');
const prefix = outputOf('func_moneyPrefix');
const suffix = outputOf('func_moneySuffix');
const number = outputOf('func_moneyNumber');
const money = outputOf('func_moneyText');

/** One blank stands between the number and each of the currency's texts that is set. */
const inCurrency = [
  convert(prefix.id, currency.at('Moneda Prefijo'), 'string', 'trim'),
  convert(suffix.id, currency.at('Moneda Sufijo'), 'string', 'trim'),
  convert(number.id, input('Cantidad'), 'number', 'moneyNumber'),
  join(money.id, [
    computed(ifFilled(prefix.value, [result(inOneText(prefix.value, blank))])),
    number.value,
    computed(ifFilled(suffix.value, [result(inOneText(blank, suffix.value))])),
  ]),
  answer('Formato', money.value),
];

/** Also without the currency: the number alone is better than nothing. */
const answerWithText = [ifNumber(input('Cantidad'), inCurrency, [answer('Formato', noAmount)])];

/** For each page with amounts: while the settings are followed, their reads are answered at once, and truly. */
export const followCurrency = follow(settingsPath);

/** A list's rows are made one after another. Each would wait out the time limit anew. */
const noCurrency = memory.noCurrency(thisRoute);

const readCurrency = read(currency.id, settingsPath, {
  errorProcess: [remember(noCurrency, constant(true))],
  onEnd: answerWithText,
});

const formatMoney = processBody(processes.formatMoney, [
  ifEmpty(remembered(noCurrency), [readCurrency], answerWithText),
]);

/** The amount's text, for a control or a row. */
export const moneyOf = (id: StepId, amount: Binding, resultId?: StepId) =>
  computed(
    runProcess(
      id,
      processes.formatMoney,
      { Cantidad: amount },
      { Formato: [result(resultId, outputOf(id).value)] },
    ),
  );

/**
 * For an amount that is followed. Its text waits for the currency, so that of an earlier amount may
 * come last: `show` runs only while the slot `latest` still holds this amount.
 */
export const withLatestMoney = (money: Output, amount: Binding, latest: Slot, show: Step) => [
  remember(latest, amount),
  runProcess(
    money.id,
    processes.formatMoney,
    { Cantidad: amount },
    { Formato: [ifTrue([remembered(latest), '===', amount], [show])] },
  ),
];

export const moneyProcesses = [formatMoney];
