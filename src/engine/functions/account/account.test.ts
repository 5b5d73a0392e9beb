/*
 * Runs the account steps in a real engine against a local backend and compares the outcomes they
 * report, as well as who is signed in afterwards. One backend, one engine and one auth client
 * serve all the tests, so accounts made in one test still exist in the next. Sessions and planned
 * faults are cleared after each test. Failures are brought about by posting a fault to the
 * backend, or by handing the social steps a sign-in that rejects.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import type { Fault } from '../../../../local-backend/faults';
import { startBackend } from '../../../../local-backend/server';
import { startEngine } from '../../../../test/engine/startEngine';
import type { Outcome } from '../../../../test/engine/steps';
import { buildMemoryStore } from '../../../../test/memoryStore';
import { setTimeLimits } from '../../../../test/timeLimits';
import type { SocialSignIn } from '../../../platform/contracts';
import { settings } from '../../../settings';
import type { FunctionType } from '../contract';
import { changeMyPassword } from './changeMyPassword';
import { forgetPassword } from './forgetPassword';
import { isCurrentUserEmailVerified } from './isCurrentUserEmailVerified';
import { isLoggedIn } from './isLoggedIn';
import { buildAppLogin } from './login';
import { loginWithFacebook } from './loginWithFacebook';
import { loginWithGoogle } from './loginWithGoogle';
import { buildCallableLogout } from './logout';
import { buildCallableSignIn } from './signIn';

const secureStore = buildMemoryStore();
/**
 * The default refuses both providers. The helpers further down spread it and replace what their
 * test needs.
 */
const socialSignIn: SocialSignIn = {
  google: () => Promise.reject(new Error('not here')),
  facebook: () => Promise.reject(new Error('not here')),
  signOut: async () => {},
};
const signOut = buildCallableLogout();

/**
 * Port 0 lets the system choose a free one; the engine learns the address from the started
 * backend.
 */
const backend = await startBackend({ port: 0 });
const engine = await startEngine({ backendUrl: backend.url });
const { root } = engine;
/**
 * The steps work with this same client through the root, so its currentUser shows what they did to
 * the session.
 */
const auth = root.firebase.auth();
// The order counts: the profile is awaited while its user is still signed in, then the session
// ends, and last the faults go, so that the next test meets a backend that answers normally.
afterEach(async () => {
  // A profile still on its way would be reported as refused.
  await root.loadFirebaseUserInfo();
  await auth.signOut();
  await fetch(`${backend.url}/faults`, { method: 'DELETE' });
});
// The engine stops first, while the backend it talks to is still there.
afterAll(async () => {
  await engine.stop();
  await backend.stop();
});

/**
 * Plans a failure for requests to come. It must be awaited before the step runs, or the request
 * could overtake it.
 */
const strike = (fault: Fault) =>
  fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });
const signIn = buildCallableSignIn();
/**
 * Hands the step a copy, so that the shared account objects stay as they are.
 */
const signUp = (account: object) => engine.call(signIn, { ...account });
const ana = { email: 'ana@example.com', password: 'secreto', name: 'Ana' };

// The second attempt has the same address and password as the first, but the first was completed,
// so it is refused. Compare the broken-off sign-ups below, where the same repetition succeeds.
test('a new professional is signed in, and known by the name given', async () => {
  expect((await signUp({ ...ana, phone: '55' })).outcomes).toEqual([['sucessProcess']]);
  expect(root.userInfo).toMatchObject({ name: 'Ana', phone: '55', email: ana.email });
  await auth.signOut();
  expect((await signUp(ana)).outcomes).toEqual([['userAlreadySignedIn', 'User is already registered']]);
});

// The two rows break off at different places: one when the member's data is saved, the other when
// the fresh account is looked up. Both leave an account without a finished sign-up.
test.each<[email: string, fault: Fault, message: string]>([
  ['Eva@example.com', { kind: 'callable', match: 'saveMemberData', mode: 'refuse' }, 'PERMISSION'],
  // The client never learns that there is an account now.
  ['Nora@example.com', { kind: 'auth', match: 'lookup', mode: 'drop' }, 'network'],
])('a sign-up of %s that breaks off with %o can be tried again', async (email, fault, message) => {
  const eva = { ...ana, email, name: 'Eva' };
  // Strikes once, so the attempts after the first reach a working backend.
  await strike({ ...fault, times: 1 });
  expect((await signUp(eva)).outcomes).toEqual([['errorProcess', expect.stringContaining(message)]]);
  // A failed sign-up must not leave its half-made account signed in.
  expect(auth.currentUser).toBeNull();
  // Another password would later not open the account, so it must not seem accepted.
  expect((await signUp({ ...eva, password: 'distinto' })).outcomes[0][0]).toBe('userAlreadySignedIn');
  expect((await signUp(eva)).outcomes).toEqual([['sucessProcess']]);
  // The profile was completed by the last attempt, not just the account opened.
  expect(root.userInfo?.name).toBe('Eva');
});

test.each([
  [{ name: '' }, 'Not all required params are added'],
  [{ email: undefined }, 'Not all required params are added'],
  [{ phone: 55 }, 'The phone number can only be a string'],
  [{ password: 'cinco' }, 'Not all required params are valid'],
  [{ email: 'ana.example.com' }, 'Not all required params are valid'],
])('a sign-up with %o is refused', async (change, message) => {
  // The change is laid over a valid account, so a row has a single reason to be refused. For
  // example, a phone of 55 as a number fails where the text '55' was accepted above.
  expect((await signUp({ ...ana, ...change })).outcomes).toEqual([['errorProcess', message]]);
  expect(auth.currentUser).toBeNull();
});

/**
 * The place in the database where members are read, made from the same settings as the app under
 * test.
 */
const members = `projects/${settings.projectId}/apps/${settings.appId}/members`;

// Two rows hit the saving of the member and two the reading of it, both of which come after the
// password has been accepted. That is why the session has to be taken back.
test.each<Fault>([
  { kind: 'callable', match: 'saveMemberData', mode: 'refuse' },
  { kind: 'callable', match: 'saveMemberData', mode: 'delay', ms: 1500 },
  { kind: 'read', match: members, mode: 'refuse' },
  { kind: 'read', match: members, mode: 'drop' },
])('a sign-in that fails halfway ($kind, $mode) says so and leaves nobody signed in', async (fault) => {
  // Shorter than the 1500 milliseconds of the delayed row, so that the late answer counts as none.
  setTimeLimits({ answer: 500 });
  await strike(fault);
  const { outcomes } = await engine.call(buildAppLogin(), {
    email: 'pendiente@example.com',
    password: 'tarvelio',
  });
  // The wording differs from fault to fault; what matters is that there is one outcome and that it
  // carries a text.
  expect(outcomes).toEqual([['errorProcess', expect.any(String)]]);
  expect(auth.currentUser).toBeNull();
});

// A row without a name runs with nobody signed in. Order matters for the user nuevo: the last of
// those rows really changes the password, so a row added after it could no longer sign in with the
// common one.
test.each<[who: string | undefined, type: FunctionType, inputs: object, outcome: Outcome]>([
  ['activo', isLoggedIn, {}, ['isLoggedIn', expect.objectContaining({ email: 'activo@example.com' })]],
  [undefined, isLoggedIn, {}, ['isNotLoggedIn']],
  ['activo', isCurrentUserEmailVerified, {}, ['isNotVerified']],
  [undefined, isCurrentUserEmailVerified, {}, ['userIsNotLoggedIn']],
  [undefined, changeMyPassword, {}, ['errorProcess', 'No user is logged in']],
  ['nuevo', changeMyPassword, {}, ['errorProcess', 'No new password was supplied']],
  ['nuevo', changeMyPassword, { newPassword: '' }, ['errorProcess', 'No new password was supplied']],
  ['nuevo', changeMyPassword, { newPassword: 'abc' }, ['errorProcess', expect.stringContaining('weak')]],
  ['nuevo', changeMyPassword, { newPassword: 'tarvelio2' }, ['successProcess']],
  [undefined, forgetPassword, { email: 'activo@example.com' }, ['successProcess']],
  [
    undefined,
    forgetPassword,
    { email: 'nadie@example.com' },
    ['noEmailFound', 'User with email nadie@example.com not found'],
  ],
  [undefined, forgetPassword, {}, ['errorProcess', 'Email is invalid']],
  [undefined, signOut, {}, ['successProcess']],
])('%s: %o with %o', async (who, type, inputs, outcome) => {
  if (who) await auth.signInWithEmailAndPassword(`${who}@example.com`, 'tarvelio');
  // The expected list has one member, so a step that reported twice would fail here.
  expect((await engine.call(type, { ...inputs })).outcomes).toEqual([outcome]);
});

test('a reset mail that could not be asked for answers with the reason', async () => {
  // The request is dropped on its way, which must not be mistaken for an address that has no
  // account.
  await strike({ kind: 'auth', match: 'sendOobCode', mode: 'drop' });
  const { outcomes } = await engine.call(forgetPassword, { email: 'activo@example.com' });
  expect(outcomes).toEqual([['errorProcess', expect.stringContaining('network')]]);
});

test('steps get the user without the session', async () => {
  await auth.signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  // Takes the first outcome and skips its name, which leaves the user that the step passed on.
  const [[, user]] = (await engine.call(isLoggedIn)).outcomes;
  // Looks at the names and the values of the whole serialized user, in upper or lower case, so a
  // nested accessToken would be found too.
  expect(JSON.stringify(user)).not.toMatch(/token/i);
  // Methods vanish in JSON and need a check of their own: a live user object would bring them
  // along.
  expect(Object.values(user as object).some((value) => typeof value === 'function')).toBe(false);
});

/**
 * Stands for a provider that has accepted the user. The tests use the address itself as token, and
 * the backend makes the account from it.
 */
const outsider = (token: string) => ({
  secureStore,
  socialSignIn: {
    ...socialSignIn,
    // The two providers answer in different shapes, an idToken here and an accessToken below.
    google: async () => ({ idToken: token }),
    facebook: async () => ({ accessToken: token }),
  },
});

test.each([
  ['google.com', loginWithGoogle],
  ['facebook.com', loginWithFacebook],
])('an account of %s makes a member, who comes back as the same', async (providerId, build) => {
  // The address contains the provider's name, so the two rows make separate accounts.
  const email = `eva@${providerId}`;
  expect((await engine.call(build(outsider(email)))).outcomes).toEqual([['successProcess']]);
  const uid = auth.currentUser?.uid;
  expect(root.userInfo).toMatchObject({ email });
  // These accounts count as verified without any mail, unlike the one with a password in the table
  // above.
  expect((await engine.call(isCurrentUserEmailVerified)).outcomes).toMatchObject([
    ['isVerified', { providerData: [{ providerId }] }],
  ]);
  await auth.signOut();
  await engine.call(build(outsider(email)));
  // The same uid shows that the second sign-in found the account and did not make another.
  expect(auth.currentUser?.uid).toBe(uid);
});

test('naming an address opens no account that has a password', async () => {
  // This address already belongs to an account with a password, so the provider's sign-in is
  // refused instead of being joined to it.
  const { outcomes } = await engine.call(loginWithFacebook(outsider('activo@example.com')));
  expect(outcomes).toEqual([['errorProcess', expect.stringContaining('different-credential')]]);
  expect(auth.currentUser).toBeNull();
});

/**
 * Rejects with the given value unchanged, which need not be an Error.
 */
const failing = (error: unknown) => ({
  secureStore,
  socialSignIn: {
    ...socialSignIn,
    google: () => Promise.reject(error),
    facebook: () => Promise.reject(error),
  },
});
/**
 * Shared by the rows, so that the expected outcome can name the very error that was thrown.
 */
const broken = new Error('broken');

// The steps differ in what they report for an unknown failure: the Google one passes the error
// object on, the Facebook one gives its text, so the same error becomes 'Error: broken', and a
// bare string becomes 'Unknown error'.
test.each<[build: typeof loginWithGoogle | typeof loginWithFacebook, error: unknown, outcome: Outcome]>([
  [loginWithGoogle, { code: 'cancelled' }, ['signInCancelled', 'You cancel de login operation']],
  [loginWithGoogle, { code: 'inProgress' }, ['inProgress', 'The login operation is already in process']],
  [
    loginWithGoogle,
    { code: 'playServicesNotAvailable' },
    ['PlayServicesNotAvailable', 'Play services are not available or outdated'],
  ],
  [loginWithGoogle, broken, ['errorProcess', broken]],
  [loginWithFacebook, { code: 'cancelled' }, ['signInCancelled', 'User cancelled request']],
  [loginWithFacebook, broken, ['errorProcess', 'Error: broken']],
  [loginWithFacebook, 'broken', ['errorProcess', 'Unknown error']],
])('%o that fails with %o', async (build, error, outcome) => {
  expect((await engine.call(build(failing(error)))).outcomes).toEqual([outcome]);
});
