/*
 * Runs pressBack against a started engine and checks what each press closes. The helper opens both
 * menus over two pages, and its `back` presses once and names what is then on top: a layer, or the
 * page's id when no layer is left.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startEngine } from '../../../test/engine/startEngine';
import { selectTopLayer } from '../core/store/layers';
import { buildMessenger } from '../core/store/messages';
import { pressBack } from './backButton';

const sheet = { id: 'sheet', tag: 'bottomMenuSheet', active: true };

/** Two pages, with the sheet and the side menu open. */
async function start(topPage: 'withMenus' | 'plain') {
  const { root, store, stop } = await startEngine({
    pages: { first: {}, plain: {}, withMenus: { sideMenu: true, bottomMenuSheet: sheet } },
    menus: { sideMenu: { id: 'menu', tag: 'sideMenu' } },
  });
  // Registered before the further steps, so the engine stops even if one of them throws.
  onTestFinished(stop);
  root.routing.boot('first');
  root.routing.push({ pageId: topPage });
  root.setIsBottomMenuOpened(true);
  root.setIsSideMenuOpened(true);
  /** Tells what is on top afterwards. */
  const back = () => {
    pressBack(root, store);
    const layer = selectTopLayer(store.getState());
    return layer === 'page' ? root.routing.getCurrentPageId() : layer;
  };
  return { root, back, ...buildMessenger(store) };
}

test('each press closes the top layer alone, and runs none of its answers', async () => {
  const { root, back, alert } = await start('withMenus');
  const answer = vi.fn();
  const dialog = { isOpened: true, title: '', description: '' };
  alert('Error', 'Sin conexión');
  alert('Error', 'Sin permiso', [{ text: 'Reintentar', onPress: answer }]);
  root.openConfirmAlert({ ...dialog, onOk: answer, onCancel: answer });
  root.openAlert({ ...dialog, onOk: answer });
  root.openInputDialog({ ...dialog, onClose: answer });
  root.openCamera({ isOpened: true });

  const layers = ['message', 'question', 'alert', 'inputDialog', 'camera', 'sideMenu', 'sheet'];
  // Ten presses. The first closes one of the two messages, so "message" is still on top. The order
  // goes by kind, not by time of opening: the camera was opened last, yet it closes after the
  // dialogs. The last press finds only the first page and leaves it there.
  const expected = [...layers, 'withMenus', 'first', 'first'];
  expect(expected.map(back)).toEqual(expected);
  expect(answer).not.toHaveBeenCalled();
});

test('the loader stays, and so does all that lies under it', async () => {
  const { root, back } = await start('withMenus');
  root.setIsLoadingPageOpened({ isOpened: true });
  expect(back()).toBe('loader');
  // The next press closes the side menu and uncovers the sheet, which proves that the press under
  // the loader had not closed it already.
  root.setIsLoadingPageOpened({ isOpened: false });
  expect(back()).toBe('sheet');
});

test('the camera hears that it was closed', async () => {
  const { root, back } = await start('plain');
  const onClose = vi.fn();
  root.openCamera({ isOpened: true, onClose });
  back();
  // Unlike the dialogs' answers above, this callback does run on a back press.
  expect(onClose).toHaveBeenCalledOnce();
});

test('a menu that the page does not show is not in the way', async () => {
  const { back } = await start('plain');
  // Both menus are marked as open, but this page has neither, so one press already leaves it.
  expect(back()).toBe('first');
});
