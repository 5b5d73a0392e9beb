/*
 * Checks that palettes stay readable for very different base colours, and how an opacity is
 * written into a colour.
 */
import { expect, test } from 'vitest';
import type { PaletteShade } from './model';
import { getPaletteColor, withAlpha } from './palette';

/**
 * The relative luminance of WCAG, from 0 for black to 1 for white. It expects six hex digits after
 * the "#".
 */
function luminance(hex: string) {
  const [red, green, blue] = hex
    .slice(1)
    .match(/../g)!
    .map((pair) => Number.parseInt(pair, 16) / 255)
    .map((channel) => (channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const darkShades: PaletteShade[] = [300, 500, 900, 'A700'];

// Yellow is the hard one: its own lightness is far too high for text.
test.each(['#c2375b', '#0f7b7b', 'black', 'red', '#fc0', 'rgb(255, 164, 0)'])(
  'texts can be read in every palette of %s',
  (base) => {
    const ground = luminance(getPaletteColor(base, 50));
    expect(ground).toBeGreaterThan(0.85);
    for (const shade of darkShades) {
      // The bound lies just under the 4.5 that the palette aims for, since rounding the channels
      // to whole numbers can cost a little contrast.
      expect((ground + 0.05) / (luminance(getPaletteColor(base, shade)) + 0.05)).toBeGreaterThan(4.45);
    }
  },
);

// Full opacity keeps the hex form, and a colour that is not opaque itself comes back unchanged.
test.each([
  { text: '#000', alpha: 0.34, gives: 'rgba(0, 0, 0, 0.34)' },
  { text: '#83a6df', alpha: 1, gives: '#83a6df' },
  { text: 'transparent', alpha: 0.5, gives: 'transparent' },
])('$text at opacity $alpha is $gives', ({ text, alpha, gives }) => {
  expect(withAlpha(text, alpha)).toBe(gives);
});
