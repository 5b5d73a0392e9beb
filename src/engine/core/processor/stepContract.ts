import type { FunctionRecord } from '../model';
import type { Processor } from './processorTypes';

/** Outputs recorded so far, by function id. Never changed in place: each write gives a new map. */
export type FunctionOutputs = ReadonlyMap<string, unknown>;

/** The list item that a run belongs to; empty outside lists. */
export interface ItemContext {
  id?: string;
  data?: unknown;
}

/** A step together with the implementation of its type. Function types never look inside. */
export interface RunnableEntry {
  record: FunctionRecord;
  implementation: FunctionType;
  /** The types that this step was found with, beside the registry's. Its outcomes are found with the same ones. */
  extraFunctionDefinitions?: FunctionDefinitions;
  /** Finds the steps of one of its outcomes. */
  resolve: (functionIds: readonly string[]) => RunnableEntry[];
}

export type ExecuteProcesses = (
  /** The step that records the value as its output; without it nothing is recorded. */
  outputId: string | undefined,
  /** An outcome that the step does not wire is missing and runs nothing. */
  list: RunnableEntry[] | undefined,
  value?: unknown,
) => Promise<void>;

/**
 * Runs the steps of an outcome. A value, even `undefined`, becomes the step's
 * output for them; without one nothing is recorded.
 */
export type Report<Outcome extends string = string> = (
  outcome: Outcome,
  ...output: [value?: unknown]
) => Promise<void>;

/** What every function type receives. */
export interface FunctionCallContext<Input extends string = string, Outcome extends string = string> {
  functionId: string;
  entryVars: { [name in Input]?: unknown };
  callbacks: { [name in Outcome]?: RunnableEntry[] };
  callbacksDefinition?: Record<string, string[]>;
  executeProcesses: ExecuteProcesses;
  /** The short form of `executeProcesses(functionId, callbacks[outcome], value)`. */
  report: Report<Outcome>;
  processor: Processor;
  lastFunctionsOutputs: FunctionOutputs;
  itemContext: ItemContext;
  controlCallerId?: string;
  eventOutputs?: unknown;
  extraFunctionDefinitions?: FunctionDefinitions;
  moduleDefinition?: FunctionRecord['moduleDefinition'];
  /**
   * Set while a value is computed. A step that answers after it has returned
   * hands its work in here, or the value is given up before the answer.
   */
  trackWork?: (work: Promise<unknown>) => void;
}

/**
 * One built-in step: its type lists the inputs and outcomes by name, so that
 * the definition is checked against them. What it returns, once settled, is
 * the step's output for the steps after it.
 */
export type FunctionType<Input extends string = string, Outcome extends string = string> = (
  context: FunctionCallContext<Input, Outcome>,
) => unknown;

export type FunctionDefinitions = Record<string, FunctionType>;

/** What a list row keeps for the events of its controls. */
export interface ControlRunContext {
  lastFunctionsOutputs: FunctionOutputs;
  itemContext: ItemContext;
  processor: Processor;
  extraFunctionDefinitions?: FunctionDefinitions;
}
