import { processes } from './processes';
import { formerFields } from './registrationNames';

/**
 * What the definition names without holding it yet, and why that is intended.
 * `npm run check` refuses every other name without a record.
 */

/** Processes whose pages are still to come: the steps that they will run. */
export const laterProcesses: Record<string, string[]> = {
  [processes.seeAndDelete.id]: ['func_q71GkRHmmdCdoG6MwRtCKx'],
  [processes.checkStripeCustomer.id]: ['func_iME1tvVFvJYJR41yB8uTQb'],
  [processes.addCard.id]: [
    'func_bEJMSww7KUWFmptS3DYf9u',
    'func_jZ4FJEs4XzBrFQYNab3Qve',
    'func_8yWmMAkbT5K1fzwhSYn15n',
    'func_78FVjhL4GnpCVNhFt1tS9i',
  ],
  [processes.suspension.id]: ['func_qX5aMCHEh9xn952VFnnfqh'],
  [processes.appointmentStatusChange.id]: ['func_oXJD7aqJGfB6GYDJWyMtcg'],
  [processes.checkStripeSubscription.id]: ['func_d4Ut3VKb4zCDAYTYA5sphr'],
  [processes.resizeImage.id]: ['func_q3LDCZVYrHyXa6WyPYo2Qo', 'func_x12BmUFraJdNQTAoQQM3n8'],
};

/** Reason -> ids. */
export const intendedBlanks: Record<string, string[]> = {
  'what the review of past appointments would compare; nothing starts it': [
    'func_o1GiyJCE1mdt8o8h78wCdu',
    'func_tg9jv1Cn6oFMnjNv1AbRZ2',
  ],
  'another list for the week; nothing starts it': ['func_oyH48VA3dDvNcgeS1vcepV'],
  'fields that the registration form no longer has': Object.values(formerFields).map(({ id }) => id),
};
