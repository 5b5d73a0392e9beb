import { valueIsArray, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { writeFunctionOutputToRegistry } from '../runner';

/**
 * Keeps the elements for which the steps of `onIteration` compute true. They
 * read the element from this step's output: `item`, `key` and `index`.
 */
export const collectionFilter: FunctionType<
  'collection',
  'onIteration' | 'onDone' | 'onNonIterableCollection'
> = async ({ functionId, entryVars: { collection }, callbacksDefinition, report, ...run }) => {
  if (!valueIsObject(collection)) return report('onNonIterableCollection');
  const isList = valueIsArray(collection);
  const entries = Object.entries(collection);
  const answers = await Promise.all(
    entries.map(([name, item], index) => {
      // A stored list may have gaps: `key` is the place in it, `index` only counts.
      const iteration = { key: isList ? Number(name) : name, item, index };
      const evaluate = run.processor.evaluateVarFactory({
        ...run,
        lastFunctionsOutputs: writeFunctionOutputToRegistry(run.lastFunctionsOutputs, functionId, iteration),
      });
      return evaluate({ source: 'computeFunction', process: callbacksDefinition?.onIteration ?? [] });
    }),
  );
  const kept = entries.filter((_, index) => answers[index] === true);
  const result = isList ? kept.map(([, item]) => item) : Object.fromEntries(kept);
  await report('onDone', result);
  return result;
};
