/*
 * Kills or restarts a backend and checks that its data folder brings back what clients were told
 * was stored. The backend runs as a child process where it has to die or fail, and inside the test
 * where it is started and stopped normally. The kill test fixes its port beforehand, because the
 * old client and the download link must find the second backend at the same address.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { appendFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { get, set } from 'firebase/database';
import { getDownloadURL, ref, uploadBytes } from 'firebase/storage';
import { expect, onTestFinished, test } from 'vitest';
import { startBackend } from './server';
import { connect } from './testClient';

/** A place in which the signed-in professional may write anything. */
const own = 'Horarios/demo-activo';

function dataFolder(): string {
  const folder = mkdtempSync(path.join(tmpdir(), 'tarvelio-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  return folder;
}

/** The backend as a process of its own, so that it can be killed. */
function launch(folder: string, port: number): Promise<ChildProcess> {
  const env = { ...process.env, DATA_FOLDER: folder, BACKEND_PORT: String(port) };
  const child = spawn(process.execPath, ['--import', 'tsx', path.join(__dirname, 'main.ts')], { env });
  onTestFinished(() => void child.kill('SIGKILL'));
  // Whichever stream speaks first settles the promise: output on stdout means the backend is up,
  // output on stderr turns into the error, which is how a taken port reaches the test.
  return new Promise((resolve, reject) => {
    child.stdout.once('data', () => resolve(child));
    child.stderr.once('data', (text) => reject(new Error(String(text))));
  });
}

/** Below the ports that the system hands out: no other test gets it while the backend is down. */
async function freePort(port = 20_000 + (process.pid % 10_000)): Promise<number> {
  // Tries the port with a backend in memory that is stopped at once. Process 41234 begins at 21234
  // and goes on to 21235 if that is taken; other errors are passed on.
  try {
    await (await startBackend({ port })).stop();
    return port;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return freePort(port + 1);
  }
}

test('a kill in the middle of work loses nothing that was acknowledged', async () => {
  const [folder, port] = [dataFolder(), await freePort()];
  const address = { port, url: `http://127.0.0.1:${port}` };
  const child = await launch(folder, port);
  const client = await connect(address, 'activo@example.com');
  const picture = ref(client.storage, 'picture');
  await uploadBytes(picture, Uint8Array.of(1, 2, 3));
  const link = await getDownloadURL(picture);

  const acknowledged: string[] = [];
  // Nothing is awaited here, so many writes are still under way when the 50th acknowledgement
  // kills the process.
  for (let index = 0; index < 500; index++) {
    set(client.at(`${own}/journal/n${index}`), index).then(() => {
      acknowledged.push(`n${index}`);
      if (acknowledged.length === 50) child.kill('SIGKILL');
    });
  }
  // No acknowledgement can run before this first pause, so the listener is in place before the
  // kill.
  await new Promise((resolve) => child.once('exit', resolve));
  // A copy, because the old client can connect again to the new backend, and its remaining writes
  // may then be acknowledged too.
  const before = [...acknowledged];
  // What a kill in the middle of a line leaves behind.
  appendFileSync(path.join(folder, 'journal.jsonl'), '[{"path":["database","journal"],"val');

  const backend = await startBackend({ port, dataFolder: folder });
  onTestFinished(() => backend.stop());
  const later = await connect(backend, 'activo@example.com');
  const stored = (await get(later.at(`${own}/journal`))).val();
  expect(before.length).toBeGreaterThanOrEqual(50);
  expect(Object.keys(stored)).toEqual(expect.arrayContaining(before));
  expect(Buffer.from(await (await fetch(link)).arrayBuffer())).toEqual(Buffer.of(1, 2, 3));
  // The session from before the kill is still good.
  expect(await client.auth.currentUser?.getIdToken(true)).toBeTruthy();
});

test('a taken port ends the start with a message and leaves the running backend alone', async () => {
  const folder = dataFolder();
  const backend = await startBackend({ port: 0, dataFolder: folder });
  const client = await connect(backend, 'activo@example.com');
  await expect(launch(folder, backend.port)).rejects.toThrow(`Port ${backend.port} is taken`);
  // Written after the failed start and read back after a restart, this shows that the second
  // process did not spoil the folder in use.
  await set(client.at(`${own}/after`), 1);
  await backend.stop();
  const again = await startBackend({ port: 0, dataFolder: folder });
  onTestFinished(() => again.stop());
  expect((await get((await connect(again, 'activo@example.com')).at(`${own}/after`))).val()).toBe(1);
});
