/*
 * Builds a page whose buttons open dialogs, a menu, the camera, a toast and a loader, alone or
 * several in a row. `step` puts a step into the shared `functions` table and returns its key;
 * outcomes are added to that entry afterwards, and the buttons list the keys.
 */
import type { EntryVar } from '../../../src/engine/core/model';
import { constant, exhibit, framed, functions, log, page, step, write } from '../kit';

/**
 * Id of the field and also owner of the log, so all outcomes are logged in one place.
 */
const id = 'overlays';
/**
 * Written inline, so showing it needs no request.
 */
const picture =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

const words = (title: string) => ({ title: constant(title) });

/**
 * The dialog must exist before its callback, because the answer that `onSubmit` logs refers to the
 * dialog's own key.
 */
function askForText(title: string, mask: string) {
  const dialog = step('inputDialog', { ...words(title), mask: constant(mask) });
  const answer: EntryVar = { source: 'outVar', subPath: { functionId: dialog, subAtribute: '' } };
  functions[dialog].callback = { onSubmit: [log(id, 'onSubmit', answer)], onEmpty: [log(id, 'onEmpty')] };
  return dialog;
}

function afterSeconds(delay: number, onDone: string[]) {
  const timer = step('setTimeOut', { delay: constant(delay) });
  functions[timer].callback = { onDone };
  return timer;
}

/**
 * Made once and listed under several buttons, which therefore share its callbacks.
 */
const question = step('confirmationAlert', words('¿Seguir?'));
functions[question].callback = { onAccept: [log(id, 'onAccept')], onCancel: [log(id, 'onCancel')] };

const alert = step('sendAlert', words('Un aviso'));
const loader = step('togglePageLoader');
/**
 * The end is a step of its own with `onlyDisable`, unlike `loader`, which has no inputs.
 */
const endOfWait = afterSeconds(3, [step('togglePageLoader', { onlyDisable: constant(true) })]);
const camera = step('takePhoto');
const toast = step('toastNotification', { message: constant('Un mensaje breve') });

/** What steps open over a page, alone and over each other. */
export const overlaysPage = page(
  'Diálogos',
  [
    exhibit(
      'ionitem',
      id,
      { placeHolder: 'Un campo', style: framed },
      {
        buttons: {
          Pregunta: [question],
          Aviso: [alert],
          'Aviso con imagen': [step('sendAlert', { ...words('Una imagen'), imageSrc: constant(picture) })],
          Menú: [step('openSideMenu')],
          Cámara: [camera],
          Brevemente: [toast],
          'Sobre la cámara': [question, toast, camera],
          Espera: [loader],
          'Espera breve': [loader, endOfWait],
          'Bajo la espera': [question, loader, endOfWait],
          'Dos textos': [askForText('Primero', ''), afterSeconds(3, [askForText('Segundo', '9999')])],
          'Aviso y foco': [alert, write(id, 'focus', constant(true))],
        },
      },
    ),
  ],
  { avoidKeboard: true, sideMenu: true },
);
