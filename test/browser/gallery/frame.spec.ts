/*
 * Makes one test for the menu and one for the sheet, each checking that its words appear and go
 * away again.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

for (const [part, words] of [
  ['menú', 'Un menú'],
  ['hoja', 'Una hoja'],
]) {
  test(`"${words}" opens over the page and closes`, async ({ page, visitor }) => {
    await visitor.open(`Abrir ${part}`);
    await expect(page.getByText(words)).toBeVisible();
    await visitor.press(`Quitar ${part}`);
    await expect(page.getByText(words)).toBeHidden();
  });
}
