/*
 * Takes step records keyed by id and runs lists of them through the real runner, over a root made
 * of fixed answers. The processor, its copies and the runner share one set of functions and
 * definitions. Steps of type "note" push their evaluated value to `seen`, which is how a test
 * observes what ran and in which order.
 */
import type { BuildOrders, ControlRecord, FunctionRecord, UnknownRecord } from '../../src/engine/core/model';
import type { Processor, RootProcessor } from '../../src/engine/core/processor/processorTypes';
import type { FunctionDefinitions, FunctionType } from '../../src/engine/functions/contract';
import { evaluateVarFactoryWithProcessor } from '../../src/engine/functions/entryVars';
import {
  buildFunctionRunners,
  createEmptyFunctionOutputs,
  type ExecutionContext,
  executeProcessesFactory,
} from '../../src/engine/functions/runner';
import { buildRunInFront } from './runInFront';

/** For tests: runs steps with only as much of an app around them as they need. */
export function buildRunFixture({
  steps,
  types = {},
  appProcesses,
  controls = {},
  pageParams = {},
  root = {},
}: {
  steps: Record<string, Omit<FunctionRecord, 'id'>>;
  types?: FunctionDefinitions;
  appProcesses?: BuildOrders['appProcesses'];
  controls?: Record<string, ControlRecord>;
  pageParams?: UnknownRecord;
  root?: Partial<RootProcessor>;
}) {
  const seen: unknown[] = [];
  // `void` drops the number that push returns, so the step answers undefined.
  const note: FunctionType = ({ entryVars }) => void seen.push(entryVars.value);
  const functionDefinitions: FunctionDefinitions = { note, ...types };
  // The record's key becomes its id: { a: step } gives { a: { id: 'a', ...step } }.
  const functions = Object.fromEntries(Object.entries(steps).map(([id, step]) => [id, { id, ...step }]));
  const rootProcessor = {
    isInDevelopment: false,
    getAppId: () => 'app_1',
    getProjectId: () => 'proj_1',
    getBuildOrders: () => ({ functions, appProcesses }),
    getControlById: (id: string) => controls[id] ?? null,
    getSession: () => ({}),
    getControlInfoById: () => undefined,
    getControlRunContext: () => undefined,
    ...root,
  } as unknown as RootProcessor;

  // Built once, so every copy of the processor shares the same run.
  const run = buildRunInFront(rootProcessor, pageParams);

  const buildProcessor = (ovewritedPageParams?: UnknownRecord): Processor => {
    const processor = {
      id: 'processor',
      root: rootProcessor,
      run,
      // Keeps the page params of this copy, whereas copyProcessorWithContext takes new ones. Those
      // replace the old ones and are not merged: a copy with { b: 2 } made from one with { a: 1 }
      // holds only { b: 2 }.
      beginRun: () => buildProcessor(ovewritedPageParams),
      copyProcessorWithContext: buildProcessor,
      destroy: () => {},
      ...(ovewritedPageParams && { ovewritedPageParams }),
    };
    return {
      ...processor,
      evaluateVarFactory: evaluateVarFactoryWithProcessor(functionDefinitions)(processor),
    };
  };
  const processor = buildProcessor();

  return {
    /** What the steps of type "note" were given, in order. */
    seen,
    functions,
    functionDefinitions,
    processor,
    // The context is spread last, so a test can replace the processor, the item or the earlier
    // outputs. Otherwise each run starts with empty outputs.
    run: (functionIds: string[], context: Partial<ExecutionContext> = {}): Promise<void> =>
      executeProcessesFactory({
        processor,
        itemContext: {},
        lastFunctionsOutputs: createEmptyFunctionOutputs(),
        ...context,
      })(undefined, buildFunctionRunners(functionIds, { functions, functionDefinitions })),
  };
}
