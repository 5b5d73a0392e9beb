import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'local-backend/**/*.test.ts', 'test/**/*.test.ts'],
    // They need the phones' bundles: `npm run test:phone`.
    exclude: ['test/phone/**'],
    // Only a test that hangs should meet these, however busy the machine is.
    testTimeout: 90_000,
    hookTimeout: 90_000,
    // Refused writes and the like are what many tests are about: their warnings matter only where one fails.
    silent: 'passed-only',
    // The database's client would ask the proxy even for this machine.
    env: { HTTP_PROXY: '', http_proxy: '' },
  },
});
