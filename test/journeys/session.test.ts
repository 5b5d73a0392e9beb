import { expect, onTestFinished, test, vi } from 'vitest';
import { password } from '../../local-backend/demo';
import { signInFields, userBlock } from '../../src/app/definition/controlNames/account';
import { profileFields } from '../../src/app/definition/controlNames/profile';
import { processes } from '../../src/app/definition/processes';
import { timeLimits } from '../../src/platform/timeLimits';
import { settings } from '../../src/settings';
import { startApp, type TestApp } from '../driver';

const { projectId, appId } = settings;
const email = 'activo@example.com';

async function startSignedOut() {
  const app = await startApp();
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  return app;
}

async function enter(app: TestApp, typed = password) {
  if (app.openPages().at(-1) === 'landing') await app.press('Inicio sesión');
  await app.type(signInFields.email, email);
  await app.type(signInFields.password, typed);
  await app.press('Entrar');
}

test('a sign-in that fails halfway says so, and no other way leads into the account', async () => {
  const app = await startSignedOut();
  await app.fault({ kind: 'callable', match: 'saveMemberData', times: 1 });
  await enter(app);
  await app.until(() => expect(app.notes.alerts).toMatchObject([{ message: 'Error al iniciar sesión' }]));
  await app.loaded();
  expect(app.processor.root.firebase.auth().currentUser).toBeNull();
  expect(app.property(signInFields.password)).toBe(password);

  await enter(app);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

test.each([
  { stored: 'Porcentaje', afterwards: 'Porcentaje' },
  { stored: null, afterwards: 'Suscripcion' },
])(
  'a profile that comes late fills the side menu, and the mode $stored ends as $afterwards',
  async (mode) => {
    const { retry } = timeLimits;
    onTestFinished(() => void Object.assign(timeLimits, { retry }));
    timeLimits.retry = 50;
    const app = await startSignedOut();
    const storedMode = async () => (await app.member('demo-activo')).customData.Modalidad ?? null;
    await app.database.write(`../apps/${appId}/members/demo-activo/customData/Modalidad`, mode.stored);
    await app.fault({ kind: 'read', match: `projects/${projectId}/apps/${appId}/members` });

    // As at a start: the session is there, and the start page leads on.
    await app.processor.root.firebase.auth().signInWithEmailAndPassword(email, password);
    void app.tapMessage(processes.redirectUser);
    await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
    await app.loaded();
    await app.press('Suscripción');
    await app.until(() => expect(app.texts()).toContain('Suscripción no disponible'));
    expect(await storedMode()).toBe(mode.stored);

    await app.noFaults();
    await app.until(() => expect(app.property(userBlock.name, 'text')).toBe('Alma Muestra'));
    await app.until(async () => expect(await storedMode()).toBe(mode.afterwards));
  },
);

test('the build that previews apps signs in through the cloud, and shows a cloud run that fails', async () => {
  vi.stubEnv('EXPO_PUBLIC_IS_RENDERER', 'true');
  onTestFinished(() => void vi.unstubAllEnvs());
  const app = await startSignedOut();
  await app.fault({ kind: 'auth', match: 'signInWithPassword' });
  await enter(app, 'wrong password');
  await app.until(() =>
    expect(app.notes.alerts).toMatchObject([{ message: 'Email o contraseña inválidos' }]),
  );
  await enter(app);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.loaded();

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
