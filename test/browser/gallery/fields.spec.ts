/*
 * Types into the "Campos" page and checks the value a field keeps against the events it reports.
 * The address tests need answers from a live place search, except where a request is aborted or
 * the key is left out.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('a field takes the focus on request, and so many letters as it may', async ({ page, visitor }) => {
  await visitor.open('Campos');
  await visitor.press('Enfocar');
  await expect(page.getByLabel('Nombre')).toBeFocused();
  // Six letters are typed and three are kept: the log ends its changes at Ana, and the refused
  // letters report nothing.
  await page.keyboard.type('Anabel', { delay: 30 });
  await page.keyboard.press('Enter');
  await visitor.press('Leer name');
  await expect(visitor.log('name')).toHaveText(
    '[onChange A][onChange An][onChange Ana][onSubmitEditing][read Ana]',
  );
});

test('a mask shapes the text and tells when it is full', async ({ page, visitor }) => {
  await visitor.open('Campos');
  // The x is dropped, 1234 becomes 12-34, and the 5 finds no room. The match is reported once, not
  // again for the 5.
  await page.getByLabel('Código').pressSequentially('12x345');
  await expect(page.getByLabel('Código')).toHaveValue('12-34');
  await expect(visitor.log('code')).toHaveText('[onMaskMatched 12-34]');
});

test('a place without details is not chosen, and can be chosen again', async ({ page, visitor }) => {
  await visitor.open('Campos');
  // Only requests for a single place fail, so proposals can still be listed.
  await page.route('**/v1/places/*', (route) => route.abort());
  await page.getByLabel('Dirección').fill('Ciudad de México');
  const proposal = page.getByTestId('place').getByRole('button').first();
  await proposal.click();
  await expect(page.getByText('No pudimos ubicar esa dirección')).toBeVisible();
  await expect(visitor.log('place')).toBeEmpty();

  await page.unrouteAll();
  // Read before the click, because the locator is looked up anew each time and the proposal may be
  // gone afterwards.
  const description = await proposal.innerText();
  await proposal.click();
  // The decimals come from the service, so only the whole degrees are fixed.
  await expect(visitor.log('place')).toHaveText(/^\[onChange 19\.\d+\]$/);
  await expect(page.getByLabel('Dirección')).toHaveValue(description);
});

test('without a key, a notice stands in the place of the search', async ({ page, visitor }) => {
  await visitor.open('Campos', { googleApis: {} });
  await expect(page.getByTestId('place').getByRole('alert')).toContainText('falta la clave');
  await expect(page.getByLabel('Dirección')).toBeHidden();
});
