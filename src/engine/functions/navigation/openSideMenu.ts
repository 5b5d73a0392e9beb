import type { FunctionType } from '../contract';
import { valueIsTransitionSpeed } from '../transitionSpeed';
import { executeTransition } from './executeTransition';

/** Opens the side menu, or closes it when it is open. */
export const openSideMenu: FunctionType<'animationSpeed', 'successProcess' | 'errorProcess'> = ({
  entryVars: { animationSpeed },
  report,
  processor: { root },
}) => {
  const speed = valueIsTransitionSpeed(animationSpeed) ? animationSpeed : undefined;
  const flip = () => {
    root.setIsSideMenuOpened();
    root.isSideMenuOpened = !root.isSideMenuOpened;
  };
  try {
    if (root.isSideMenuOpened && speed) {
      root.setTransitionSideMenu({ type: 'SlideRightOut', speed });
      // A tap beside the menu may have closed it meanwhile.
      void executeTransition(speed).then(() => root.isSideMenuOpened && flip());
    } else {
      flip();
      // Kept while the menu is open: a tap beside it closes it at the same speed.
      if (root.isSideMenuOpened && speed) root.setTransitionSideMenu({ type: 'SlideRight', speed });
    }
  } catch {
    return report('errorProcess');
  }
  return report('successProcess');
};
