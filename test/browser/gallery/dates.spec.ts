/*
 * Covers typed dates and times on the "Fechas" page, then the month and the agenda on
 * "Calendarios". Tests that depend on the present day fix the browser's clock before they open the
 * page, because a control may read the time as soon as it is drawn.
 */
import { expect } from '@playwright/test';
import { drag } from '../finger';
import { test } from './visitor';

test('of a year that is being typed, only the whole is reported', async ({ page, visitor }) => {
  await visitor.open('Fechas');
  await page.getByTestId('date').focus();
  // Two tabs lead past day and month to the year, which then gets four separate keys. After the
  // first one the field already holds the year 0002, a complete date that must not be reported.
  for (const key of ['Tab', 'Tab', ...'2031']) await page.keyboard.press(key);
  await expect(visitor.log('date')).toHaveText('[onDateChange 15-03-2031]');
});

test('a time before the earliest is not taken', async ({ page, visitor }) => {
  await visitor.open('Fechas');
  const time = page.getByTestId('time');
  await time.fill('00:30');
  await visitor.press('Leer time');
  // 00:30 is refused and the field returns to 09:30, without an onDateChange in the log. 01:00 is
  // then taken.
  await expect(time).toHaveValue('09:30');
  await time.fill('01:00');
  await expect(visitor.log('time')).toHaveText('[read 09:30][onDateChange 01:00]');
});

test('a date field without a value holds the present moment', async ({ page, visitor }) => {
  // Months count from 0 here, so 2 is March.
  await page.clock.setFixedTime(new Date(2027, 2, 9, 16, 45));
  await visitor.open('Fechas');
  await visitor.press('Leer datetime');
  await expect(visitor.log('datetime')).toHaveText('[read 09-03-2027 16:45]');
});

test('a calendar reports a day within its limits', async ({ page, visitor }) => {
  await visitor.open('Calendarios');
  // `force` skips the wait for an enabled element. The click on the 4th is really sent, and the
  // log must show only the 18th.
  await page.getByTestId('month.day_2027-03-04').click({ force: true });
  await page.getByTestId('month.day_2027-03-18').click();
  await expect(visitor.log('month')).toHaveText('[onChange 2027-03-18]');
});

test('the agenda draws its week', async ({ page, visitor }) => {
  await visitor.open('Calendarios');
  const agenda = page.getByTestId('agenda');
  await expect(agenda).toHaveCSS('height', '300px');
  await expect(agenda.getByText('Mié').last()).toBeInViewport();
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test("the agenda's knob pulls its months open", async ({ page, visitor }) => {
    await page.clock.setFixedTime(new Date(2027, 2, 9));
    await visitor.open('Calendarios');
    const agenda = page.getByTestId('agenda');
    // The box is measured in window coordinates, as are the touch points, so scrolling has to come
    // before both.
    await agenda.scrollIntoViewIfNeeded();
    const month = agenda.getByText('Marzo 2027');
    await expect(agenda.getByText('Mié').last()).toBeInViewport();
    await expect(month).not.toBeInViewport();
    const { x, y, width } = (await agenda.boundingBox())!;
    // The finger goes down 92 px below the agenda's top edge, in the middle of its width, and
    // pulls 108 px downwards.
    await drag(page, { x: x + width / 2, y: y + 92 }, { x: x + width / 2, y: y + 200 });
    await expect(month).toBeInViewport();
  });
});
