import type { KeyValueStore } from '../contracts';
import { keyValueStore } from './keyValueStore';

/** Browsers have no key chain. Good enough for development, which is all that the browser is for. */
export const secureStore = keyValueStore satisfies KeyValueStore;
