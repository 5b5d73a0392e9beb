import { getNumberFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Compares two values. Any operator that it does not know is false. */
export const conditional: FunctionType<'a' | 'b' | 'operator', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { a, b, operator },
  report,
}) => {
  let result: boolean;
  try {
    result = compare(a, b, operator);
  } catch (error) {
    return report('errorProcess', textOf(error));
  }
  await (result ? report('successProcess', true) : report('errorProcess'));
  return result;
};

function compare(a: unknown, b: unknown, operator: unknown): boolean {
  switch (operator) {
    // Stored values mix numbers and their texts, so "==" has to see 5 and "5" as equal.
    case '==':
      // biome-ignore lint/suspicious/noDoubleEquals: the operator that the definition names
      return a == b;
    case '!=':
      // biome-ignore lint/suspicious/noDoubleEquals: the operator that the definition names
      return a != b;
    case '===':
      return a === b;
    case '!==':
      return a !== b;
    case '<':
      return getNumberFromUnknown(a) < getNumberFromUnknown(b);
    case '<=':
      return getNumberFromUnknown(a) <= getNumberFromUnknown(b);
    case '>':
      return getNumberFromUnknown(a) > getNumberFromUnknown(b);
    case '>=':
      return getNumberFromUnknown(a) >= getNumberFromUnknown(b);
    default:
      return false;
  }
}
