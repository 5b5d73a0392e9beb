/*
 * Runs the Android permission requests against a fake phone, checking which permissions are asked
 * for at each system version and what the caller is told. The mocks read one shared object, which
 * each row fills in before its call.
 */
import { beforeEach, expect, test, vi } from 'vitest';

/**
 * Hoisted because vitest moves vi.mock above the imports, and its factory needs this object.
 */
const phone = vi.hoisted(() => ({ version: 0, refuses: '', asked: [] as string[] }));

vi.mock('react-native', () => ({
  Platform: {
    // A getter, so that each row's version counts although the module is loaded only once.
    get Version() {
      return phone.version;
    },
  },
  PermissionsAndroid: {
    PERMISSIONS: { READ_EXTERNAL_STORAGE: 'read', WRITE_EXTERNAL_STORAGE: 'write' },
    RESULTS: { GRANTED: 'granted' },
    request: async (permission: string) => {
      phone.asked.push(permission);
      return permission === phone.refuses ? 'denied' : 'granted';
    },
  },
}));

beforeEach(() => {
  // A fresh list, or the requests of the row before would be counted again.
  phone.asked = [];
});

/** By the version of Android's interface: 29 is Android 10, 33 is Android 13. */
const cases: { version: number; refuses?: string; asks: string[]; gives: boolean }[] = [
  { version: 29, asks: ['read', 'write'], gives: true },
  { version: 29, refuses: 'write', asks: ['read', 'write'], gives: false },
  { version: 30, refuses: 'write', asks: ['read'], gives: true },
  { version: 32, refuses: 'read', asks: ['read'], gives: false },
  // Newer phones refuse both at once: asking would stop every upload.
  { version: 33, refuses: 'read', asks: [], gives: true },
];
test.each(cases)('version $version asks for $asks', async ({ version, refuses = '', asks, gives }) => {
  const { requestAccess } = await import('./fileAccess.android');
  Object.assign(phone, { version, refuses });
  expect(await requestAccess({ title: 'Files', message: 'Please' })).toBe(gives);
  expect(phone.asked).toEqual(asks);
});
