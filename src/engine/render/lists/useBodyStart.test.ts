/*
 * Checks where a body scrolls for its rows and that it stops doing so once the user has scrolled.
 * Stubs take the place of the two views: one reports a fixed position, the other records each
 * `scrollTo`.
 */
import { expect, test, vi } from 'vitest';
import { buildBodyStart } from './useBodyStart';

/** A body whose content begins 200 below the window's edge, with rows that want to be its start. */
async function startBody(rows: number[]) {
  const positions: number[] = [];
  const start = buildBodyStart();
  start.top.current = {
    measureInWindow: (report: (x: number, y: number) => void) => report(0, 200),
  } as never;
  start.box.current = { scrollTo: ({ y }: { y: number }) => positions.push(y) } as never;
  for (const row of rows) start.startAt((report) => report(row));
  await vi.waitFor(() => expect(positions).toHaveLength(rows.length));
  return { start, positions };
}

// The row at 900 gives 900 - 200 - 40 = 660. The row at 330 gives 90, which is not above 100, so
// the body goes to 0.
test.each([
  { what: 'the uppermost of two rows', rows: [1500, 900], position: 660 },
  { what: 'the top, when the row is near it', rows: [330], position: 0 },
])('a body starts at $what', async ({ rows, position }) => {
  const { positions } = await startBody(rows);
  // Only the last position counts: the row at 1500 is alone at first and has already moved the
  // body to 1260.
  expect(positions.at(-1)).toBe(position);
});

test('a body stays where the user has scrolled it', async () => {
  const { start, positions } = await startBody([900]);
  start.noticeScroll(); // reports the movement just made
  await start.goThere();
  expect(positions).toHaveLength(2);

  // Only `Date` is faked, one second ahead. This scroll is then more than 300 ms after the last
  // movement and counts as the user's.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 1000 });
  start.noticeScroll();
  await start.goThere();
  vi.useRealTimers();
  expect(positions).toHaveLength(2);
});
