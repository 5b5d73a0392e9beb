import {
  answers,
  appPort,
  environment,
  installMissing,
  requirePorts,
  start,
  startBackend,
  welcome,
} from './tools.mjs';

/** `npm start`: the local backend and the app in the browser, rebuilt at each change. */

installMissing();
await requirePorts();
startBackend();

// Expo opens the browser, and ends where none can be opened: over SSH or in a container.
const hasScreen = process.platform === 'darwin' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
if (!hasScreen) environment.BROWSER ??= 'none';
start('npx', ['expo', 'start', '--web', '--host', 'localhost', '--port', String(appPort)]);
await answers(`http://localhost:${appPort}/status`);
await welcome();
