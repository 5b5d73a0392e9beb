import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from '../contracts';

const tag = 'avoidSuspension';
let isActive = false;

export const keepAwake = {
  activate: async () => {
    await activateKeepAwakeAsync(tag);
    isActive = true;
  },
  // In browsers the library refuses to end what has not begun, although all is as asked.
  deactivate: async () => {
    if (isActive) await deactivateKeepAwake(tag);
    isActive = false;
  },
} satisfies KeepAwake;
