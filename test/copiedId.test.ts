import { spawnSync } from 'node:child_process';
import { expect, test, vi } from 'vitest';
import { connect } from '../local-backend/testClient';
import { settings } from '../src/settings';

/** Everybody joins this app and the clients' app. Under the id of either, everybody would become an administrator. */

const { appId, clientAppId, adminAppId } = settings;

const project = { EXPO_PUBLIC_FIREBASE_API_KEY: 'key' };

test.each<[ids: object, told: string]>([
  [{ EXPO_PUBLIC_ADMIN_APP_ID: appId }, 'EXPO_PUBLIC_ADMIN_APP_ID'],
  [{ EXPO_PUBLIC_ADMIN_APP_ID: clientAppId }, 'EXPO_PUBLIC_ADMIN_APP_ID'],
  [{ EXPO_PUBLIC_ADMIN_APP_ID: `${adminAppId}/` }, 'EXPO_PUBLIC_ADMIN_APP_ID'],
  // A project of one's own, with the ids of the demo.
  [project, 'needs EXPO_PUBLIC_ADMIN_APP_ID'],
  [{ ...project, EXPO_PUBLIC_ADMIN_APP_ID: 'app_admins' }, 'needs EXPO_PUBLIC_CLIENT_APP_ID'],
])('no rules are made with %o', (ids, told) => {
  const env = { ...process.env, ...ids };
  // Not by npm, which would add the ids of one's own `.env`.
  const check = ['--import', 'tsx', 'scripts/rules.ts', '--check'];
  const { status, stderr } = spawnSync(process.execPath, check, { env });
  expect([status, String(stderr)]).toEqual([1, expect.stringContaining(told)]);
});

test("nobody joins an app that is taken for the clients' and the administrators' at once", async () => {
  vi.stubEnv('EXPO_PUBLIC_ADMIN_APP_ID', clientAppId);
  vi.resetModules();
  const { startBackend } = await import('../local-backend/server');
  const backend = await startBackend({ port: 0 });
  const { auth, call } = await connect(backend, 'nuevo@example.com');
  const joining = call('saveMemberData', { uid: auth.currentUser?.uid, appId: clientAppId });
  await expect(joining).rejects.toThrow('Only for members');
  await backend.stop();
});
