/*
 * Acts on a running backend as one user: signs in with an e-mail address, then hands back
 * functions that read, change and push under that user's token. They share one `call`, so an
 * answer that is no success becomes an exception in all of them alike.
 */
import { dataRoot, settings } from '../../src/settings';
import { password } from '../demo';

export type Row = Record<string, unknown>;

interface Push {
  /** Without one, every professional gets it. */
  to?: string;
  /** What this app runs when the message is tapped. */
  process: string;
  inputs?: Row;
  title: string;
  body: string;
}

/** A user of one of the other apps, signed in: the rules and the callables judge all that he does. */
export async function signIn(backend: string, email: string) {
  const { projectId, appId } = settings;
  let token = '';

  // Reads `token` anew at each request: the sign-in itself goes out while it is empty, and its
  // answer fills it for the requests that follow.
  const call = async (path: string, method = 'GET', body?: object) => {
    const response = await fetch(`${backend}/${encodeURI(path)}`, {
      method,
      headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${email}, ${method} ${path}: ${await response.text()}`);
    return response.json();
  };

  const signInAddress = 'identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
  token = (await call(signInAddress, 'POST', { email, password })).idToken;

  const read = (path: string): Promise<Row | null> => call(`${dataRoot}/${path}.json`);
  // A collection that holds nothing is read as null and becomes an empty list.
  const rowsIn = (records: Row | null) => Object.entries(records ?? {}) as [key: string, row: Row][];

  return {
    read,
    rows: async (collection: string) => rowsIn(await read(collection)),
    professionals: async () => rowsIn(await call(`projects/${projectId}/apps/${appId}/members.json`)),
    update: (updates: Row) => call(`${dataRoot}.json`, 'PATCH', updates),
    // What `to`, `process` and `inputs` leave over, the title and the body, is passed on under its
    // own names.
    push: ({ to, process, inputs = {}, ...texts }: Push) =>
      call(`${projectId}/us-central1/generateCloudMessage`, 'POST', {
        data: {
          projectId,
          appId,
          ...(to ? { targetUserUid: to } : { sendToAll: true }),
          ...texts,
          appProcessId: process,
          appProcessParams: inputs,
          displayNotification: true,
        },
      }),
  };
}

export type Session = Awaited<ReturnType<typeof signIn>>;
