import type { KeyValueStore } from '../src/platform/contracts';

/** A device's storage. A test that wants to look into it brings the map. */
export const buildMemoryStore = (stored = new Map<string, string>()): KeyValueStore => ({
  get: async (key) => stored.get(key) ?? null,
  set: async (key, value) => void stored.set(key, value),
  remove: async (key) => void stored.delete(key),
});
