import { expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/callStep';
import { downloadFile } from './downloadFile';

const host = 'https://files.example.com';

test.each([
  ['the name of the file', `${host}/v0/o/media%2Frecibo%201.pdf?alt=media`, 'recibo 1.pdf'],
  ['nothing that leads out of the folder', `${host}/a/..%2F..%2F.profile`, 'profile'],
  ['nor what only looks so once a sign is gone', `${host}/%3A..`, 'download'],
  ['a name where the address has none', `${host}/`, 'download'],
])('a download gets %s', async (_, url, name) => {
  const files = { requestAccess: async () => true, download: async (_url: string, file: string) => file };
  expect((await callStep(downloadFile(files), { url })).outcomes).toEqual([['successProcess', name]]);
});

test('without permission nothing is saved', async () => {
  const files = { requestAccess: async () => false, download: async () => 'saved' };
  const { outcomes } = await callStep(downloadFile(files), { url: host });
  expect(outcomes).toEqual([['errorProcess', 'No permissions to access']]);
});
