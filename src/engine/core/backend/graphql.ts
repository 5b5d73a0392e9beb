import type { AuthService } from '../../../platform/contracts';
import { settings } from '../../../settings';
import type { UnknownRecord } from '../model';
import type { PlatformAlert } from '../processor/processorTypes';
import { valueIsArray, valueIsRecord } from '../values';
import { sendRequest } from './httpRequest';

interface Answer {
  data?: UnknownRecord | null;
}

/** Resolves to the whole answer, its `data` by field. A refusal rejects with the service's own message. */
type Send = (
  document: string,
  variables?: UnknownRecord,
  headers?: Record<string, string>,
) => Promise<Answer>;

export interface GraphqlClient {
  /** The same user's same question is answered from memory, until a mutation may have changed the answer. */
  query: Send;
  mutate: Send;
}

/** Speaks to the platform's own accounts, as the user who is signed in when a request starts. */
export function buildGraphqlClient(auth: () => AuthService, url = settings.graphqlUrl): GraphqlClient {
  const results = new Map<string, Promise<Answer>>();

  const send: Send = async (document, variables, headers) => {
    const token = await auth()
      .currentUser?.getIdToken()
      .catch(() => undefined);
    const { status, data: answer } = await sendRequest(url, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        ...headers,
        'custom-origin': 'QuorvexPreviewer',
        ...(token && { authorization: `Bearer ${token}` }),
      },
      body: JSON.stringify({ query: document, variables }),
    });
    const [failure] = valueIsRecord(answer) && valueIsArray(answer.errors) ? answer.errors : [];
    if (failure) throw new Error((failure as Error).message);
    if (status > 299 || !valueIsRecord(answer)) throw new Error(`The service answered with status ${status}`);
    return answer;
  };

  return {
    query: (...request) => {
      const key = JSON.stringify([auth().currentUser?.uid, request]);
      const result = results.get(key) ?? send(...request);
      results.set(key, result);
      result.catch(() => results.delete(key));
      return result;
    },
    mutate: (...request) => send(...request).finally(() => results.clear()),
  };
}

export const onGraphqlError =
  (alert: PlatformAlert) =>
  ({ message }: { message: string }): void =>
    alert('Error', message);
