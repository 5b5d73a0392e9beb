import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { databaseRules } from '../rules/database';

/**
 * `npm run rules` writes the file to upload. With `--check` it only tells whether
 * that file is current, be it for your settings or, as it was cloned, for none.
 */

const file = 'database.rules.json';
const current = `${JSON.stringify(databaseRules, null, 2)}\n`;

function isCurrentWithoutSettings() {
  const settings = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'));
  for (const name of settings) delete process.env[name];
  const again = [...process.execArgv, ...process.argv.slice(1)];
  return settings.length > 0 && spawnSync(process.execPath, again).status === 0;
}

if (!process.argv.includes('--check')) writeFileSync(file, current);
else if (readFileSync(file, 'utf8') !== current && !isCurrentWithoutSettings()) {
  console.error(`${file} is out of date. Change rules/database.ts instead of it, then: npm run rules`);
  process.exit(1);
}
