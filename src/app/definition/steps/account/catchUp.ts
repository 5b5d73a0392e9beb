/*
 * Tells the administrators' app by push about registrations, withdrawn deletions and recharges,
 * and repeats at a later start what is still marked as owed. A mark is settled only in
 * `onSuccess`, so a push that fails leaves it for the next session.
 */
import { memory } from '../../memory';
import { type Binding, constant, step, text } from '../../vocabulary';
import { sendOwedNotices } from '../shared/clientNotices';
import { byValue, partner, whenProfileLoaded } from '../shared/common';
import { ifOwed, settle } from '../shared/followUps';
import { ifFirst } from '../shared/memory';

/** What follows a change of the account: at once or, if the app was closed before, at the next start. */

export const announceRegistration = step(
  'func_1jcShsRFJ4SfEssA7Z5Dbw',
  'sendPush',
  {
    title: text('Nuevo registro'),
    body: text('Nuevo registro de profesional'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'newRegistration'),
  },
  { onSuccess: [settle('registrationNotice')] },
);

/**
 * `storeWithdrawal` stores the mark in the same write as the status 'activo' and then runs this
 * step. If the app closes in between, `catchUp` finds the mark, but sends this only while the
 * status is 'activo'.
 */
export const announceWithdrawal = step(
  'func_bMLFqRrTL2SMVx6DzsP7zq',
  'sendPush',
  {
    androidVisibility: text('public'),
    body: text('Un prestador de servicio cancelo su solicitud de eliminación'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'deletionWithdrawn'),
    title: text('Se cancelo una solicitud'),
    vibrate: constant(true),
  },
  { onSuccess: [settle('withdrawalNotice')] },
);

/**
 * Checked in `catchUp` whatever the status is, unlike the other two.
 */
export const announceRecharge = step(
  'func_f6HsWLCYr5Bu7T328EHRtQ',
  'sendPush',
  {
    title: text('Notificación:'),
    body: text('Hay una nueva solicitud de recarga'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'newRecharge'),
  },
  { onSuccess: [settle('rechargeNotice')] },
);

/** Once in a session: later marks are those of follow-ups that are under way. */
export const catchUp = (status: Binding) =>
  ifFirst(memory.caughtUp, [
    sendOwedNotices,
    whenProfileLoaded([
      ifOwed('rechargeNotice', announceRecharge),
      byValue(status, {
        pendiente: [ifOwed('registrationNotice', announceRegistration)],
        activo: [ifOwed('withdrawalNotice', announceWithdrawal)],
      }),
    ]),
  ]);
