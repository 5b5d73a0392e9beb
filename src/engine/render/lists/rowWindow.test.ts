/*
 * Checks which of 100 groups of rows `getRowWindow` keeps at different scroll positions.
 */
import { expect, test } from 'vitest';
import { getRowWindow } from './rowWindow';

/**
 * One height for each group. Far down, group 47 ends at -30,000 + 48 × 600 = -1,200, above -800,
 * so 48 is first; group 53 would begin at 1,800, beyond 1,600, so 52 is last.
 */
const known = Array.from({ length: 100 }, () => 600);

// The window is 800 high; rows are kept for one window above it and two below.
test.each([
  { what: 'at the start, only what comes next is drawn', heights: known, top: 0, first: 0, last: 2 },
  { what: 'far down, what was passed is dropped', heights: known, top: -30_000, first: 48, last: 52 },
  { what: 'the last rows are reached', heights: known, top: -59_400, first: 97, last: 99 },
  {
    what: 'rows never drawn before come one group after the other',
    heights: [600, 600],
    top: 0,
    first: 0,
    last: 2,
  },
  { what: 'a list below the screen draws its first rows', heights: [], top: 5000, first: 0, last: 0 },
])('$what', ({ heights, top, first, last }) => {
  expect(getRowWindow(heights, 100, top, 800)).toEqual({ first, last });
});
