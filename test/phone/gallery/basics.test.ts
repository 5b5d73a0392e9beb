/*
 * Works the gallery's plain controls, lists and charts by taps and native events, then reads the
 * outcome from the screen or from a control's log. Each test starts a phone of its own through
 * `visit`, but within a test the steps build on one another, as logs grow and pages keep what was
 * changed.
 */
import { expect, test } from 'vitest';
import { visit } from './visit';

test('the side menu and the sheet open over the page and close', async () => {
  const { phone } = await visit('Abrir menú');
  await phone.tap('Quitar menú');
  await phone.tap('Abrir hoja');
  await phone.tap('Quitar hoja');
  // The pattern fits `Un menú` as well as `Una hoja`, so one look covers both.
  expect(phone.shows(/^Una? (menú|hoja)$/)).toBe(false);
});

test('texts, buttons, icons, images and boxes run their events', async () => {
  const { phone, expectLog } = await visit('Básicos');
  for (const [control, id] of [
    ['Un texto', 'text'],
    ['Guardar', 'button'],
    ['Elegir archivo', 'fileInput'],
    ['Avisos', 'icon'],
    ['image', 'image'],
    ['Una caja', 'parallax'],
  ]) {
    await phone.tap(control);
    // Only the end has to match, so events that a control logged before the press don't matter.
    await expectLog(id, /\[onPress\]$/);
  }
  // This longer touch adds `[onLongPress]` alone; the `[onPress]` in front of it is left from the
  // loop above.
  await phone.touch((await phone.reach('Guardar')).centre, 900);
  await phone.settle();
  await expectLog('button', '[onPress][onLongPress]');
});

test('a photo that fails to load gives way to the fallback', async () => {
  const { phone, inside } = await visit('Básicos');
  const picture = inside('image', /ExpoImage/);
  const source = async () => JSON.stringify((await phone.see(picture)).props.source);
  // Taken before any photo is asked for, as the measure for the last line.
  const fallback = await source();
  await phone.tap('Foto perdida');
  // Without this check the test would also pass if the tap had changed nothing.
  expect(await source()).toContain('lost.png');
  await phone.send(picture, 'error', { error: '404' });
  expect(await source()).toBe(fallback);
});

test('both kinds of list show their rows', async () => {
  const { phone } = await visit('Listas');
  await phone.tap('Llenar rows');
  await phone.tap('Llenar sections');
  expect(phone.findAll('Carla')).toHaveLength(2);
  await phone.tap('Mérida');
  // Comparing the whole list also rules out a second selected row.
  expect(phone.findAll(({ props }) => props.accessibilityState?.selected).map(String)).toEqual([
    expect.stringContaining('Mérida'),
  ]);
});

test('every kind of chart is drawn', async () => {
  const { phone, inside } = await visit('Gráficas');
  for (const kind of ['lineChart', 'bezierChart', 'barChart', 'progressChart', 'pieChart']) {
    await phone.see(inside(kind, /RNSVG(Path|Rect)/));
  }
});

test('no control minds a value that it cannot use', async () => {
  const { phone } = await visit('Fallos');
  await phone.tap('Estropear');
  await phone.see('No');
  await phone.tap('Arreglar');
  await phone.see('Botón');
});

test('a control that cannot be drawn leaves its page alone, and comes back once it is mended', async () => {
  const { phone } = await visit('Fallos', { expectedFaults: [/could not be drawn/, /null/] });
  await phone.tap('Romper');
  expect(phone.shows('Frágil')).toBe(false);
  // The page is not left in between, so the control has to recover in place.
  await phone.tap('Arreglar');
  await phone.see('Frágil');
});
