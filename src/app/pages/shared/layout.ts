import {
  type Control,
  type ControlOptions,
  inner,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';

/** Boxes, and the ways in which they lay out what they hold. */

export const full = { width: '100%', height: '100%' } as const;
export const centred = { alignItems: 'center', justifyContent: 'center' };
export const atLeft = { alignItems: 'flex-start', justifyContent: 'center' };
/** Below each other: in the middle of the box, from its top, or at its foot. */
export const stacked = { flexDirection: 'column', ...centred };
export const fromTop = { flexDirection: 'column', alignItems: 'center', justifyContent: 'flex-start' };
export const atFoot = { flexDirection: 'column', alignItems: 'center', justifyContent: 'flex-end' };

export const scrolling = { scroll: { vertical: true, horizontal: false } };
/** In the middle, as long as there is room for all of it. */
export const scrollingFromMiddle = { scroll: { ...scrolling.scroll, keepsPlace: true } };

/** A box with one cell that fills it. `cell` is for the rare cell with a name or id of its own. */
export const box = (
  style: StyleWords,
  layout: StyleWords,
  controls: Control[],
  { cell, ...options }: ControlOptions & { cell?: ControlOptions } = {},
) => wrapper(style, [inner({ ...full, ...layout }, controls, cell)], options);

/** The whole page in one column. */
export const column = (style: StyleWords, controls: Control[], options: ControlOptions = {}) =>
  box({ ...full, ...style }, fromTop, controls, options);

/** One cell of a row, with what it holds in its middle. */
export const cell = (width: `${number}%`, controls: Control[] = [], options: ControlOptions = {}) =>
  inner({ width, height: '100%', ...centred }, controls, options);
