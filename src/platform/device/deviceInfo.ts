/*
 * Answers questions about the phone and the installed app through pairs: status tells whether an
 * answer can be had, function fetches it. Some functions answer at once and others with a promise,
 * so callers have to await the result.
 */
import * as Application from 'expo-application';
import { getBatteryLevelAsync } from 'expo-battery';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import type { DeviceInfo } from '../contracts';
import { cellularLibrary } from '../optionalLibraries';

const available = () => true;

export const deviceInfo = {
  getters: {
    getBuildId: { status: available, function: () => Device.osBuildId },
    getBatteryLevel: { status: available, function: getBatteryLevelAsync },
    getBrand: { status: available, function: () => Device.brand },
    getBuildNumber: { status: available, function: () => Application.nativeBuildVersion },
    getCarrier: cellularLibrary
      ? { status: available, function: cellularLibrary.getCarrierNameAsync }
      : { status: () => false, function: () => 'The carrier is not available' },
    getDeviceId: { status: available, function: () => Device.modelId ?? Device.modelName },
    getUniqueId: {
      status: available,
      // Android gives its id at once, iOS through a promise. A system other than Android takes the
      // iOS branch.
      function: () =>
        Platform.OS === 'android' ? Application.getAndroidId() : Application.getIosIdForVendorAsync(),
    },
  },
} satisfies DeviceInfo;
