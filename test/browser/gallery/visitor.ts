import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { BuildOrders } from '../../../src/engine/core/model';

interface Visitor {
  /** Starts the gallery and opens the page of this name. */
  open(name: string, changes?: Partial<BuildOrders>): Promise<void>;
  press(label: string): Promise<void>;
  /** What the exhibit has logged so far. */
  log(id: string): Locator;
}

/** Without a port of its own, it is the gallery that `npm run gallery` serves. */
const address = process.env.GALLERY_PORT ? `http://127.0.0.1:${process.env.GALLERY_PORT}` : '/';

const visit = (page: Page): Visitor => ({
  async open(name, changes) {
    await page.addInitScript((galleryChanges) => Object.assign(globalThis, { galleryChanges }), changes);
    await page.goto(address);
    await this.press(name);
  },
  press: (name) => page.getByRole('button', { name, exact: true }).click(),
  log: (id) => page.getByTestId(`${id}:log`),
});

/** A test in the gallery. None may end in an error that the page itself didn't catch. */
export const test = base.extend<{ visitor: Visitor }>({
  visitor: async ({ page }, use) => {
    const uncaught: Error[] = [];
    page.on('pageerror', (error) => uncaught.push(error));
    await use(visit(page));
    expect(uncaught).toEqual([]);
  },
});
