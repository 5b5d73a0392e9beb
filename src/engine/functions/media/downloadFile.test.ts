/*
 * Checks which file name downloadFile works out and which errors it reports. A local server
 * answers the request for the content type, while the stubbed download just returns the name it
 * was given, so the successProcess value is that name. The server has to listen before the tables
 * are built, because its port is part of their addresses.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/steps';
import type { Files } from '../../../platform/contracts';
import { downloadFile } from './downloadFile';

const server = createServer(({ url = '' }, response) => {
  // The part after the semicolon has to be cut off before "image/png" can be matched to the ending
  // ".png".
  const contentType = url.includes('media') ? 'image/png; charset=binary' : 'application/octet-stream';
  response.writeHead(url === '/gone' ? 404 : 200, { 'Content-Type': contentType }).end();
});
await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
afterAll(() => void server.close());
const host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

const download: Files['download'] = async (_url, { name }) => name;

// In the fourth case "%3A.." is decoded to ":..", loses its colon and only then its leading dots,
// so nothing is left and "download" takes over.
test.each([
  ['the name of the file', `${host}/v0/o/media%2Frecibo%201.pdf?alt=media`, 'recibo 1.pdf'],
  ['an ending where it has none', `${host}/v0/o/media%2F7hK2?alt=media`, '7hK2.png'],
  ['nothing that leads out of the folder', `${host}/a/..%2F..%2F.profile`, 'profile'],
  ['nor what only looks so once a sign is gone', `${host}/%3A..`, 'download'],
  ['a name where the address has none', `${host}/`, 'download'],
])('a download gets %s', async (_, url, name) => {
  const files = { requestAccess: async () => true, download };
  expect((await callStep(downloadFile(files), { url })).outcomes).toEqual([['successProcess', name]]);
});

test.each([
  ['without permission', false, host, 'No permissions to access'],
  ['of a file that is gone', true, `${host}/gone`, "Can't download the file: 404"],
])('%s nothing is saved', async (_, isAllowed, url, message) => {
  const { outcomes } = await callStep(downloadFile({ requestAccess: async () => isAllowed, download }), {
    url,
  });
  expect(outcomes).toEqual([['errorProcess', message]]);
});
