import { textOf, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/** Keeps a value for the whole app until it is closed. */
export const setAppValue: FunctionType<'key' | 'value', never> = ({ entryVars, processor: { root } }) => {
  const { key, value } = entryVars;
  if (valueIsString(key)) root.setAppParam(key, value);
  else root.alert('Invalid key to set app param', textOf(key));
};
