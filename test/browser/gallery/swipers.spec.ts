/*
 * Turns the pages of the gallery's swipers by finger, by button and by waiting, and checks which
 * page comes to rest. `swipe` draws the finger's path around x 195, and `expectPage` then retries
 * until the page and its dot agree, so no test has to time the animation.
 */
import { expect, type Page } from '@playwright/test';
import { drag } from '../finger';
import { test } from './visitor';

test.use({ hasTouch: true });

/** A finger that moves over the first swiper, by so many pixels. */
const swipe = (page: Page, right: number, down = 0) =>
  drag(page, { x: 195 - right / 2, y: 100 }, { x: 195 + right / 2, y: 100 + down });

/** The page stands still in the swiper, and its dot is marked. */
async function expectPage(page: Page, position: number) {
  // A ratio of 1 asks for the whole page, so one that is still sliding in doesn't count.
  await expect(page.getByTestId(`swiper:${position}`)).toBeInViewport({ ratio: 1 });
  const dots = page.getByTestId('swiper').getByLabel(`Página ${position + 1} de 3`);
  await expect(dots.locator('> div').nth(position)).toHaveCSS('background-color', 'rgb(52, 61, 70)');
}

test('a swipe at either end leads to the other end', async ({ page, visitor }) => {
  await visitor.open('Carruseles');
  await expectPage(page, 0);
  await swipe(page, 0, 120);
  // The finger goes from x 315 to x 75, which leads one page on. Landing on page 1 also shows that
  // the downward drag before it turned nothing.
  await swipe(page, -240);
  await expectPage(page, 1);
  await swipe(page, 240);
  await expectPage(page, 0);
  await swipe(page, 240);
  await expectPage(page, 2);
  await swipe(page, -240);
  await expectPage(page, 0);
});

test('steps and arrows turn the pages, and without a loop the arrows stop at the end', async ({
  page,
  visitor,
}) => {
  await visitor.open('Carruseles');
  // There is none, so the first one shows.
  await visitor.press('A la sexta');
  await expectPage(page, 0);
  await visitor.press('A la segunda');
  await expectPage(page, 1);
  await visitor.press('Siguiente');
  // From page 1 the first press reaches page 2, the last one. The second must stay there, where a
  // loop would lead to page 0.
  await visitor.press('Siguiente');
  await expectPage(page, 2);
  await visitor.press('Leer swiper');
  await expect(visitor.log('swiper')).toHaveText('[read 2]');
});

test('a swiper plays by itself', async ({ page, visitor }) => {
  await visitor.open('Carruseles');
  await visitor.press('Pasar solo');
  await expect(page.getByTestId('swiper:Tres')).toBeInViewport();
});

test('a swiper without a height of its own is as high as its pages', async ({ page, visitor }) => {
  await visitor.open('Carruseles');
  await expect(page.getByTestId('as high as its pages')).toHaveCSS('height', '90px');
});
