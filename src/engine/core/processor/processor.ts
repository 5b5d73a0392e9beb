/*
 * Builds the processor that renderers and steps work with, and holds it back until the first user
 * load has ended or run out of time. Each copy shares one root and one id, and differs in its run
 * or page parameters.
 */
import { goOn, withTimeLimit } from '../../../platform/timeLimits';
import { makeShortId } from '../shortId';
import { followUser } from './followUser';
import type { Processor } from './processorTypes';
import { RootProcessor, type RootServices } from './rootProcessor';

type ProcessorServices = RootServices & {
  buildEvaluator: (processor: Omit<Processor, 'evaluateVarFactory'>) => Processor['evaluateVarFactory'];
};

/** Resolves once it is known who is signed in, so that the first page can show their name. */
export const buildQuorvexProcessor = (services: ProcessorServices): Promise<Processor> =>
  new Promise((onReady) => {
    buildBaseProcessor({ ...services, onReady });
  });

export function buildBaseProcessor({
  buildEvaluator,
  onReady,
  ...services
}: ProcessorServices & { onReady: (processor: Processor) => void }): void {
  const root = RootProcessor(services);
  const id = makeShortId();
  const buildProcessor = (scope: Pick<Processor, 'run' | 'ovewritedPageParams'>): Processor => {
    const processor: Omit<Processor, 'evaluateVarFactory'> = {
      ...scope,
      id,
      root,
      // A copy keeps what else its scope holds, so a run begun from a copy with its own parameters
      // still has them.
      beginRun: (start) => buildProcessor({ ...scope, run: root.runs.begin(start) }),
      copyProcessorWithContext: (params) => buildProcessor({ ...scope, ovewritedPageParams: params }),
      destroy: () => {
        stopWatchingUser();
        root.destroy();
      },
    };
    return { ...processor, evaluateVarFactory: buildEvaluator(processor) };
  };

  let isReady = false;
  const stopWatchingUser = followUser(root, async (load) => {
    root.getSession();
    await withTimeLimit('profileAtStart', load, goOn);
    // Sign-in can be reported again while the first load is pending, so this is asked after the
    // wait; only the first to get here hands over a processor.
    if (isReady) return;
    isReady = true;
    onReady(buildProcessor({ run: root.runs.unbound }));
  });
}
