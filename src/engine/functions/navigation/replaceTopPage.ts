import { buildRoutingFunction } from './buildRoutingFunction';

/** Opens a page in place of the present one; the pages below it stay. */
export const replaceTopPage = buildRoutingFunction((routing, page) => routing.replaceTop(page));
