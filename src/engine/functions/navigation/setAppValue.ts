import { getValueByPathFromUnknown, setObjectPropByPath, textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Keeps a value for the whole app until its person signs out; with `entry`, one
 * for each client, say. Looking and setting are one act: of two runs that set
 * the same value, only the first sees `onChanged`.
 */
export const setAppValue: FunctionType<'key' | 'entry' | 'value', 'onChanged' | 'onUnchanged'> = ({
  entryVars,
  report,
  processor: { root },
}) => {
  const { key, entry, value } = entryVars;
  if (!valueIsString(key)) return root.alert('Invalid key to set app param', textOf(key));
  const keys = 'entry' in entryVars ? [key, textOf(entry)] : [key];
  const isSame = getValueByPathFromUnknown(root.appParams, keys) === value;
  root.setAppParam(key, setObjectPropByPath(root.appParams, keys, value)[key]);
  return report(isSame ? 'onUnchanged' : 'onChanged');
};
