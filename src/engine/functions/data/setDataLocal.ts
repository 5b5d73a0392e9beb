/*
 * Turns a list of instructions into one update of the local data: [['user', 'name', 'Eva']]
 * becomes { 'user/name': 'Eva' }.
 */
import { textOf, valueIsArray } from '../../core/values';
import type { FunctionType } from '../contract';
import { readUpdateInstructions } from './databasePath';

/** Writes into the device's own data. Steps after it read the new values at once. */
export const setDataLocal: FunctionType<'updates', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { updates: instructions },
  report,
  processor: { root },
}) => {
  if (!valueIsArray(instructions)) {
    root.alert('Invalid update instruction when setting local data', textOf(instructions));
    return report('errorProcess', 'Invalid update instructions');
  }
  const { updates, wrongPaths } = readUpdateInstructions(instructions);
  // One wrong path holds back the whole list, so the data is never half written.
  if (wrongPaths) return report('errorProcess', wrongPaths);
  root.localStorage.update(updates);
  return report('successProcess');
};
