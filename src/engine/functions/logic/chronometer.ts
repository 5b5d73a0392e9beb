import type { FunctionType } from '../contract';

/** Counts the seconds from its start until the page changes. `onRegister` gets what `stopSetInterval` takes. */
export const chronometer: FunctionType<never, 'onRegister' | 'onIteration'> = async ({
  report,
  processor: { root },
}) => {
  const start = Date.now();
  const tick = () => report('onIteration', Math.round((Date.now() - start) / 1000));
  return report('onRegister', root.registerInterval(tick, 1000));
};
