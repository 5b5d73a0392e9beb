import { closeBottomMenu } from '../../core/store/overlays';
import type { FunctionType } from '../contract';
import { valueIsTransitionSpeed } from '../transitionSpeed';
import { slideSheet } from './slideSheet';

/** Opens the page's bottom sheet, or closes it when `close` is true. A sheet that is already so stays as it is. */
export const toggleBottomMenu: FunctionType<
  'close' | 'animationSpeed',
  'successProcess' | 'errorProcess'
> = ({ entryVars: { close, animationSpeed }, report, processor: { root } }) => {
  const speed = valueIsTransitionSpeed(animationSpeed) ? animationSpeed : undefined;
  try {
    if (close !== true && !root.isBottomMenuOpened) {
      root.setIsBottomMenuOpened(true);
      root.isBottomMenuOpened = true;
      if (speed) void slideSheet(root, 'SlideTop', speed);
    } else if (close === true && root.isBottomMenuOpened) {
      if (speed) void slideSheet(root, 'SlideTopOut', speed);
      else closeBottomMenu(root);
    }
  } catch {
    return report('errorProcess');
  }
  return report('successProcess');
};
