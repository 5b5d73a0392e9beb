/*
 * Checks that coverBox fills the box with proportions kept, never enlarges, and refuses a box
 * without size.
 */
import { expect, test } from 'vitest';
import { coverBox } from './imageSize';

const photo = { width: 4000, height: 3000 };
/**
 * Each row holds image, box and result. For 400 x 30 the scale is the larger of 0.1 and 0.01,
 * hence 400 x 300.
 */
const sizes: [typeof photo, typeof photo, typeof photo][] = [
  [photo, { width: 600, height: 600 }, { width: 800, height: 600 }],
  [photo, { width: 400, height: 30 }, { width: 400, height: 300 }],
  // A bank's long screenshot
  [
    { width: 1080, height: 3750 },
    { width: 600, height: 600 },
    { width: 600, height: 2083 },
  ],
  [
    { width: 5000, height: 100 },
    { width: 500, height: 500 },
    { width: 5000, height: 100 },
  ],
];
test.each(sizes)('%j fills %j as %j', (image, box, size) => {
  expect(coverBox(image, box)).toEqual(size);
});

test('no image fills a box without size', () => {
  expect(() => coverBox(photo, { width: 0, height: 500 })).toThrow("Can't make an image of 0 x 500 px");
});
