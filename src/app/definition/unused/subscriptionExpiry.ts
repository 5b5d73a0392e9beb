/*
 * Builds three processes, which tell whether a subscription is still running, which payment mode a
 * value names and how much balance the user has, plus a loose loop that writes a status for each
 * day of a week. The processes that read the database declare the read's output first and use it
 * inside the read's own branches, where the data has arrived.
 */
import { alert, byValue, fail, hideLoader, ifTrue } from '../steps/shared/common';
import { read, save } from '../steps/shared/database';
import {
  answer,
  constant,
  input,
  now,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  step,
  text,
  userId,
} from '../vocabulary';

/** Other ways to look at a subscription's end and at the balance. */

const signatures = {
  checkSubscriptionDate: {
    id: '7ErHp5Ck8FnYaSeadvcA8h',
    name: '💲 Consulta_Fecha_Wallet',
    inputs: ['ID_Conductor'],
    outcomes: ['Vencido', 'Vigente'],
  },
  walletBalance: {
    id: 'iV3UXqH8XCuJ8FiLMSLfsF',
    name: '💲Wallet_Saldo',
    inputs: [],
    outcomes: ['Success'],
  },
  paymentMode: {
    id: 'r5BGsA4QcNmkDqMXk2cLmc',
    name: 'Ⓜ  Modalidad',
    inputs: ['Modalidad'],
    outcomes: ['Porcentaje', 'Suscripcion'],
  },
} as const;

const active = outputOf('func_26paNtGpsGq3iGgc2JLUPE');

/**
 * The end itself still counts as valid: with Fecha_Fin at 1000, a now of 1000 gives Vigente
 * together with the end date, and 1001 gives Vencido without a value. Having no active
 * subscription is a third case that gives neither outcome; the loader is hidden and an alert is
 * shown, so a caller cannot rely on Vencido for it.
 */
const checkSubscriptionDate = processBody(signatures.checkSubscriptionDate, [
  read(
    active.id,
    { path: ['Wallet_Suscripcion_Activa', input('ID_Conductor')], isRealTime: constant(false) },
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

/**
 * A value other than the two named modes ends in onDefault, which alerts and hides the loader but
 * answers nothing, so the caller's branches do not run.
 */
const paymentMode = processBody(signatures.paymentMode, [
  byValue('func_aSgAosUMy8TWaWb5H3pj4i', input('Modalidad'), {
    Porcentaje: [answer('func_s12YHJ2DfwTQMroSUi8vJL', 'Porcentaje')],
    Suscripcion: [answer('func_t6NmyywjFyQ5Vianc7nKCk', 'Suscripcion')],
    onDefault: [
      alert('func_sKL4HWfianSJVoB5GP1wwx', 'Indique modalidad'),
      hideLoader('func_kmBHKfkhcW3Nijd5CR1fBr'),
    ],
  }),
]);

const ownBalance = outputOf('func_x3AjcnRYubSrjsrdWfyksZ');

/**
 * A balance that was never stored counts as zero: both branches answer Success, one with the
 * stored value and the other with the text 0.
 */
const walletBalance = processBody(signatures.walletBalance, [
  read(ownBalance.id, ['Wallet', userId, 'Saldo_Disponible'], {
    successProcess: [answer('Success', ownBalance.value)],
    onNoData: [answer('Success', text('0'))],
  }),
]);

// The end of a period

const week = outputOf('func_qPmediA5qSNfXz4o3sfGwW');
/**
 * Output of the loop step itself; inside onIteration its key is that of the current day.
 */
const day = outputOf('func_m95Nuh9keVbcbpM7gzaeED');

/**
 * Each pass writes to the path ending in the current key, so a key 'lunes' reaches only that day's
 * record. The status comes from one page value, so each day receives the same one, whatever that
 * value says.
 */
const closeDayByDay = step(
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
  },
);

export const unusedSubscriptionExpiry = {
  processes: [checkSubscriptionDate, paymentMode, walletBalance],
  steps: [alert('func_iUaXv3WPnChrZJHrMYeCFn', 'Indique modalidad'), closeDayByDay],
};
