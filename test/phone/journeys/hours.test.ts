/*
 * Walks a professional without hours through the set-up and then changes one weekday, comparing
 * the stored record at the end. The first page's layout is measured before the walk, since the
 * taps leave that page.
 */
import { expect, test } from 'vitest';
import type { Phone } from '../phone';
import { startPhone } from '../start';

/** The free room above the first block of the set-up and below the last. */
async function roomAround(phone: Phone) {
  const { lineage } = await phone.see('Definir más tarde');
  const depth = lineage.findIndex(({ isScroller }) => isScroller);
  // The lineage runs from the text outwards, so the entry just before the scroller is its content
  // on the way down to the text, and that content's children are the blocks.
  const [{ box: body }, blocks] = [lineage[depth], lineage[depth - 1].children.map(({ box }) => box)];
  const [first, last] = [blocks[0], blocks.at(-1)!];
  const marginOfIcon = 20;
  // With a body at 100 and a first block at 150, the room above is 150 - 20 - 100 = 30.
  return [first.y - marginOfIcon - body.y, body.y + body.height - last.y - last.height].map(Math.round);
}

test('the first hours are set, and one day is changed afterwards', async () => {
  const { phone, read } = await startPhone({ signedInAs: 'sinhorario@example.com' });
  const [above, below] = await roomAround(phone);
  expect(above).toBe(below);
  await phone.tap('Hora de inicio');
  await phone.tap('10:00');
  await phone.tap('Hora de termino');
  await phone.tap('19:00');
  await phone.tap('Siguiente');
  const box = await phone.reach(({ text, props }) => !text && props.accessibilityLabel === 'Miércoles');
  // The touch lands off the centre, towards the lower left, and must still count: key 2, Wednesday
  // when Monday is 0, is missing from the record below.
  await phone.touch({ x: box.centre.x - 21, y: box.centre.y + 21 });
  await phone.tap('Siguiente');
  await phone.tap('45');
  await phone.tap('Siguiente');
  await phone.see('Esta Semana');

  await phone.tap('Horarios');
  await phone.tap('Disponibilidad');
  await phone.tap('Lunes');
  await phone.tap('Hora de inicio');
  await phone.tap('11:00');
  await phone.tap('Guardar');
  await phone.see(/^11:00 - /);
  const day = (Inicio: string) => ({ Inicio, Fin: '19:00' });
  expect(await read('Horarios/demo-sinhorario')).toEqual({
    duracion: '45',
    Horarios: { 0: day('11:00'), 1: day('10:00'), 3: day('10:00'), 4: day('10:00') },
  });
});
