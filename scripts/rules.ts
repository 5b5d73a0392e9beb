import { readFileSync, writeFileSync } from 'node:fs';
import { databaseRules } from '../rules/database';
import { settings } from '../src/settings';

/**
 * `npm run rules` writes the file to upload. With `--check` it only tells whether that
 * file fits your settings: with another administrators' app, strangers could enrol there.
 */

const { appId, clientAppId, adminAppId } = settings;
const { EXPO_PUBLIC_ADMIN_APP_ID, EXPO_PUBLIC_CLIENT_APP_ID } = process.env;
if (settings.firebase && !(EXPO_PUBLIC_ADMIN_APP_ID && EXPO_PUBLIC_CLIENT_APP_ID)) {
  console.error(
    'A Firebase project needs EXPO_PUBLIC_ADMIN_APP_ID and EXPO_PUBLIC_CLIENT_APP_ID (.env). With the ids of the ' +
      'demo, the rules would lock its administrators out.',
  );
  process.exit(1);
}
if (!/^[\w-]+$/.test(adminAppId) || [appId, clientAppId].includes(adminAppId)) {
  console.error(
    `With "${adminAppId}" as EXPO_PUBLIC_ADMIN_APP_ID, everybody could become an administrator. It has to be the id ` +
      'of that app alone, other than EXPO_PUBLIC_APP_ID and EXPO_PUBLIC_CLIENT_APP_ID (.env).',
  );
  process.exit(1);
}

const file = 'database.rules.json';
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
