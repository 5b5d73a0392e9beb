import { startBuiltApp } from './serveApp.mjs';
import { installMissing, welcome } from './tools.mjs';

/** `npm run preview`: the app as it is built for the browser, with the local backend. */

installMissing();
await startBuiltApp();
await welcome();
