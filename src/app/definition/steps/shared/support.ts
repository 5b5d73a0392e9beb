import { type Binding, inOneText, outputOf, type Step, type StepId, step, text } from '../../vocabulary';
import { alert, ask, ifEmpty } from './common';
import { readAtOnce, settingsPath } from './database';

/** How professionals reach the marketplace's support: by phone or by WhatsApp. */

export const supportNumberPath = [...settingsPath, 'Telefono soporte'];

const call = (id: StepId | undefined, phoneNumber: Binding) =>
  step(id, 'makeCall', { phoneNumber }, { onError: [alert('No se pudo iniciar la llamada.')] });

const write = (id: StepId | undefined, number: Binding) =>
  step(
    id,
    'openWhatsApp',
    // Administrators may have stored it as a number.
    { number: inOneText(number), message: text('Hola, necesito ayuda') },
    { onError: [alert('No se pudo abrir WhatsApp.')] },
  );

interface DialogIds {
  dialog?: StepId;
  call?: StepId;
  whatsApp?: StepId;
}

/** The question how to reach support. Without a number there is nothing to ask. */
export const supportDialog = (number: Binding, ids: DialogIds = {}): Step =>
  ifEmpty(
    number,
    [alert('El contacto de soporte no está disponible por el momento. Inténtalo más tarde.')],
    [
      ask(
        ids.dialog,
        {
          title: 'Consulta:',
          subtitle: '¿Cómo desea contactar a soporte?',
          accept: 'Llamada',
          cancel: 'Whatsapp',
        },
        [call(ids.call, number)],
        [write(ids.whatsApp, number)],
      ),
    ],
  );

/** "Ayuda" in a header: finds the number, then asks. `id` is the id of the page's own read. */
export function contactSupport(id: StepId, ids: DialogIds = {}): Step[] {
  const number = outputOf(id);
  return [readAtOnce(number.id, supportNumberPath, { onEnd: [supportDialog(number.value, ids)] })];
}
