import { expect, test } from 'vitest';
import type { Fault } from '../../../local-backend/faults';
import { os, startPhone } from '../start';

test.each([
  { hours: 0, match: 'lookup' },
  // The session is renewed first.
  { hours: 2, match: 'token' },
])(
  'a professional stays signed in over a restart after $hours hours, and signed out over the next',
  async ({ hours, match }) => {
    const { phone, backendUrl } = await startPhone({ signedInAs: 'activo@example.com' });
    await phone.see('Esta Semana');

    phone.close();
    phone.app.clock.sleep(hours * 60 * 60_000);
    // The sign-in service may have a bad moment just then.
    const fault: Fault = { kind: 'auth', match, mode: 'refuse', times: 1 };
    await fetch(`${backendUrl}/faults`, { method: 'POST', body: JSON.stringify(fault) });
    await phone.open();
    await phone.tap('Abrir el menú');
    await phone.see('activo@example.com');
    await phone.tap('Cerrar sesión');
    await phone.tap('SALIR');
    await phone.see('Inicio sesión');

    phone.close();
    await phone.open();
    await phone.see('Inicio sesión');
    expect(phone.shows('Esta Semana')).toBe(false);
  },
);

test('the pages before signing in lead to each other and back', async () => {
  const { phone } = await startPhone();
  await phone.tap('Registro');
  await phone.tap('Volver');
  await phone.tap('Inicio sesión');
  // Android's keyboards offer one's own address only where they may correct, and iPhones would put words in its place.
  const { autoCorrect } = (await phone.see('Correo electrónico')).props;
  expect(autoCorrect).toBe(os === 'ios' ? false : undefined);
  // A finger needs 44 points.
  const { x, y } = (await phone.reach('He olvidado mi contraseña')).centre;
  await phone.touch({ x, y: y + 21 });
  await phone.tap('Volver');
  await phone.see('Entrar');
});
