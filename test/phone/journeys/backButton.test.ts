/*
 * Presses Android's back button over the menu, over a dialog and on an appointment's page. After
 * each press it checks what has gone and, below the dialog, also what must have stayed.
 */
import { expect, test } from 'vitest';
import { os, startPhone } from '../start';

test.runIf(os === 'android')('the back button closes what is on top, one thing at a time', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Abrir el menú');
  await phone.see('Mi perfil');
  await phone.pressBack();
  expect(phone.shows('Mi perfil')).toBe(false);

  await phone.tap('Hoy');
  await phone.tap('Confirmada');
  await phone.tap('Marcar Como finalizada');
  await phone.see('FINALIZAR');
  await phone.pressBack();
  expect(phone.shows('FINALIZAR')).toBe(false);
  expect(phone.shows('Marcar Como finalizada')).toBe(true);

  await phone.pressBack();
  await phone.see('Esta Semana');
});
