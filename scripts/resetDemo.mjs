import { rmSync } from 'node:fs';
import { backendPort, root } from './tools.mjs';

/** `npm run demo:reset`: the demo accounts as on the first day, also while the backend runs. */

const answer = await fetch(`http://127.0.0.1:${backendPort}/reset`, { method: 'POST' }).catch(
  () => undefined,
);
if (answer && !answer.ok) throw new Error(`The backend refused: ${answer.status}`);
// Without a running backend, the next start finds no data and makes it anew.
if (!answer) rmSync(`${root}.data/${backendPort}`, { recursive: true, force: true });
console.log('The demo data is as on the first day.');
