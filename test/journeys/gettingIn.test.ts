/*
 * Follows a person from the landing page to the page that fits their account: sign-in, sign-up,
 * password recovery, and the move onward once a registration is approved or refused. `openSignIn`
 * comes before `enter`, since the fields belong to the page that the first one opens. Decisions
 * come from `app.peer`, as if from outside the app, and the app has to follow them while it runs
 * or at the next start or sign-in.
 */
import { expect, test } from 'vitest';
import {
  recoveryEmail,
  signInFields,
  signUpFields,
  userBlock,
} from '../../src/app/definition/controlNames/account';
import { settings } from '../../src/settings';
import { startApp, type TestApp } from '../driver';

/** Phones' keyboards leave a blank behind each word that they complete. */
const completed = (email: string) => `${email} `;

async function openSignIn(app: TestApp) {
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  await app.press('Inicio sesión');
}

async function enter(app: TestApp, email: string, password: string) {
  await app.type(signInFields.email, email);
  await app.type(signInFields.password, password);
  await app.press('Entrar');
}

test('a failed sign-in says so and keeps what was typed; the next try works', async () => {
  const app = await startApp();
  await openSignIn(app);

  await enter(app, 'pendiente@example.com', 'wrong password');
  await app.until(() =>
    expect(app.notes.alerts).toMatchObject([{ title: 'Error', message: 'Error al iniciar sesión' }]),
  );
  await app.loaded();
  expect(app.openPages()).toEqual(['landing', 'signIn']);
  // Checked before the next `enter`, which types over both fields.
  expect(app.property(signInFields.email)).toBe('pendiente@example.com');
  expect(app.property(signInFields.password)).toBe('wrong password');

  // The blank that `completed` adds must not count as part of the address, or this sign-in would
  // fail.
  await enter(app, completed('pendiente@example.com'), 'tarvelio');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
});

test('signing out leaves nothing for the next person', async () => {
  const app = await startApp();
  await openSignIn(app);
  await enter(app, 'pendiente@example.com', 'tarvelio');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));

  await app.press('Salir');
  await app.until(() => expect(app.question()?.title).toBe('Confirma'));
  app.answer('SALIR');
  await openSignIn(app);
  // An unset field and an empty one both count as cleared.
  expect(app.property(signInFields.email) ?? '').toBe('');
  expect(app.property(signInFields.password) ?? '').toBe('');
  expect(app.property(userBlock.name, 'text')).toBe('');
});

test('a new account needs its password twice, and leads to the registration form', async () => {
  const app = await startApp();
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  await app.press('Registro');
  await app.type(signUpFields.email, completed('nora@example.com'));
  await app.type(signUpFields.password, 'secreto1');
  await app.type(signUpFields.repeated, 'secreto2');
  await app.press('Registrarme');
  await app.until(() => expect(app.notes.toasts).toEqual(['Las contraseñas no coinciden']));

  // Only the repeated password is typed again, so the address and the first password must have
  // survived the mismatch.
  await app.type(signUpFields.repeated, 'secreto1');
  await app.press('Registrarme');
  await app.until(() => expect(app.openPages()).toEqual(['registration']));
});

test.each([
  { what: 'an approval', decision: 'approve' as const, opens: 'firstHours' },
  { what: 'a refusal', decision: 'refuse' as const, opens: 'landing' },
  {
    what: "a refusal that the member's record cannot take in",
    decision: 'refuse' as const,
    opens: 'landing',
    readOnly: `projects/${settings.projectId}/apps`,
  },
])('who waits is moved on by $what', async ({ decision, opens, readOnly }) => {
  const app = await startApp({ signedInAs: 'pendiente@example.com' });
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  // Set while the person already waits, so the refusal arrives but can't be written to the
  // member's record. The landing page has to open all the same.
  if (readOnly) await app.fault({ kind: 'write', match: readOnly });
  await app.peer[decision]();
  await app.until(() => expect(app.openPages()).toEqual([opens]));
});

test('clients find whoever is approved, at the latest after the next start, and nobody refused since', async () => {
  const [uid, email] = ['demo-pendiente', 'pendiente@example.com'];
  // With the callable refused, the approval can't bring the person into the search index at once.
  // After the fault is lifted, the next start has to make up for it.
  let app = await startApp({ signedInAs: email, faults: [{ kind: 'callable', match: 'executeAppProcess' }] });
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  await app.peer.approve(email);
  await app.until(() => expect(app.openPages()).toEqual(['firstHours']));
  await app.settled();
  await app.noFaults();
  app = await app.restart();
  await app.until(async () => expect(await app.searchIndex()).toHaveProperty(uid));

  // The decisions now fall while the person is signed out, so the index has to catch up at the
  // next sign-in: the person is gone from it after a refusal and back in it after an approval.
  await app.signOut();
  for (const [decision, opens] of [
    ['refuse', 'landing'],
    ['approve', 'firstHours'],
  ] as const) {
    await app.peer[decision](email);
    await openSignIn(app);
    await enter(app, email, 'tarvelio');
    await app.until(() => expect(app.openPages()).toEqual([opens]));
    await app.until(async () => expect(uid in (await app.searchIndex())).toBe(decision === 'approve'));
  }
});

test('an address that is taken, or too short a password, creates no account', async () => {
  const app = await startApp();
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  await app.press('Registro');
  for (const [email, password, message] of [
    ['activo@example.com', 'secreto1', 'Este correo ya está registrado'],
    ['nora@example.com', 'corta', 'que el correo esté bien escrito'],
  ]) {
    // Emptied so that the first entry below belongs to this round and not to the one before.
    app.notes.alerts.length = 0;
    await app.type(signUpFields.email, email);
    await app.type(signUpFields.password, password);
    await app.type(signUpFields.repeated, password);
    await app.press('Registrarme');
    await app.until(() => expect(app.notes.alerts[0]?.message).toContain(message));
    await app.loaded();
  }
  expect(app.openPages()).toEqual(['landing', 'signUp']);
});

test('a forgotten password: the same answer whether the address has an account or not', async () => {
  // The mails differ, one and none, but the message, its place and the page that follows are the
  // same, so the screen doesn't tell whether an account exists.
  for (const { email, mails } of [
    { email: 'activo@example.com', mails: 1 },
    { email: 'nobody@example.com', mails: 0 },
  ]) {
    const app = await startApp();
    await openSignIn(app);
    await app.press('He olvidado mi contraseña');
    await app.type(recoveryEmail, completed(email));
    await app.press('Enviar');
    await app.until(() =>
      expect(app.notes.toasts).toEqual([
        'Solicitud enviada correctamente, favor revisar su casilla de correo',
      ]),
    );
    expect(app.notes.toastPlaces).toEqual(['center']);
    await app.until(() => expect(app.openPages()).toEqual(['landing']));
    expect(await app.mails()).toHaveLength(mails);
  }
});

test('an account that cannot be looked up offers to try again', async () => {
  const app = await startApp({
    signedInAs: 'pendiente@example.com',
    faults: [{ kind: 'read', match: 'Solicitudes/demo-pendiente' }],
  });
  await app.until(() => expect(app.question()?.title).toBe('Sin conexión'));
  expect(app.isLoading()).toBe(false);
  expect(app.texts()).toContain('Reintentar');
  // The refusal has no `times` and lasts until it is lifted here; the answer then starts the
  // lookup again.
  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
});
