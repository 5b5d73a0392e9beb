import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  now,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import {
  alert,
  byValue,
  type Comparison,
  change,
  fail,
  hideLoader,
  ifTrue,
  replaceAllWith,
} from '../shared/common';
import { follow, read, save } from '../shared/database';
import { formattedTime, join } from '../shared/values';
import { moneyOf } from './money';

/**
 * What a professional has paid for: a period ("Suscripcion") or a balance that
 * appointments use up ("Porcentaje").
 */

/** Changes one of the controls that the process was given. */
const set = optionalId((input: string, path: string, data: Binding, note?: string) =>
  change(pageValue(input), path, data, { note }),
);

const setTitle = (words: string) => set('Modalidad_Text', 'text', text(words));

// The wallet's card: the balance

const balance = outputOf('func_dHwTFjreDv2MuSTipirgNV');

const showBalance = [
  set('func_kwxyYR1joGidCf1fkeL1Tj', 'Container_Suscripcion', 'isHidden', constant(true), 'suscripcion'),
  set('Container_Saldo', 'isHidden', constant(false)),
  setTitle('Saldo Actual'),
  read(balance.id, ['Wallet', pageValue('ID_Usuario'), 'Saldo_Disponible'], {
    // Stored for every outcome: a refused read would look like an empty wallet.
    successProcess: [
      // Ours
      set(
        'func_xhqjNyDEqL87uA3D7bqpGy',
        'Text_Saldo',
        'text',
        moneyOf('func_e9VaviRQwwCimD6xP3V6Kz', balance.value, 'func_b5KtXprNDnwMj7esgVSn1d'),
      ),
    ],
    onNoData: [
      set(
        'func_gDMRq2HX38rGsxjfFFQtWj',
        'Text_Saldo',
        'text',
        moneyOf('func_fMQzWs46PHwDgizwhMcTJt', text('0'), 'func_a4YDrog6jCmrbkw976YfFq'),
      ),
    ],
    errorProcess: [set('Text_Saldo', 'text', text('No disponible'))],
  }),
];

// The wallet's card: the period

// Ours: followed, so that an approved payment shows at once
const subscription = outputOf('func_vYq7gAwdBnbxHBnAru1Noy');

const dateOf = (field: string, formatId: StepId, resultId: StepId) =>
  formattedTime(formatId, subscription.at(field), 'DD/MM/YY  HH:mm', resultId);

const noDate = text('--/--/--');

const showPeriod = [
  set('func_e1nra1tMmdqizKPTKxjR7S', 'Container_Saldo', 'isHidden', constant(true), 'saldo'),
  set('Container_Suscripcion', 'isHidden', constant(false)),
  follow(subscription.id, ['Wallet_Suscripcion_Activa', pageValue('ID_Usuario')], {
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
    onNoData: [
      set('Inicio', 'text', noDate),
      set('func_b628sNpqJeYAko7W1Epiu8', 'Fin', 'text', noDate, 'fin'),
      setTitle('Sin suscripción'),
    ],
    errorProcess: [setTitle('Suscripción no disponible')],
  }),
];

const paysByBalance: Comparison = [pageValue('Modalidad'), '==', text('Porcentaje')];

const showSubscription = processBody(processes.showSubscription, [
  // Ours
  ifTrue('func_nuvf5qdHZLLPDERedkhFi4', paysByBalance, showBalance),
  ifTrue('func_sSeveP4ZsDtnKqwQwfRt4g', paysByBalance, undefined, showPeriod),
]);

// Questions that other steps can ask

const active = outputOf('func_26paNtGpsGq3iGgc2JLUPE');

const checkSubscriptionDate = processBody(processes.checkSubscriptionDate, [
  read(
    active.id,
    { path: ['Wallet_Suscripcion_Activa', pageValue('ID_Conductor')], isRealTime: constant(false) },
    {
      onNoData: [
        hideLoader('func_3NDyFa7hMqdzh7s1gWC972'),
        alert('func_iaFj2cRf9uS68zhQCRWjWd', 'No tienes ningún plan activo.', 'Aviso Importante.'),
      ],
      successProcess: [
        ifTrue(
          'func_2Jd8kENv3zbKsTkGJtcPJ8',
          [now, text('<='), active.at('Fecha_Fin')],
          [answer('func_aYGUmvdHMq9AWocVV7GvBf', 'Vigente', active.at('Fecha_Fin'))],
          [answer('func_h1i1vEfkUp2upXV9w4AHsr', 'Vencido')],
        ),
      ],
      errorProcess: fail('No se pudo consultar tu suscripción. Revisa tu conexión e inténtalo de nuevo.'),
    },
  ),
]);

const paymentMode = processBody(processes.paymentMode, [
  byValue(
    'func_aSgAosUMy8TWaWb5H3pj4i',
    pageValue('Modalidad'),
    // Ours, but for the last
    {
      Porcentaje: [answer('func_s12YHJ2DfwTQMroSUi8vJL', 'Porcentaje')],
      Suscripcion: [answer('func_t6NmyywjFyQ5Vianc7nKCk', 'Suscripcion')],
      onDefault: [
        alert('func_sKL4HWfianSJVoB5GP1wwx', 'Indique modalidad'),
        hideLoader('func_kmBHKfkhcW3Nijd5CR1fBr'),
      ],
    },
  ),
]);

const ownBalance = outputOf('func_x3AjcnRYubSrjsrdWfyksZ');

const walletBalance = processBody(processes.walletBalance, [
  // Ours
  read(ownBalance.id, ['Wallet', userId, 'Saldo_Disponible'], {
    successProcess: [answer('Success', ownBalance.value)],
    onNoData: [answer('Success', text('0'))],
  }),
]);

// The end of a period

const week = outputOf('func_qPmediA5qSNfXz4o3sfGwW');
const day = outputOf('func_m95Nuh9keVbcbpM7gzaeED');

// Ours: the first step and every answer
const switchHoursOff = processBody(processes.switchHoursOff, [
  read(week.id, ['Horarios', pageValue('ID_Profesionista'), 'Horarios'], {
    successProcess: [
      step(
        day.id,
        'forEach',
        { collection: week.value, sync: text('sync') },
        {
          onIteration: [
            save(
              'func_kQZHfNGx7sVAkxpyufvfbG',
              ['Horarios', pageValue('ID_Profesionista'), 'Horarios', day.at('key')],
              recordOf({ Status: pageValue('Status_Horarios') }),
              { errorProcess: [result('func_9LbnnZCEGgrgaeHo4ZzFBu')] },
            ),
          ],
          onDone: [answer('func_xcnvx1axFv5dSvJrzsPmJf', 'Success')],
        },
      ),
    ],
    onNoData: [answer('Success')],
    errorProcess: fail('No se pudo consultar tu horario. Revisa tu conexión e inténtalo de nuevo.'),
  }),
]);

export const subscriptionProcesses = [
  showSubscription,
  checkSubscriptionDate,
  paymentMode,
  walletBalance,
  switchHoursOff,
];

const amountLeft = outputOf('func_wuaDF4pwqvTFSZndUBBTSf');
const moneyLeft = outputOf('func_vnYh4yEXCyUQnWnW5YMhdn');
const balanceMessage = outputOf('func_h8GCNdpeZCXtFyukpjuZff');

export const unusedSubscriptionSteps = [
  alert('func_iUaXv3WPnChrZJHrMYeCFn', 'Indique modalidad'),
  // Nothing could switch the hours on again after a payment.
  runProcess(
    'func_fNp4u1ggGGZfqhtsZ2rvx9',
    processes.switchHoursOff,
    { ID_Profesionista: userId, Status_Horarios: text('Inactivo') },
    {
      Success: [
        save(
          'func_dADR9adS5XeKD1WpKkwd8V',
          ['Wallet_Suscripciones', userId],
          recordOf({ Status: text('Vencido') }),
          {
            onEnd: [alert('func_7unFCHp4Gh4BaWUZ3uFd3y', 'Suscripción vencida.', 'Aviso')],
            sucessProcess: [replaceAllWith('func_ftLGKQHdLfbzuW7reDG37R', pages.wallet)],
          },
        ),
      ],
    },
  ),
  // Would warn at every visit that the balance runs out.
  runProcess(amountLeft.id, processes.walletBalance, undefined, {
    Success: [
      ifTrue(
        'func_d5VhsL5sTrKxm9qDV8q2tE',
        [amountLeft.value, text('<='), text('5')],
        [
          step('func_gqi8jo54CPeuyduLDrx4Go', 'sendAlert', {
            title: text('Aviso'),
            subtitle: computed(
              runProcess(
                moneyLeft.id,
                processes.formatMoney,
                { Cantidad: amountLeft.value },
                {
                  Formato: [
                    join(balanceMessage.id, [
                      text('Tienes '),
                      moneyLeft.value,
                      text(' de saldo en tu Wallet.'),
                    ]),
                    result(balanceMessage.value),
                  ],
                },
              ),
            ),
          }),
        ],
        [
          runProcess('func_71GNCZs72SR9sgHmucbU8o', processes.hideSubscriptionButton, {
            Value: constant(true),
          }),
        ],
      ),
    ],
  }),
];
