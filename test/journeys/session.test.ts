/*
 * Drives the app through signing in, signing up and losing a session while requests fail, hang or
 * come late. The tests begin signed out or on the chats, set a fault where they need one, act
 * through enter or fillIn, and then compare the open pages, the alerts and the Firebase user. A
 * fault has to be set before the press it is meant to hit. app.noFaults lets held requests go on,
 * so its place in a test decides which attempt comes back last.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { password } from '../../local-backend/demo';
import {
  recoveryEmail,
  signInFields,
  signUpFields,
  userBlock,
} from '../../src/app/definition/controlNames/account';
import { profileFields } from '../../src/app/definition/controlNames/profile';
import { pages } from '../../src/app/definition/names';
import { processes } from '../../src/app/definition/processes';
import { settings } from '../../src/settings';
import { startApp, type TestApp } from '../driver';
import { setTimeLimits } from '../timeLimits';
import { openChats } from './ways/chat';

const { projectId, appId } = settings;
const email = 'activo@example.com';

/**
 * Returns once the landing page is the only one open, so a fault set afterwards doesn't meet the
 * start itself.
 */
async function startSignedOut() {
  const app = await startApp();
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  return app;
}

/**
 * Presses the landing button only if that page is on top. A second call with the form still open
 * just types over the fields and presses again, which is how tests get two attempts under way at
 * once.
 */
async function enter(app: TestApp, typed = password, as = email) {
  if (app.openPages().at(-1) === 'landing') await app.press('Inicio sesión');
  await app.type(signInFields.email, as);
  await app.type(signInFields.password, typed);
  await app.press('Entrar');
}

test('a sign-in that fails halfway says so, and no other way leads into the account', async () => {
  const app = await startSignedOut();
  // With times at 1 the fault is used up by the first attempt, so the same enter at the end of the
  // test gets in.
  await app.fault({ kind: 'callable', match: 'saveMemberData', times: 1 });
  await enter(app);
  await app.until(() => expect(app.notes.alerts).toMatchObject([{ message: 'Error al iniciar sesión' }]));
  await app.loaded();
  // The half-finished attempt may leave no Firebase user behind, but the typed password stays in
  // its field for another press.
  expect(app.processor.root.firebase.auth().currentUser).toBeNull();
  expect(app.property(signInFields.password)).toBe(password);

  await enter(app);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

test.each([email, 'porcentaje@example.com'])(
  'an attempt that times out after the next one, of %s, has got in leaves that alone',
  async (next) => {
    const app = await startSignedOut();
    await app.fault({ kind: 'callable', match: 'saveMemberData', mode: 'hold', times: 1 });
    // The limit of 2000 stands from before the first attempt until its call is held. The second
    // attempt then runs under the restored limits, so the two don't time out together.
    const restoreLimits = setTimeLimits({ answer: 2000 });
    const first = enter(app);
    await app.until(async () => expect(await app.heldRequests()).toBe(1));
    restoreLimits();
    await enter(app, password, next);
    await app.until(() => expect(app.openPages()).toEqual(['dashboard']));

    // Nothing releases the held call: the first attempt ends by its own time limit, after the
    // second has opened the dashboard. It must neither sign the user out nor raise an alert.
    await first;
    expect(app.processor.root.firebase.auth().currentUser?.email).toBe(next);
    expect([app.openPages(), app.notes.alerts]).toEqual([['dashboard'], []]);
  },
);

test.each([
  { next: email, outcome: 'succeed' },
  { next: email, outcome: 'fail' },
  { next: 'porcentaje@example.com', outcome: 'succeed' },
])(
  'an attempt that comes back after the next one, of $next, has got in, and would $outcome, leaves that alone',
  async (one) => {
    const app = await startSignedOut();
    // Here the password check itself is held, so the first attempt has no user yet when the second
    // one gets in.
    await app.fault({ kind: 'auth', match: 'signInWithPassword', mode: 'hold', times: 1 });
    const first = enter(app);
    await app.until(async () => expect(await app.heldRequests()).toBe(1));
    await enter(app, password, one.next);
    await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
    await app.loaded();
    // A late redirect to the dashboard would go unnoticed with the dashboard open. Moving on to
    // the chats first makes it visible, as the pages would no longer be just 'chats'.
    await app.press('Mensajes');
    await app.settled();

    // For the failing case the limit drops to 1 before the held request is released, so what the
    // first attempt still has to wait for runs out of time.
    if (one.outcome === 'fail') setTimeLimits({ answer: 1 });
    await app.noFaults();
    await first;
    expect(app.processor.root.firebase.auth().currentUser?.email).toBe(one.next);
    await app.settled();
    expect([app.openPages(), app.notes.alerts]).toEqual([['chats'], []]);
  },
);

/**
 * Each row names the landing button, the button of the form, the auth request for a fault to
 * match, the address to type and the page that opens on success.
 */
const waysIn = [
  {
    way: 'Registro',
    button: 'Registrarme',
    request: 'signUp',
    as: 'nora@example.com',
    opens: 'registration',
  },
  { way: 'Inicio sesión', button: 'Entrar', request: 'signInWithPassword', as: email, opens: 'dashboard' },
];

/**
 * Needs the landing page to be open. It fills the fields of both forms whichever way was pressed,
 * so one helper serves both rows.
 */
async function fillIn(app: TestApp, { way, as }: (typeof waysIn)[number]) {
  await app.press(way);
  for (const field of [signInFields.email, signUpFields.email]) await app.type(field, as);
  for (const field of [signInFields.password, signUpFields.password, signUpFields.repeated])
    await app.type(field, password);
}

test.each(waysIn)(
  'a second "$button" that comes back after the first has got in leaves that alone',
  async (one) => {
    const app = await startSignedOut();
    await fillIn(app, one);
    // Two faults on the same request, each used once: the first press gets the delay of 300 and
    // the second gets the hold. So the first is in while the second is still out.
    await app.fault({ kind: 'auth', match: one.request, mode: 'delay', ms: 300, times: 1 });
    await app.fault({ kind: 'auth', match: one.request, mode: 'hold', times: 1 });
    // Neither press is awaited, since the second has to go out while the first is still under way.
    void app.press(one.button);
    const second = app.press(one.button);
    await app.until(() => expect(app.openPages()).toEqual([one.opens]));
    await app.loaded();
    // The extra page on top is a marker: if the late answer opened its page anew, addressSearch
    // would be gone from the list.
    app.processor.root.routing.push({ pageId: pages.addressSearch });

    await app.noFaults();
    await second;
    await app.settled();
    expect([app.openPages(), app.notes.alerts]).toEqual([[one.opens, 'addressSearch'], []]);
  },
);

test.each(waysIn)(
  'who leaves after "$button" before the next page opens gets in with the next press',
  async (one) => {
    const app = await startSignedOut();
    await fillIn(app, one);
    // Without times this hold lasts until noFaults. It stops the way in after the button but
    // before the next page, which is the moment at which "Volver" is pressed.
    await app.fault({ kind: 'read', match: 'Solicitudes', mode: 'hold' });
    void app.press(one.button);
    await app.until(async () => expect(await app.heldRequests()).toBe(1));
    await app.press('Volver');
    await app.noFaults();
    await app.settled();
    expect(app.openPages()).toEqual(['landing']);

    // The second round repeats the first with the same values, so in the 'Registro' row the same
    // address is signed up twice. It must still reach the registration without an alert.
    await fillIn(app, one);
    await app.press(one.button);
    await app.until(() => expect(app.openPages()).toEqual([one.opens]));
    expect(app.notes.alerts).toEqual([]);
  },
);

test('nobody gets to the dashboard while a sign-in can still fail', async () => {
  const app = await startSignedOut();
  await app.fault({ kind: 'callable', match: 'saveMemberData', mode: 'hold' });
  void enter(app);
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.press('He olvidado mi contraseña');
  await app.type(recoveryEmail, email);
  await app.press('Enviar');
  // Sending the recovery mail leads back to the landing page. It must not go on to the dashboard
  // while saveMemberData is still held, and only its release opens the dashboard.
  await app.until(() => expect(app.openPages()).toEqual(['landing']));

  await app.noFaults();
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

test('a session that the service ends is over, and the next professional reads nothing of it', async () => {
  const app = await openChats();
  // Signs out through Firebase directly and not through a button, so to the app the session ends
  // from outside and it has to tell the user.
  await app.processor.root.firebase.auth().signOut();
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  expect(app.notes.alerts).toMatchObject([{ title: 'Tu sesión terminó' }]);

  await enter(app, password, 'porcentaje@example.com');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.loaded();
  // With the read of the list held, the page can show only what the app already had. A name left
  // from the former session would appear here.
  await app.fault({ kind: 'read', match: 'Lista de chats', mode: 'hold' });
  await app.press('Mensajes');
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  expect(app.texts()).not.toContain('Ana Ejemplo');
});

test('who signs in while somebody else is signed in gets their own pages, and no word of an ended session', async () => {
  const app = await openChats();
  // Firebase puts the new user in place of the old one without a sign-out in between, so the app
  // must notice that the user is another one and not that a session ended.
  await app.processor.root.firebase.auth().signInWithEmailAndPassword('porcentaje@example.com', password);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  expect(app.notes.alerts).toEqual([]);
});

test('after a refused applicant, what the next account owes is done', async () => {
  const app = await startSignedOut();
  await enter(app, password, 'rechazado@example.com');
  await app.until(() => expect(app.notes.alerts).toMatchObject([{ title: 'Cuenta no aprobada' }]));
  // Written only after the refusal, so it is the next sign-in that has to act on it. The single
  // message shows that the refused attempt didn't stand in its way.
  await app.database.write(`../apps/${appId}/members/demo-activo/customData/Falta_Aviso_Regreso`, true);
  await enter(app);
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
});

test('no form stands over an account that cannot be looked up', async () => {
  const app = await startSignedOut();
  await app.fault({ kind: 'read', match: 'Solicitudes/demo-activo', times: 1 });
  await enter(app);
  await app.until(() => expect(app.question()).toBeDefined());
  // Closing the question leaves the app on the start page with a way to retry. A failed lookup may
  // not pass for an account without an application, which would open a form.
  app.answer('Cerrar');
  await app.settled();
  expect(app.openPages()).toEqual(['start']);
  await app.press('Reintentar');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

test.each([
  { stored: 'Porcentaje', afterwards: 'Porcentaje' },
  { stored: null, afterwards: 'Suscripcion' },
])(
  'a profile that comes late fills the side menu, and the mode $stored ends as $afterwards',
  async (mode) => {
    setTimeLimits({ retry: 50 });
    const app = await startSignedOut();
    const storedMode = async () => (await app.member('demo-activo')).customData.Modalidad ?? null;
    await app.database.write(`../apps/${appId}/members/demo-activo/customData/Modalidad`, mode.stored);
    // Reads of the members fail until noFaults, so the session runs without a profile although the
    // mode is already stored.
    await app.fault({ kind: 'read', match: `projects/${projectId}/apps/${appId}/members` });

    // As at a start: the session is there, and the start page leads on.
    await app.processor.root.firebase.auth().signInWithEmailAndPassword(email, password);
    void app.tapMessage(processes.redirectUser);
    await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
    await app.loaded();
    await app.press('Suscripción');
    await app.until(() => expect(app.texts()).toContain('Suscripción: sin datos'));
    // A profile that hasn't come must not be taken for one without a mode. For null, nothing is
    // written yet; 'Suscripcion' is stored only after the profile has been read, while
    // 'Porcentaje' stays as it was.
    expect(await storedMode()).toBe(mode.stored);

    await app.noFaults();
    await app.until(() => expect(app.property(userBlock.name, 'text')).toBe('Alma Muestra'));
    await app.until(async () => expect(await storedMode()).toBe(mode.afterwards));
  },
);

test('the build that previews apps signs in through the cloud, and shows a cloud run that fails', async () => {
  vi.stubEnv('EXPO_PUBLIC_IS_RENDERER', 'true');
  // Registered at once, so the variable is put back even if a check below fails and later tests
  // don't run as the preview build.
  onTestFinished(() => void vi.unstubAllEnvs());
  const app = await startSignedOut();
  // Stays in force for the whole test. The right password still gets in, which shows that this
  // build doesn't send the direct request.
  await app.fault({ kind: 'auth', match: 'signInWithPassword' });
  await enter(app, 'wrong password');
  await app.until(() =>
    expect(app.notes.alerts).toMatchObject([{ message: 'Email o contraseña inválidos' }]),
  );
  await enter(app);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.loaded();

  // Set only now, after the sign-in, so that it is the profile update that fails.
  await app.fault({ kind: 'callable', match: 'executeAppProcess' });
  await app.press('Abrir el menú');
  await app.press('Mi perfil');
  await app.until(() => expect(app.openPages().at(-1)).toBe('profile'));
  await app.choose(profileFields.region, 'Puebla', 'Puebla');
  await app.press('Actualizar');
  app.answer('Si');
  await app.until(() =>
    expect(app.notes.alerts).toContainEqual({
      title: 'Error calling cloud',
      message: expect.stringContaining('DENIED'),
    }),
  );
});
