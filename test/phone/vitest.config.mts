import { defineConfig } from 'vitest/config';

/** Every test of this folder runs twice, side by side: on the Android bundle and on the iOS one. */
export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: (['android', 'ios'] as const).map((os) => ({
      test: {
        name: os,
        root: import.meta.dirname,
        provide: { os },
        globalSetup: 'bundleFolder.ts',
        // A first test waits for its bundle. What the app is waited for is limited on the phone's own clock.
        testTimeout: 600_000,
      },
    })),
  },
});
