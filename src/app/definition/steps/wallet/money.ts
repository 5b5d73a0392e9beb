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

export const moneyProcesses = [formatMoney];
