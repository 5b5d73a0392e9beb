/*
 * Gives every getter the same shared entry, whose status is false and whose function returns an
 * explanation instead of throwing.
 */
import type { DeviceInfo } from '../contracts';

const missing = { status: () => false, function: () => 'Browsers do not tell this' };

export const deviceInfo = {
  getters: {
    getBuildId: missing,
    getBatteryLevel: missing,
    getBrand: missing,
    getBuildNumber: missing,
    getCarrier: missing,
    getDeviceId: missing,
    getUniqueId: missing,
  },
} satisfies DeviceInfo;
