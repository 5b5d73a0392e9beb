/*
 * Plays the account functions of a preview build against a real local backend, from sign-up to
 * password reset. It is one long test because the calls build on each other: the first sign-up
 * makes the account that the later ones use. Engine and backend are stopped at the end.
 */
import { expect, test } from 'vitest';
import { startBackend } from '../../../../local-backend/server';
import { startEngine } from '../../../../test/engine/startEngine';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { FunctionType } from '../contract';
import { changeMyPassword } from './changeMyPassword';
import { forgetPassword } from './forgetPassword';
import { saveClientAppTokenInPreviewer } from './sessionTokens';
import { buildCallableSignIn } from './signIn';

test('in the build that previews apps, accounts go through the cloud', async () => {
  const backend = await startBackend({ port: 0 });
  const secureStore = buildMemoryStore();
  const preview = await startEngine({ backendUrl: backend.url, isInDevelopment: true });
  const answers = async (type: FunctionType, inputs: object) =>
    (await preview.call(type, { ...inputs })).outcomes;
  const signIn = buildCallableSignIn({
    onUserLoggedInDevelopment: saveClientAppTokenInPreviewer(secureStore, preview.firebase),
  });
  const ida = { email: 'ida@example.com', password: 'secreto', name: 'Ida' };

  // The outcome is spelled "sucessProcess" in `signIn` itself, and callbacks are found by that
  // name.
  expect(await answers(signIn, ida)).toEqual([['sucessProcess']]);
  // The sign-up has also stored a session token, filed under the app's id.
  expect(JSON.parse(String(await secureStore.get('sessiontokens:apps')))).toHaveProperty(
    String(preview.root.getAppId()),
  );
  // The same call again meets the account it has just made.
  expect(await answers(signIn, ida)).toEqual([['userAlreadySignedIn', 'User is already registered']]);
  expect(await answers(changeMyPassword, { newPassword: 'secreto2' })).toEqual([['successProcess']]);
  expect(await answers(changeMyPassword, { newPassword: 'abc' })).toEqual([
    ['errorProcess', expect.any(String)],
  ]);
  expect(await answers(forgetPassword, { email: ida.email })).toEqual([['successProcess']]);
  // Unlike a published app, a preview has no `noEmailFound` here: the cloud's refusal becomes a
  // plain error without a code.
  expect(await answers(forgetPassword, { email: 'nadie@example.com' })).toEqual([
    ['errorProcess', 'Something went wrong'],
  ]);
  await preview.stop();
  await backend.stop();
});
