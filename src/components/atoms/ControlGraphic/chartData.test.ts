/*
 * Pins down which texts count as a hex colour and how pie slices are built from parallel lists,
 * defaults included.
 */
import { expect, test } from 'vitest';
import { convertHexToRGB, mapDataToPieChart } from './chartData';

// The hash and the case of the letters don't matter, but six digits must be there with nothing
// before them.
test.each([
  ['#83a6df', { r: 131, g: 166, b: 223 }],
  ['83A6DF', { r: 131, g: 166, b: 223 }],
  ['#fff', undefined],
  ['x#83a6df', undefined],
])('%s is the colour %o', (text, color) => {
  expect(convertHexToRGB(text)).toEqual(color);
});

test('slices take their names and colours by position', () => {
  const slices = mapDataToPieChart({ data: [3, 5], labels: ['Citas', 'Libres'], colors: ['red', 'blue'] });
  expect(slices.map(({ name, population, color }) => [name, population, color])).toEqual([
    ['Citas', 3, 'red'],
    ['Libres', 5, 'blue'],
  ]);
  expect(mapDataToPieChart({})).toMatchObject([{ name: 'Example', population: 0, color: 'gray' }]);
});
