import { expect } from '@playwright/test';
import { test } from './visitor';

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
