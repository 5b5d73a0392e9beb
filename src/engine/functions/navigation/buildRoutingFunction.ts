import type { RouteRequest, Routing } from '../../core/processor/processorTypes';
import { valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * A step that opens a page. A page that the definition names without holding it
 * would be a blank screen without a way back, so the present page stays and says why.
 */
export const buildRoutingFunction =
  (open: (routing: Routing, page: RouteRequest) => void): FunctionType<'pageTransition', never> =>
  ({ entryVars: { pageTransition }, processor: { root } }) => {
    if (!valueIsRecord(pageTransition) || !valueIsString(pageTransition.pageId)) return;
    const { pageId, transition, params } = pageTransition as unknown as RouteRequest;
    if (root.getBuildOrders()?.pages?.[pageId]) open(root.routing, { pageId, transition, params });
    else root.alert('Esta sección aún no está disponible.');
  };
