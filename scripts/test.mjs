import { requireChromium } from './chromium.mjs';
import { buildForBrowser, gallery, serveApp, startBuiltApp } from './serveApp.mjs';
import { answers, backendPort, environment, installMissing, requirePorts, run, start } from './tools.mjs';

/** `npm test`: the checks, then the journeys on both played phones and in a real browser. */

// The tests have a backend of their own: what you tried by hand stays as it is,
// and so does the Firebase project that `.env` may name.
for (const name of Object.keys(environment)) if (name.startsWith('EXPO_PUBLIC_')) delete environment[name];
Object.assign(environment, {
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_BACKEND_URL: `http://127.0.0.1:${backendPort}`,
  DATA_FOLDER: 'dist/journeys',
});

installMissing();
// Asked for now, not after minutes of tests.
await requireChromium();
await requirePorts();
run('npm', ['run', 'check']);
run('npm', ['run', 'test:phone']);
buildForBrowser(gallery);
environment.GALLERY_PORT = String((await serveApp(gallery.folder, 0)).address().port);
await startBuiltApp();
await answers(`http://127.0.0.1:${backendPort}`);
start('npx', ['playwright', 'test', ...process.argv.slice(2)]);
