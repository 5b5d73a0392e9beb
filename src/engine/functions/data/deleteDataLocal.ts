/*
 * Joins the segments in `updates` into one path and clears it in the local data, with no database
 * involved.
 */
import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getDbPathFromArrayOfValues } from './databasePath';

/** Its failure is `error`, not `errorProcess` as with its siblings. */
export const deleteDataLocal: FunctionType<'updates', 'successProcess' | 'error'> = async ({
  entryVars: { updates },
  report,
  processor: { root },
}) => {
  let path: string;
  try {
    path = getDbPathFromArrayOfValues(updates);
  } catch (error) {
    return report('error', messageOf(error));
  }
  // Undefined is the value that deletes: ['user', 'age'] becomes { 'user/age': undefined }.
  root.localStorage.update({ [path]: undefined });
  return report('successProcess');
};
