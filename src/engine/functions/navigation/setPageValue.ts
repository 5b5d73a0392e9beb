import { textOf, valueIsFilledText } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Sets a parameter of the page on view, or an input of the app process that the
 * step runs in. Nothing is drawn again: later steps read the new value.
 */
export const setPageValue: FunctionType<'key' | 'value', never> = ({ entryVars, processor }) => {
  const { key, value } = entryVars;
  if (!valueIsFilledText(key)) {
    processor.root.alert('Invalid key to setPageValue', textOf(key));
  } else if (processor.ovewritedPageParams) {
    processor.ovewritedPageParams[key] = value;
  } else {
    processor.root.routing.dangerouslySetCurrentPageParam(key, value);
  }
};
