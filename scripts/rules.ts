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
  const others = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  if (others.length === Object.keys(process.env).length) return false;
  const again = [...process.execArgv, ...process.argv.slice(1)];
  return spawnSync(process.execPath, again, { env: Object.fromEntries(others) }).status === 0;
}

if (!process.argv.includes('--check')) writeFileSync(file, current);
else if (readFileSync(file, 'utf8') !== current && !isCurrentWithoutSettings()) {
  console.error(`${file} is out of date. Change rules/database.ts instead of it, then: npm run rules`);
  process.exit(1);
}
