import type { EntryVar, UnknownRecord } from '../core/model';
import type { EvaluateVar } from '../core/processor/processorTypes';

/** Each member of the record, evaluated. */
export async function evaluateObject({
  evaluator,
  entryVarsObject,
}: {
  evaluator: EvaluateVar;
  entryVarsObject: Record<string, EntryVar>;
}): Promise<UnknownRecord> {
  const entries = Object.entries(entryVarsObject).map(async ([name, binding]) => [
    name,
    await evaluator(binding),
  ]);
  return Object.fromEntries(await Promise.all(entries));
}
