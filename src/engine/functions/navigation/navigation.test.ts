import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startEngine } from '../../../../test/engine/startEngine';
import type { FunctionType } from '../contract';
import { openSideMenu } from './openSideMenu';
import { pushWindow } from './pushWindow';
import { replaceTopPage } from './replaceTopPage';
import { replaceWindow } from './replaceWindow';
import { setAppValue } from './setAppValue';
import { setPageValue } from './setPageValue';
import { toggleBottomMenu } from './toggleBottomMenu';

const engine = await startEngine({ pages: { home: {}, chat: {}, profile: {} } });
const { root, processor } = engine;
afterAll(engine.stop);

const openPages = () => root.getRoutingState()?.map(({ pageId }) => pageId);
const open = (...pageIds: string[]) =>
  root.updateRoutingState(pageIds.map((pageId) => ({ pageId, params: {}, key: pageId })));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each<[type: FunctionType, pageId: unknown, stack: string[]]>([
  [pushWindow, 'profile', ['home', 'chat', 'profile']],
  [pushWindow, 'chat', ['home', 'chat']],
  [replaceTopPage, 'profile', ['home', 'profile']],
  [replaceWindow, 'profile', ['profile']],
  [replaceWindow, 'chat', ['chat']],
  [pushWindow, undefined, ['home', 'chat']],
])('%o to %s leaves %o', async (type, pageId, stack) => {
  open('home', 'chat');
  expect(await engine.call(type, { pageTransition: { pageId } })).toMatchObject({ alerts: [] });
  expect(openPages()).toEqual(stack);
});

test.each([pushWindow, replaceTopPage, replaceWindow])(
  'a page that the definition lacks is never opened',
  async (type) => {
    open('home', 'chat');
    const { alerts } = await engine.call(type, { pageTransition: { pageId: 'page_missing' } });
    expect(alerts).toHaveLength(1);
    expect(openPages()).toEqual(['home', 'chat']);
  },
);

test('replaceWindow keeps the old pages until its transition has covered them', async () => {
  open('home', 'chat');
  const transition = { type: 'SlideLeft', speed: 'Fast' };
  await engine.call(replaceWindow, { pageTransition: { pageId: 'profile', transition, params: { id: 1 } } });
  expect(openPages()).toEqual(['home', 'chat', 'profile']);
  await vi.runAllTimersAsync();
  expect(root.getRoutingState()).toMatchObject([{ pageId: 'profile', transition, params: { id: 1 } }]);
});

test('setPageValue writes to the process that it runs in, else to the page on view', async () => {
  open('home');
  const inputs = {};
  await engine.call(setPageValue, { key: 'duracion', value: 30 });
  await engine.call(
    setPageValue,
    { key: 'duracion', value: 45 },
    { processor: processor.copyProcessorWithContext(inputs) },
  );
  expect([root.routing.getCurrentParams(), inputs]).toEqual([{ duracion: 30 }, { duracion: 45 }]);
});

test.each<[type: FunctionType, key: unknown, alerts: string[][]]>([
  [setPageValue, '', [['Invalid key to setPageValue', '']]],
  [setPageValue, undefined, [['Invalid key to setPageValue', 'undefined']]],
  [setAppValue, 5, [['Invalid key to set app param', '5']]],
  [setAppValue, '', []],
])('%o with the key %o', async (type, key, alerts) => {
  expect(await engine.call(type, { key, value: 1 })).toMatchObject({ alerts });
});

test('the bottom sheet is as asked, however often it is asked', async () => {
  const states: boolean[] = [];
  for (const close of [false, undefined, 'true', true, true]) {
    expect((await engine.call(toggleBottomMenu, { close })).outcomes).toEqual([['successProcess']]);
    states.push(engine.getState().bottomMenuContext.isOpened);
  }
  expect(states).toEqual([true, true, true, false, false]);
});

test('the side menu changes at each call, also while it slides away', async () => {
  const isOpened = () => engine.getState().sideMenuContext.isOpened;
  await engine.call(openSideMenu, { animationSpeed: 'slow' });
  expect(engine.getState().sideMenuContext).toEqual({ isOpened: true });
  await engine.call(openSideMenu);
  expect(isOpened()).toBe(false);

  await engine.call(openSideMenu, { animationSpeed: 'Fast' });
  expect(engine.getState().sideMenuContext).toEqual({
    isOpened: true,
    transition: 'SlideRight',
    speed: 'Fast',
  });
  await engine.call(openSideMenu, { animationSpeed: 'Fast' });
  await engine.call(openSideMenu, { animationSpeed: 'Fast' });
  expect(isOpened()).toBe(true);
  await vi.runAllTimersAsync();
  expect(isOpened()).toBe(false);
});

test('the bottom sheet stays drawn until it has slid away', async () => {
  await engine.call(toggleBottomMenu, { animationSpeed: 'Slow' });
  await vi.runAllTimersAsync();
  expect(engine.getState().bottomMenuContext).toEqual({ isOpened: true });
  await engine.call(toggleBottomMenu, { close: true, animationSpeed: 'Slow' });
  expect(engine.getState().bottomMenuContext).toMatchObject({ isOpened: true, transition: 'SlideTopOut' });
  await vi.runAllTimersAsync();
  expect(engine.getState().bottomMenuContext).toEqual({ isOpened: false });

  // Closed again while it is still on its way in.
  await engine.call(toggleBottomMenu, { animationSpeed: 'Slow' });
  await vi.advanceTimersByTimeAsync(200);
  await engine.call(toggleBottomMenu, { close: true, animationSpeed: 'Slow' });
  await vi.advanceTimersByTimeAsync(500);
  expect(engine.getState().bottomMenuContext).toMatchObject({ isOpened: true, transition: 'SlideTopOut' });
  await vi.runAllTimersAsync();
  expect(engine.getState().bottomMenuContext).toEqual({ isOpened: false });
});
