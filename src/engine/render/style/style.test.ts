/*
 * Sends one record per case through a formatter with the same look and compares only the keys that
 * the case names. The cases cover units, colours, badge extras and the heights that follow the
 * user's font scale.
 */
import { expect, test } from 'vitest';
import type { ControlRecord } from '../../core/model';
import { buildStyleFormatter } from './style';

const px = (value: number) => ({ unit: 'px' as const, value });
const percent = (value: number) => ({ unit: '%' as const, value });
/**
 * The same shade is used for a border and for letters: the border keeps 200, while letters are
 * moved to 300, hence two greys from one value.
 */
const lineShade = { type: 'palette', value: { base: 'black', shade: 200, alpha: 1 } } as const;
/**
 * As a placeholder, shade 100 is replaced by black 300 and loses its own base, so the expected
 * grey is that of the letters above and no blue.
 */
const blue = (shade: 100 | 500) => ({ type: 'palette', value: { base: 'primary', shade } }) as const;
/**
 * The scale of 1.5 drives the height cases: 40 beside a width in percent becomes 60, 45 beside a
 * fixed width stays, a button's 32 becomes its minimum height, and an image keeps 300.
 */
const look = { fontSize: 14, shadeBases: { black: 'black', primary: '#4b5d7e' }, fontScale: 1.5 };

test.each<{ what: string; control: Partial<ControlRecord>; gives: object }>([
  {
    what: 'sizes',
    control: { style: { width: percent(50), marginTop: 4 } },
    gives: { width: '50%', marginTop: 4 },
  },
  {
    what: 'the font size of the app',
    control: { style: { fontSize: { type: 'global' } } },
    gives: { fontSize: 14 },
  },
  {
    what: 'a colour with opacity',
    control: {
      style: { borderColor: { type: 'palette', value: { base: 'black', shade: 900, alpha: 0.5 } } },
    },
    gives: { borderColor: expect.stringMatching(/^rgba\(.+, 0\.5\)$/) },
  },
  {
    what: 'a light line, and letters of its shade that can still be read',
    control: { style: { borderColor: lineShade, color: lineShade } },
    gives: { borderColor: '#c4c4c4', color: '#717171' },
  },
  {
    what: 'a placeholder that can be read, and is paler than the typed words',
    control: { style: { color: blue(500), placeHolderColor: blue(100) } },
    gives: { color: '#57698b', placeHolderColor: '#717171' },
  },
  {
    what: "the colours of an icon's badge, which stand beside its style",
    control: { tag: 'icon', badgeColor: { type: 'custom', value: 'red' } },
    gives: { badgeColor: 'red' },
  },
  {
    what: 'room for large letters in a row',
    control: { style: { width: percent(90), height: px(40) } },
    gives: { height: 60 },
  },
  {
    what: 'the shape of a round button',
    control: { style: { width: px(45), height: px(45) } },
    gives: { width: 45, height: 45 },
  },
  {
    what: 'room for a second line on a button',
    control: { tag: 'button', style: { width: px(80), height: px(32) } },
    gives: { width: 80, height: undefined, minHeight: 32 },
  },
  {
    what: 'the size of a picture',
    control: { tag: 'image', style: { width: percent(100), height: px(300) } },
    gives: { height: 300 },
  },
])('a record gives $what', ({ control, gives }) => {
  // Each case builds its own formatter, so no cached style passes from one to another. The tag is
  // 'View' unless the case brings its own.
  expect(buildStyleFormatter(look)({ id: 'control', tag: 'View', ...control })).toMatchObject(gives);
});
