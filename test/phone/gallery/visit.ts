import { expect } from 'vitest';
import type { Query } from '../screen/find';
import type { View } from '../screen/view';
import { type PhoneOptions, startPhone } from '../start';

/** Android shows no map without a key, and with one the gallery would ask Google for places: only the map's tests use it. */
export const bundleWith = (settings: Record<string, string> = {}) => ({
  entry: 'test/gallery/index.ts',
  settings,
});

/** Starts the gallery on a phone and opens the page of this name. */
export async function visit(page: string, options: PhoneOptions = {}) {
  const started = await startPhone({ bundle: bundleWith(), ...options });
  const { phone } = started;
  await phone.tap(page);

  /** The first view of this native kind within a control. */
  const inside =
    (id: string, name: RegExp): Query =>
    (view: View) =>
      name.test(view.name) && view.lineage.some(({ props }) => props.testID === id);

  async function expectLog(id: string, entries: string | RegExp) {
    const logged = (await phone.see(inside(`${id}:log`, /Text/))).text;
    if (typeof entries === 'string') expect(logged).toBe(entries);
    else expect(logged).toMatch(entries);
  }
  return { ...started, inside, expectLog };
}
