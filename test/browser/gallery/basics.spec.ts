/*
 * Opens the "Básicos" page, works its controls by mouse and by named buttons, and checks either
 * what a control shows or the events that `visitor.log` gives for it. Logs add up within a test,
 * so later expectations include the events of earlier steps.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('texts, buttons, icons, images and boxes run their events', async ({ page, visitor }) => {
  await visitor.open('Básicos');
  await expect(visitor.log('text')).toHaveText('[onLoad]');
  for (const id of ['text', 'button', 'fileInput', 'image', 'parallax']) {
    await page.getByTestId(id).click();
    // Contains, not equals, since the log of `text` already begins with [onLoad].
    await expect(visitor.log(id)).toContainText('[onPress]');
  }
  await visitor.press('Avisos');
  await expect(visitor.log('icon')).toHaveText('[onPress]');
  // The held click adds [onLongPress] alone. The one [onPress] in the log comes from the loop
  // above.
  await page.getByTestId('button').click({ delay: 900 });
  await expect(visitor.log('button')).toHaveText('[onPress][onLongPress]');
});

test('controls show what steps write into them', async ({ page, visitor }) => {
  await visitor.open('Básicos');
  for (const [button, id, words] of [
    ['Un registro', 'text', '{"a":1}'],
    ['Con número', 'icon', '12'],
    ['Dar texto', 'late', 'Ya llegó'],
  ]) {
    await visitor.press(button);
    await expect(page.getByTestId(id)).toContainText(words);
  }
});

test("a button speaks the device's language, and its icon stands beside its label", async ({
  page,
  visitor,
}) => {
  await visitor.open('Básicos');
  const button = page.getByRole('button', { name: 'Guardar' });
  const icon = (await button.locator('[aria-hidden]').boundingBox())!;
  const label = (await button.getByText('Guardar').boundingBox())!;
  // A label stretched over the button would fail here, even with the right gap.
  expect(label.width).toBeLessThan(80);
  expect(label.x - icon.x - icon.width).toBeCloseTo(10, 0);
});

test('a photo that fails to load gives way to the fallback', async ({ page, visitor }) => {
  await visitor.open('Básicos');
  const shown = page.getByTestId('image').locator('img').last();
  await visitor.press('Una foto');
  await expect(shown).toHaveAttribute('src', /ana\.png/);
  await visitor.press('Foto perdida');
  await expect(shown).toHaveAttribute('src', /assets/);
  // A good photo after the lost one shows that the fallback does not stick.
  await visitor.press('Una foto');
  await expect(shown).toHaveAttribute('src', /ana\.png/);
});
