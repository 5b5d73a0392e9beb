import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { readSettings } from './settings.cjs';

/** Names and places under which people have Chromium or a browser made of it. */
const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** Some systems have a program of that name which only asks for another package. */
const runs = (file) => {
  if (!existsSync(file)) return false;
  const { status, stdout } = spawnSync(file, ['--version'], { timeout: 10_000, killSignal: 'SIGKILL' });
  return status === 0 && /\d+\.\d+/.test(stdout);
};

/** The browser of the setting CHROMIUM, else the first one found on this machine. Without any, Playwright takes its own. */
export const findChromium = () =>
  readSettings().CHROMIUM ||
  [
    ...(process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name))),
    ...places,
  ].find(runs);

/** Installs Chromium where there is none and the system's packages can be had. */
export async function requireChromium() {
  // Not at the top: the packages may have been installed only now.
  const { chromium } = await import('@playwright/test');
  const findFault = () =>
    chromium.launch({ executablePath: findChromium() }).then(
      (browser) => browser.close(),
      ({ message }) => message,
    );
  let fault = await findFault();
  if (
    fault &&
    !findChromium() &&
    process.getuid?.() === 0 &&
    spawnSync('apt-get', ['--version']).status === 0
  ) {
    console.log('Installing Chromium…');
    spawnSync('apt-get', ['update'], { stdio: 'ignore' });
    spawnSync('apt-get', ['install', '-y', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] });
    fault = await findFault();
  }
  if (!fault) return;
  console.error(`${fault}

No Chromium starts. Install one with "npx playwright install chromium", or name yours in the setting CHROMIUM.`);
  process.exit(1);
}
