/*
 * Turns the database rules into a JSON file or, with `--check`, compares them with the one on
 * disk. Before either, it ends with an error where a Firebase project lacks an app's id, or where
 * the administrators' id is malformed or shared with another app, so no file is written from such
 * ids.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { databaseRules } from '../rules/database';
import { settings } from '../src/settings';

/**
 * `npm run rules` writes the file to upload. With `--check` it only tells whether that
 * file fits your settings: with another administrators' app, strangers could enrol there.
 */

const { appId, clientAppId, adminAppId } = settings;
const needed = {
  EXPO_PUBLIC_ADMIN_APP_ID: 'the rules would lock its administrators out',
  EXPO_PUBLIC_CLIENT_APP_ID: 'its clients would get no push messages',
};
/**
 * Asks `process.env` itself, because `settings` may hold the demo's id where yours is missing.
 */
const missing = Object.entries(needed).filter(([name]) => settings.firebase && !process.env[name]);
for (const [name, harm] of missing) {
  console.error(`A Firebase project needs ${name} (.env). With the id of the demo, ${harm}.`);
}
if (missing.length > 0) process.exit(1);
if (!/^[\w-]+$/.test(adminAppId) || [appId, clientAppId].includes(adminAppId)) {
  console.error(
    `With "${adminAppId}" as EXPO_PUBLIC_ADMIN_APP_ID, everybody could become an administrator. It has to be the id ` +
      'of that app alone, other than EXPO_PUBLIC_APP_ID and EXPO_PUBLIC_CLIENT_APP_ID (.env).',
  );
  process.exit(1);
}

const file = 'database.rules.json';
/**
 * Compared as plain text, so a file that was only reformatted fails the check too.
 */
const current = `${JSON.stringify(databaseRules, null, 2)}\n`;

if (!process.argv.includes('--check')) {
  writeFileSync(file, current);
  console.log(
    `${file}: administrators are the members of ${adminAppId}. The clients' app is ${clientAppId}.`,
  );
} else if (readFileSync(file, 'utf8') !== current) {
  console.error(
    `${file} doesn't fit your settings. If they are missing or wrong, mend them (.env). Otherwise: npm run rules`,
  );
  process.exit(1);
}
