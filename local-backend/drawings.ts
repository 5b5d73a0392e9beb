/*
 * Answers a request for a person's picture with a PNG computed from the name alone. The handler
 * looks among the finished pictures first and has a portrait drawn only for a new name.
 */
import type { Reply, Request } from './http';
import { type Colour, drawPng } from './png';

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

const drawn = new Map<string, Buffer>();

const within = (x: number, y: number, centreX: number, centreY: number, radiusX: number, radiusY: number) =>
  ((x - centreX) / radiusX) ** 2 + ((y - centreY) / radiusY) ** 2 <= 1;

/** Head and shoulders; the name decides the colours. */
function portrait(name: string): Buffer {
  // For 'a' this is 7 * 31 + 97 = 314: background 2, skin 2, clothes 2 and, being even, the
  // lighter hair.
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const pick = (colours: Colour[]) => colours[seed % colours.length];
  const hair: Colour = seed % 2 ? [52, 38, 32] : [92, 62, 44];
  return drawPng(size, (x, y) => {
    // The first match wins, so the face covers the hair, which shows above y 68 as a fringe. Below
    // 84 there is hair only if the seed divides by 3.
    if (within(x, y, 100, 90, 34, 42) && y > 68) return pick(skins);
    if (within(x, y, 100, 82, 43, 46) && (y < 84 || seed % 3 === 0)) return hair;
    if (within(x, y, 100, 132, 15, 26)) return pick(skins);
    return within(x, y, 100, 205, 74, 66) ? pick(clothes) : pick(backgrounds);
  });
}

/** `/drawings/<name>.png`: a picture for each demo person, always the same. */
export function handleDrawing({ params: [name] }: Request): Reply {
  const picture = drawn.get(name) ?? portrait(name);
  drawn.set(name, picture);
  return { headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=86400' }, body: picture };
}
