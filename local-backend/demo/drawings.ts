import type { Reply, Request } from '../http';
import { type Colour, drawPng, replyWithPng } from '../png';

const size = 200;
const backgrounds: Colour[] = [
  [244, 196, 178],
  [186, 214, 201],
  [188, 205, 232],
  [236, 213, 160],
  [214, 193, 226],
  [179, 219, 222],
];
const skins: Colour[] = [
  [141, 94, 69],
  [198, 146, 112],
  [226, 180, 148],
];
const clothes: Colour[] = [
  [69, 90, 120],
  [150, 76, 86],
  [74, 116, 96],
  [116, 92, 140],
];

const within = (x: number, y: number, centreX: number, centreY: number, radiusX: number, radiusY: number) =>
  ((x - centreX) / radiusX) ** 2 + ((y - centreY) / radiusY) ** 2 <= 1;

/** Head and shoulders; the name decides the colours. */
function portrait(name: string): Buffer {
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const pick = (colours: Colour[]) => colours[seed % colours.length];
  const hair: Colour = seed % 2 ? [52, 38, 32] : [92, 62, 44];
  return drawPng(size, (x, y) => {
    if (within(x, y, 100, 90, 34, 42) && y > 68) return pick(skins);
    if (within(x, y, 100, 82, 43, 46) && (y < 84 || seed % 3 === 0)) return hair;
    if (within(x, y, 100, 132, 15, 26)) return pick(skins);
    return within(x, y, 100, 205, 74, 66) ? pick(clothes) : pick(backgrounds);
  });
}

/** The app shows a receipt as wide as the screen, so it has this many pixels to each point. */
const receiptScale = 4;

/** A paper slip: a mark that the money went out, then lines of text. */
function receipt(): Buffer {
  const lines: [y: number, end: number][] = [
    [92, 150],
    [112, 132],
    [132, 144],
    [160, 118],
  ];
  const mark: Colour = [35, 129, 138];
  return drawPng(size * receiptScale, (column, row) => {
    const [x, y] = [column / receiptScale, row / receiptScale];
    if (x < 30 || x >= 170 || y < 12 || y >= 188) return [214, 226, 228];
    if (lines.some(([top, end]) => y >= top && y < top + 8 && x >= 48 && x < end)) return [150, 168, 172];
    const pixelsInsideMark = (20 - Math.hypot(x - 100, y - 50)) * receiptScale;
    return onWhite(mark, Math.min(1, Math.max(0, pixelsInsideMark)));
  });
}

function onWhite([red, green, blue]: Colour, share: number): Colour {
  const thin = (part: number) => 255 - (255 - part) * share;
  return [thin(red), thin(green), thin(blue)];
}

/** `/drawings/<name>.png`: the receipt of the demo recharges, or a portrait for each person, always the same. */
export function handleDrawing(request: Request): Reply {
  const [name] = request.params;
  return replyWithPng(request, () => (name === 'comprobante' ? receipt() : portrait(name)));
}
