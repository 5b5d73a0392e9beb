/*
 * Runs the GraphQL client against a stubbed global fetch. The tests cover the headers that a
 * request carries, how a failed answer becomes a rejection, and when a query is sent anew instead
 * of being answered from memory. Each test builds its own client, so no remembered answer passes
 * from one to the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { AuthService, AuthUser } from '../../../platform/contracts';
import { buildGraphqlClient } from './graphql';

afterEach(() => vi.unstubAllGlobals());

const signedIn = { getIdToken: async () => 'token' } as AuthUser;

test.each([
  { who: 'a signed-in user', currentUser: signedIn, authorization: 'Bearer token' },
  {
    who: 'nobody where no token is to be had',
    currentUser: { ...signedIn, getIdToken: () => Promise.reject() },
    authorization: null,
  },
  { who: 'nobody', currentUser: null, authorization: null },
])('requests speak for $who', async ({ currentUser, authorization }) => {
  const fetch = vi.fn(async (_url: string, _request: RequestInit) => Response.json({ data: { done: true } }));
  vi.stubGlobal('fetch', fetch);
  const client = buildGraphqlClient(() => ({ currentUser }) as AuthService, 'http://127.0.0.1/graphql');
  expect(await client.mutate('mutation', { locale: 'es' })).toEqual({ data: { done: true } });
  const headers = new Headers(fetch.mock.calls[0][1].headers);
  // An absent header reads as null, so the null rows prove that no authorization was sent, not
  // that an empty one was.
  expect([headers.get('authorization'), headers.get('custom-origin')]).toEqual([
    authorization,
    'QuorvexPreviewer',
  ]);
});

test.each([
  { answer: Response.json({ data: null, errors: [{ message: 'Taken' }] }), message: 'Taken' },
  { answer: new Response('<html>', { status: 502 }), message: 'status 502' },
])('a refusal rejects with "$message"', async ({ answer, message }) => {
  vi.stubGlobal('fetch', async () => answer);
  const client = buildGraphqlClient(() => ({ currentUser: null }) as AuthService, 'http://127.0.0.1/graphql');
  await expect(client.mutate('mutation', {})).rejects.toThrow(message);
});

test('a question is answered from memory, but not after a failure, a mutation or a change of user', async () => {
  let requests = 0;
  // The counter travels in the answer, so the number a query gives tells which request produced
  // it. The first one fails with 502.
  vi.stubGlobal('fetch', async () =>
    Response.json({ data: { request: ++requests } }, { status: requests === 1 ? 502 : 200 }),
  );
  const auth = { currentUser: { ...signedIn, uid: 'ana' } };
  const client = buildGraphqlClient(() => auth as AuthService, 'http://127.0.0.1/graphql');
  const ask = async (id = 1) => (await client.query('query', { id })).data?.request;

  await expect(ask()).rejects.toThrow();
  // Request 1 failed and was not kept, so asking again gives 2, the repeat stays at 2 and the
  // other id gives 3.
  expect([await ask(), await ask(), await ask(2)]).toEqual([2, 2, 3]);
  // This is request 4 and it empties the memory, so the next query is number 5.
  await client.mutate('mutation');
  expect(await ask()).toBe(5);
  // The uid is part of the key under which answers are kept, so the same question from another
  // user is request 6.
  auth.currentUser = { ...signedIn, uid: 'eva' };
  expect(await ask()).toBe(6);
});
