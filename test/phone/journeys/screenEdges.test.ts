/*
 * Measures boxes on two screen sizes to prove that controls stay clear of the system's bars, the
 * keyboard and the tab bar. The helpers look for the control around a text, because its box is
 * larger than the words, and scroll lists until they stop growing. Keyboard tests compare
 * positions before, during and after, so the first measurement has to come before the field is
 * tapped.
 */
import { describe, expect, test } from 'vitest';
import type { Phone } from '../phone';
import { findControl, type Query } from '../screen/find';
import type { Box, View } from '../screen/view';
import { type PhoneOptions, smallScreen, startPhone } from '../start';

const footOf = ({ y, height }: Box) => y + height;
/**
 * Boxes that merely touch don't overlap: one ending at y 50 and another starting at 50 give false.
 */
const overlap = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < footOf(b) && b.y < footOf(a);

/** The box of the button that says so. */
async function boxOf(phone: Phone, query: Query) {
  const view = await phone.see(query);
  // A text that belongs to no control is measured by its own box.
  return (findControl(view) ?? view).box;
}

async function expectClearOfBars(phone: Phone, ...queries: Query[]) {
  const { insets, height } = phone.device;
  for (const query of queries) {
    const box = await boxOf(phone, query);
    expect(box.y, `top of ${query}`).toBeGreaterThanOrEqual(insets.top);
    // Half a unit is allowed for rounding: on a height of 844 with 40 taken by the bottom bar, a
    // foot at 804.5 still passes.
    expect(footOf(box), `foot of ${query}`).toBeLessThanOrEqual(height - insets.bottom + 0.5);
  }
}

async function scrollToEnd(phone: Phone) {
  // Lists draw more rows each time that their end comes into sight.
  for (let before = 0; before !== phone.screen.views.length; await phone.settle()) {
    // The count is taken before scrolling and compared after settling, so the loop ends with the
    // first round that adds no views.
    before = phone.screen.views.length;
    for (const body of phone.findAll(({ isScroller }) => isScroller)) phone.screen.scrollTo(body, { y: 1e6 });
  }
}

const screens: [string, PhoneOptions][] = [
  ['390 × 844', { navigation: 'buttons' }],
  ['360 × 640', { navigation: 'buttons', size: smallScreen }],
];

describe.each(screens)('at %s', (_name, screen) => {
  const start = async (signedInAs = 'activo@example.com') =>
    (await startPhone({ ...screen, signedInAs })).phone;

  test("the side menu's shade covers the screen, and its content keeps off the system's bars", async () => {
    const phone = await start();
    await phone.tap('Abrir el menú');
    const { width, height, insets } = phone.device;
    expect(await boxOf(phone, 'Cerrar menú')).toEqual({ x: 0, y: 0, width, height });
    // The clock is dark, and so is the menu's head.
    const head = (await phone.see('activo@example.com')).lineage.find(
      ({ props }) => props.backgroundColor >>> 24,
    );
    // The head is the nearest view around the address whose colour isn't fully transparent: the
    // top byte is the alpha, so 0xff102030 gives 255 and 0x00102030 gives 0. It has to begin right
    // below the status bar.
    expect([phone.screen.statusBar.style, head?.box.y]).toEqual(['dark-content', insets.top]);
    await scrollToEnd(phone);
    await expectClearOfBars(phone, 'Cerrar sesión');
  });

  test("the photo sheet and the camera keep off the system's bars", async () => {
    const phone = await start('nuevo@example.com');
    await phone.tap('Subir foto de perfil');
    await expectClearOfBars(phone, 'Cancelar');
    await phone.tap('Abrir cámara');
    await expectClearOfBars(phone, 'Cerrar', 'Alejar', 'Tomar foto', 'Linterna');
  });

  test.each<[page: string, account: string, way: string[], lowest: string]>([
    ['the chat', 'activo@example.com', ['Mensajes', 'Ana Ejemplo'], 'Enviar'],
    ['the request', 'nuevo@example.com', [], 'Enviar solicitud'],
  ])(
    '%s keeps its bars above the keyboard, and gets its height back',
    async (_page, account, way, lowest) => {
      const phone = await start(account);
      for (const words of way) await phone.tap(words);
      // The words may also stand on the page as plain text, so the match has to belong to a
      // control.
      const lowestButton = (view: View) => view.text === lowest && Boolean(findControl(view));
      const bars = async () => [await boxOf(phone, 'Volver'), await boxOf(phone, lowestButton)];
      const [back, button] = await bars();

      await phone.tap(({ isField }) => isField);
      const [backAbove, buttonAbove] = await bars();
      // With 0 digits, a difference of less than half a unit counts as equal.
      expect(backAbove.y).toBeCloseTo(back.y, 0);
      expect(buttonAbove.height).toBeCloseTo(button.height, 0);
      expect(footOf(buttonAbove)).toBeLessThanOrEqual(phone.keyboard.top);

      phone.keyboard.close();
      await phone.settle();
      // Once the keyboard is gone, the boxes must be exactly the old ones.
      expect(await bars()).toEqual([back, button]);
    },
  );

  test.each<[button: string, account: string | undefined, way: string[]]>([
    ['Entrar', undefined, ['Inicio sesión', 'Contraseña']],
    ['Siguiente', 'sinhorario@example.com', ['Siguiente', 'Siguiente', 'Otro']],
  ])('"%s" can be scrolled above the keyboard', async (button, signedInAs, way) => {
    const { phone } = await startPhone({ ...screen, signedInAs });
    for (const words of way) await phone.tap(words);
    // The last tap on the way brings up the keyboard. Scrolling before it is up would measure the
    // full page.
    await phone.until(() => phone.keyboard.isUp);
    await scrollToEnd(phone);
    expect(footOf(await boxOf(phone, button))).toBeLessThanOrEqual(phone.keyboard.top);
  });

  test('nothing to press is left under the tab bar or its raised button', async () => {
    const phone = await start();
    const ways = [
      ['Esta Semana'],
      ['Inicio', 'Programada'],
      ['Horarios'],
      ['Mensajes'],
      ['Estadísticas'],
      ['Suscripción'],
      ['Abrir el menú', 'Notificaciones'],
    ];
    for (const way of ways) {
      for (const words of way) await phone.tap(words);
      await scrollToEnd(phone);
      const home = findControl(await phone.see('Inicio'))!;
      // The bar is the nearest view around the home button that is as wide as the screen.
      const bar = home.lineage.find(({ box }) => box.width === phone.device.width)!;
      // Of the remaining controls, those count as hidden that overlap the raised button or reach
      // more than half a unit below the bar's top edge.
      const hidden = phone
        .findAll((view) => findControl(view) === view && !view.lineage.includes(bar))
        .filter(({ box }) => overlap(box, home.box) || footOf(box) > bar.box.y + 0.5);
      // Compared as strings, so that a failure names the controls in the way.
      expect(hidden.map(String), way.join(' > ')).toEqual([]);
    }
  });

  test('a toast stands low, above the tab bar and above the keyboard', async () => {
    // Measured in the real app on a phone of the same size, and used below as the limit for the
    // gallery's toast.
    const raisedButton = await boxOf(await start(), 'Inicio');
    const { phone } = await startPhone({ ...screen, bundle: { entry: 'test/gallery/index.ts' } });
    const showToast = async () => {
      await phone.tap('Brevemente');
      return (await phone.see('Un mensaje breve')).parent!.box;
    };
    await phone.tap('Diálogos');
    const toast = await showToast();
    // On a height of 844 the toast must start below 506.4.
    expect(toast.y).toBeGreaterThan(phone.device.height * 0.6);
    expect(footOf(toast)).toBeLessThan(raisedButton.y);

    await phone.tap('Un campo');
    // The toast is shown again with the keyboard up, and the last check makes sure that showing it
    // did not close the keyboard.
    expect(footOf(await showToast())).toBeLessThan(phone.keyboard.top);
    expect(phone.keyboard.isUp).toBe(true);
  });
});
