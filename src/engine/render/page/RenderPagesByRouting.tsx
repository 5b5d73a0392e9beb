import type { ReactNode } from 'react';
import type { Route } from '../../core/model';

/** Pages further down are drawn anew when the user comes back to them. */
const mostMountedPages = 5;

interface Props {
  routeStack?: Route[];
  rendererPage: (route: Route) => ReactNode;
}

/** The pages on top of the route stack, the lowest first. */
export function RenderPagesByRouting({ routeStack = [], rendererPage }: Props) {
  return <>{routeStack.slice(-mostMountedPages).map(rendererPage)}</>;
}
