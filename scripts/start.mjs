import { spawn } from 'node:child_process';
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

const { BROWSER, DISPLAY, WAYLAND_DISPLAY, WSL_DISTRO_NAME } = environment;
// Expo would open the browser, and end where that fails. Only a Mac surely has one.
const isMac = process.platform === 'darwin';
if (!isMac) environment.BROWSER = 'none';
start('npx', ['expo', 'start', '--web', '--host', 'localhost', '--port', String(appPort)]);
const address = `http://localhost:${appPort}`;
await answers(`${address}/status`);
await welcome();
if (!isMac && (DISPLAY || WAYLAND_DISPLAY) && BROWSER !== 'none' && process.stdout.isTTY) {
  const opener = BROWSER || (WSL_DISTRO_NAME ? 'explorer.exe' : 'xdg-open');
  // Whoever has no browser here has read the address.
  spawn(opener, [address], { stdio: 'ignore' }).on('error', () => {});
}
