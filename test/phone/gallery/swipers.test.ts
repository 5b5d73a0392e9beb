/*
 * Turns the pages of the gallery's swipers by finger or lets them turn by themselves, and checks
 * which page is in view. Positions count from 0 in the test ids but from 1 in the text, so
 * `swiper:2` goes with `Página 3 de 3`.
 */
import { expect, test } from 'vitest';
import { visit } from './visit';

test('a swipe turns one page, and at either end leads to the other end', async () => {
  const { phone, inside } = await visit('Carruseles');
  const list = inside('swiper', /ScrollView$/);
  // The list follows the finger as far as it has pages.
  const swipe = async (step: 1 | -1) => {
    const view = await phone.see(list);
    const { scrollOffset: contentOffset, frame } = view;
    phone.screen.send(view, 'scrollBeginDrag', { contentOffset });
    phone.screen.scrollTo(view, { x: contentOffset.x + step * frame.width });
    // The offset is read again here, as the list may have stopped short of where the finger went.
    await phone.send(list, 'scrollEndDrag', { contentOffset: view.scrollOffset });
    await phone.wait(1000);
  };

  // From page 0 the swipes lead to 2, 1, 2 and 0, so each direction crosses an end once and takes
  // one plain step.
  for (const [step, position] of [
    [-1, 2],
    [-1, 1],
    [1, 2],
    [1, 0],
  ] as const) {
    await swipe(step);
    await phone.see(`Página ${position + 1} de 3`);
    expect((await phone.see(`swiper:${position}`)).box.x).toBe((await phone.see('swiper')).box.x);
  }
});

test('a swiper that plays by itself goes on where it was when the app comes back', async () => {
  const { phone } = await visit('Carruseles');
  await phone.tap('Pasar solo');
  await phone.see('Página 2 de 3');
  for (const state of ['background', 'active'] as const) {
    phone.app.setState(state);
    await phone.wait(50);
  }
  // The return itself must not turn the page; that page 3 follows shows that the swiper plays on.
  expect(phone.shows('Página 2 de 3')).toBe(true);
  await phone.see('Página 3 de 3');
});

test('a swiper without a height of its own is as high as its pages', async () => {
  const { phone } = await visit('Carruseles');
  expect((await phone.see('as high as its pages')).box.height).toBe(90);
});
