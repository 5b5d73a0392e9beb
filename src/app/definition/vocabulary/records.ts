import type { EntryVar, FunctionRecord } from '../../../engine/core/model';
import type { FunctionDefinitionsOfEngine } from '../../../engine/functions/registry';
import type { ProcessSignature } from '../processes';
import { type Binding, carry } from './bindings';
import { stepLabels } from './labels';

export * from './bindings';
export * from './controls';

/**
 * The helpers with which pages and steps are written. A step names its type,
 * its inputs and, in the order in which they are run, the steps of each of its
 * outcomes; the compiler knows the inputs and outcomes of every type.
 */

export type Step = FunctionRecord;

type Types = FunctionDefinitionsOfEngine;
type Names<T extends keyof Types, Kind extends 'entryVars' | 'callbacks'> = Types[T] extends (
  context: infer Context,
) => unknown
  ? Context extends { [kind in Kind]: infer Members }
    ? keyof Members
    : never
  : never;
type Inputs<T extends keyof Types> = { [name in Names<T, 'entryVars'>]?: Binding };
export type Outcomes<T extends keyof Types> = { [name in Names<T, 'callbacks'>]?: Step[] };

/** What the editor keeps beside a step; only `disabled` changes what happens. */
export interface About {
  note?: string;
  disabled?: true;
  outputs?: Record<string, unknown>;
}

let ownSteps = 0;

/**
 * In an id's place: a step that we added where the stored data leaves a gap, and
 * whose output nothing reads. It gets an id, the same at every start. Where the
 * stored data names a step without holding it, the step has the stored id and
 * the comment "Ours".
 */
export const ours = undefined;

function record(
  id: string | undefined,
  type: string,
  name: string,
  inputs: Record<string, EntryVar | undefined>,
  outcomes: Record<string, Step[] | undefined>,
  about: About & Partial<FunctionRecord> = {},
): Step {
  const { note, disabled, outputs, ...rest } = about;
  const entryVars = onlyPresent(inputs);
  const callback = onlyPresent(outcomes);
  return carry<Step>(
    {
      id: id ?? `func_ours${++ownSteps}`,
      function: type,
      name,
      ...(note !== undefined && { customName: note }),
      ...(disabled && { executionStatus: 'disabled' }),
      ...(outputs && { outVars: outputs }),
      ...rest,
      ...(Object.keys(entryVars).length > 0 && { entryVars }),
      ...(Object.keys(callback).length > 0 && {
        callback: Object.fromEntries(
          Object.entries(callback).map(([outcome, steps]) => [outcome, idsOf(steps)]),
        ),
      }),
    },
    Object.values(callback).flat(),
  );
}

const onlyPresent = <T>(values: Record<string, T | undefined>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined)) as Record<string, T>;

export const idsOf = (steps: Step[]) => steps.map((step) => step.id);

/** One step: the id that it is stored under (or `ours`), its type, inputs and outcomes. */
export const step = <T extends keyof Types>(
  id: string | undefined,
  type: T,
  inputs?: Inputs<T>,
  outcomes?: Outcomes<T>,
  about: About & Pick<FunctionRecord, 'moduleDefinition'> = {},
): Step =>
  record(
    id,
    type,
    about.moduleDefinition?.name ?? stepLabels[type] ?? type,
    inputs ?? {},
    outcomes ?? {},
    about,
  );

type ProcessInputs<P extends ProcessSignature> = { [name in P['inputs'][number]]?: Binding };
type ProcessOutcomes<P extends ProcessSignature> = { [name in P['outcomes'][number]]?: Step[] };

export const runProcess = <P extends ProcessSignature>(
  id: string | undefined,
  process: P,
  inputs: ProcessInputs<P> = {},
  outcomes: ProcessOutcomes<P> = {},
  about: About = {},
): Step =>
  record(id, 'appProcess', process.name, inputs, outcomes, {
    ...about,
    appProcessDetails: { id: process.id },
  });

/** Inside a process: answers the caller, whose steps for this outcome run next. */
export const answer = (id: string | undefined, outcome: string, returnData?: Binding): Step =>
  record(id, outcome, outcome, { returnData }, {});

/** The end of a computation: its value. */
export const result = (id: string | undefined, returnValue?: Binding): Step =>
  record(id, 'onComputeCallback', 'onComputeCallback', { returnValue }, {});

/** The steps that a process runs, first to last. */
export const processBody = (process: ProcessSignature, steps: Step[]) => ({ process: process.id, steps });
export type ProcessBody = ReturnType<typeof processBody>;
