import type { TransitionSpeed } from '../../core/model';

export const transitionMilliseconds: Record<TransitionSpeed, number> = { Slow: 600, Regular: 350, Fast: 200 };

/** Resolves once a transition of this speed has come to its end on the screen. */
export const executeTransition = (speed: TransitionSpeed): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, transitionMilliseconds[speed]));
