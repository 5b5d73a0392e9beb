import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  type Output,
  outputOf,
  pageValue,
  processBody,
  result,
  runProcess,
  type StepId,
  text,
} from '../../vocabulary';
import { ifFilled } from '../shared/common';
import { read, settingsPath } from '../shared/database';
import { convert, join } from '../shared/values';

/** Amounts as people read them: "$ 1,234.50 MXN". The administrators set what stands around the number. */

const oneDay = text('86400000');

const withBlank = (before: Binding, after: Binding): Binding => ({
  source: 'tagsString',
  joiner: ' ',
  subPath: [before, after],
});

/** Joins the number with the currency's two texts. Where one is not set, no blank stands for it. */
const inCurrency = (id: StepId, number: Binding, currency: Output) => {
  const [prefix, suffix] = [currency.at('Moneda Prefijo'), currency.at('Moneda Sufijo')];
  return join(id, [
    computed(ifFilled(prefix, [result(withBlank(prefix, text('')))])),
    number,
    computed(ifFilled(suffix, [result(withBlank(text(''), suffix))])),
  ]);
};

// Ours: the first step
const currency = outputOf('func_wkGYx7Lj1sZgB6dkdumvSD');
const number = outputOf('func_moneyNumber');
const money = outputOf('func_moneyText');

const formatMoney = processBody(processes.formatMoney, [
  read(
    currency.id,
    { path: settingsPath, timeToRefresh: oneDay, shouldUpdateDbCache: constant(true) },
    {
      // Also after a refusal: the number alone is better than nothing.
      onEnd: [
        convert(number.id, pageValue('Cantidad'), 'number', 'moneyNumber'),
        inCurrency(money.id, number.value, currency),
        answer('Formato', money.value),
      ],
    },
  ),
]);

// The second form leaves the cents of a whole amount out.

const shortCurrency = outputOf('func_4924epznxqyTK8UJ4jnPQ6');
const rounded = outputOf('func_1VPxFr413jimkxKbVBuU86');
const withCents = outputOf('func_6TcZuaC6RAt4sxJo1qWyXh');
const shortNumber = outputOf('func_6XaeWNK5NJwbfyL7gFfXRP');
const shortMoney = outputOf('func_vSej4nW9jfGAC3mTpCR7Nf');

const formatShortMoney = processBody(processes.formatMoneyF, [
  read(
    shortCurrency.id,
    { path: settingsPath, timeToRefresh: oneDay },
    {
      onEnd: [
        convert(rounded.id, pageValue('numero'), 'number', 'round', { note: 'round' }),
        convert(withCents.id, rounded.value, 'number', 'moneyNumber', { note: 'moneynumber' }),
        convert(shortNumber.id, withCents.value, ['string', '.00'], ['replace', ''], { note: 'raro' }),
        // Ours
        inCurrency(shortMoney.id, shortNumber.value, shortCurrency),
        answer('formato', shortMoney.value),
      ],
    },
  ),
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

export const moneyProcesses = [formatMoney, formatShortMoney];

export const unusedMoneySteps = [
  convert('func_9FZRPxasw8bWJbyTX3WChZ', pageValue('Cantidad'), 'number', 'moneyNumber', { disabled: true }),
];
