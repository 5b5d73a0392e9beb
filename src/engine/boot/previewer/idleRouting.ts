import type { Routing } from '../../core/processor/processorTypes';

/** The previewer's own screens have no route stack, but share components that ask for one. */
export const idleRouting: Routing = {
  goBack: () => {},
  push: () => {},
  cleanPreviousAfterReplace: () => {},
  replaceTop: () => {},
  subscribe: () => {},
  boot: () => {},
  dangerouslySetCurrentPageParam: () => {},
  updateTransitionCurrentPage: () => {},
  getCurrentParams: () => undefined,
  getCurrentPageId: () => undefined,
  isContainsPrevious: () => false,
};
