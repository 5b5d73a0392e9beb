/*
 * Runs all the benchmarks in turn and exits with 1 if one is over its limit. The store benchmark
 * runs in this process. The others need a browser: `open` exports a project, serves it and loads
 * it at a phone's size. `open` uses `backend` and `browser`, which are set further down, so both
 * have to be started before its first call.
 */
import { spawnSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { chromium } from '@playwright/test';
import { startBackend } from '../local-backend/server';
import { findChromium, requireChromium } from '../scripts/chromium.mjs';
import { serveApp } from '../scripts/serveApp.mjs';
import { backendPort } from '../scripts/tools.mjs';
import { measure as measureControlUpdate } from './controlUpdate';
import { measure as measureHeap } from './heap';
import type { Measurement } from './measurement';

/** `npm run bench`: how the engine's speed compares. */

/** Builds a project for the browser and opens it. */
async function open(project: string, folder: string) {
  const command = ['expo', 'export', '--platform', 'web', '--output-dir', resolve(folder), project];
  // Expo writes `EXPO_PUBLIC_` variables into the bundle during the export, so the backend's
  // address has to be known before building.
  const env = { ...process.env, EXPO_PUBLIC_BACKEND_URL: backend.url };
  if (spawnSync('npx', command, { env, stdio: ['ignore', 'ignore', 'inherit'] }).status !== 0)
    process.exit(1);
  // Port 0 lets the system pick a free one, which is then read from the server.
  const { port } = (await serveApp(folder, 0)).address() as AddressInfo;
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  page.on('pageerror', (error) => console.error(error));
  await page.goto(`http://127.0.0.1:${port}`);
  return page;
}

await requireChromium();
const backend = await startBackend({ port: backendPort });
const browser = await chromium.launch({ executablePath: findChromium() });

const results = [await measureControlUpdate()];
const screens = await open('bench', 'dist/bench');
// The string is evaluated in the page, and Playwright waits for the promise it gives.
results.push(...(await screens.evaluate<Measurement[]>('measureInBrowser()')));
await screens.close();
results.push(await measureHeap(await open('.', 'dist/bench-app')));
await browser.close();
await backend.stop();

console.log(
  'Each limit lies a little above what was measured: it is no goal, but guards against getting worse.',
);
const format = new Intl.NumberFormat('en', { maximumSignificantDigits: 3 }).format;
const verdicts = results.map(({ name, values: [measured, against], unit, limit }) => {
  const ratio = measured / against;
  // A ratio equal to the limit still holds: 4 controls against 4 pass a limit of 1.
  const holds = ratio <= limit;
  const both = `${format(measured)} : ${format(against)} ${unit}`;
  console.log(
    `${holds ? '✓' : '✗'} ${ratio.toFixed(2)} (at most ${limit.toFixed(1)})  ${both.padEnd(18)} ${name}`,
  );
  return holds;
});
process.exit(verdicts.every(Boolean) ? 0 : 1);
