/*
 * Checks the text that is logged for unusual values, and then the log itself against a small store
 * in memory. That store offers just the calls the logger makes, and the tests compare what ends up
 * in it.
 */
import { expect, test } from 'vitest';
import type { DatabaseService } from '../../../platform/contracts';
import { getValueByPathFromUnknown, setObjectPropByPath } from '../values';
import { buildFunctionLogger, jsonStringifyRecursive } from './functionLogger';

/**
 * Stands twice in one record without any loop. The second place still becomes "[Recursive]",
 * because every object met before counts.
 */
const shared = [1];
const loop: Record<string, unknown> = { a: 1 };
loop.self = loop;
test.each([
  { value: undefined, text: 'undefined' },
  { value: null, text: 'null' },
  { value: { a: shared, b: shared }, text: '{"a":[1],"b":"[Recursive]"}' },
  { value: loop, text: '{"a":1,"self":"[Recursive]"}' },
  { value: () => 1, text: undefined },
])('the logged text $text', ({ value, text }) => {
  expect(jsonStringifyRecursive(value)).toBe(text);
});

test('the ten newest runs are kept, with what they reported', async () => {
  let stored: { entries?: unknown[] } = {};
  const at = (keys: string[]): unknown => ({
    child: (path: string) => at([...keys, ...path.split('/')]),
    // Hands out a copy, so that the store changes only through `set`.
    once: async () => ({ val: () => structuredClone(getValueByPathFromUnknown(stored, keys)) }),
    set: async (value: unknown) => {
      stored = setObjectPropByPath(stored, keys, value);
    },
  });
  const database = {
    ref: () => ({ child: () => ({ child: () => at(['entries']) }) }),
  } as unknown as DatabaseService;
  let count = 0;
  const log = () =>
    buildFunctionLogger({
      appId: 'app',
      functionId: 'step',
      database,
      // The count rises with each run, so the first gets "run0" and the timestamp 1.
      generateId: () => `run${count++}`,
      getTimestamp: () => count,
    });

  const first = await log();
  await first.updateCallback('onEnd', [1]);
  // Two reports at once must both survive. The function has no JSON text, so its args are stored
  // as null.
  await Promise.all([first.updateCallback('onEnd', () => 1), first.updateArgs({ email: 'a' })]);
  expect(stored.entries).toEqual([
    { id: 'run0', timestamp: 1, args: '{"email":"a"}', callbacks: { onEnd: { args: null, timestamp: 1 } } },
  ]);
  // Makes eleven runs in all, which pushes run0 out; its late report must then write nothing.
  for (let run = 1; run <= 10; run++) await log();
  await first.updateReturn('late');
  expect(stored.entries).toHaveLength(10);
  expect(JSON.stringify(stored)).not.toContain('run0');
});
