/*
 * Checks what a container's box takes over from its parent record, and in which parents a box
 * scrolls. The table feeds pairs of style and parent to getContainerStyle and compares only the
 * keys that a case names.
 */
import { describe, expect, test } from 'vitest';
import type { ControlRecord } from '../../core/model';
import { getContainerStyle, isContainerViewScroll } from './containerStyle';

/**
 * A parent counts as a wrapper only with both this tag and this containerType; `fields` come last,
 * so a case can replace either.
 */
const wrapper = (fields: Partial<ControlRecord> = {}): ControlRecord => ({
  id: 'wrapper',
  tag: 'View',
  containerType: 'wrapper',
  ...fields,
});
/**
 * With a background these become offset 0 and 2, radius 4, then #000 at opacity 0.5: '0px 2px 4px
 * rgba(0, 0, 0, 0.5)'.
 */
const shadow = {
  shadowColor: '#000',
  shadowOpacity: 0.5,
  shadowRadius: 4,
  shadowOffset: { width: 0, height: 2 },
};

// In the reversed case 'column-reverse' still starts with 'column', so the vertical flag counts,
// and its ending turns 'flex-start' into 'flex-end'.
test.each([
  {
    what: "an inner follows its wrapper's direction",
    style: {},
    parent: { style: { flexDirection: 'row' } },
    gives: { flexDirection: 'row' },
  },
  {
    what: 'the content of a scrolling column starts at the top',
    style: { justifyContent: 'center' as const },
    parent: { scroll: { vertical: true } },
    gives: { justifyContent: 'flex-start' },
  },
  {
    what: 'the content of a reversed scrolling column starts at its end',
    style: {},
    parent: { scroll: { vertical: true }, style: { flexDirection: 'column-reverse' } },
    gives: { justifyContent: 'flex-end' },
  },
  {
    what: 'an inner grows with its content when its wrapper does',
    style: { height: 40 },
    parent: { style: { heightAuto: true } },
    gives: { height: undefined },
  },
  { what: 'a transparent inner has no shadow', style: shadow, parent: {}, gives: { boxShadow: undefined } },
  {
    what: 'a coloured inner keeps its shadow',
    style: { ...shadow, background: 'white' },
    parent: {},
    gives: { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.5)' },
  },
])('$what', ({ style, parent, gives }) => {
  expect(getContainerStyle(style, wrapper(parent))).toMatchObject(gives);
});

// Without a parent the box counts as standing in a column, so its width runs across: '100%' plus a
// margin of 5 would be too wide, and stretching replaces it.
test('a full-width box with margins stays inside its parent', () => {
  expect(getContainerStyle({ width: '100%', marginLeft: 5 })).toMatchObject({
    width: undefined,
    alignSelf: 'stretch',
  });
});

describe('boxes scroll', () => {
  const inner: ControlRecord = { id: 'inner', tag: 'View', containerType: 'inner' };
  // The third case keeps the scroll flag but changes the parent's tag: the flag alone must not
  // make a box scroll.
  test.each([
    { parent: wrapper({ scroll: { vertical: true, horizontal: false } }), isScroll: true },
    { parent: wrapper({ scroll: { vertical: false, horizontal: false } }), isScroll: false },
    { parent: { ...wrapper({ scroll: { vertical: true } }), tag: 'flatList' }, isScroll: false },
    { parent: undefined, isScroll: false },
  ])('in $parent: $isScroll', ({ parent, isScroll }) => {
    expect(isContainerViewScroll(inner, parent).isScroll).toBe(isScroll);
  });
});
