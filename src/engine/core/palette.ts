import normalizeColor from '@react-native/normalize-colors';
import type { PaletteShade } from './model';
import { readNumber, textOf, valueIsRecord, valueIsString } from './values';

/**
 * The shades of a base colour. The base gives hue and strength, the table the
 * lightness, so that every palette reads alike: 50 is a ground, 100 and 200 are
 * light lines, 300 to 900 are dark enough for text on 50 and for 50 as text on them.
 */
const lightness: Record<PaletteShade, number> = {
  50: 0.955,
  100: 0.89,
  200: 0.82,
  300: 0.55,
  400: 0.53,
  500: 0.52,
  600: 0.48,
  700: 0.45,
  800: 0.42,
  900: 0.38,
  A100: 0.88,
  A700: 0.54,
};

/** A base without colour is ink: its ground is all but white, and its texts would look washed out at the lightness of a colour. */
const inkLightness: Record<PaletteShade, number> = {
  ...lightness,
  50: 0.99,
  100: 0.93,
  400: 0.4,
  500: 0.33,
  600: 0.3,
  700: 0.27,
  800: 0.24,
  900: 0.21,
};

/** Pale shades take little of the base's colour, so that grounds and lines stay calm. */
const strength: Partial<Record<PaletteShade, number>> = { 50: 0.2, 100: 0.45, 200: 0.5, A100: 0.5 };

/** The accent has to stand out from the other shades: it lies a third further around the colour wheel, and is vivid. */
function getAccent([a, b]: Tint): Tint {
  const hue = Math.atan2(b, a) + (2 * Math.PI) / 3;
  return [0.17 * Math.cos(hue), 0.17 * Math.sin(hue)];
}

const readable = 4.5;

type Rgb = [red: number, green: number, blue: number];
/** The two colour axes of Oklab; its lightness comes from the table. */
type Tint = [a: number, b: number];
type ShadeBases = Record<string, string>;

/** Reads what the toolkit draws: "#fc0", "red", "rgb(…)". One that lets something shine through has no shades. */
function readColor(text: string): Rgb | undefined {
  const color = normalizeColor(text) ?? 0;
  if ((color & 0xff) !== 0xff) return undefined;
  return [24, 16, 8].map((shift) => ((color >>> shift) & 0xff) / 255) as Rgb;
}

const toLinear = (channel: number) =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
const fromLinear = (channel: number) =>
  channel <= 0.0031308 ? channel * 12.92 : 1.055 * channel ** (1 / 2.4) - 0.055;

const luminance = (color: Rgb) => {
  const [red, green, blue] = color.map(toLinear);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

const getContrast = (a: Rgb, b: Rgb) => {
  const [darker, lighter] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (lighter + 0.05) / (darker + 0.05);
};

// Oklab: equal steps in its numbers look like equal steps to the eye.

function getTint(color: Rgb): Tint {
  const [red, green, blue] = color.map(toLinear);
  const l = Math.cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue);
  const m = Math.cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue);
  const s = Math.cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue);
  return [
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

function fromOklab(light: number, a: number, b: number): Rgb {
  const l = (light + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (light - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (light - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    fromLinear(4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s),
    fromLinear(-1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s),
    fromLinear(-0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s),
  ];
}

/** The nearest colour that a screen can show at this lightness. */
function makeColor(light: number, [a, b]: Tint, amount: number): Rgb {
  for (let share = amount; share > 0; share -= 0.02) {
    const color = fromOklab(light, a * share, b * share);
    if (color.every((channel) => channel > -0.001 && channel < 1.001)) return color;
  }
  return fromOklab(light, 0, 0);
}

const writeColor = (color: Rgb, alpha = 1) => {
  const channels = color.map((channel) => Math.round(Math.min(1, Math.max(0, channel)) * 255));
  return alpha === 1
    ? `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
    : `rgba(${channels.join(', ')}, ${alpha})`;
};

const shades = new Map<string, Rgb>();

function getShade(base: string, tint: Tint, shade: PaletteShade): Rgb {
  const key = `${base} ${shade}`;
  const known = shades.get(key);
  if (known) return known;
  const isInk = Math.hypot(...tint) < 0.04;
  const ownTint = shade === 'A700' && !isInk ? getAccent(tint) : tint;
  const at = (light: number) => makeColor(light, ownTint, strength[shade] ?? 1);
  let light = (isInk ? inkLightness : lightness)[shade];
  if (light < 0.8) {
    const ground = getShade(base, tint, 50);
    while (getContrast(at(light), ground) < readable) light -= 0.01;
  }
  const color = at(light);
  shades.set(key, color);
  return color;
}

export function getPaletteColor(base: string, shade: PaletteShade, alpha?: number): string {
  const color = readColor(base);
  return color ? writeColor(getShade(base, getTint(color), shade), alpha) : base;
}

/** The colour at the given opacity; a colour that can't be read stays as it is. */
export function withAlpha(text: string, alpha: number): string {
  const color = readColor(text);
  return color ? writeColor(color, alpha) : text;
}

const valueIsShade = (value: unknown): value is PaletteShade => Object.hasOwn(lightness, textOf(value));

/** A record's colour: a text, a custom colour or a shade of the palette. Anything else is none. */
export function getColorText(color: unknown, shadeBases: ShadeBases): string | undefined {
  const value = valueIsRecord(color) ? color.value : color;
  if (valueIsString(value)) return value;
  if (!valueIsRecord(value) || !valueIsShade(value.shade)) return undefined;
  return getPaletteColor(shadeBases[textOf(value.base)] ?? 'black', value.shade, readNumber(value.alpha));
}
