/*
 * Checks that overlapping calls share one request, and that its end, good or bad, makes room for
 * the next.
 */
import { expect, test, vi } from 'vitest';
import { shareRequest } from './sharedRequest';

test('callers share a running request, and the next one asks anew', async () => {
  const request = vi.fn(async (name: string) => name);
  const ask = shareRequest(request);
  // "second" never reaches the request, since "first" is still running.
  expect(await Promise.all([ask('first'), ask('second')])).toEqual(['first', 'first']);
  expect(await ask('third')).toBe('third');
  request.mockRejectedValueOnce(new Error('No position'));
  await expect(ask('fourth')).rejects.toThrow('No position');
  // Had the failure stayed, this call would get "No position" again.
  expect(await ask('fifth')).toBe('fifth');
});
