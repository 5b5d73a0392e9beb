/*
 * Signs in twice with each provider, first dismissing the browser's dialog, then accepting its
 * default answer.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

for (const provider of ['Google', 'Facebook']) {
  test(`the local backend plays the sign-in with ${provider}`, async ({ visitor, page }) => {
    await visitor.open('Servicios');
    // Set before the press, which opens the dialog; `once` leaves the second dialog to the handler
    // below.
    page.once('dialog', (question) => question.dismiss());
    await visitor.press(provider);
    await expect(visitor.log('services')).toHaveText('[signInCancelled]');
    page.once('dialog', (question) => question.accept(question.defaultValue()));
    await visitor.press(provider);
    await expect(visitor.log('services')).toHaveText('[signInCancelled][successProcess]');
  });
}
