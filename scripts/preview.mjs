import { serveApp } from './serveApp.mjs';
import { appPort, backendPort, installMissing, requirePorts, run, startBackend, welcome } from './tools.mjs';

/** `npm run preview`: the app as it is built for the browser, with the local backend. */

installMissing();
await requirePorts({ PORT: appPort, BACKEND_PORT: backendPort });
run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/web']);
startBackend();
await serveApp('dist/web', appPort);
await welcome();
