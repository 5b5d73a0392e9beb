import { readFileSync, writeFileSync } from 'node:fs';
import { databaseRules } from '../rules/database';

/**
 * `npm run rules` writes the file to upload. With `--check` it only tells whether that
 * file fits your settings: with another administrators' app, strangers could enrol there.
 */

const file = 'database.rules.json';
const current = `${JSON.stringify(databaseRules, null, 2)}\n`;

if (!process.argv.includes('--check')) writeFileSync(file, current);
else if (readFileSync(file, 'utf8') !== current) {
  console.error(
    `${file} doesn't fit your settings. If they are missing or wrong, mend them (.env). Otherwise: npm run rules`,
  );
  process.exit(1);
}
