import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

/** A finger that moves from one point of the window to another. The test needs `hasTouch`. */
export async function drag(page: Page, from: Point, to: Point) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share }],
    });
  // No finger is back at once. Chromium now and then loses a touch that comes right after a flick.
  await page.waitForTimeout(300);
  await touch('touchStart', 0);
  for (let tenth = 1; tenth <= 10; tenth++) await touch('touchMove', tenth / 10);
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
