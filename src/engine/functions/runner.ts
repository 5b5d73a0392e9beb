import { logFailure } from '../core/logFailure';
import type { FunctionRecord } from '../core/model';
import type { Processor, RunContext } from '../core/processor/processorTypes';
import type {
  ExecuteProcesses,
  FunctionDefinitions,
  FunctionOutputs,
  FunctionType,
  RunnableEntry,
} from './contract';
import { evaluateObject } from './evaluateObject';
import { buildReport } from './report';
import { typesForThePageInFront, typesThatChangeTheSession } from './runScope';

/** Runs lists of steps: one after another, each with the outputs of those before it. */

export const createEmptyFunctionOutputs = (): FunctionOutputs => new Map();

export const writeFunctionOutputToRegistry = (
  outputs: FunctionOutputs,
  functionId: string,
  value: unknown,
): FunctionOutputs => new Map(outputs).set(functionId, value);

interface FunctionScope {
  functions: Record<string, FunctionRecord> | undefined;
  functionDefinitions: FunctionDefinitions;
  extraFunctionDefinitions?: FunctionDefinitions;
}

/** The step, ready to run; nothing when it is missing, disabled or of a type that nobody knows. */
export function buildFunctionRunner({
  functionId,
  ...scope
}: FunctionScope & { functionId: string }): RunnableEntry | undefined {
  const record = own(scope.functions, functionId);
  if (!record || record.executionStatus === 'disabled') return undefined;
  const implementation: FunctionType | undefined =
    own(scope.extraFunctionDefinitions, record.function) ?? own(scope.functionDefinitions, record.function);
  return (
    implementation && {
      record,
      implementation,
      extraFunctionDefinitions: scope.extraFunctionDefinitions,
      resolve: (functionIds) => buildFunctionRunners(functionIds, scope),
    }
  );
}

/** The steps that can run, in their order. */
export const buildFunctionRunners = (functionIds: readonly string[], scope: FunctionScope): RunnableEntry[] =>
  functionIds.flatMap((functionId) => buildFunctionRunner({ ...scope, functionId }) ?? []);

export type ExecutionContext = RunContext & { processor: Processor };

export const executeProcessesFactory =
  (context: ExecutionContext): ExecuteProcesses =>
  (outputId, list, value) => {
    if (!list) return Promise.resolve();
    const { lastFunctionsOutputs } = context;
    const run = runList(list, {
      ...context,
      lastFunctionsOutputs:
        outputId === undefined
          ? lastFunctionsOutputs
          : writeFunctionOutputToRegistry(lastFunctionsOutputs, outputId, value),
    });
    context.trackWork?.(run);
    return run;
  };

async function runList(list: RunnableEntry[], context: ExecutionContext): Promise<void> {
  let outputs = context.lastFunctionsOutputs;
  for (const entry of list) {
    const { record } = entry;
    try {
      const result = await runEntry(entry, { ...context, lastFunctionsOutputs: outputs });
      outputs = writeFunctionOutputToRegistry(outputs, record.id, result);
    } catch (error) {
      // The steps after it still run: often one of them takes the page's loader away.
      logFailure(`Step ${record.id} (${record.function}) failed`, error);
    }
  }
}

async function runEntry(entry: RunnableEntry, context: ExecutionContext): Promise<unknown> {
  const { record, implementation, extraFunctionDefinitions, resolve } = entry;
  const run = { ...context, extraFunctionDefinitions };
  const entryVars = await evaluateObject({
    evaluator: context.processor.evaluateVarFactory(run),
    entryVarsObject: record.entryVars ?? {},
  });
  const { processor } = context;
  if (processor.run.hasEnded()) return undefined;
  if (typesForThePageInFront.has(record.function) && !processor.run.isInFront()) return undefined;

  const execute = executeProcessesFactory(run);
  const callbacks = Object.fromEntries(
    Object.entries(record.callback ?? {}).map(([outcome, functionIds]) => [outcome, resolve(functionIds)]),
  );
  const executeProcesses = typesThatChangeTheSession.has(record.function)
    ? joiningTheSession(execute, processor)
    : execute;
  return implementation({
    ...run,
    functionId: record.id,
    entryVars,
    callbacks,
    callbacksDefinition: record.callback,
    moduleDefinition: record.moduleDefinition,
    executeProcesses,
    report: buildReport({ functionId: record.id, callbacks, executeProcesses }),
  });
}

/** The outcomes of a step that may sign someone in or out. One that another sign-in has overtaken has none. */
function joiningTheSession(execute: ExecuteProcesses, { root, run }: Processor): ExecuteProcesses {
  const { uid, openedBy } = root.getSession();
  return async (...outcome) => {
    const session = root.getSession();
    if (![undefined, openedBy, run].includes(session.openedBy)) return;
    if (run.hasEnded() || session.uid !== uid) run.joinSession();
    return execute(...outcome);
  };
}

const own = <T>(record: Record<string, T> | undefined, key: string): T | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;
