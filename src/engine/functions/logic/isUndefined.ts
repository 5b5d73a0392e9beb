import { objectIsEmpty } from '../../core/values';
import type { FunctionType } from '../contract';

/** "Value is invalid": nothing there, or nothing in it. The number 0 counts as nothing, the text "0" does not. */
export const isUndefined: FunctionType<'valueToTest', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { valueToTest },
  report,
}) => {
  const isEmpty = !valueToTest || objectIsEmpty(valueToTest);
  await report(isEmpty ? 'successProcess' : 'errorProcess');
  return isEmpty;
};
