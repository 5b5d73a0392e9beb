import type { EntryVar, UnknownRecord } from '../core/model';
import type { EvaluateVar } from '../core/processor/processorTypes';

/**
 * Uses the values at once, or as soon as those that have to wait are there. Most inputs are at hand,
 * and a list has thousands: a promise for each would keep a phone busy.
 */
export const withValues = <Result>(
  values: unknown[],
  use: (values: unknown[]) => Result | Promise<Result>,
): Result | Promise<Result> =>
  values.some((value) => value instanceof Promise) ? Promise.all(values).then(use) : use(values);

/** Each member of the record, evaluated. */
export function evaluateObject({
  evaluator,
  entryVarsObject,
}: {
  evaluator: EvaluateVar;
  entryVarsObject: Record<string, EntryVar>;
}): UnknownRecord | Promise<UnknownRecord> {
  const names = Object.keys(entryVarsObject);
  return withValues(
    names.map((name) => evaluator(entryVarsObject[name])),
    (values) => Object.fromEntries(names.map((name, index) => [name, values[index]])),
  );
}
