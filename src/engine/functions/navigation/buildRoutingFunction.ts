import type { RouteRequest, Routing } from '../../core/processor/processorTypes';
import { valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * A step that opens a page. A page that the definition names without holding it
 * would be a blank screen without a way back, so the present page stays and says why.
 * A page that is on top with the same values stays as it is, unless it is asked for `afresh`.
 */
export const buildRoutingFunction =
  (open: (routing: Routing, page: RouteRequest) => void): FunctionType<'pageTransition' | 'afresh', never> =>
  ({ entryVars: { pageTransition, afresh }, processor: { root, run } }) => {
    if (!valueIsRecord(pageTransition) || !valueIsString(pageTransition.pageId)) return;
    const { pageId, transition, params } = pageTransition as unknown as RouteRequest;
    if (!root.getBuildOrders()?.pages?.[pageId]) return root.alert('Esta sección aún no está disponible.');
    run.openPage(() => open(root.routing, { pageId, transition, params, isAfresh: afresh === true }));
  };
