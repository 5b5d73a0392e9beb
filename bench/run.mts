import { spawnSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { findChromium, requireChromium } from '../scripts/chromium.mjs';
import { serveApp } from '../scripts/serveApp.mjs';
import { measure as measureControlUpdate } from './controlUpdate';
import type { Measurement } from './measurement';

/** `npm run bench`: how the engine's speed compares. */

requireChromium();
const exported = spawnSync(
  'npx',
  ['expo', 'export', '--platform', 'web', '--output-dir', '../dist/bench', 'bench'],
  { stdio: ['ignore', 'ignore', 'inherit'] },
);
if (exported.status !== 0) process.exit(1);

const server = await serveApp('dist/bench', 0);
const address = server.address();
if (!address || typeof address === 'string') throw new Error('The bundle is not served');

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
page.on('pageerror', (error) => console.error(error));
await page.goto(`http://127.0.0.1:${address.port}`);
const inBrowser = await page.evaluate(() =>
  (globalThis as unknown as { measureInBrowser: () => Promise<Measurement[]> }).measureInBrowser(),
);
await browser.close();
server.close();

const results = [measureControlUpdate(), ...inBrowser];
for (const { name, ratio, limit } of results) {
  console.log(`${ratio <= limit ? '✓' : '✗'} ${ratio.toFixed(2).padStart(5)} (at most ${limit})  ${name}`);
}
process.exit(results.every(({ ratio, limit }) => ratio <= limit) ? 0 : 1);
