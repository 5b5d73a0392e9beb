import { pages } from '../../names';
import { type Step, type StepId, step } from '../../vocabulary';
import { alert, ask, replaceAllWith } from '../shared/common';

/** The ways out. Signing out also puts the app's pages back as they were, so nothing of the person stays. */

const failed = [alert('No se pudo cerrar la sesión. Inténtalo de nuevo.')];

const signOut = (id: StepId | undefined, then: Step[]) =>
  step(id, 'logout', undefined, { successProcess: then, errorProcess: failed });

/** "Cerrar sesión" in the side menu and on the page of an account that is about to be deleted. */
export const signOutToStart = signOut('func_5HbM8Y49EWdYAzAFek99co', [
  replaceAllWith('func_eFEeNBfLvaZFMqKTd3FdRC', pages.start),
]);

interface LeaveIds {
  question?: StepId;
  signOut?: StepId;
  landing?: StepId;
}

/** Asks first, then signs out and shows the landing page. */
export const leave = (ids: LeaveIds = {}, then?: Step[]): Step[] => [
  ask(
    ids.question,
    { title: 'Confirma', subtitle: '¿Esta seguro de salir?', accept: 'SALIR', cancel: 'CANCELAR' },
    then ?? [signOut(ids.signOut, [replaceAllWith(ids.landing, pages.landing)])],
  ),
];
