import type { RootProcessor } from '../processor/processorTypes';

/** How what stands above a page goes away, whoever closes it. */

export const closedDialog = { isOpened: false, title: '', description: '' };

export function closeBottomMenu(root: RootProcessor): void {
  root.setIsBottomMenuOpened(false);
  root.isBottomMenuOpened = false;
}
