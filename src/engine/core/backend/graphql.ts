import type { AuthService } from '../../../platform/contracts';
import { settings } from '../../../settings';
import type { UnknownRecord } from '../model';
import { valueIsArray, valueIsRecord } from '../values';
import { sendRequest } from './httpRequest';

export interface GraphqlClient {
  /** Resolves to the whole answer, its `data` by field. A refusal rejects with the service's own message. */
  mutate(document: string, variables: UnknownRecord): Promise<{ data?: UnknownRecord | null }>;
}

/** Speaks to the platform's own accounts, as the user who is signed in when a request starts. */
export const buildGraphqlClient = (auth: () => AuthService, url = settings.graphqlUrl): GraphqlClient => ({
  async mutate(document, variables) {
    const token = await auth().currentUser?.getIdToken();
    const { status, data: answer } = await sendRequest(url, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        'custom-origin': 'QuorvexPreviewer',
        ...(token && { authorization: `Bearer ${token}` }),
      },
      body: JSON.stringify({ query: document, variables }),
    });
    const [failure] = valueIsRecord(answer) && valueIsArray(answer.errors) ? answer.errors : [];
    if (failure) throw new Error((failure as Error).message);
    if (status > 299 || !valueIsRecord(answer)) {
      throw new Error(`The service answered with status ${status}`);
    }
    return answer;
  },
});
