/*
 * Builds a step that keeps the device awake if `onlyEnable` is truthy and otherwise, also when it
 * is absent, allows sleep again.
 */
import type { KeepAwake } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

export const avoidSuspension =
  (keepAwake: KeepAwake): FunctionType<'onlyEnable', 'onSuccess' | 'onError'> =>
  async ({ entryVars: { onlyEnable }, report }) => {
    try {
      await (onlyEnable ? keepAwake.activate() : keepAwake.deactivate());
    } catch (error) {
      return report('onError', error);
    }
    return report('onSuccess');
  };
