/*
 * Exports the app or its gallery for the browser and serves the files on 127.0.0.1. Each request's
 * address becomes a path in the build folder, and `index.html` goes out where no file is found
 * there.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { appPort, requirePorts, root, run, startBackend } from './tools.mjs';

const types = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.mp3': 'audio/mpeg',
  '.wasm': 'application/wasm',
};

function pathOf(address) {
  try {
    // Decoding can bring up new `..` parts, so `normalize` comes last: `/a%2F..%2F..%2Fb` becomes
    // `/b`. A broken escape such as `%zz` throws and counts as `/`.
    return normalize(decodeURIComponent(new URL(address, 'http://localhost').pathname));
  } catch {
    return '/';
  }
}

/** Serves the built app on this machine only. Every unknown address shows the app. */
export function serveApp(folder, port) {
  const base = join(root, folder);
  const server = createServer((request, response) => {
    const wanted = join(base, pathOf(request.url));
    const file =
      wanted.startsWith(base) && existsSync(wanted) && statSync(wanted).isFile()
        ? wanted
        : join(base, 'index.html');
    response.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
    createReadStream(file).pipe(response);
  });
  // With port 0 the system chooses a free one, which the caller reads from the resolved server.
  return new Promise((resolve) => server.listen(port, '127.0.0.1', () => resolve(server)));
}

const app = { project: '.', folder: 'dist/web' };
export const gallery = { project: 'test/gallery', folder: 'dist/gallery' };

export const buildForBrowser = ({ project, folder }) =>
  run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', join(root, folder), project]);

/** Builds the app for the browser and serves it, with the local backend beside it. */
export async function startBuiltApp(built = app) {
  // A taken port shows before the long build, and a failed build ends the program in `run`. The
  // backend may not answer yet when this returns.
  await requirePorts();
  buildForBrowser(built);
  startBackend();
  await serveApp(built.folder, appPort);
}
