/*
 * Checks where the map on the "Mapas" page stands by reading its tiles, not its state. `middleOf`
 * turns the tile under a fixed window point into zoom level and latitude, and `expectMiddle`
 * repeats that until a flight has ended. Tests wait for it before they drag, so that the mouse
 * moves a map at rest.
 */
import { expect, type Page } from '@playwright/test';
import { test } from './visitor';

/** The place in the middle of the map, as far as the tile there tells it. */
const middleOf = (page: Page) =>
  page.evaluate(() => {
    const tiles = [...document.querySelectorAll<HTMLImageElement>('.leaflet-tile')];
    const tile = tiles.findLast((one) => {
      const { left, top, right, bottom, width } = one.getBoundingClientRect();
      // Of a map that still flies, the tiles are scaled.
      return Math.round(width) === 256 && left <= 195 && right > 195 && top <= 230 && bottom > 230;
    });
    // The tile's address ends in level, column and row, and the column is skipped. Without a
    // fitting tile the values are undefined, which matches no expectation, so polling goes on.
    const [level, , row] =
      tile?.src
        .match(/(\d+)\/(\d+)\/(\d+)\.png/)
        ?.slice(1)
        .map(Number) ?? [];
    // `y` is the share of the world's height, from 0 in the north to 1 in the south. At level 1,
    // row 0 with its top at 102 gives (0 + 128 / 256) / 2 = 0.25, a latitude of about 66.5; 0.5 is
    // the equator.
    const y = (row + (230 - (tile?.getBoundingClientRect().top ?? 0)) / 256) / 2 ** level;
    return { level, latitude: (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI };
  });

/**
 * Three digits allow a difference below 0.0005 degrees, well under the 0.004 of a drag.
 */
const expectMiddle = (page: Page, latitude: number, level = 15) =>
  expect.poll(() => middleOf(page)).toEqual({ level, latitude: expect.closeTo(latitude, 3) });

/** Drags the map 100 px down, which is 0.004 degrees to the north. */
async function drag(page: Page) {
  await page.mouse.move(100, 200);
  await page.mouse.down();
  await page.mouse.move(100, 300, { steps: 5 });
  await page.mouse.up();
}

test("only the user's moves are reported, not the map's own flights", async ({ page, visitor }) => {
  await visitor.open('Mapas');
  await visitor.press('Al norte');
  await expectMiddle(page, 20.4);
  await drag(page);
  // The pattern spans the whole log, so an entry for the flight to 20.4 would fail it.
  await expect(visitor.log('map')).toHaveText(/^\[onRegionChangeComplete 20\.40[34]\d* [\d.]+\]$/);
});

test('after a drag, zoom changes only the span, and the former region leads back', async ({
  page,
  visitor,
}) => {
  await visitor.open('Mapas');
  await visitor.press('Al norte');
  await expectMiddle(page, 20.4);
  await drag(page);
  await visitor.press('Más cerca');
  // Zooming keeps the dragged latitude, 20.4 + 0.004, instead of returning to the region last
  // written.
  await expectMiddle(page, 20.404, 17);
  await visitor.press('Al norte');
  // The same region as before must move the map again, while the level stays at 17.
  await expectMiddle(page, 20.4, 17);
});

test('a map goes to its only marker, and from there to a written region', async ({ page, visitor }) => {
  await visitor.open('Mapas');
  await visitor.press('Un marcador');
  await expectMiddle(page, 18.4);
  await visitor.press('Al norte');
  await expectMiddle(page, 20.4);
});

test("the user's position is a dot on the map", async ({ page, context, visitor }) => {
  // Permission and position are in place before the page can ask for them.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 19.401, longitude: -99.101 });
  await visitor.open('Mapas');
  await visitor.press('Mi posición');
  await expect(page.locator('.leaflet-overlay-pane path')).toBeInViewport();
});
