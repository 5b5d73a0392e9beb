/*
 * Checks the page that a step leads to and the pause between automatic page changes.
 */
import { expect, test } from 'vitest';
import { getAutoPlayInterval, getNeighbour } from './swiperPages';

// In a loop, 2 + 1 wraps to (3 + 3) % 3 = 0, and 0 - 1 to (-1 + 3) % 3 = 2.
test.each([
  { from: 2, step: 1 as const, isLoop: false, to: 2 },
  { from: 2, step: 1 as const, isLoop: true, to: 0 },
  { from: 0, step: -1 as const, isLoop: true, to: 2 },
  { from: 0, step: -1 as const, isLoop: false, to: 0 },
  { from: 2, step: -1 as const, isLoop: false, to: 1 },
])(
  'of three pages, $step from page $from (loop: $isLoop) leads to page $to',
  ({ from, step, isLoop, to }) => {
    expect(getNeighbour(from, step, 3, isLoop)).toBe(to);
  },
);

// 121 seconds is just over the limit of 120.
test.each([
  { autoPlay: '3', interval: 3000 },
  { autoPlay: 121, interval: undefined },
  { autoPlay: 0, interval: undefined },
  { autoPlay: 'rápido', interval: undefined },
])('autoPlay $autoPlay changes pages every $interval ms', ({ autoPlay, interval }) => {
  expect(getAutoPlayInterval(autoPlay)).toBe(interval);
});
