/*
 * Manages a stack of routes that is kept elsewhere and reached through a getter and a setter.
 * Navigation reads the stack afresh, hands a new array to the setter and then announces the new
 * top, so the setter must have stored the array by the time it returns. Changes that leave the
 * current page in place skip the announcement, and so does `boot`.
 */
import type { BuildOrders, Route } from '../model';
import { makeShortId } from '../shortId';
import { shallowCompare } from '../values';
import type { RouteRequest, Routing } from './processorTypes';

export const findInitialPageId = (pages: BuildOrders['pages']): string | undefined =>
  Object.entries(pages ?? {}).find(([, page]) => page?.initialPage)?.[0];

/** The open pages, the oldest first. Its subscribers hear of each change of page before anything is drawn. */
export function buildRoutingHandler({
  maxRoutesOnStack,
  getRoutingStack,
  onSetRoutingStack,
}: {
  /**
   * Must be above zero, because `slice(-0)` would keep the whole stack.
   */
  maxRoutesOnStack: number;
  getRoutingStack: () => Route[] | undefined;
  onSetRoutingStack: (routes: Route[]) => void;
}): Routing {
  const subscribers: ((route: RouteRequest) => void)[] = [];

  const getStack = () => getRoutingStack() ?? [];
  const getTop = () => getStack().at(-1);
  const setStack = (routes: Route[]) => onSetRoutingStack(routes.slice(-maxRoutesOnStack));
  // On an empty stack this would add a route, so callers check for a top first.
  const setTop = (route: Route) => setStack([...getStack().slice(0, -1), route]);
  const announceTop = () => {
    const { pageId, transition, params } = getTop()!;
    for (const subscriber of subscribers) subscriber({ pageId, transition, params });
  };
  // Each call makes a new key, by which runs tell two openings of the same page apart.
  const buildRoute = ({ pageId, transition, params = {} }: RouteRequest): Route => ({
    pageId,
    transition,
    params,
    key: makeShortId(),
  });

  return {
    goBack: () => {
      const stack = getStack();
      if (stack.length < 2) return;
      setStack(stack.slice(0, -1));
      announceTop();
    },
    push: (request) => {
      const top = getTop();
      // A second press on the same button must not open the page twice.
      const isOpen = top?.pageId === request.pageId && shallowCompare(top.params)(request.params ?? {});
      if (isOpen && !request.isAfresh) return;
      setStack([...getStack(), buildRoute(request)]);
      announceTop();
    },
    replaceTop: (request) => {
      if (!getTop()) return;
      setTop(buildRoute(request));
      announceTop();
    },
    cleanPreviousAfterReplace: () => {
      const top = getTop();
      if (top) setStack([top]);
    },
    updateTransitionCurrentPage: (transition) => {
      const top = getTop();
      // The spread keeps the key, so the route still counts as the same visit.
      if (top) setTop({ ...top, transition });
    },
    boot: (pageId) => {
      if (!getTop()) setStack([buildRoute({ pageId })]);
    },
    dangerouslySetCurrentPageParam: (name, value) => {
      const top = getTop();
      // Written into the existing object without calling the setter, so a run that holds this
      // route sees the new value.
      if (top) top.params[name] = value;
    },
    subscribe: (listener) => {
      subscribers.push(listener);
    },
    getCurrentParams: () => getTop()?.params,
    getCurrentPageId: () => getTop()?.pageId,
    isContainsPrevious: () => getStack().length > 1,
  };
}
