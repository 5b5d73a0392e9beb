import { readFileSync, writeFileSync } from 'node:fs';
import { databaseRules } from '../rules/database';

/** `npm run rules` writes the file to upload; with `--check` it only tells whether that file is current. */

const file = 'database.rules.json';
const current = `${JSON.stringify(databaseRules, null, 2)}\n`;

if (!process.argv.includes('--check')) writeFileSync(file, current);
else if (readFileSync(file, 'utf8') !== current) {
  console.error(`${file} is out of date. Change rules/database.ts instead of it, then: npm run rules`);
  process.exit(1);
}
