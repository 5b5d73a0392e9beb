/*
 * Fills the lists of the "Listas" page and of several long-list pages, then scrolls them by wheel
 * or finger. The loops run the same tests on two pages each, and `row` and `scrollTo` find rows by
 * their number.
 */
import { expect, type Page } from '@playwright/test';
import { drag } from '../finger';
import { test } from './visitor';

test.use({ hasTouch: true });

test('a list shows its rows', async ({ page, visitor }) => {
  await visitor.open('Listas');
  await visitor.press('Llenar rows');
  await expect(page.getByTestId('rows')).toHaveText('AnaBetoCarla');
});

test('a list with sections has a tab for each', async ({ page, visitor }) => {
  await visitor.open('Listas');
  await visitor.press('Llenar sections');
  await expect(page.getByRole('tab')).toHaveText(['León', 'Mérida']);
  await page.getByRole('tab', { name: 'Mérida' }).click();
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Mérida');
});

/**
 * Rows count from 1, their test ids from 0: row 2 is `:list/1`. The `$` keeps that from matching
 * `:list/10` as well.
 */
const row = (page: Page, number: number) => page.getByTestId(new RegExp(`:list/${number - 1}$`));

async function scrollTo(page: Page, number: number) {
  await page.mouse.move(195, 300);
  // One turn of the wheel may stop at the last row drawn so far, so it is repeated until the
  // wanted row is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(row(page, number)).toBeInViewport({ timeout: 200 });
  }).toPass({ timeout: 30_000, intervals: [0] });
}

for (const name of ['Lista larga', 'Lista en cuerpo']) {
  test(`${name}: rows that arrive while the end is in view are drawn`, async ({ page, visitor }) => {
    await visitor.open(name);
    await visitor.press('11 filas');
    await scrollTo(page, 11);
    await visitor.press('14 filas');
    await expect(row(page, 14)).toHaveText('Fila 14');
    // Row 11 still in view means that the new rows did not make the list jump.
    await expect(row(page, 11)).toBeInViewport();
  });

  test(`${name}: a finger pulls it to refresh, and drags it`, async ({ page, visitor }) => {
    await visitor.open(name);
    await visitor.press('14 filas');
    await expect(row(page, 1)).toBeVisible();
    const expectRuns = (owner: string, event: string, count: number) =>
      expect(visitor.log(`${name}:${owner} ${event}`)).toHaveText(`[${event}]`.repeat(count));

    // From the top of the list, 250 px downwards pulls to refresh. The next drag goes 350 px
    // upwards and scrolls.
    await drag(page, { x: 195, y: 150 }, { x: 195, y: 400 });
    await expectRuns('list', 'onRefresh', 1);
    await drag(page, { x: 195, y: 500 }, { x: 195, y: 150 });
    await expect(visitor.log(`${name}:list onScroll`)).toContainText('[onScroll]');
    for (const event of ['onScrollBeginDrag', 'onScrollEndDrag']) {
      // Both drags count, the pull included, hence two of each event.
      await expectRuns('list', event, 2);
      await expectRuns('body', event, name === 'Lista en cuerpo' ? 2 : 0);
    }
    // Checked again, since the upward drag must not refresh.
    await expectRuns('list', 'onRefresh', 1);
  });
}

for (const name of ['Filas altas', 'Altas en cuerpo']) {
  test(`${name}: rows that are higher than the window all come`, async ({ page, visitor }) => {
    // A browser that never has time to spare.
    await page.addInitScript(() => Object.assign(globalThis, { requestIdleCallback: () => 1 }));
    await visitor.open(name);
    await visitor.press('11 filas');
    await scrollTo(page, 11);
  });
}
