/*
 * Checks the request helper against a real local HTTP server, which answers one path in plain text
 * and leaves other requests hanging.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { noAnswer } from '../../../platform/timeLimits';
import { sendRequest } from './httpRequest';

/** Takes every request and answers only those for "/text". */
const server = createServer(({ url }, response) => {
  if (url === '/text') response.writeHead(503).end('Closed');
});
// Port 0 lets the system pick a free one, so the address is known only once the server listens.
beforeAll(() => new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve)));
afterAll(() => server.close());
const address = () => `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

test('a refusal is an answer too, also without JSON', async () => {
  expect(await sendRequest(`${address()}/text`)).toEqual({ status: 503, data: 'Closed' });
});

test('a server that never answers does not keep a page waiting', async () => {
  // Only the timeout functions are faked; the sockets need the rest of the real clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const closed = new Promise((resolve) =>
    server.once('request', ({ socket }) => socket.once('close', resolve)),
  );
  // The expectation is attached before the clock moves, so the rejection never goes unhandled.
  const answer = expect(sendRequest(address())).rejects.toThrow(noAnswer);
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  await answer;
  // Settles only if the client drops the connection.
  await closed;
});
