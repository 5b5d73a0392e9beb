import { type Binding, databasePath, ours, outputOf, pageValue, type Step, step, text } from '../records';
import { alert } from './common';

/** How professionals reach the marketplace's support: by phone or by WhatsApp. */

export const supportNumberPath = databasePath('Configuraciones', text('0'), 'Telefono soporte');

const call = (id: string | undefined, phoneNumber: Binding) =>
  step(id, 'makeCall', { phoneNumber }, { onError: [alert(ours, 'No se pudo abrir el teléfono.')] });

const write = (id: string | undefined, number: Binding) =>
  step(
    id,
    'openWhatsApp',
    { number, message: text('Hola, necesito ayuda') },
    { onError: [alert(ours, 'No se pudo abrir WhatsApp.')] },
  );

interface DialogIds {
  dialog?: string;
  call?: string;
  whatsApp?: string;
}

/** The question how to reach support. Without a number there is nothing to ask. */
export const supportDialog = (number: Binding, ids: DialogIds = {}): Step =>
  step(
    ours,
    'isUndefined',
    { valueToTest: number },
    {
      successProcess: [
        alert(ours, 'El contacto de soporte no está disponible por el momento. Inténtalo más tarde.'),
      ],
      errorProcess: [
        step(
          ids.dialog,
          'confirmationAlert',
          {
            title: text('Consulta:'),
            subtitle: text('¿Cómo desea contactar a soporte?'),
            acceptText: text('Llamada'),
            cancelText: text('Whatsapp'),
          },
          { onAccept: [call(ids.call, number)], onCancel: [write(ids.whatsApp, number)] },
        ),
      ],
    },
  );

/** "Ayuda" in a header: finds the number, then asks. `id` is the stored id of the page's own read. */
export function contactSupport(id: string, ids: DialogIds = {}): Step[] {
  const number = outputOf(id);
  return [
    step(
      number.id,
      'getDataDB',
      { pathOnDb: supportNumberPath },
      { onEnd: [supportDialog(number.value, ids)] },
    ),
  ];
}

/** Calls on the pages that look the number up when they open. */
export const callFromPage = (id: string) => call(id, pageValue('soporte'));

export const unusedSupportSteps = [callFromPage('func_mXm58ahdAEzzidyz4Mm76r')];
