import type { Database } from 'firebase/database';

interface Internals {
  _repo: { interceptServerDataCallback_: (path: string, data: unknown) => unknown };
}

/**
 * The client throws on an answer with the key "hasOwnProperty" in it, and then reports a whole list as
 * empty. Only this hook, which is no public one, comes before that; `oddRecords.test.ts` fails without it.
 */
export function withReadableAnswers(client: Database): Database {
  (client as unknown as Internals)._repo.interceptServerDataCallback_ = (_path, data) => dropThatKey(data);
  return client;
}

function dropThatKey(data: unknown): unknown {
  if (typeof data === 'object' && data !== null) {
    Reflect.deleteProperty(data, 'hasOwnProperty');
    Object.values(data).forEach(dropThatKey);
  }
  return data;
}
