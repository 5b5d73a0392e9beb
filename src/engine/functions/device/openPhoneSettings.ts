import type { Links } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

/** The app's own page in the system's settings, where permissions are given back. */
export const openPhoneSettings =
  (links: Pick<Links, 'openSettings'>): FunctionType<never, never> =>
  async ({ processor: { root } }) => {
    try {
      await links.openSettings();
    } catch {
      root.alert('Error accessing phone settings');
    }
  };
