import { vi } from 'vitest';

/**
 * Waits until the check no longer throws; use `expect` inside. Long enough for a
 * busy machine, yet too short for what only a time limit of the app would bring about.
 */
export const until = <T>(check: () => T | Promise<T>) => vi.waitFor(check, { timeout: 14_000, interval: 20 });
