import { expect, test } from 'vitest';
import { fitInto } from './imageSize';

const photo = { width: 4000, height: 3000 };
const sizes: [typeof photo, typeof photo, typeof photo][] = [
  [photo, { width: 500, height: 500 }, { width: 500, height: 375 }],
  [photo, { width: 4000, height: 300 }, { width: 400, height: 300 }],
  [
    { width: 100, height: 50 },
    { width: 500, height: 500 },
    { width: 100, height: 50 },
  ],
  [
    { width: 5000, height: 2 },
    { width: 500, height: 500 },
    { width: 500, height: 1 },
  ],
];
test.each(sizes)('%j fits into %j as %j', (image, box, size) => {
  expect(fitInto(image, box)).toEqual(size);
});

test('no image fits into a box without size', () => {
  expect(() => fitInto(photo, { width: 0, height: 500 })).toThrow("Can't make an image of 0 x 500 px");
});
