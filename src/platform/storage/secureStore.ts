import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from '../contracts';

/** The key chain takes letters, digits, ".", "-" and "_" only: anything else becomes its code between "_". */
const keyOf = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (sign) => `_${sign.charCodeAt(0).toString(16)}_`);

export const secureStore = {
  get: (key) => SecureStore.getItemAsync(keyOf(key)),
  set: (key, value) => SecureStore.setItemAsync(keyOf(key), value),
  remove: (key) => SecureStore.deleteItemAsync(keyOf(key)),
} satisfies KeyValueStore;
