import { closeBottomMenu } from '../../core/store/overlays';
import type { FunctionType } from '../contract';
import { valueIsTransitionSpeed } from '../transitionSpeed';
import { executeTransition } from './executeTransition';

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
      if (speed) {
        root.setTransitionBottomMenu({ type: 'SlideTop', speed });
        void executeTransition(speed).then(() => root.setTransitionBottomMenu());
      }
    } else if (close === true && root.isBottomMenuOpened) {
      if (speed) {
        root.setTransitionBottomMenu({ type: 'SlideTopOut', speed });
        void executeTransition(speed).then(() => closeBottomMenu(root));
      } else {
        closeBottomMenu(root);
      }
    }
  } catch {
    return report('errorProcess');
  }
  return report('successProcess');
};
