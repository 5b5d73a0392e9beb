/*
 * Checks how questions, loaders and messages lie over each other in the gallery, and which of them
 * gets the keys, the focus and the browser's back step. Each test starts on a freshly opened page,
 * so the log it compares holds its own answers only.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test.beforeEach(({ visitor }) => visitor.open('Diálogos'));

test('a question is answered in front of the camera, which stays', async ({ page, visitor }) => {
  await visitor.press('Sobre la cámara');
  await visitor.press('Accept');
  await expect(visitor.log('overlays')).toHaveText('[onAccept]');
  await expect(page.getByRole('button', { name: 'Tomar foto' })).toBeVisible();
});

test('a question takes no keys while the loader lies over it', async ({ page, visitor }) => {
  await visitor.press('Bajo la espera');
  await page.getByRole('progressbar').waitFor();
  for (const key of ['Tab', 'Enter', 'Tab', 'Enter']) await page.keyboard.press(key);
  // Retries until "Cancel" has the focus. The log is read after that, so an answer from either
  // Enter above would show in it.
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeFocused();
  await expect(visitor.log('overlays')).toHaveText('');
  await page.keyboard.press('Enter');
  await expect(visitor.log('overlays')).toHaveText('[onCancel]');
});

test('a dialog that replaces another starts empty', async ({ page, visitor }) => {
  await visitor.press('Dos textos');
  await page.getByRole('textbox', { name: 'Primero' }).fill('secreto');
  await expect(page.getByRole('textbox', { name: 'Segundo' })).toBeFocused();
  await visitor.press('Aceptar');
  await expect(visitor.log('overlays')).toHaveText('[onEmpty]');
});

test('a message with a picture fills the screen until it is confirmed', async ({ page, visitor }) => {
  await visitor.press('Aviso con imagen');
  // The box also has `x` and `y`, which `toMatchObject` ignores: only width and height are
  // compared with the viewport.
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(page.viewportSize()!);
  await visitor.press('Aceptar');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test("the browser's back button closes what is on top, and never leaves the app", async ({
  page,
  visitor,
}) => {
  // Going back fires `popstate` too, so one without a state is passed over. Resolving on it would
  // let the next check run between the app's two steps.
  const back = async () => {
    await page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          // The app has stepped forward again.
          addEventListener('popstate', ({ state }) => state && resolve());
          history.back();
        }),
    );
  };
  await page.getByLabel('Un campo').fill('escrito');
  await visitor.press('Pregunta');
  await back();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByLabel('Un campo')).toHaveValue('escrito');
  // With the question gone, this step closes the page. The third finds only the list of pages,
  // whose button must still be there to press.
  await back();
  await expect(page.getByLabel('Un campo')).toBeHidden();
  await back();
  await visitor.press('Diálogos');
});
