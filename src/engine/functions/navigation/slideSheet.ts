import type { TransitionSpeed } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { closeBottomMenu } from '../../core/store/overlays';
import { executeTransition } from './executeTransition';

/** Slides the bottom sheet in or out. One that has been closed or turned round meanwhile is left to whoever did that. */
export async function slideSheet(
  root: RootProcessor,
  type: 'SlideTop' | 'SlideTopOut',
  speed: TransitionSpeed,
): Promise<void> {
  root.setTransitionBottomMenu({ type, speed });
  await executeTransition(speed);
  if (root.getBottomMenuContext().transition !== type) return;
  if (type === 'SlideTop') root.setTransitionBottomMenu();
  else closeBottomMenu(root);
}
