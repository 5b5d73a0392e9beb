import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { createServer } from 'node:net';
import { fileURLToPath } from 'node:url';
import { readSettings } from './settings.cjs';

/** What the scripts of this folder share. Plain Node.js: they run before anything is installed. */

export const root = fileURLToPath(new URL('..', import.meta.url));
const settings = readSettings();
export const appPort = Number(settings.PORT || 8081);
export const backendPort = Number(settings.BACKEND_PORT || 9000);

export const environment = {
  ...settings,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  PORT: String(appPort),
  BACKEND_PORT: String(backendPort),
  EXPO_PUBLIC_BACKEND_URL: settings.EXPO_PUBLIC_BACKEND_URL || `http://127.0.0.1:${backendPort}`,
};

/** For tests: they know the defaults, and leave alone the Firebase project that `.env` may name. */
export function forgetSettings() {
  for (const name of Object.keys(environment)) if (name.startsWith('EXPO_PUBLIC_')) delete environment[name];
}

/** Installs the packages where they are missing or older than their list. */
export function installMissing() {
  const installed = `${root}node_modules/.package-lock.json`;
  const wanted = `${root}package-lock.json`;
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(wanted).mtimeMs) return;
  console.error('Installing packages…');
  run('npm', ['ci', '--no-audit', '--no-fund']);
}

export function run(command, args) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', env: environment });
  if (status !== 0) process.exit(status ?? 1);
}

const canListen = (port, host) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, host, () => server.close(() => resolve(true)));
  });

/** On a Mac one can listen on 127.0.0.1 beside a program that listens on all addresses, and browsers may get that one. */
const portIsFree = async (port) => (await canListen(port, '127.0.0.1')) && (await canListen(port));

export async function requirePorts() {
  for (const [setting, port] of Object.entries({ PORT: appPort, BACKEND_PORT: backendPort })) {
    if (await portIsFree(port)) continue;
    console.error(`Port ${port} is taken. Stop what uses it, or choose another: ${setting}=<port> npm run …`);
    process.exit(1);
  }
}

const running = [];

/** Starts a program that lives until this one ends; when it ends by itself, everything does. */
export function start(command, args) {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', env: environment, detached: true });
  running.push(child);
  child.on('exit', (code) => process.exit(code ?? 1));
}

process.on('exit', () => {
  for (const { pid } of running) {
    try {
      process.kill(-pid, 'SIGTERM');
    } catch {
      // It has ended already.
    }
  }
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());

export async function answers(url, seconds = 60) {
  for (const end = Date.now() + seconds * 1000; Date.now() < end; ) {
    const response = await fetch(url).catch(() => undefined);
    if (response?.ok) return response;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  throw new Error(`Nothing answers at ${url}`);
}

export const startBackend = () => start(process.execPath, ['--import', 'tsx', 'local-backend/main.ts']);

export async function welcome() {
  const { accounts, password } = await (await answers(`http://127.0.0.1:${backendPort}`)).json();
  const project = environment.EXPO_PUBLIC_FIREBASE_API_KEY && environment.EXPO_PUBLIC_FIREBASE_PROJECT_ID;
  const demo = `Demo accounts (password "${password}"):
${accounts.map(({ email, description }) => `    ${email.padEnd(26)} ${description}`).join('\n')}

  Start the demo data afresh: npm run demo:reset
  Play the clients and the administrators: npm run peer`;
  console.log(`
  The app:      http://localhost:${appPort}
  The backend:  http://127.0.0.1:${backendPort}

  ${project ? `Accounts and data are those of the Firebase project ${project}.` : demo}
  Ctrl-C ends both.
`);
}
