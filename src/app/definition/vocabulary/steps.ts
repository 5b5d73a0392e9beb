import type { FunctionRecord } from '../../../engine/core/model';
import type { FunctionDefinitionsOfEngine } from '../../../engine/functions/registry';
import type { Binding } from './bindings';
import { stepLabels } from './labels';
import { idsToCome, optionalId, type Step, type StepId } from './stepIds';

/**
 * A step names its type, its inputs and, in the order in which they are run, the
 * steps of each of its outcomes; the compiler knows the inputs and outcomes of
 * every type and of every process.
 */

type Types = FunctionDefinitionsOfEngine;
type Names<T extends keyof Types, Kind extends 'entryVars' | 'callbacks'> = Types[T] extends (
  context: infer Context,
) => unknown
  ? Context extends { [kind in Kind]: infer Members }
    ? keyof Members
    : never
  : never;
export type Inputs<T extends keyof Types> = { [name in Names<T, 'entryVars'>]?: Binding };
export type Outcomes<T extends keyof Types> = { [name in Names<T, 'callbacks'>]?: Step[] };

/** Remarks beside a step; only `disabled` changes what happens. */
export interface About {
  note?: string;
  disabled?: true;
  outputs?: Record<string, unknown>;
}

type AnyInputs = Record<string, Binding | undefined>;
type AnyOutcomes = Record<string, Step[] | undefined>;

function record(
  type: string,
  name: string,
  inputs: AnyInputs = {},
  outcomes: AnyOutcomes = {},
  { note, disabled, outputs, ...rest }: About & Partial<Step> = {},
): Step {
  const entryVars = present(inputs);
  const callback = present(outcomes).map(([outcome, steps]) => [outcome, idsToCome(outcome, steps)]);
  return {
    function: type,
    name,
    ...(note !== undefined && { customName: note }),
    ...(disabled && { executionStatus: 'disabled' }),
    ...(outputs && { outVars: outputs }),
    ...rest,
    ...(entryVars.length > 0 && { entryVars: Object.fromEntries(entryVars) }),
    ...(callback.length > 0 && { callback: Object.fromEntries(callback) }),
  };
}

const present = <T>(values: Record<string, T | undefined>) =>
  Object.entries(values).filter((entry): entry is [string, T] => entry[1] !== undefined);

type AboutStep = About & Pick<FunctionRecord, 'moduleDefinition'>;
type StepArgs<T extends keyof Types> = [
  type: T,
  inputs?: Inputs<T>,
  outcomes?: Outcomes<T>,
  about?: AboutStep,
];

/** One step of any of the engine's types. */
export const step = optionalId(
  (type: string, inputs?: AnyInputs, outcomes?: AnyOutcomes, about?: AboutStep) =>
    record(type, about?.moduleDefinition?.name ?? stepLabels[type] ?? type, inputs, outcomes, about),
) as {
  <T extends keyof Types>(...args: StepArgs<T>): Step;
  <T extends keyof Types>(id: StepId | undefined, ...args: StepArgs<T>): Step;
};

/** An app process: a named list of steps, with the inputs that it takes and the outcomes that it answers with. */
export interface ProcessSignature {
  id: string;
  /** Nothing looks a process up by it, and some share one. */
  name: string;
  inputs: readonly string[];
  outcomes: readonly string[];
  description?: string;
  runsInCloud?: boolean;
}

type ProcessInputs<P extends ProcessSignature> = { [name in P['inputs'][number]]?: Binding };
type ProcessOutcomes<P extends ProcessSignature> = {
  [name in P['outcomes'][number] | (P extends { runsInCloud: true } ? 'onWaiting' : never)]?: Step[];
};
type ProcessArgs<P extends ProcessSignature> = [
  process: P,
  inputs?: ProcessInputs<P>,
  outcomes?: ProcessOutcomes<P>,
  about?: About,
];

export const runProcess: {
  <P extends ProcessSignature>(...args: ProcessArgs<P>): Step;
  <P extends ProcessSignature>(id: StepId | undefined, ...args: ProcessArgs<P>): Step;
} = optionalId(({ id, name }: ProcessSignature, inputs?: AnyInputs, outcomes?: AnyOutcomes, about?: About) =>
  record('appProcess', name, inputs, outcomes, { ...about, appProcessDetails: { id } }),
);

/** Inside a process: answers the caller, whose steps for this outcome run next. */
export const answer = optionalId((outcome: string, returnData?: Binding) =>
  record(outcome, outcome, { returnData }),
);

/** The end of a computation: its value. */
export const result = optionalId((returnValue?: Binding) =>
  record('onComputeCallback', 'onComputeCallback', { returnValue }),
);

/** The steps that a process runs, first to last. */
export const processBody = (process: ProcessSignature, steps: Step[]) => ({ process, steps });
export type ProcessBody = ReturnType<typeof processBody>;
