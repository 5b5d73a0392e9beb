/*
 * Gathers the operands into one list of names and numbers, then folds it from the left with the
 * operator. The helpers throw on a value that is no number, an unknown operator or a zero divisor.
 * One catch turns these errors into an alert, and then `onResult` does not run.
 */
import {
  getNumberFromUnknown,
  messageOf,
  readNumber,
  textOf,
  valueIsNullOrUndef,
  valueIsRecord,
} from '../../core/values';
import type { FunctionType } from '../contract';

/** Calculates with `a`, `b` and, where given, `c` and further operands, from left to right. */
export const arithmetic: FunctionType<'a' | 'b' | 'c' | 'operator' | 'moreOperators', 'onResult'> = async ({
  entryVars: { a, b, c, operator, moreOperators },
  report,
  processor,
}) => {
  let result: number;
  try {
    // A and B are present even when empty, as 0, so `reduce` has a first value to start from. An
    // empty C is left out instead, since a 0 would change a product: 3 * 7 stays 21, but with C =
    // 0 it is 0.
    const operands = [
      { name: 'A', value: getNumberFromUnknown(a || 0) },
      { name: 'B', value: getNumberFromUnknown(b || 0) },
      ...(c || c === 0 ? [{ name: 'C', value: getNumberFromUnknown(c) }] : []),
      ...readMoreOperands(moreOperators),
    ];
    result = calculate(operands, operator);
  } catch (error) {
    processor.root.alert('Aritmetic error:', messageOf(error));
    return undefined;
  }
  // Outside the try, so an error from the steps under `onResult` is not shown as an arithmetic
  // one.
  await report('onResult', result);
  return result;
};

interface Operand {
  name: string;
  value: number;
}

function readMoreOperands(operands: unknown): Operand[] {
  if (!valueIsRecord(operands)) return [];
  return Object.entries(operands)
    .filter(([, value]) => !valueIsNullOrUndef(value))
    .map(([name, value]) => {
      const number = readNumber(value);
      if (number === undefined) {
        throw new Error(`Invalid extra value: key[${name}], value: [${textOf(value)}]`);
      }
      return { name, value: number };
    });
}

function calculate(operands: Operand[], operator: unknown): number {
  const values = operands.map(({ value }) => value);
  switch (operator) {
    case '+':
      return values.reduce((result, value) => result + value);
    case '-':
      return values.reduce((result, value) => result - value);
    case '*':
      return values.reduce((result, value) => result * value);
    case '/': {
      // The first operand is the dividend and may be 0; the others may not.
      const zero = operands.slice(1).find(({ value }) => value === 0);
      if (zero) throw new Error(`Cannot ${zero.name === 'B' ? 'divie' : 'divide'} by 0 [${zero.name}]`);
      return values.reduce((result, value) => result / value);
    }
    default:
      throw new Error(`Invalid operator [${textOf(operator)}]`);
  }
}
