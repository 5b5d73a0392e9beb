/*
 * Checks that getWebAddress returns absolute http and https addresses as URL normalizes them, so a
 * space becomes %20, and gives undefined for other schemes, relative names and missing values.
 */
import { expect, test } from 'vitest';
import { getWebAddress } from './webAddress';

test.each([
  ['https://example.com/receipt.png', 'https://example.com/receipt.png'],
  ['http://127.0.0.1:9000/a b', 'http://127.0.0.1:9000/a%20b'],
  ['javascript:alert(1)', undefined],
  [' JavaScript:alert(1)', undefined],
  ['file:///etc/hosts', undefined],
  ['data:text/html,<script>1</script>', undefined],
  ['receipt.png', undefined],
  ['', undefined],
  [undefined, undefined],
])('%s opens as %s', (address, opened) => {
  expect(getWebAddress(address)).toBe(opened);
});
