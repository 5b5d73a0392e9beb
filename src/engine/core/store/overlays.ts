import type { RootProcessor } from '../processor/processorTypes';
import type { AppState } from './appState';

/** How what stands above a page goes away, whoever closes it. */

export const closedDialog = { isOpened: false, title: '', description: '' };

export function closeBottomMenu(root: RootProcessor): void {
  root.setIsBottomMenuOpened(false);
  root.isBottomMenuOpened = false;
}

export function closeSideMenu(root: RootProcessor): void {
  root.setIsSideMenuOpened(false);
  root.isSideMenuOpened = false;
}

/** What a page has opened goes with it, without an answer. A message that only tells something stays. */
export function closePageOverlays(root: RootProcessor, state: AppState): void {
  if (state.bottomMenuContext.isOpened) closeBottomMenu(root);
  if (state.sideMenuContext.isOpened) closeSideMenu(root);
  if (state.openCameraParams?.isOpened) root.openCamera({ isOpened: false });
  if (state.openInputDialog?.isOpened) root.openInputDialog(closedDialog);
  if (state.openConfirmAlert?.isOpened) root.openConfirmAlert(closedDialog);
  if (state.openImageViewer.isOpened) root.openImageViewer({ isOpened: false });
}
