/*
 * Runs the routing handler against a route stack held in a local variable, without an engine. The
 * table cases open some pages, perform one action, then compare the page ids left on the stack and
 * those announced to a subscriber with the expected ones. Two further tests cover the stack limit
 * and changes made to the open page itself.
 */
import { expect, test } from 'vitest';
import type { Route } from '../model';
import type { Routing } from './processorTypes';
import { buildRoutingHandler } from './routing';

function openRouting(...pageIds: string[]) {
  let stack: Route[] | undefined;
  const announced: string[] = [];
  const routing = buildRoutingHandler({
    maxRoutesOnStack: 40,
    // Undefined until the first write, so cases that open nothing also cover a missing stack.
    getRoutingStack: () => stack,
    onSetRoutingStack: (routes) => {
      stack = routes;
    },
  });
  for (const pageId of pageIds) routing.push({ pageId, params: { id: 1 } });
  // Subscribing after the pushes keeps the opening pages out of `announced`, which then holds only
  // what the action causes.
  routing.subscribe(({ pageId }) => announced.push(pageId));
  return { routing, announced, getStack: () => stack ?? [] };
}

const transition = { type: 'Fade', speed: 'Fast' } as const;

const cases: {
  what: string;
  open?: string[];
  act: (routing: Routing) => void;
  pages: string[];
  /**
   * Defaults to an empty list when left out, so such a case asserts that no page was announced.
   */
  announced?: string[];
}[] = [
  { what: 'back', open: ['a', 'b'], act: (r) => r.goBack(), pages: ['a'], announced: ['a'] },
  { what: 'back on the last page', open: ['a'], act: (r) => r.goBack(), pages: ['a'] },
  {
    what: 'a second press on the same button',
    open: ['a'],
    act: (r) => r.push({ pageId: 'a', params: { id: 1 } }),
    pages: ['a'],
  },
  {
    what: 'the same page for another record',
    open: ['a'],
    act: (r) => r.push({ pageId: 'a', params: { id: 2 } }),
    pages: ['a', 'a'],
    announced: ['a'],
  },
  {
    what: 'a page that is open below',
    open: ['a', 'b'],
    // Only the top is compared: `a` lies under `b`, so it is opened a second time.
    act: (r) => r.push({ pageId: 'a', params: { id: 1 } }),
    pages: ['a', 'b', 'a'],
    announced: ['a'],
  },
  {
    what: 'replace',
    open: ['a', 'b'],
    act: (r) => r.replaceTop({ pageId: 'c' }),
    pages: ['a', 'c'],
    announced: ['c'],
  },
  { what: 'replace before any page', act: (r) => r.replaceTop({ pageId: 'c' }), pages: [] },
  { what: 'only the top is left', open: ['a', 'b'], act: (r) => r.cleanPreviousAfterReplace(), pages: ['b'] },
  { what: 'the first page', act: (r) => r.boot('a'), pages: ['a'] },
  { what: 'the first page, once others are open', open: ['b'], act: (r) => r.boot('a'), pages: ['b'] },
];
test.each(cases)('$what', ({ open = [], act, pages, announced = [] }) => {
  const app = openRouting(...open);
  act(app.routing);
  expect(app.getStack().map(({ pageId }) => pageId)).toEqual(pages);
  expect(app.announced).toEqual(announced);
});

test('the stack keeps the 40 newest pages', () => {
  const { routing, getStack } = openRouting();
  // Pages 0 to 40 make 41 pushes, one above the limit, so `page0` falls off and `page1` becomes
  // the oldest.
  for (let page = 0; page <= 40; page++) routing.push({ pageId: `page${page}` });
  expect([getStack().length, getStack()[0].pageId, routing.getCurrentPageId()]).toEqual([
    40,
    'page1',
    'page40',
  ]);
});

test('the open page can change without being drawn anew', () => {
  const { routing, getStack } = openRouting('a');
  const [route] = getStack();
  routing.updateTransitionCurrentPage(transition);
  expect(getStack()).toEqual([{ ...route, transition }]);
  const stack = getStack();
  routing.dangerouslySetCurrentPageParam('id', 5);
  expect(routing.getCurrentParams()).toEqual({ id: 5 });
  // `toBe` checks identity: the parameter went into the existing route, so the setter received no
  // new array.
  expect(getStack()).toBe(stack);
});
