/*
 * Checks what lies over what: dialogs, sheets, menus, the camera, the keyboard and loaders, and
 * who gets the focus or a press meanwhile. Many tests run a gallery bundle with a page of dialogs,
 * the others the real app with a demo account. The tests of quick double presses share one idea:
 * the second press would hit whatever the first has just opened or uncovered, and must do nothing
 * there.
 */
import { expect, test } from 'vitest';
import type { Phone } from '../phone';
import { isWithinReach } from '../screen/find';
import { os, startPhone } from '../start';

async function startDialogs() {
  const { phone } = await startPhone({ bundle: { entry: 'test/gallery/index.ts' } });
  await phone.tap('Diálogos');
  return phone;
}

const isField = ({ isField }: { isField: boolean }) => isField;

async function startRecharge() {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Suscripción');
  await phone.tap('Recargar');
  return phone;
}

const startRegistration = async () => (await startPhone({ signedInAs: 'nuevo@example.com' })).phone;

const covers: { what: string; start: () => Promise<Phone>; button: string | RegExp; shows: string }[] = [
  { what: 'a sheet', start: startRecharge, button: /^Adjuntar o tomar/, shows: 'Abrir cámara' },
  { what: 'the next page', start: startRegistration, button: /^Calle /, shows: 'Dirección de oficina' },
  { what: 'the side menu', start: startDialogs, button: 'Menú', shows: 'Un menú' },
  { what: 'a question', start: startDialogs, button: 'Pregunta', shows: '¿Seguir?' },
  { what: 'an alert', start: startDialogs, button: 'Aviso', shows: 'Un aviso' },
  { what: 'the camera', start: startDialogs, button: 'Cámara', shows: 'Tomar foto' },
];

test.each(covers)('$what takes the focus from a field and closes the keyboard', async (cover) => {
  const phone = await cover.start();
  await phone.tap(isField);
  // The button is located while the keyboard is up, and its centre is then touched directly, so
  // the cover opens from a field that really has the focus.
  const { centre } = await phone.reach(cover.button);
  expect(phone.keyboard.isUp).toBe(true);
  await phone.touch(centre);
  await phone.see(cover.shows);
  await phone.settle();
  // Both are checked, as a hidden keyboard alone would not prove that the field has lost the
  // focus.
  expect([phone.keyboard.isUp, phone.keyboard.focused]).toEqual([false, undefined]);
});

test('a field that is given the focus under an alert takes it when the alert is gone', async () => {
  const phone = await startDialogs();
  await phone.tap('Aviso y foco');
  // While the alert stands, the keyboard has to stay down, although the field was already given
  // the focus.
  expect(phone.keyboard.isUp).toBe(false);
  await phone.tap('Ok');
  expect(phone.keyboard.focused?.props.placeholder).toBe('Un campo');
});

test('a dialog that asks for a text stands above the keyboard, and its successor starts empty', async () => {
  const phone = await startDialogs();
  await phone.tap('Dos textos');
  // The entry goes to the first dialog. Had it stayed for the second, accepting that one would not
  // end in "[onEmpty]".
  phone.keyboard.write('secreto');
  await phone.see('Segundo');
  const { box, centre } = await phone.reach('Aceptar');
  expect(phone.keyboard.isUp).toBe(true);
  expect(box.y + box.height).toBeLessThan(phone.keyboard.top);
  await phone.touch(centre);
  await phone.see('[onEmpty]');
});

test.runIf(os === 'ios')('VoiceOver can close a loader that takes long', async () => {
  const phone = await startDialogs();
  await phone.tap('Espera');
  const { lineage } = await phone.see('Cerrar');
  // Whatever stands beside a modal view is passed over.
  expect(lineage.some(({ props }) => props.accessibilityViewIsModal)).toBe(true);
  await phone.tap('Cerrar');
  await phone.reach('Un campo');
});

test('questions and toasts lie over the camera, and "back" closes the question first', async () => {
  const phone = await startDialogs();
  await phone.tap('Sobre la cámara');
  expect(phone.shows('Un mensaje breve')).toBe(true);
  expect(isWithinReach(phone.screen, await phone.see('Accept'))).toBe(true);
  // iOS has no back button, so the question's own button closes it there. Either way one step
  // removes the question and leaves the camera, which the next line reaches.
  await (os === 'android' ? phone.pressBack() : phone.tap('Cancel'));
  await phone.reach('Tomar foto');
  await (os === 'android' ? phone.pressBack() : phone.tap('Cerrar'));
  await phone.reach('Un campo');
});

test('the second of two quick presses reaches neither the next page nor the message of the first', async () => {
  const { phone } = await startPhone({ signedInAs: 'sinhorario@example.com' });
  await phone.tapTwice('Siguiente');
  // A second press that got through would have left this page for the next one.
  expect(phone.texts()).toContain('Días de atención');
  await phone.tap('Siguiente');
  await phone.tapTwice('Siguiente');
  // The message has to outlive the second press, which falls where the first one raised it.
  expect(phone.texts()).toContain('Debes seleccionar una duracion');
});

test('the second of two quick presses does not close the sheet of the first', async () => {
  const phone = await startRegistration();
  await phone.tapTwice('Subir foto de perfil');
  // The sheet is still open, so the second press was not taken as one beside it.
  expect(phone.texts()).toContain('Abrir cámara');
});

test('the second of two quick presses does not reach the page under a question that closes', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Abrir el menú');
  await phone.tap('Eliminar cuenta');
  // The question closes on the first press and uncovers the page, which the second one must leave
  // as it is.
  await phone.tapTwice('No, gracias');
  expect(phone.texts()).toContain('Esta Semana');
});

test('the second of two quick presses neither chooses in a list nor reaches the page under it', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Horarios');
  await phone.tap('Disponibilidad');
  await phone.tap('Lunes');
  // The first press opens the list under the finger, where the second could choose an entry by
  // accident.
  await phone.tapTwice('Hora de inicio');
  await phone.tapTwice('10:00');
  await phone.tap('Hora de inicio');
  // Two different entries tell the presses apart: 11:00 must stay, and 11:30 would show that the
  // second press had chosen too.
  await phone.tapTwice('11:00', '11:30');
  expect((await phone.see('Hora de inicio')).props.accessibilityValue.text).toBe('11:00');
});

test('whoever has waited for a loader may press at once', async () => {
  const phone = await startDialogs();
  // Measured before the loader opens, so that the touch follows without a further step as soon as
  // the button is seen again.
  const { centre } = await phone.reach('Aviso');
  await phone.tap('Espera breve');
  await phone.see('Aviso');
  await phone.touch(centre);
  await phone.see('Un aviso');
});
