/*
 * Fills the wallet's card with a balance or with a period, depending on the input `Modalidad`.
 * Once the profile is loaded, `showSubscription` picks `showBalance` or `showPeriod`; each hides
 * the other's container, shows its own and follows its own place in the database. The controls
 * come in as inputs, so a caller has to hand over those that `set` names.
 */
import { memory } from '../../memory';
import { processes } from '../../processes';
import {
  type Binding,
  computed,
  constant,
  input,
  now,
  optionalId,
  outputOf,
  processBody,
  result,
  type StepId,
  text,
} from '../../vocabulary';
import { type Comparison, change, ifNumber, ifProfileLoaded, ifTrue } from '../shared/common';
import { follow } from '../shared/database';
import { formattedTime } from '../shared/values';
import { withLatestMoney } from './money';

/**
 * What a professional has paid for: a period ("Suscripcion") or a balance that
 * appointments use up ("Porcentaje"). Both are followed, so that an approved payment shows at once.
 */

/** Changes one of the controls that the process was given. */
const set = optionalId((name: string, path: string, data: Binding, note?: string) =>
  change(input(name), path, data, { note }),
);

const setTitle = (words: string) => set('Modalidad_Text', 'text', text(words));

// The wallet's card: the balance

const balance = outputOf('func_dHwTFjreDv2MuSTipirgNV');

/**
 * `formatId` has to name the formatting step, since `money` reads that step's output. If the
 * balance goes from 100 to 80 while the text for 100 is still being made, the slot holds 80, and
 * the late text is dropped.
 */
const showAmount = (amount: Binding, formatId: StepId, showId: StepId) => {
  const money = outputOf(formatId);
  return withLatestMoney(money, amount, memory.latestBalance, set(showId, 'Text_Saldo', 'text', money.value));
};

/**
 * A wallet without a balance counts as 0 and is formatted like any other amount. A failed read
 * says "No disponible" instead.
 */
const showBalance = [
  set('func_kwxyYR1joGidCf1fkeL1Tj', 'Container_Suscripcion', 'isHidden', constant(true), 'suscripcion'),
  set('Container_Saldo', 'isHidden', constant(false)),
  setTitle('Saldo Actual'),
  follow(balance.id, ['Wallet', input('ID_Usuario'), 'Saldo_Disponible'], {
    // On data alone: a refused read would look like an empty wallet.
    successProcess: showAmount(balance.value, 'func_e9VaviRQwwCimD6xP3V6Kz', 'func_xhqjNyDEqL87uA3D7bqpGy'),
    onNoData: showAmount(text('0'), 'func_fMQzWs46PHwDgizwhMcTJt', 'func_gDMRq2HX38rGsxjfFFQtWj'),
    errorProcess: [set('Text_Saldo', 'text', text('No disponible'))],
  }),
];

// The wallet's card: the period

const subscription = outputOf('func_vYq7gAwdBnbxHBnAru1Noy');

export const noDate = text('--/--/--');

/**
 * Works only inside the answer of the `follow` that fills `subscription`. A time of 12 May 2026,
 * 10:00 reads "12/05/26  10:00"; a field that is no number gives `noDate`.
 */
const dateOf = (field: string, formatId: StepId, resultId: StepId) =>
  computed(
    ifNumber(
      subscription.at(field),
      [result(formattedTime(formatId, subscription.at(field), 'DD/MM/YY  HH:mm', resultId))],
      [result(noDate)],
    ),
  );

/**
 * Also wipes dates that an earlier answer of the followed read has put there.
 */
const noDates = [
  set('Inicio', 'text', noDate),
  set('func_b628sNpqJeYAko7W1Epiu8', 'Fin', 'text', noDate, 'fin'),
];

/**
 * The end itself still counts as paid: with `now` equal to `Fecha_Fin` the title is "Suscripción
 * vigente". The comparison is made when an answer arrives.
 */
const showPeriod = [
  set('func_e1nra1tMmdqizKPTKxjR7S', 'Container_Saldo', 'isHidden', constant(true), 'saldo'),
  set('Container_Suscripcion', 'isHidden', constant(false)),
  follow(subscription.id, ['Wallet_Suscripcion_Activa', input('ID_Usuario')], {
    successProcess: [
      set(
        'func_6fSbrUEBr4GJtMgtQYuaT6',
        'Inicio',
        'text',
        dateOf('Fecha_Inicio', 'func_eTv2QAbWD8tt2PMxbv82xj', 'func_6QB8s4svNy7oLFy7beDcUz'),
        'inicio',
      ),
      set(
        'func_k4m76ECxmLdV52YoJVnZch',
        'Fin',
        'text',
        dateOf('Fecha_Fin', 'func_6MgMxLzgM916umTvLRdrhs', 'func_1XRycb7TfgMckaPCiz81Vs'),
        'fin',
      ),
      ifTrue(
        [now, '<=', subscription.at('Fecha_Fin')],
        [setTitle('Suscripción vigente')],
        [setTitle('Suscripción vencida')],
      ),
    ],
    onNoData: [...noDates, setTitle('Sin suscripción')],
    errorProcess: [...noDates, setTitle('Suscripción: sin datos')],
  }),
];

const paysByBalance: Comparison = [input('Modalidad'), '==', text('Porcentaje')];

/**
 * The two tests are one choice in two halves: the first acts only if the comparison holds, the
 * second only if it doesn't. Any mode other than "Porcentaje" therefore shows the period.
 */
const showSubscription = processBody(processes.showSubscription, [
  ifProfileLoaded(
    [
      ifTrue('func_nuvf5qdHZLLPDERedkhFi4', paysByBalance, showBalance),
      ifTrue('func_sSeveP4ZsDtnKqwQwfRt4g', paysByBalance, undefined, showPeriod),
    ],
    [setTitle('Suscripción: sin datos')],
  ),
]);

export const subscriptionProcesses = [showSubscription];
