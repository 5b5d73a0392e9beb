/*
 * Offers two ways to run steps without a store. `prepareSteps` builds a root of fixed answers, a
 * run and a processor, and passes lists of steps to the real runner. `callStep` takes its
 * processor and alerts from there but calls one function type directly, with callbacks that record
 * outcomes instead of running further steps. In both, what the test passes in is spread over the
 * defaults and wins.
 */
import type { BuildOrders, ControlRecord, FunctionRecord, UnknownRecord } from '../../src/engine/core/model';
import type { Processor, RootProcessor } from '../../src/engine/core/processor/processorTypes';
import type { Run } from '../../src/engine/core/processor/runs';
import type {
  FunctionCallContext,
  FunctionDefinitions,
  FunctionType,
  RunnableEntry,
} from '../../src/engine/functions/contract';
import { evaluateVarFactoryWithProcessor } from '../../src/engine/functions/entryVars';
import { buildReport } from '../../src/engine/functions/report';
import {
  buildFunctionRunners,
  createEmptyFunctionOutputs,
  type ExecutionContext,
  executeProcessesFactory,
} from '../../src/engine/functions/runner';

/**
 * Steps without a store, on a page that the user never leaves; the test brings
 * what else they need of the root. `startEngine.ts` has the real store and processor.
 */

interface Surroundings {
  steps?: Record<string, Omit<FunctionRecord, 'id'>>;
  types?: FunctionDefinitions;
  appProcesses?: BuildOrders['appProcesses'];
  pages?: BuildOrders['pages'];
  controls?: Record<string, ControlRecord>;
  pageParams?: UnknownRecord;
  root?: Partial<RootProcessor>;
}

/** Lists of steps, run by the real runner. */
export function prepareSteps({ steps = {}, types, appProcesses, controls = {}, ...given }: Surroundings) {
  const seen: unknown[] = [];
  const alerts: string[][] = [];
  // A built-in type for observing a list: it stores its evaluated "value" and answers undefined. A
  // test's own type named "note" would replace it, and `seen` would stay empty.
  const note: FunctionType = ({ entryVars }) => void seen.push(entryVars.value);
  const functionDefinitions: FunctionDefinitions = { note, ...types };
  const functions = Object.fromEntries(Object.entries(steps).map(([id, step]) => [id, { id, ...step }]));
  // One object for the whole fixture, so what a step writes to the session is there for the next
  // step.
  const session = {};
  const root = {
    isInDevelopment: false,
    // Fills the `alerts` that is returned. A test whose root brings its own alert replaces this
    // one, and the array stays empty.
    alert: (...words: string[]) => alerts.push(words),
    getAppId: () => 'app_1',
    getProjectId: () => 'proj_1',
    getBuildOrders: () => ({ functions, appProcesses, pages: given.pages }),
    getControlById: (id: string) => controls[id] ?? null,
    getSession: () => session,
    getQuestion: () => undefined,
    getControlInfoById: () => undefined,
    getControlRunContext: () => undefined,
    setIsLoadingPageOpened: () => {},
    ...given.root,
  } as unknown as RootProcessor;
  // Made from the finished root, so the test's own getControlById and loader methods are the ones
  // the run uses.
  const run = runInFront(root, given.pageParams);

  const buildProcessor = (ovewritedPageParams?: UnknownRecord): Processor => {
    const processor = {
      id: 'processor',
      root,
      run,
      // Gives a new processor with the same page params and the same run.
      beginRun: () => buildProcessor(ovewritedPageParams),
      copyProcessorWithContext: buildProcessor,
      destroy: () => {},
      ...(ovewritedPageParams && { ovewritedPageParams }),
    };
    // The evaluator is bound to the plain object above, which has the root, the run and the page
    // params but no evaluator of its own.
    return {
      ...processor,
      evaluateVarFactory: evaluateVarFactoryWithProcessor(functionDefinitions)(processor),
    };
  };
  const processor = buildProcessor();

  return {
    /** What the steps of type "note" were given, in order. */
    seen,
    alerts,
    functions,
    functionDefinitions,
    processor,
    // The undefined stands where an output id would go, so the list runs without one. Each run
    // gets new empty outputs unless the context brings some.
    run: (functionIds: string[], context: Partial<ExecutionContext> = {}): Promise<void> =>
      executeProcessesFactory({
        processor,
        itemContext: {},
        lastFunctionsOutputs: createEmptyFunctionOutputs(),
        ...context,
      })(undefined, buildFunctionRunners(functionIds, { functions, functionDefinitions })),
  };
}

const runInFront = (root: RootProcessor, params: UnknownRecord = {}): Run => ({
  order: 0,
  getRoute: () => ({ pageId: 'page', key: 'route', params }),
  getOpening: () => undefined,
  isInFront: () => true,
  hasEnded: () => false,
  mayChange: () => true,
  // The root answers null for an unknown id, while a run answers undefined.
  getControl: (id) => root.getControlById(id) ?? undefined,
  openPage: (open) => open(),
  joinSession: () => {},
  showLoader: (lottieUrl) => root.setIsLoadingPageOpened({ isOpened: true, lottieUrl }),
  hideLoader: () => root.setIsLoadingPageOpened({ isOpened: false }),
});

/** An outcome that ran; the value stands there when the step recorded one. */
export type Outcome = [name: string, value?: unknown];

/**
 * Runs one step with all its outcomes wired and waits for its answer. Tells
 * which outcomes ran and which alerts were shown, in order.
 */
export async function callStep(
  type: FunctionType,
  entryVars: UnknownRecord,
  { root, ...context }: Partial<FunctionCallContext> & Pick<Surroundings, 'root'> = {},
) {
  const { processor, alerts } = prepareSteps({ root });
  const outcomes: Outcome[] = [];
  const work: Promise<unknown>[] = [];
  // The proxy answers any outcome name with one entry that carries that name, so a step finds
  // every outcome wired. Reading callbacks.success gives [{ outcome: 'success' }].
  const call: Omit<FunctionCallContext, 'report'> = {
    functionId: 'step',
    entryVars,
    callbacks: new Proxy<Record<string, RunnableEntry[]>>({}, { get: (_, name) => [{ outcome: name }] }),
    // Reads the name back from the proxy's entry. With an output id and the value 5 it records
    // ['success', 5]; without an output id, just ['success'].
    executeProcesses: async (outputId, list, value) => {
      const [{ outcome }] = list as unknown as [{ outcome: string }];
      outcomes.push(outputId === undefined ? [outcome] : [outcome, value]);
    },
    processor,
    lastFunctionsOutputs: createEmptyFunctionOutputs(),
    itemContext: {},
    trackWork: (answer) => work.push(answer),
    ...context,
  };
  // `call` already includes the test's context, so the report is built from the same values the
  // step gets. A report in that context comes later in the spread and wins.
  const result = await type({ report: buildReport(call), ...call });
  // Waits for the work tracked up to this point; work added later isn't awaited. If one of these
  // promises rejects, callStep rejects too.
  await Promise.all(work);
  return { result, outcomes, alerts };
}
