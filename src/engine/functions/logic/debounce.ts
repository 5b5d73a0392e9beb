import { getIntegerFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** One timer for all steps of this type: whichever comes last is the one that runs. */
let callOffPending: (() => void) | undefined;

/** Waits until it has not been called for a while, such as a map that stops moving. */
export const debounce: FunctionType<'timeMilliSeconds', 'onActivated' | 'onError'> = async ({
  entryVars: { timeMilliSeconds },
  report,
  trackWork,
}) => {
  let delay: number;
  try {
    delay = getIntegerFromUnknown(timeMilliSeconds);
  } catch (error) {
    return report('onError', textOf(error));
  }
  callOffPending?.();
  const isLast = new Promise<boolean>((resolve) => {
    const timer = setTimeout(resolve, delay, true);
    callOffPending = () => {
      clearTimeout(timer);
      resolve(false);
    };
  });
  const end = isLast.then((isDue) => (isDue ? report('onActivated') : undefined));
  trackWork?.(end);
};
