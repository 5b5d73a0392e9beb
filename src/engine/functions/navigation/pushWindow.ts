import { buildRoutingFunction } from './buildRoutingFunction';

/** Opens a page above the present one; "back" returns to it. */
export const pushWindow = buildRoutingFunction((routing, page) => routing.push(page));
