import type { FirebaseServices, KeyValueStore } from '../../../platform/contracts';
import { cloudFunctions } from '../../core/backend/cloudFunctions';
import type { UnknownRecord } from '../../core/model';
import { valueIsRecord } from '../../core/values';

/**
 * The tokens with which a session can be opened again, in the device's secure
 * store: one for each app, and one for the build that previews apps.
 */

export const appTokensKey = 'sessiontokens:apps';
export const mainTokenKey = 'sessiontokens:main';

type SecureStore = Pick<KeyValueStore, 'get' | 'set'>;
type Cloud = Pick<FirebaseServices, 'auth' | 'functions'>;

const readAppTokens = async (store: SecureStore): Promise<UnknownRecord> => {
  const tokens: unknown = JSON.parse((await store.get(appTokensKey)) ?? '{}');
  return valueIsRecord(tokens) ? tokens : {};
};

/** A token for the signed-in user, as it is stored; nothing when the service gives none, or they have left meanwhile. */
export async function requestSessionToken(firebase: Cloud): Promise<string | undefined> {
  const uid = firebase.auth().currentUser?.uid;
  const reply = await cloudFunctions.rendererRequestLogAuth(firebase.functions())();
  if (firebase.auth().currentUser?.uid !== uid) return undefined;
  const token = valueIsRecord(reply) ? reply.customToken : undefined;
  return typeof token === 'string' && token ? btoa(token) : undefined;
}

export const saveClientAppTokenInPreviewer =
  (store: SecureStore, firebase: Cloud) =>
  async ({ appId }: { appId: string }): Promise<void> => {
    const token = await requestSessionToken(firebase);
    if (!token) return;
    await store.set(appTokensKey, JSON.stringify({ ...(await readAppTokens(store)), [appId]: token }));
  };

export const removeAppToken =
  (store: SecureStore) =>
  async (appId: string): Promise<void> => {
    const { [appId]: _removed, ...others } = await readAppTokens(store);
    await store.set(appTokensKey, JSON.stringify(others));
  };

export const getAppToken =
  (store: SecureStore) =>
  async (appId: string): Promise<string | undefined> => {
    const token = (await readAppTokens(store))[appId];
    return typeof token === 'string' ? atob(token) : undefined;
  };
