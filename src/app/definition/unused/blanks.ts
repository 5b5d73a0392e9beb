import type { ProcessSignature } from '../vocabulary';
import { paymentCardFields } from './cards';
import { missingFields } from './registration';
import { missingOutputs, missingPages } from './strays';

/** What this folder names without a record. `npm run check` refuses every other such name. */

/** Processes, with the steps that they name. */
export const emptyProcesses: [ProcessSignature, string[]][] = [
  [
    {
      id: 'appp_4xiXfWcKMxV66RifD8g4uv',
      name: 'eliminaralver',
      inputs: [],
      outcomes: [],
      description: 'f',
    },
    ['func_q71GkRHmmdCdoG6MwRtCKx'],
  ],
  [
    {
      id: 'appp_g16V6yf48NCriAbknhp7TT',
      name: 'Suspensión',
      inputs: [],
      outcomes: [],
    },
    ['func_qX5aMCHEh9xn952VFnnfqh'],
  ],
  [
    {
      id: 'appp_gaRaD6hJthqfB2jwkvZmrG',
      name: 'Cambio de estatus cita',
      inputs: [],
      outcomes: [],
    },
    ['func_oXJD7aqJGfB6GYDJWyMtcg'],
  ],
];

/** Reason -> ids. */
export const intendedBlanks: Record<string, string[]> = {
  'what the review of past appointments would compare': [
    'func_o1GiyJCE1mdt8o8h78wCdu',
    'func_tg9jv1Cn6oFMnjNv1AbRZ2',
  ],
  'another list for the week': ['func_oyH48VA3dDvNcgeS1vcepV'],
  'fields of another registration form': Object.values(missingFields).map(({ id }) => id),
  'fields of a page for payment cards': Object.values(paymentCardFields).map(({ id }) => id),
  'pages that single steps would open': missingPages,
  'what single steps would read': Object.values(missingOutputs),
};
