/*
 * Checks how the gallery's lists draw, scroll and report, first for a long list on two pages and
 * then for columns, sliders and categories. Scrolling moves the view through
 * `phone.screen.scrollTo`, whereas pulls and drags are sent as native events.
 */
import { describe, expect, test } from 'vitest';
import { visit } from './visit';

// `dragged` names the controls that must log a drag: on the second page the body hears of it as
// well as the list.
describe.each([
  { name: 'Lista larga', dragged: ['list'] },
  { name: 'Lista en cuerpo', dragged: ['list', 'body'] },
])('$name', ({ name, dragged }) => {
  const id = `${name}:body`;

  test('rows that arrive while the end is in view are drawn', async () => {
    const { phone, inside } = await visit(name);
    await phone.tap('11 filas');
    // Rows drawn on the way can move the end further down, so the jump is repeated until the last
    // row shows. 1e6 is far more than eleven rows are high.
    await phone.until(() => {
      phone.screen.scrollTo(phone.findAll(inside(id, /ScrollView$/))[0], { y: 1e6 });
      return phone.shows('Fila 11');
    });
    // The list must be at rest at its end before more rows arrive. No scroll follows, so `Fila 14`
    // has to be drawn without one.
    await phone.settle();
    await phone.tap('14 filas');
    await phone.see('Fila 14');
  });

  test('it hears of a pull, a drag and the scrolling', async () => {
    const { phone, inside, expectLog } = await visit(name);
    await phone.tap('14 filas');
    const scroller = inside(id, /ScrollView$/);
    await phone.send(inside(id, /Refresh/), 'refresh');
    // The events keep the order of a real drag: its start, the movement, then its end with the
    // offset reached.
    await phone.send(scroller, 'scrollBeginDrag', { contentOffset: { x: 0, y: 0 } });
    phone.screen.scrollTo(await phone.see(scroller), { y: 300 });
    await phone.settle();
    await phone.send(scroller, 'scrollEndDrag', { contentOffset: { x: 0, y: 300 } });

    for (const event of ['onRefresh', 'onScroll']) await expectLog(`${name}:list ${event}`, `[${event}]`);
    for (const owner of dragged) {
      for (const event of ['onScrollBeginDrag', 'onScrollEndDrag']) {
        await expectLog(`${name}:${owner} ${event}`, `[${event}]`);
      }
    }
  });
});

test('rows in columns leave no place empty before the last line', async () => {
  const { phone } = await visit('Tres columnas');
  await phone.tap('14 filas');
  await phone.see('Fila 14');
  const tops = phone.findAll(/^Fila /).map(({ box }) => box.y);
  // Each top becomes the index of the first row at that height: rows 1 to 3 give 0, rows 4 to 6
  // give 3, and the last two give 12. The check thus holds for any row height.
  expect(tops.map((y) => tops.indexOf(y))).toEqual([0, 0, 0, 3, 3, 3, 6, 6, 6, 9, 9, 9, 12, 12]);
});

test('what a slider reports late is dropped if its row has gone meanwhile', async () => {
  const { phone } = await visit('Listas');
  const sliders = () => phone.findAll(({ name }) => name === 'RNCSlider');
  await phone.tap('Llenar rows');
  // The button's place is fetched beforehand, so that the slider's event and the touch follow each
  // other with no wait between them.
  const { centre } = await phone.reach('Vaciar rows');
  phone.screen.send(sliders()[0], 'rNCSliderValueChange', { value: 30 });
  await phone.touch(centre);
  await phone.settle();
  expect(sliders()).toEqual([]);
});

test('the first tap chooses a category while the keyboard is up', async () => {
  const { phone } = await visit('Listas');
  await phone.tap('Llenar sections');
  await phone.tap(({ isField }) => isField);
  // A single tap: if it merely closed the keyboard, nothing would be selected below.
  await phone.tap(({ props }) => props.accessibilityRole === 'tab' && props.accessibilityLabel === 'Mérida');
  await phone.see(({ props }) => props.accessibilityState?.selected);
});
