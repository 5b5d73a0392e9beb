import type { UnknownRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import type { FunctionCallContext, FunctionDefinitions, ItemContext } from '../contract';
import { buildFunctionRunners, createEmptyFunctionOutputs, executeProcessesFactory } from '../runner';

interface AppProcessRun {
  appProcessId: string;
  processor: Processor;
  /** The inputs; the steps of the process read and write them as page parameters. */
  entryVars: UnknownRecord;
  /** The answers that the caller listens to. Without them the process runs all the same. */
  functionsFromAppProcessCallbacksCallbacks?: FunctionDefinitions;
  itemContext?: ItemContext;
  eventOutputs?: unknown;
  trackWork?: FunctionCallContext['trackWork'];
}

/** Runs a named list of steps. It sees its inputs, never the outputs of whoever called it. */
export const executeAppProcess =
  (functionDefinitions: FunctionDefinitions) =>
  async ({
    appProcessId,
    processor,
    entryVars,
    functionsFromAppProcessCallbacksCallbacks: extraFunctionDefinitions,
    itemContext = {},
    eventOutputs,
    trackWork,
  }: AppProcessRun): Promise<void> => {
    const { appProcesses = {}, functions } = processor.root.getBuildOrders() ?? {};
    const list = buildFunctionRunners(appProcesses[appProcessId]?.functions ?? [], {
      functions,
      functionDefinitions,
      extraFunctionDefinitions,
    });
    await executeProcessesFactory({
      processor: processor.copyProcessorWithContext(entryVars),
      itemContext,
      eventOutputs,
      lastFunctionsOutputs: createEmptyFunctionOutputs(),
      trackWork,
    })(undefined, list);
  };
