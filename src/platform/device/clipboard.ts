/*
 * Writes text to the system clipboard, turning a false answer into a rejection.
 */
import { setStringAsync } from 'expo-clipboard';
import type { Clipboard } from '../contracts';

export const clipboard = {
  copy: async (text) => {
    if (!(await setStringAsync(text))) throw new Error("Can't write to the clipboard");
  },
} satisfies Clipboard;
