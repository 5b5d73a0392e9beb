import { requireChromium } from './chromium.mjs';
import { buildForBrowser, gallery, serveApp, startBuiltApp } from './serveApp.mjs';
import {
  answers,
  backendPort,
  environment,
  forgetSettings,
  installMissing,
  requirePorts,
  run,
  start,
} from './tools.mjs';

/** `npm test`: the checks, then the journeys on both played phones and in a real browser. */

installMissing();
// Asked for now, not after minutes of tests.
await requireChromium();
await requirePorts();
run('npm', ['run', 'check']);

// The journeys have a backend of their own: what you tried by hand stays as it is.
forgetSettings();
Object.assign(environment, {
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_BACKEND_URL: `http://127.0.0.1:${backendPort}`,
  DATA_FOLDER: 'dist/journeys',
});
run('npm', ['run', 'test:phone']);
buildForBrowser(gallery);
environment.GALLERY_PORT = String((await serveApp(gallery.folder, 0)).address().port);
await startBuiltApp();
await answers(`http://127.0.0.1:${backendPort}`);
start('npx', ['playwright', 'test', ...process.argv.slice(2)]);
