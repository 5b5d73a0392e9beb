/*
 * Makes the app's storage fail while it runs, and checks what becomes of the session. `breakable`
 * returns the switches together with the played module that looks at them, so a test can flip
 * `broken` between two steps of the same phone.
 */
import { expect, test } from 'vitest';
import { playLibraries } from '../modules/libraries';
import type { Play } from '../modules/play';
import { signIn, startPhone } from '../start';

type Done = (errors: { message: string }[]) => void;

/** A phone whose storage can't be written, or not be read, from a moment on. */
function breakable() {
  const broken = { multiSet: false, multiGet: false };
  const modules: Play = (app) => {
    // The usual play lies beneath, so what was stored before a failure can be read again after it.
    const storage = playLibraries(app).native!.RNCAsyncStorage as Record<
      string,
      (...args: unknown[]) => void
    >;
    // The switch is read at each call, not when the module is built. A broken call doesn't reach
    // the storage and hands its error to the callback.
    const fragile = (name: keyof typeof broken) => (entries: unknown, done: Done) =>
      broken[name] ? app.soon(() => done([{ message: 'disk I/O error' }])) : storage[name](entries, done);
    return { native: { RNCAsyncStorage: { multiSet: fragile('multiSet'), multiGet: fragile('multiGet') } } };
  };
  return { broken, modules };
}

test('on a phone that has become full one can sign in, and hears nothing of the former member', async () => {
  const { broken, modules } = breakable();
  const expectedFaults = [/Something of the former member/];
  const { phone, peer } = await startPhone({ modules, expectedFaults, signedInAs: 'porcentaje@example.com' });
  await phone.see('Esta Semana');
  broken.multiSet = true;
  await phone.tap('Abrir el menú');
  await phone.tap('Cerrar sesión');
  await phone.tap('SALIR');
  await signIn(phone, 'activo@example.com');
  await phone.see('Esta Semana');
  // Meant for the member who signed out: a notification would show that the phone still receives
  // their messages.
  await peer.chat('porcentaje@example.com', '¿Mañana?');
  await phone.settle();
  expect(phone.device.notifications).toEqual([]);
});

test('a session outlives starts that cannot store it, or not even read it', async () => {
  const { broken, modules } = breakable();
  const expectedFaults = [/disk I\/O error/, /could not be read/];
  const { phone } = await startPhone({ modules, expectedFaults, signedInAs: 'activo@example.com' });
  await phone.see('Esta Semana');
  const restart = () => {
    phone.close();
    return phone.open();
  };
  // First only writing fails, then reading as well, and at last both work again. The session must
  // be back then, so the start that couldn't read it must not have erased it.
  broken.multiSet = true;
  await restart();
  await phone.see('Esta Semana');
  broken.multiGet = true;
  await restart();
  await phone.see('Inicio sesión');
  Object.assign(broken, { multiSet: false, multiGet: false });
  await restart();
  await phone.see('Esta Semana');
  expect(phone.shows('Inicio sesión')).toBe(false);
});
