import { getPageValues } from '../../core/processor/runs';
import { textOf, valueIsFilledText } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Sets a parameter of the run's page, or an input of the app process that the
 * step runs in. Nothing is drawn again: later steps read the new value.
 */
export const setPageValue: FunctionType<'key' | 'value', never> = ({ entryVars, processor }) => {
  const { key, value } = entryVars;
  if (!valueIsFilledText(key)) return processor.root.alert('Invalid key to setPageValue', textOf(key));
  const values = getPageValues(processor);
  if (values) values[key] = value;
};
