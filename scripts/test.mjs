import { requireChromium } from './chromium.mjs';
import { serveApp } from './serveApp.mjs';
import {
  answers,
  appPort,
  backendPort,
  environment,
  installMissing,
  requirePorts,
  run,
  startBackend,
  stop,
} from './tools.mjs';

/** `npm test`: everything that needs no browser, then the journeys in a real one. */

installMissing();
run('npm', ['run', 'check']);
requireChromium();
await requirePorts({ PORT: appPort, BACKEND_PORT: backendPort });
run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/web']);
// The journeys have a backend of their own: what you tried by hand stays as it is.
environment.DATA_FOLDER = 'dist/journeys';
startBackend();
await serveApp('dist/web', appPort);
await answers(`http://127.0.0.1:${backendPort}`);
await answers(`http://127.0.0.1:${appPort}`);
const { spawn } = await import('node:child_process');
spawn('npx', ['playwright', 'test', ...process.argv.slice(2)], { stdio: 'inherit', env: environment }).on(
  'exit',
  (code) => stop(code ?? 1),
);
