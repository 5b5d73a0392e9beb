/*
 * Runs the app on a small screen with large letters and judges the layout by the boxes of its
 * elements. `start` opens the phone for an account, `walk` taps along a way, and `expectInSight`
 * holds an element against the visible part of its page. In the form tests `phone.reach` first
 * moves to another row, so that the app itself has to bring the asked-for row back. The last test
 * sets the texts once more to look for words split between lines.
 */
import { expect, test } from 'vitest';
import type { Phone } from '../phone';
import { findControl, type Query } from '../screen/find';
import { systemFace } from '../screen/fonts';
import { setText } from '../screen/text';
import { smallScreen, startPhone } from '../start';

/** The least room that the app is made for: a small phone with large letters. */
const start = async (signedInAs: string, fontScale = 1.3) =>
  (await startPhone({ size: smallScreen, navigation: 'buttons', fontScale, signedInAs })).phone;

async function walk(phone: Phone, ...way: Query[]) {
  for (const words of way) await phone.tap(words);
}

/** All of it shows, without anybody scrolling. */
async function expectInSight(phone: Phone, query: Query) {
  // Without a scroller around the element, the page between the insets counts: a height of 640
  // with insets of 24 and 48 gives a page from 24 to 592.
  const { box, lineage } = await phone.see(query);
  const { height, insets } = phone.device;
  const page = { y: insets.top, height: height - insets.top - insets.bottom };
  const body = lineage.findLast(({ isScroller }) => isScroller)?.box ?? page;
  // The keyboard may cover part of the page, so the higher of the two edges is the limit: with a
  // page down to 592 and a keyboard from 380, the foot is 380.
  const foot = Math.min(body.y + body.height, phone.keyboard.top);
  // Half a point of slack at both ends: with the page starting at 24, a top at 23.5 still passes.
  expect(box.y, `top of ${query}`).toBeGreaterThanOrEqual(body.y - 0.5);
  expect(box.y + box.height, `foot of ${query}`).toBeLessThanOrEqual(foot + 0.5);
}

test.each([1.3, 2])('letters × %s: the waiting page holds its text and its buttons', async (fontScale) => {
  const phone = await start('pendiente@example.com', fontScale);
  const { box: text } = await phone.see(/ponte en contacto con nosotros/);
  // The words found may be just the label, so the box compared is that of the control around it.
  const button = findControl(await phone.see('¡Contáctanos!'));
  expect(text.y + text.height).toBeLessThanOrEqual(button!.box.y);
  const { box: leave, lineage } = findControl(await phone.see('Salir'))!;
  // The card is recognised among the elements around the button by its corner radius of 30. If
  // that style changes, nothing is found and the test throws here.
  const card = lineage.find(({ props }) => props.borderBottomLeftRadius === 30)!.box;
  expect(leave.y + leave.height).toBeLessThanOrEqual(card.y + card.height);
});

const toRating = ['Hoy', '13:00', 'Marcar Como finalizada', 'FINALIZAR'];

test.each<[field: string, account: string, way: string[]]>([
  ['Telefono', 'nuevo@example.com', ['Telefono']],
  ['Lo que quieras agregar', 'activo@example.com', [...toRating, 'Lo que quieras agregar']],
  ['120', 'sinhorario@example.com', ['Siguiente', 'Siguiente', 'Otro']],
])('the field "%s" comes into sight above the keyboard', async (field, account, way) => {
  const phone = await start(account);
  await walk(phone, ...way);
  // Without this, a field that never raised the keyboard would pass the check below.
  expect(phone.keyboard.isUp).toBe(true);
  await expectInSight(phone, field);
});

test('the request shows the row that a message asks for, and what follows the category', async () => {
  const phone = await start('nuevo@example.com');
  const expectAskedFor = async (message: RegExp, row: Query) => {
    await phone.tap('Enviar solicitud');
    await phone.see(message);
    await expectInSight(phone, row);
  };
  // The fields are filled one at a time from here on, so each sending stops at the next gap: phone
  // number, then speciality, then region.
  await phone.tap('Acepto los términos');
  await phone.type('Nombre', 'Nadia');
  await expectAskedFor(/teléfono/, 'Telefono');
  await phone.type('Telefono', '5512345678');
  await expectAskedFor(/una especialidad/, 'Especialidad');
  // The same request again, from elsewhere.
  await phone.reach('Subir foto de perfil');
  // The message is the same as before, so the app can't rely on a change of message to scroll;
  // each sending must show the row anew.
  await expectAskedFor(/una especialidad/, 'Especialidad');

  await phone.reach('Subir foto de perfil');
  await walk(phone, /tipo de profesionista/, 'Nutrición');
  // All three rows must be in sight at once after the category is chosen, as nothing is tapped or
  // scrolled between the checks.
  for (const row of ['Especialidad', 'Región', /^Calle \w+ 91/]) await expectInSight(phone, row);
  await walk(phone, 'Especialidad', 'Nutrición clínica');
  await phone.reach('Subir foto de perfil');
  await expectAskedFor(/región/, 'Región');
});

test('the recharge shows the row that a message asks for', async () => {
  const phone = await start('activo@example.com');
  const receipt = /^Adjuntar o tomar/;
  await walk(phone, 'Suscripción', 'Recargar');
  await phone.reach(receipt);
  await phone.tap('Enviar Pago');
  // The plan is still missing, so its row is shown. The steps below fill one gap each: the plan,
  // then the number, which leaves the receipt.
  await expectInSight(phone, 'Trimestral');

  await phone.tap('Trimestral');
  await phone.reach(receipt);
  await phone.tap('Enviar Pago');
  await expectInSight(phone, '00254');

  await phone.type('00254', '71830');
  await phone.tap('Enviar Pago');
  await expectInSight(phone, receipt);
});

// A row without a `fontScale` passes undefined, and `start` then falls back to 1.3.
test.each<[button: string, account: string, way: string[], fontScale?: number]>([
  ['Definir más tarde', 'sinhorario@example.com', []],
  ['No atender este día', 'activo@example.com', ['Horarios', 'Disponibilidad', 'Lunes']],
  ['Cancelar solicitud', 'eliminar@example.com', [], 2],
])('"%s" can be scrolled into sight', async (button, account, way, fontScale) => {
  const phone = await start(account, fontScale);
  await walk(phone, ...way);
  await phone.reach(button);
  await expectInSight(phone, button);
});

const wallet = ['Suscripción', 'Detalle', 'Tipo:', 'Cerrar', 'Recargar'];

test.each<[fontScale: number, way: string[]]>([
  [1.3, ['Inicio', 'Programada', 'Mensajes', 'Estadísticas', ...wallet]],
  [2, ['Suscripción', 'Mensajes', 'Ana Ejemplo', 'Volver', 'Ayuda']],
])('no word breaks with letters × %s', async (fontScale, way) => {
  const phone = await start('activo@example.com', fontScale);
  const broken = new Set<string>();
  for (const words of way) {
    await phone.tap(words);
    for (const view of phone.findAll(({ isText }) => isText)) {
      const face = phone.screen.fonts.find(view.props) ?? systemFace;
      // Sets the text again at the width the view really has, with the face it is drawn in, to
      // learn where its lines end.
      const { lines } = setText(view, face, phone.device.fontScale, view.frame.width);
      const whole = lines.flatMap((line) => line.split(' '));
      // A word is whole if it stands undivided in some line. "Mensajes" set as "Mensa" and "jes"
      // is in neither line's words and counts as broken. Spaces at the ends of a text give empty
      // words, which are skipped.
      for (const word of view.text.split(/\s/)) if (word && !whole.includes(word)) broken.add(word);
    }
  }
  expect([...broken]).toEqual([]);
});
