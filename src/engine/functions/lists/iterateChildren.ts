import type { ControlRecord } from '../../core/model';
import { childrenOf } from '../../core/store/controlIndex';
import { valueIsArray, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';

/** Runs `onIteration` for each control below the parent, at any depth, that has one of the tags. */
export const iterateChildren: FunctionType<'parent' | 'tags', 'onIteration'> = async ({
  entryVars: { parent, tags },
  report,
  processor,
}) => {
  const control = typeof parent === 'string' ? processor.root.getControlById(parent) : parent;
  if (!valueIsRecord(control) || !valueIsArray(tags)) return;
  for (const child of listDescendants(control as ControlRecord)) {
    if (tags.includes(child.tag)) await report('onIteration', child);
  }
};

const listDescendants = (parent: ControlRecord): ControlRecord[] =>
  childrenOf(parent).flatMap((control) => [control, ...listDescendants(control)]);
