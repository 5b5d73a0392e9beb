/*
 * Puts the controls of the "Fallos" page into states they cannot use or draw, and checks that the
 * rest of the page survives and that mending brings them back.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('no control minds a value that it cannot use', async ({ page, visitor }) => {
  const logged: string[] = [];
  // Listening starts before the page opens, so errors of the first drawing count too.
  page.on('console', (message) => message.type() === 'error' && logged.push(message.text()));
  await visitor.open('Fallos');
  await visitor.press('Estropear');
  // The locator must match a single element, so just one radio may be left at this point.
  await expect(page.getByRole('radio')).toHaveAccessibleName('No');
  await visitor.press('Arreglar');
  await expect(page.getByRole('radio', { name: 'Sí' })).toHaveCount(3);
  expect(logged).toEqual([]);
});

test('a control that cannot be drawn is logged, and comes back once it is mended', async ({
  page,
  visitor,
}) => {
  await visitor.open('Fallos');
  // The wait begins before the press, or a message logged at once would be missed.
  const logged = page.waitForEvent('console', (message) => message.text().includes('beyond drawing'));
  await visitor.press('Romper');
  await logged;
  await visitor.press('Romper');
  await expect(page.getByText('Frágil')).toBeHidden();
  await expect(page.getByText('Botón')).toBeVisible();
  await visitor.press('Arreglar');
  await expect(page.getByText('Frágil')).toBeVisible();
});

test('a container whose controls are a record, null or [null] is drawn without children', async ({
  page,
  visitor,
}) => {
  await visitor.open('Fallos');
  for (const position of [0, 1, 2]) {
    // Visible means that the box has a size, even without children.
    await expect(page.getByTestId(`childless ${position}`)).toBeVisible();
    await expect(page.getByTestId(`childless ${position}`)).toBeEmpty();
  }
});
