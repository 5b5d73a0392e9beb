import type { UnknownRecord } from '../../src/engine/core/model';
import type { RootProcessor } from '../../src/engine/core/processor/processorTypes';
import type { FunctionCallContext, FunctionType, RunnableEntry } from '../../src/engine/functions/contract';
import { buildReport } from '../../src/engine/functions/report';
import { buildRunInFront } from './runInFront';

/** An outcome that ran; the value stands there when the step recorded one. */
export type Outcome = [name: string, value?: unknown];

/**
 * For tests: runs one step with all its outcomes wired and waits for its
 * answer. Tells which outcomes ran and which alerts were shown, in order.
 */
export async function callStep(
  type: FunctionType,
  entryVars: UnknownRecord,
  { root, ...context }: Partial<FunctionCallContext> & { root?: Partial<RootProcessor> } = {},
) {
  const outcomes: Outcome[] = [];
  const alerts: string[][] = [];
  const work: Promise<unknown>[] = [];
  const callbacks = new Proxy<Record<string, RunnableEntry[]>>(
    {},
    { get: (_, name) => [{ outcome: name }] as unknown as RunnableEntry[] },
  );
  const call = {
    functionId: 'step',
    entryVars,
    callbacks,
    executeProcesses: async (outputId, list, value) => {
      const [{ outcome }] = list as unknown as [{ outcome: string }];
      outcomes.push(outputId === undefined ? [outcome] : [outcome, value]);
    },
    processor: {
      root: {
        alert: (...words: string[]) => alerts.push(words),
        getProjectId: () => 'proj_1',
        getAppId: () => 'app_1',
        ...root,
      },
      run: buildRunInFront(root),
    } as unknown as FunctionCallContext['processor'],
    lastFunctionsOutputs: new Map(),
    itemContext: {},
    trackWork: (answer) => work.push(answer),
    ...context,
  } satisfies Omit<FunctionCallContext, 'report'>;
  const result = await type({ ...call, report: buildReport(call) });
  await Promise.all(work);
  return { result, outcomes, alerts };
}
