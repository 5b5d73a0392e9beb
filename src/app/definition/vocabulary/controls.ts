import type { ColorSpecification, ControlEvent, StyleRecord } from '../../../engine/core/model';
import type { ControlName } from './bindings';
import { idsToCome, type Step } from './stepIds';

/**
 * The helpers with which pages are written: each gives the record of one control.
 * One that steps name gets its id with `as`; `page.ts` gives the others theirs.
 */

type Base = 'primary' | 'secondary' | 'black';
/** "primary:500", "black:50:0.5", "#f4f4f4" or "transparent". */
export type ColorWords = 'transparent' | `#${string}` | `${Base}:${string}`;
type Size = number | `${number}%`;
/** One number for all sides, or top, right, bottom, left. */
type Sides = number | readonly [number, number, number, number];

export interface StyleWords {
  width?: Size;
  height?: Size;
  background?: ColorWords;
  color?: ColorWords;
  borderColor?: ColorWords;
  placeHolderColor?: ColorWords;
  statusBarColor?: ColorWords;
  fontSize?: number;
  margin?: Sides;
  padding?: Sides;
  border?: Sides;
  /** Corners: all, or top left, top right, bottom right, bottom left. */
  radius?: Sides;
  [key: string]: unknown;
}

export function colorSpecification(words: ColorWords): ColorSpecification {
  const [base, shade, alpha = '1'] = words.split(':');
  if (shade === undefined) return { type: 'custom', value: words };
  return {
    type: 'palette',
    value: { base, shade: Number(shade) || shade, alpha: Number(alpha) } as ColorSpecification['value'] &
      object,
  } as ColorSpecification;
}

const size = (value: Size) =>
  typeof value === 'number' ? { unit: 'px', value } : { unit: '%', value: Number.parseFloat(value) };

const sides = (names: string[]) => (value: Sides) =>
  Object.fromEntries(names.map((name, index) => [name, typeof value === 'number' ? value : value[index]]));

const sizes = new Set(['width', 'height']);
const colors = new Set(['background', 'color', 'borderColor', 'placeHolderColor', 'statusBarColor']);
const shorthands: Record<string, (value: Sides) => Record<string, number>> = {
  margin: sides(['marginTop', 'marginRight', 'marginBottom', 'marginLeft']),
  padding: sides(['paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft']),
  border: sides(['borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth']),
  radius: sides([
    'borderTopLeftRadius',
    'borderTopRightRadius',
    'borderBottomRightRadius',
    'borderBottomLeftRadius',
  ]),
};

export function styleRecord(words: StyleWords): StyleRecord {
  const style: StyleRecord = {};
  for (const [key, value] of Object.entries(words)) {
    if (value === undefined) continue;
    if (sizes.has(key)) style[key] = size(value as Size);
    else if (colors.has(key)) style[key] = colorSpecification(value as ColorWords);
    else if (key === 'fontSize') style.fontSize = { type: 'custom', value: value as number };
    else if (key in shorthands) Object.assign(style, shorthands[key](value as Sides));
    else style[key] = value;
  }
  return style;
}

const eventTypes = [
  'onLoad',
  'onFirstLoad',
  'onPress',
  'onChange',
  'onSubmitEditing',
  'onRegionChangeComplete',
] as const;
export type Events = { [type in (typeof eventTypes)[number]]?: Step[] };

/** A control before `page` gives it an id of its own. */
export interface Control {
  id?: string;
  tag: string;
  name: string;
  style: StyleRecord;
  events?: ControlEvent[];
  controls?: Control[];
  [field: string]: unknown;
}

export interface ControlOptions extends Events {
  /** The name under which steps know the control. */
  as?: ControlName;
  id?: string;
  name?: string;
  isHidden?: boolean;
  [field: string]: unknown;
}

const eventsOf = (options: Events) =>
  eventTypes.flatMap((type) => {
    const steps = options[type];
    return steps ? [{ id: '', type, process: idsToCome(type, steps) }] : [];
  });

export function controlOf(
  tag: string,
  name: string,
  style: StyleWords,
  { as, ...options }: ControlOptions,
  fields: Record<string, unknown> = {},
): Control {
  const events = eventsOf(options);
  const rest = Object.fromEntries(
    Object.entries(options).filter(([key]) => !eventTypes.includes(key as never)),
  );
  return {
    tag,
    name,
    style: styleRecord(style),
    ...fields,
    ...rest,
    ...(as && { id: as.id }),
    ...(events.length > 0 && { events }),
  };
}

const box =
  (containerType: 'wrapper' | 'inner') =>
  (style: StyleWords, controls: Control[] = [], options: ControlOptions = {}): Control =>
    controlOf('View', 'container', style, options, { containerType, controls });

/** A box for cells. Its `flexDirection` is also the direction in which each cell lays out what it holds. */
export const wrapper = box('wrapper');
/** One cell of a wrapper, with what it holds. */
export const inner = box('inner');

export const label = (text: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('text', 'textArea', style, options, { text });

/** `source` is "family/name", such as "Feather/arrow-left". */
export function icon(source: string, style: StyleWords = {}, options: ControlOptions = {}) {
  const [family, name] = source.split('/');
  return controlOf('icon', 'Icon', style, options, { src: { family, name } });
}

export const image = (fileName: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('image', 'Imagen', style, options, {
    src: { fileName },
    sourceType: 'image',
    resizeMode: 'contain',
  });

/** The app's own waiting animation. */
export const spinner = (style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('image', 'Imagen', style, options, { sourceType: 'lottie' });

export const button = (text: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('button', 'Button', style, options, { label: text });

export const textInput = (placeHolder: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('ionitem', 'Input', style, options, { placeHolder, inputMask: '' });

export const picker = (placeHolder: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('Picker', 'Picker', style, options, { placeHolder });

export const checkbox = (text: string, style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('checkbox', 'Checkbox', style, options, { label: text });

/** Tag "switch": on or off. */
export const toggle = (style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('switch', 'Switch', style, options);

export const map = (
  region: { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number },
  style: StyleWords = {},
  options: ControlOptions = {},
) => controlOf('map', 'Map', style, options, { region });

export const swiper = (slides: Control[], style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('Swiper', 'swiper', style, options, { containerType: 'wrapper', controls: slides });

/** Tag "webView": the page at `href`. */
export const webView = (style: StyleWords = {}, options: ControlOptions = {}) =>
  controlOf('webView', 'WebView', style, options);

/** For a page's `topNavigationBar`. */
export const topBar = (style: StyleWords, controls: Control[], options: ControlOptions = {}) =>
  controlOf('topNavBar', 'topNavBar', style, options, { containerType: 'wrapper', controls });

/** What can be read on a control and in it, from top to bottom. An icon counts with its name. */
export const wordsIn = (control: Control): string[] =>
  [
    control.text,
    control.label,
    control.placeHolder,
    (control.src as { name?: string } | undefined)?.name,
    ...(control.controls ?? []).flatMap(wordsIn),
  ].filter((words): words is string => typeof words === 'string' && words !== '');
