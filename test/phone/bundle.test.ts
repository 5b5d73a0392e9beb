/*
 * Searches the bundle's source for the definition's exact JSON text, so even a different order of
 * keys fails.
 */
import { expect, test } from 'vitest';
import { buildOrders } from '../../src/app/definition';
import { getBundle } from './bundle';

test('a release holds the present definition as the engine reads it, so that no start has to assemble it', async () => {
  const { source } = await getBundle();
  expect(source.includes(JSON.stringify(buildOrders))).toBe(true);
});
