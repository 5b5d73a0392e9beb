import { buildRoutingFunction } from './buildRoutingFunction';
import { executeTransition } from './executeTransition';

/** Opens a page as the only one. The pages before it stay drawn until the transition has covered them. */
export const replaceWindow = buildRoutingFunction((routing, page) => {
  routing.push(page);
  if (!page.transition?.type) {
    routing.cleanPreviousAfterReplace();
    return;
  }
  routing.updateTransitionCurrentPage(page.transition);
  void executeTransition(page.transition.speed).then(routing.cleanPreviousAfterReplace);
});
