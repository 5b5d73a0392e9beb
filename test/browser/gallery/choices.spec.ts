/*
 * Drives the picker, search window, radio group, checkbox, switch and slider of the "Opciones"
 * page as a user would. Each test then compares the exact log, so an event too many fails as
 * surely as a missing one.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('steps read of a picker what the user sees', async ({ page, visitor }) => {
  await visitor.open('Opciones');
  await page.getByLabel('Región').selectOption('Norte');
  // Each pass reads first and changes afterwards: norte is read, the first change leaves null, the
  // second brings sur, which the last read sees. Neither change may log an onChange, as only the
  // user's own choice does.
  for (const change of ['Otras regiones', 'Sur, y su lista']) {
    await visitor.press('Leer picker');
    await visitor.press(change);
  }
  await visitor.press('Leer picker');
  await expect(visitor.log('picker')).toHaveText(
    '[onChange norte][read norte Norte][read null null][read sur Sur]',
  );
});

test('a picker with a search window finds an entry without its accents', async ({ page, visitor }) => {
  await visitor.open('Opciones');
  await page.getByLabel('Ciudad').click();
  await page.getByLabel('Buscar').fill('meri');
  // The array demands exactly one entry, so the other cities must be filtered out.
  await expect(page.getByRole('menuitem')).toHaveText(['Mérida']);
  await page.getByRole('menuitem').click();
  await expect(page.getByLabel('Ciudad')).toContainText('Mérida');
  await expect(visitor.log('search')).toHaveText('[onChange mérida]');
});

test('a radio group reports a choice once, and a screen reader hears it', async ({ page, visitor }) => {
  await visitor.open('Opciones');
  // Two clicks on the same choice, of which the second must add nothing to the log.
  await page.getByRole('radio', { name: 'Grande' }).click({ clickCount: 2, delay: 100 });
  await visitor.press('Leer radio');
  await expect(visitor.log('radio')).toHaveText('[onChange grande][read grande]');
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName('Grande');
});

test('checkbox, switch and slider report their new values', async ({ page, visitor }) => {
  await visitor.open('Opciones');
  await page.getByRole('checkbox', { name: 'Acepto' }).check();
  await page.getByRole('switch', { name: 'Avisarme' }).check();
  await page.getByRole('slider', { name: 'Minutos' }).press('ArrowRight');
  await expect(visitor.log('checkbox')).toHaveText('[onChange true]');
  await expect(visitor.log('switch')).toHaveText('[onChange true]');
  await expect(visitor.log('slider')).toHaveText('[onChange 30]');
});
