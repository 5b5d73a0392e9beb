import { formerFields } from './controlNames/registration';
import { paymentCardFields } from './controlNames/wallet';
import { processes } from './processes';
import { formerOutputs, formerPages } from './unused/strays';
import type { ProcessSignature } from './vocabulary';

/**
 * What the definition names without holding it yet, and why that is intended.
 * `npm run check` refuses every other name without a record.
 */

/** Processes that nothing runs, with the steps that the stored data names but does not hold. */
export const emptyProcesses: [ProcessSignature, string[]][] = [
  [processes.seeAndDelete, ['func_q71GkRHmmdCdoG6MwRtCKx']],
  [processes.suspension, ['func_qX5aMCHEh9xn952VFnnfqh']],
  [processes.appointmentStatusChange, ['func_oXJD7aqJGfB6GYDJWyMtcg']],
];

/** Reason -> ids. */
export const intendedBlanks: Record<string, string[]> = {
  'what the review of past appointments would compare; nothing starts it': [
    'func_o1GiyJCE1mdt8o8h78wCdu',
    'func_tg9jv1Cn6oFMnjNv1AbRZ2',
  ],
  'another list for the week; nothing starts it': ['func_oyH48VA3dDvNcgeS1vcepV'],
  'fields that the registration form no longer has': Object.values(formerFields).map(({ id }) => id),
  'fields of a page for payment cards, which the app does not have': Object.values(paymentCardFields).map(
    ({ id }) => id,
  ),
  'pages that the app no longer has; nothing opens them': formerPages,
  'what single steps would read; nothing starts them': Object.values(formerOutputs),
};
