/*
 * Returns `objectTo` as JSON text; undefined stays undefined, null becomes "null".
 */
import type { FunctionType } from '../contract';

export const jsonStringify: FunctionType<'objectTo', never> = ({ entryVars }) =>
  JSON.stringify(entryVars.objectTo);
