import { afterEach, expect, test, vi } from 'vitest';
import type { AuthService, AuthUser } from '../../../platform/contracts';
import { buildGraphqlClient } from './graphql';

afterEach(() => vi.unstubAllGlobals());

const signedIn = { getIdToken: async () => 'token' } as AuthUser;

test.each([
  { who: 'a signed-in user', currentUser: signedIn, authorization: 'Bearer token' },
  { who: 'nobody', currentUser: null, authorization: null },
])('requests speak for $who', async ({ currentUser, authorization }) => {
  const fetch = vi.fn(async (_url: string, _request: RequestInit) => Response.json({ data: { done: true } }));
  vi.stubGlobal('fetch', fetch);
  const client = buildGraphqlClient(() => ({ currentUser }) as AuthService, 'http://127.0.0.1/graphql');
  expect(await client.mutate('mutation', { locale: 'es' })).toEqual({ data: { done: true } });
  const headers = new Headers(fetch.mock.calls[0][1].headers);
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
