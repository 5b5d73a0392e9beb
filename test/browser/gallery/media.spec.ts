/*
 * Opens the gallery's pages for embedded media and the camera, presses their buttons and reads
 * what the exhibits logged. `toHaveText` compares the whole log, so an extra event fails a test
 * just as a missing one does.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('web pages show in their frames, and banner and meeting run their load', async ({ page, visitor }) => {
  await visitor.open('Medios');
  await visitor.press('Dar dirección');
  for (const id of ['webView', 'videoView']) {
    await expect(page.getByTestId(`${id}:exhibit`).frameLocator('iframe').getByRole('button')).toBeVisible();
  }
  for (const id of ['bannerAd', 'jitsiMeet']) await expect(visitor.log(id)).toHaveText('[onLoad]');
});

test('the camera takes a photo each time it is asked', async ({ page, visitor }) => {
  await visitor.open('Cámara');
  await visitor.press('Foto');
  await expect(page.getByTestId('photo').locator('img')).toHaveAttribute('src', /^(data|blob):/);
  await visitor.press('Foto');
  await expect(visitor.log('camera')).toHaveText('[onTakePicture][onTakePicture]');
});

test('a stop with nothing to stop does not spoil the next recording', async ({ page, visitor }) => {
  await visitor.open('Cámara');
  await visitor.press('Parar');
  await visitor.press('Grabar');
  // Lets more than 1.5 seconds of video pass before the stop; without a video element the time
  // counts as 0 and the wait goes on.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 1.5);
  await visitor.press('Parar');
  await expect(page.getByTestId('video:exhibit').locator('video')).toHaveJSProperty('readyState', 4);
  await visitor.press('Leer camera');
  // Two presses of "Parar" leave one `[onStopRecord]`: the first, with nothing recording, logs
  // nothing.
  await expect(visitor.log('camera')).toHaveText('[onStopRecord][read undefined false false]');
});
