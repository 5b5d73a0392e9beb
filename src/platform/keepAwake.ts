/*
 * Keeps the screen on from `activate` to `deactivate`; both must name the same tag, or the screen
 * would stay on.
 */
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './contracts';

const tag = 'avoidSuspension';

export const keepAwake = {
  activate: () => activateKeepAwakeAsync(tag),
  deactivate: () => deactivateKeepAwake(tag),
} satisfies KeepAwake;
