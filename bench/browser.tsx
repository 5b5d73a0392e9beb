import { measure as measureControlRedraw } from './controlRedraw';
import { measure as measureListFill } from './listFill';
import { measure as measurePageDrawing } from './pageDrawing';
import type { Measurement } from './runningApp';

/** What `run.ts` calls in the browser. */
async function measureInBrowser(): Promise<Measurement[]> {
  return [...(await measureControlRedraw()), ...(await measurePageDrawing()), ...(await measureListFill())];
}

Object.assign(globalThis, { measureInBrowser });
