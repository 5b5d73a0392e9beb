import type { DeviceInfo } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

const getterNames: Record<string, keyof DeviceInfo['getters']> = {
  buildId: 'getBuildId',
  batteryLevel: 'getBatteryLevel',
  brand: 'getBrand',
  buildNumber: 'getBuildNumber',
  carrier: 'getCarrier',
  deviceId: 'getDeviceId',
  uniqueId: 'getUniqueId',
};

export const getDeviceInfo =
  ({ getters }: DeviceInfo): FunctionType<'propName', 'onComputed' | 'onError'> =>
  async ({ entryVars: { propName }, callbacks, report, processor: { root } }) => {
    const name = textOf(propName);
    if (!Object.hasOwn(getterNames, name)) {
      if (root.isInDevelopment) root.alert('VALUE ERROR.', 'THE "propName" VALUE ENTERED IS INCORRECT.');
      return;
    }
    const getter = getters[getterNames[name]];
    let value: unknown;
    let isAvailable = getter.status();
    try {
      value = await getter.function();
    } catch (error) {
      value = textOf(error);
      isAvailable = false;
    }
    if (isAvailable) return report('onComputed', value);
    if (root.isInDevelopment && !callbacks.onError) root.alert('FUNCTION NOT AVAILABLE.', textOf(value));
    return report('onError', value);
  };
