/*
 * Checks how many rows make a page and which page comes after the visible rows.
 */
import { expect, test } from 'vitest';
import { getPageAfter, getPageSize } from './usePaging';

const all = Number.POSITIVE_INFINITY;

test.each([
  { height: { unit: 'px' as const, value: 70 }, rows: 13 },
  { height: { unit: 'px' as const, value: 1100 }, rows: 1 },
  { height: { unit: 'px' as const, value: 0 }, rows: all },
  { height: undefined, rows: all },
])('a window 800 high takes $rows rows of $height at a time', ({ height, rows }) => {
  // A height of 70 gives 800 / 70 × 1.2 = 13.7, cut to 13. A height of 1100 gives 0.87, raised to
  // 1 so that a page is never empty.
  const control = { id: 'row', tag: 'View', style: { height } };
  expect(getPageSize([{ control, key: 'row' }], 800)).toBe(rows);
});

// `usePaging` shows one row more than its pages hold, so 11 visible rows mean that page 1 of 10 is
// used up.
test.each([
  { visible: 0, pageSize: all, page: 1 },
  { visible: 10, pageSize: 10, page: 1 },
  { visible: 11, pageSize: 10, page: 2 },
  { visible: 21, pageSize: 10, page: 3 },
  { visible: 2, pageSize: 1, page: 2 },
])('after $visible rows in pages of $pageSize, the next is on page $page', ({ visible, pageSize, page }) => {
  expect(getPageAfter(visible, pageSize)).toBe(page);
});
