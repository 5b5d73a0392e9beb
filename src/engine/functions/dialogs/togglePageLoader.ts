import { valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Covers the app with the loading animation, or uncovers it. It never flips:
 * only `onlyDisable` closes, and `onlyEnable`, which many steps carry, says nothing.
 */
export const togglePageLoader: FunctionType<'onlyDisable' | 'onlyEnable' | 'lottie', never> = ({
  entryVars: { onlyDisable, lottie },
  processor: { run },
}) => (onlyDisable ? run.hideLoader() : run.showLoader(valueIsString(lottie) ? lottie : undefined));
