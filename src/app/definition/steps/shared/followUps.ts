import { type Binding, constant, type Step, userData } from '../../vocabulary';
import { ifFilled } from './common';
import { keepInMember } from './database';

/**
 * What has to follow a write but can't be part of it. The write leaves a mark in the member's own
 * data, which goes when the follow-up is done. `account/catchUp.ts` does what a start still finds marked.
 * What clients are owed has marks of its own: see `clientNotices.ts`.
 */

const marks = {
  registrationNotice: 'Falta_Aviso_Registro',
  rechargeNotice: 'Falta_Aviso_Recarga',
  withdrawalNotice: 'Falta_Aviso_Regreso',
};
type FollowUp = keyof typeof marks;

/** Members for the `customData` of the write. */
export const owing = (...followUps: FollowUp[]): Record<string, Binding> =>
  Object.fromEntries(followUps.map((name) => [marks[name], constant(true)]));

/** Nobody is told of it: where it fails, the next start only repeats the follow-up. Steps after it wait. */
export const settle = (name: FollowUp) => keepInMember(marks[name], constant(null), { onWaiting: [] });

export const ifOwed = (name: FollowUp, step: Step) => ifFilled(userData(marks[name]), [step]);
