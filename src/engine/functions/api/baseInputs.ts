import type { KeyValueStore } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';

const storageKey = (appId: string): string => `customBaseInputs:${appId}`;

/** Inputs that all modules of an API share, such as its key. So the store has to be the secure one. */
export const getApiBaseInputs =
  (secureStore: KeyValueStore) =>
  async (appId: string): Promise<UnknownRecord> =>
    JSON.parse((await secureStore.get(storageKey(appId))) || '{}');

export const setApiBaseInputs =
  (secureStore: KeyValueStore) =>
  (appId: string, values: UnknownRecord = {}): Promise<void> =>
    secureStore.set(storageKey(appId), JSON.stringify(values));
