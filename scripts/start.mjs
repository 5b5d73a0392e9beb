import {
  answers,
  appPort,
  backendPort,
  installMissing,
  requirePorts,
  start,
  startBackend,
  welcome,
} from './tools.mjs';

/** `npm start`: the local backend and the app in the browser, rebuilt at each change. */

installMissing();
await requirePorts({ PORT: appPort, BACKEND_PORT: backendPort });
startBackend();
start('npx', ['expo', 'start', '--web', '--host', 'localhost', '--port', String(appPort)]);
await answers(`http://localhost:${appPort}/status`);
await welcome();
