import { processes } from '../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  databasePath,
  ours,
  outputOf,
  pageValue,
  processBody,
  result,
  runProcess,
  step,
  text,
} from '../records';
import { ifEmpty } from './common';

/** Amounts as people read them: "$ 1,234.50 MXN". The administrators set what stands around the number. */

type Output = ReturnType<typeof outputOf>;

const settingsPath = databasePath('Configuraciones', text('0'));
const oneDay = text('86400000');

const withBlank = (before: Binding, after: Binding): Binding => ({
  source: 'tagsString',
  joiner: ' ',
  subPath: [before, after],
});

/** Joins the number with the currency's two texts. Where one is not set, no blank stands for it. */
const inCurrency = (id: string, number: Binding, currency: Output) => {
  const [prefix, suffix] = [currency.at('Moneda Prefijo'), currency.at('Moneda Sufijo')];
  return step(id, 'concat', {
    value1: computed(ifEmpty(ours, prefix, [], [result(ours, withBlank(prefix, text('')))])),
    value2: number,
    value3: computed(ifEmpty(ours, suffix, [], [result(ours, withBlank(text(''), suffix))])),
  });
};

// Ours: the stored data names the first step but does not hold it.
const currency = outputOf('func_wkGYx7Lj1sZgB6dkdumvSD');
const number = outputOf('func_moneyNumber');
const money = outputOf('func_moneyText');

const formatMoney = processBody(processes.formatMoney, [
  step(
    currency.id,
    'getDataDB',
    { pathOnDb: settingsPath, timeToRefresh: oneDay, shouldUpdateDbCache: constant(true) },
    {
      // Also after a refusal: the number alone is better than nothing.
      onEnd: [
        step(number.id, 'globalFormatter', {
          originData: pageValue('Cantidad'),
          originType: text('number'),
          targetType: text('moneyNumber'),
        }),
        inCurrency(money.id, number.value, currency),
        answer(ours, 'Formato', money.value),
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
  step(
    shortCurrency.id,
    'getDataDB',
    { pathOnDb: settingsPath, timeToRefresh: oneDay },
    {
      onEnd: [
        step(
          rounded.id,
          'globalFormatter',
          { originData: pageValue('numero'), originType: text('number'), targetType: text('round') },
          undefined,
          { note: 'round' },
        ),
        step(
          withCents.id,
          'globalFormatter',
          { originData: rounded.value, originType: text('number'), targetType: text('moneyNumber') },
          undefined,
          { note: 'moneynumber' },
        ),
        step(
          shortNumber.id,
          'globalFormatter',
          {
            originData: withCents.value,
            originType: text('string'),
            originTypeDetail: text('.00'),
            targetType: text('replace'),
            targetTypeDetail: text(''),
          },
          undefined,
          { note: 'raro' },
        ),
        // Ours: the stored data names this step but does not hold it.
        inCurrency(shortMoney.id, shortNumber.value, shortCurrency),
        answer(ours, 'formato', shortMoney.value),
      ],
    },
  ),
]);

/** The amount's text, for a control or a row. */
export const moneyOf = (id: string, amount: Binding, resultId: string | undefined = ours) =>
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
  step(
    'func_9FZRPxasw8bWJbyTX3WChZ',
    'globalFormatter',
    { originData: pageValue('Cantidad'), originType: text('number'), targetType: text('moneyNumber') },
    undefined,
    { disabled: true },
  ),
];
