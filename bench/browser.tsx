/*
 * Runs the three browser benchmarks one after another and sets the function on the global object,
 * where a script evaluated in the page can call it.
 */
import { measure as measureControlRedraw } from './controlRedraw';
import { measure as measureListFill } from './listFill';
import type { Measurement } from './measurement';
import { measure as measurePageDrawing } from './pageDrawing';

/** What `run.mts` calls in the browser. */
async function measureInBrowser(): Promise<Measurement[]> {
  return [...(await measureControlRedraw()), ...(await measurePageDrawing()), ...(await measureListFill())];
}

Object.assign(globalThis, { measureInBrowser });
