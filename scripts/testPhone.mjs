import { forgetSettings, installMissing, run } from './tools.mjs';

/** `npm run test:phone`: the Android and iOS bundles on played phones. What follows `--` goes to Vitest. */

installMissing();
forgetSettings();
run('npx', ['vitest', 'run', '--config', 'test/phone/vitest.config.mts', ...process.argv.slice(2)]);
