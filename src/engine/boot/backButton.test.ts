import { expect, test } from 'vitest';
import type { RootProcessor } from '../core/processor/processorTypes';
import { type Layers, pressBack } from './backButton';

const open = { isOpened: true, title: '', description: '' };
const withMenus = { sideMenu: true, bottomMenuSheet: { active: true } };

/** Presses "back" over these layers and tells what was closed. */
function press(layers: Layers, { page = withMenus, hasMessage = false } = {}): string {
  const closed: string[] = [];
  const root = new Proxy({} as Record<string, unknown>, {
    get: (target, name: string) => target[name] ?? (() => closed.push(name)),
  });
  root.routing = { getCurrentPageId: () => 'page', goBack: () => closed.push('page') };
  root.getBuildOrders = () => ({ pages: { page }, menus: { sideMenu: {} } });
  pressBack(root as unknown as RootProcessor, layers, () => hasMessage);
  return closed.join();
}

test.each<[string, Layers, string]>([
  ['nothing but the page', {}, 'page'],
  ['the loader', { loadingPageContext: open, openConfirmAlert: open }, ''],
  ['a question over the camera', { openConfirmAlert: open, openCameraParams: open }, 'openConfirmAlert'],
  ['the camera over a sheet', { openCameraParams: open, bottomMenuContext: open }, 'openCamera'],
  ['a sheet over the side menu', { bottomMenuContext: open, sideMenuContext: open }, 'setIsBottomMenuOpened'],
  ['the side menu', { sideMenuContext: open }, 'setIsSideMenuOpened'],
])('with %s on top, "back" closes that alone', (_what, layers, closed) => {
  expect(press(layers)).toBe(closed);
});

test('the camera hears that it was closed', () => {
  let answer = '';
  const onClose = () => {
    answer = 'cancelled';
  };
  press({ openCameraParams: { isOpened: true, onClose } });
  expect(answer).toBe('cancelled');
});

test('a menu that the page does not show is not in the way', () => {
  const page = { sideMenu: false, bottomMenuSheet: { active: false } };
  expect(press({ bottomMenuContext: open, sideMenuContext: open }, { page })).toBe('page');
});

test('a message goes before everything else', () => {
  expect(press({ openAlert: open }, { hasMessage: true })).toBe('');
});
