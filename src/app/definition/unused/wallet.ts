/*
 * Formats an amount as short money text with an optional currency prefix and suffix, and holds
 * loose steps for the wallet and the recharge. The process reads the settings first, then passes
 * the number through three conversions, each working on the output of the one before, and finally
 * joins the text with the currency. The output constants declared above the process are the links
 * of that chain.
 */
import { recharge } from '../controlNames/wallet';
import { pages } from '../names';
import { processes } from '../processes';
import { empty, ifEmpty, ifFilled, replaceAllWith, say, sayInMiddle } from '../steps/shared/common';
import { follow, read, settingsPath } from '../steps/shared/database';
import { convert, join, oneDay } from '../steps/shared/values';
import {
  answer,
  type Binding,
  computed,
  input,
  type Output,
  outputOf,
  pageValue,
  processBody,
  result,
  runProcess,
  type StepId,
  text,
} from '../vocabulary';

/** A second form of amounts, and single steps of the wallet and the recharge. */

const signatures = {
  formatMoneyF: {
    id: 'jLsyajDmzD9QZ17Q1yEhqh',
    name: 'Formatear dinero f',
    inputs: ['numero'],
    outcomes: ['formato'],
  },
} as const;

/**
 * The blank is the joiner, so it stands between the two parts and belongs to neither: 'a' and 'b'
 * give 'a b'.
 */
const withBlank = (before: Binding, after: Binding): Binding => ({
  source: 'tagsString',
  joiner: ' ',
  subPath: [before, after],
});

/**
 * Prefix and suffix are each tested on their own, and the blank is added in the same branch as the
 * sign. A currency with only a suffix therefore gets no stray blank in front of the number. The
 * currency passed in has to be the output of a read that has already ended.
 */
const inCurrency = (id: StepId, number: Binding, currency: Output) => {
  const [prefix, suffix] = [currency.at('Moneda Prefijo'), currency.at('Moneda Sufijo')];
  return join(id, [
    computed(ifFilled(prefix, [result(withBlank(prefix, text('')))])),
    number,
    computed(ifFilled(suffix, [result(withBlank(text(''), suffix))])),
  ]);
};

// The second form leaves the cents of a whole amount out.

const shortCurrency = outputOf('func_4924epznxqyTK8UJ4jnPQ6');
const rounded = outputOf('func_1VPxFr413jimkxKbVBuU86');
const withCents = outputOf('func_6TcZuaC6RAt4sxJo1qWyXh');
/**
 * Taking '.00' out works on text, so this link has to come after the money format.
 */
const shortNumber = outputOf('func_6XaeWNK5NJwbfyL7gFfXRP');
const shortMoney = outputOf('func_vSej4nW9jfGAC3mTpCR7Nf');

/**
 * The conversions hang on the end of the read because the currency's prefix and suffix come from
 * its output. Their order is fixed too: moving one ahead of its predecessor would make it read an
 * output that is not there yet.
 */
const formatShortMoney = processBody(signatures.formatMoneyF, [
  read(
    shortCurrency.id,
    { path: settingsPath, timeToRefresh: oneDay },
    {
      onEnd: [
        convert(rounded.id, input('numero'), 'number', 'round', { note: 'round' }),
        convert(withCents.id, rounded.value, 'number', 'moneyNumber', { note: 'moneynumber' }),
        convert(shortNumber.id, withCents.value, ['string', '.00'], ['replace', ''], { note: 'raro' }),
        inCurrency(shortMoney.id, shortNumber.value, shortCurrency),
        answer('formato', shortMoney.value),
      ],
    },
  ),
]);

/**
 * Only tested for being filled: the step that uses it answers Success without passing the value
 * on.
 */
const offer = pageValue('Detalle_Suscripcion');

const underReview = outputOf('func_wavh3ZasATitDkqwL1Bmb7');

/**
 * Serves as the id of the call to formatMoney and as the source of the text that its Formato
 * branch hands on.
 */
const sumAsMoney = outputOf('func_2AMtWZzTBEXepyBFf6xkAf');

/**
 * The first conversion is switched off by its disabled flag. The result steps only forward the
 * outputs of steps named by id, so each depends on that step having run. In the last call the
 * result sits under Formato, since the formatted sum exists only once that outcome is given.
 */
export const unusedWallet = {
  processes: [formatShortMoney],
  steps: [
    convert('func_9FZRPxasw8bWJbyTX3WChZ', pageValue('Cantidad'), 'number', 'moneyNumber', {
      disabled: true,
    }),
    ifEmpty(
      'func_ivnYmbDW9AWvm9mvEt3Yhr',
      offer,
      [say('func_tY4gE74ywtZARYJKWEhPah', 'Seleccione un tipo de suscripción.')],
      [answer('func_pL4Ro7PJpUqF6debKgkqYp', 'Success')],
    ),
    sayInMiddle('func_hkCA3UbpPRoFvQMDVtrCWn', 'Adjunte comprobante de pago.'),
    replaceAllWith('func_6bDaXfEp415FKFJi8C3vn6', pages.wallet),
    replaceAllWith('func_6ibe6p3aj8gCcHQFP3qWei', pages.wallet),
    replaceAllWith('func_bnbzTfm2oyi59ZgGhw6nm6', pages.wallet),
    replaceAllWith('func_iPXCHYtusg638YD7L9DGxY', pages.wallet),
    empty('func_pXs4Sya3ZDLf87zJNMyZHM', recharge.receiptNumber),
    follow('func_xBabPzCnRnCMRg8ZY6wSNy', ['Wallet_Suscripcion_Activa', pageValue('ID_Conductor')]),
    result('func_b5KtXprNDnwMj7esgVSn1d', outputOf('func_e9VaviRQwwCimD6xP3V6Kz').value),
    result('func_a4YDrog6jCmrbkw976YfFq', outputOf('func_fMQzWs46PHwDgizwhMcTJt').value),
    result('func_twgGToV9SZLBk37S2dNy1U', outputOf('func_6aLSceiCbg6apV4Xg53BR4').value),
    runProcess(
      sumAsMoney.id,
      processes.formatMoney,
      { Cantidad: underReview.value },
      { Formato: [result('func_a6u5FQzEmZVRkjFmR5YpAC', sumAsMoney.value)] },
    ),
  ],
};
