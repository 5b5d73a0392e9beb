import type { TransitionSpeed } from '../core/model';

export const valueIsTransitionSpeed = (value: unknown): value is TransitionSpeed =>
  value === 'Slow' || value === 'Regular' || value === 'Fast';
