/*
 * Builds one flat list of independent steps. Where many steps differ only in their id or in a
 * single value, a table is mapped through one builder; the others are written out one by one at
 * the end of the list. The order of the list sets no order of execution between neighbours, since
 * what belongs together is nested inside a step. Ids that have no record are exported by name, and
 * the tables refer to them through those names.
 */
import { pages } from '../names';
import {
  alert,
  closeSheet,
  empty,
  goBack,
  hideLoader,
  ifEmpty,
  open,
  replaceAllWith,
  sayInMiddle,
  setPageValue,
  showLoader,
} from '../steps/shared/common';
import { follow } from '../steps/shared/database';
import { formatTime } from '../steps/shared/values';
import {
  answer,
  type Binding,
  color,
  now,
  outputOf,
  pageValue,
  result,
  type StepId,
  step,
  text,
  userId,
  userPhoto,
} from '../vocabulary';
import { missingFields } from './registration';

/** Single steps. The pages have steps of their own for the same ends. */

const loadersOn: StepId[] = [
  'func_3Ve9Dprp6DxjyDA2Tu9UBB',
  'func_3XNAdv38vGufNjgxJj3GTQ',
  'func_4zSTqyjmtEcLE2SKVm1iy2',
  'func_9HPMy1rTcd2FW5voqWbPTV',
  'func_9fd4aEyeAGHkzMhUuzq4iB',
  'func_chvRR6GTXLBbukyk8EoAUa',
  'func_eSQ1jDcvCsfY4x9tvjULca',
  'func_kuKNbWtnwkNDtuoq3MC4gn',
];
/**
 * An id names a single step, so it may stand in just one of these tables. Listed twice, it would
 * produce two steps with the same id.
 */
const loadersOff: StepId[] = [
  'func_2Xz7kQ4ZuGhUgsE3xtNxBN',
  'func_34oLQDUpW5uG35LqwkH4Vz',
  'func_3pr7KuxJVjbcZCtUd1iraW',
  'func_4e4U6RQtob4pVJTKfanQE2',
  'func_6QEXGPTuUpMYxKeEqjpyEs',
  'func_74AiAWEMPU1MxY5kypMU4F',
  'func_7cSXnsdBWy49g6V8QSWfPk',
  'func_7hAwcZ9Vmpv2ucvEw1BHey',
  'func_83wP2kfm4ZmGE5EzmEqbPs',
  'func_aqYCDWjpNR1bruscDd9uVf',
  'func_brTHup5rd8Ns7bLKC9gVXJ',
  'func_c7Gjuky6uHrog6a6hHwvqT',
  'func_csw6LuqvsJMaR96FJSFwit',
  'func_e5eojSjBUq2Eb378CeaXNx',
  'func_irJrqyz7dePHizonYJhbNe',
  'func_jLqWh2YuKwq5HcDYapw9ak',
];
/**
 * A plain list is enough here, as these steps carry nothing but their id.
 */
const waysBack: StepId[] = [
  'func_6YFYex7L5QbccgkCpWDSid',
  'func_7GhV4v5H5eC5tDV1sGASsb',
  'func_92KiYCdonTwgJqsiKjs9F9',
  'func_hwtBG8D24uH8gu5xcYiryL',
];

/**
 * Goes from step id to alert text, and not the other way round, because texts repeat: two ids
 * share the message about the speciality, and keyed by text one of them would be lost.
 */
const messages = {
  func_1CfHFuuVDm39ga7NFvQrSz: 'Debes seleccionar una especialidad',
  func_7PZEfuJXgpmDArWnAzVNFT: 'Debes seleccionar una hora de apertura',
  func_8bbM2oB71wthNaFwr5fCm8: 'Indique Profesión',
  func_8tUZcwGSWdiDakUdr8y1aS: 'Debes aceptar los términos',
  func_aLnWipP7U6PaexTErqKGDq: 'Debes seleccionar una especialidad',
};

/** Pages without a record. */
export const missingPages = ['page_gpAfaUYC2vCUurkDABRb2q', 'page_qG9o1boJKT9RwpqvQ73EDR'];

/**
 * Several ids may lead to the same page, so the id is the key here too. The last two entries take
 * their page from missingPages by position, so a change in the order of that array would swap
 * their targets.
 */
const openedPages = {
  func_hjWbeXZgmH4ZZi3dHf5FUK: pages.dashboard,
  func_mVM2uqGjvbJw1S86SBt8Tz: pages.dashboard,
  func_iEntC4sJCeDbzb1Q3ANgRZ: pages.firstHours,
  func_jYACywZYL4UeLp4gwcJeU6: pages.firstHours,
  func_f7q4dATBvKpHyGBxLtUYD6: pages.chats,
  func_cA6SWLPDoRZYAF4HMJ7cee: pages.notifications,
  func_f5oeuzvZEitqZsmKAmJtX2: pages.statistics,
  func_jAiEMajrTFcwxo4ScGYEUe: missingPages[0],
  func_mx4Y4Rabt2UkHf2WPtPFE2: missingPages[1],
};

/** Steps without a record, whose output some of the others would read. */
export const missingOutputs = {
  support: 'func_qXrjazNbw72R9k4f2V21Cj',
  format: 'func_qv4nuBYvY11QdzRXLPDbv5',
  first: 'func_tHYgGBLKLytpS34JGRSUQ2',
  second: 'func_xe154hZAbgei8fbirPN2Lt',
  third: 'func_nCgC93aHCHwZppxmx3kpYk',
} as const;

/**
 * The values are bindings, so fixed colours, plain words and the outputs of other steps can share
 * one table. A colour is written either as custom: with a hex value or as palette: with a palette
 * name and a shade.
 */
const results: Record<string, Binding> = {
  func_26iQZpfmNN3yUKvFPX5CWg: color('custom:#ebeb11'),
  func_m4ZaYYD4sSgbuVQBDY7JWe: color('custom:#ebeb11'),
  func_6sRKStrf3r47t38Eq5Df3p: color('custom:#f30611'),
  func_dnkKaMHh6J4zewEr24PjN: color('custom:#4022d7'),
  func_aevfKnBja2tTwHRnCz8Sib: color('palette:primary:A700'),
  func_bSJVPHq7fsgD78BKX4px6j: color('palette:primary:A700'),
  func_dUfXB82nPaivKGh8eeAzsB: color('palette:primary:800'),
  func_eveAenNjgCAt2pmV8ad4rt: color('palette:secondary:500'),
  func_hNJFXfs3YnY6Tf62auV4rS: color('palette:secondary:900'),
  func_9faphQZXbmnuR3tMzqsCEL: text('flex-end'),
  func_gxLPyqCQJ8VtyM3MqyL8cB: text('history'),
  func_kh3t9p5LCyFoo1WXSkYicC: text('block'),
  func_7uAeqAp3STkULzAgzUqajY: outputOf(missingOutputs.first).value,
  func_cmV5AkPXF5Z8h6WfZGTTDW: outputOf(missingOutputs.second).value,
  func_cwXsR33PJjStTzbRCHUWnS: outputOf(missingOutputs.third).value,
};

/**
 * The tables come first and give 57 steps: 8 loaders shown, 16 hidden, 4 ways back, 5 alerts, 9
 * pages and 15 results. The casts to StepId are needed because Object.entries types its keys as
 * plain strings, so the compiler does not check the form of a new key in a table. Two of the
 * written steps share the page value soporte: one sets it from the support output, and makeCall
 * reads it as the phone number.
 */
export const straySteps = [
  ...loadersOn.map((id) => showLoader(id)),
  ...loadersOff.map((id) => hideLoader(id)),
  ...waysBack.map((id) => goBack(id)),
  ...Object.entries(messages).map(([id, message]) => alert(id as StepId, message)),
  ...Object.entries(openedPages).map(([id, page]) => replaceAllWith(id as StepId, page)),
  ...Object.entries(results).map(([id, value]) => result(id as StepId, value)),

  answer('func_1s41FWMHH4wS3cxsZZUkbq', 'Error', text('Ingrese un numero válido de teléfono.')),
  answer('func_dNMo86RrABAof21tcFm2UU', 'Error'),
  answer('func_hMvgzo1gnZRUosV7iRdbHL', 'Error'),
  answer('func_3C48d9SKQqsP1F6pkJkQUa', 'Valido'),
  answer('func_ctpHUH1BcoYFp9zAjh7ydq', 'Success'),
  answer('func_gnZ3fHf5cLkNmMoGG3shZR', 'formato', outputOf(missingOutputs.format).value),

  closeSheet('func_22iTqJdNbp8mw8T9b1GWAE'),
  closeSheet('func_i6AYNF62BraHUtAiGT7i5Z'),
  step('func_3iFN1WdeMRGxguwcXGnrAY', 'openSideMenu'),
  step('func_5JZrU6MECsQVPcLQPjPXnB', 'openSideMenu'),
  open('func_ggBU2cV7BYuPut7SCt7WkD', pages.signUp),
  step(
    'func_mXm58ahdAEzzidyz4Mm76r',
    'makeCall',
    { phoneNumber: pageValue('soporte') },
    { onError: [alert('No se pudo abrir el teléfono.')] },
  ),
  sayInMiddle('func_DPoBxWZCxhHBSfNkQq1AY', 'Debe iniciar sesión'),

  empty('func_bGDKb8yxeyP9HwPXjGHJW7', missingFields.phone),
  formatTime('func_5a1azAZFuAqnmMBbKSziXr', now, 'MMYYYY'),
  setPageValue('func_f9aqVGUNWBRdG75ZwcDC32', 'Id', userId),
  setPageValue('func_9uAHqs23X2AFH24C8ysEgJ', 'soporte', outputOf(missingOutputs.support).value),
  follow('func_9LsraNpdphF4DR9aYXVeY5', ['Solicitudes', userId, 'Status']),
  step('func_5M217DDe36Wdu4NPNkgYEZ', 'isUndefined', { valueToTest: pageValue('latitude') }),
  step('func_gANjbnbUJkKJww7ivi4ZoX', 'isUndefined', { valueToTest: userPhoto }),
  ifEmpty(
    'func_aP9n8VpGsrzxH3yJMP5Rcw',
    pageValue('direccion'),
    [alert('func_myviieWuY3gyQ49pXonYrM', 'Debes agregar una direccion')],
    undefined,
    { note: 'direccion' },
  ),
];
