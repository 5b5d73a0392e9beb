import { lacksAKey } from '../../core/backend/databaseAccess';
import { textOf, valueIsFilledText } from '../../core/values';
import type { FunctionType } from '../contract';

/** Writes one value into the device's own data. Without `data`, it deletes the path. */
export const setDataDbLocalDirect: FunctionType<'path' | 'data', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { path, data },
  report,
  processor: { root },
}) => {
  if (!valueIsFilledText(path) || lacksAKey(path)) {
    root.alert('Invalid path to set data db local direct', textOf(path));
    return report('errorProcess', 'Invalid path');
  }
  root.localStorage.update({ [path]: data });
  return report('successProcess');
};
