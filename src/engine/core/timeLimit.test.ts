/*
 * Tries a ten-millisecond limit from both sides: a promise that never settles is rejected with the
 * message, and one that is already resolved gives its answer.
 */
import { expect, test } from 'vitest';
import { withTimeLimit } from './timeLimit';

test('a request that is never answered fails in the end', async () => {
  await expect(withTimeLimit(10, new Promise(() => {}), 'Too late')).rejects.toThrow('Too late');
  expect(await withTimeLimit(10, Promise.resolve('answer'), 'Too late')).toBe('answer');
});
