/*
 * Keeps texts in localStorage; `async` turns an error thrown there, as by a full store, into a
 * rejection.
 */
import type { KeyValueStore } from '../contracts';

export const keyValueStore = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
} satisfies KeyValueStore;
