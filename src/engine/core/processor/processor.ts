import { goOn, withTimeLimit } from '../../../platform/timeLimits';
import type { FunctionDefinitions } from '../../functions/contract';
import { evaluateVarFactoryWithProcessor } from '../../functions/entryVars';
import { makeShortId } from '../shortId';
import { followUser } from './followUser';
import type { Processor } from './processorTypes';
import { RootProcessor, type RootServices } from './rootProcessor';

type ProcessorServices = RootServices & { functionDefinitions: FunctionDefinitions };

/** Resolves once it is known who is signed in, so that the first page can show their name. */
export const buildQuorvexProcessor = (services: ProcessorServices): Promise<Processor> =>
  new Promise((onReady) => {
    buildBaseProcessor({ ...services, onReady });
  });

export function buildBaseProcessor({
  functionDefinitions,
  onReady,
  ...services
}: ProcessorServices & { onReady: (processor: Processor) => void }): void {
  const root = RootProcessor(services);
  const base = {
    id: makeShortId(),
    root,
    copyProcessorWithContext: (params: Record<string, unknown>) =>
      withEvaluator({ ...base, ovewritedPageParams: params }),
    destroy: () => {
      stopWatchingUser();
      root.destroy();
    },
  };
  const withEvaluator = (processor: Omit<Processor, 'evaluateVarFactory'>): Processor => ({
    ...processor,
    evaluateVarFactory: evaluateVarFactoryWithProcessor({
      rootProcessor: root,
      processor,
      functionDefinitions,
    }),
  });

  let isReady = false;
  const stopWatchingUser = followUser(root, async (load) => {
    await withTimeLimit('profileAtStart', load, goOn);
    if (isReady) return;
    isReady = true;
    onReady(withEvaluator(base));
  });
}
