/*
 * Takes one appointment by taps from confirmation to its rating, and reads the stored record after
 * confirming and again at the end. The test thus covers what was saved as well as what the screen
 * shows.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../start';

test('an appointment is confirmed, finished and rated', async () => {
  const { phone, read } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Hoy');
  await phone.tap('17:30');
  await phone.tap('Confirmar cita');
  expect(await read('Citas/cita-3/Status')).toBe('Confirmada');

  await phone.tap('Hoy');
  await phone.tap('17:30');
  await phone.tap('Marcar Como finalizada');
  await phone.tap('FINALIZAR');
  await phone.tap('4 estrellas');
  await phone.tap(({ props }) => props.accessibilityRole === 'combobox');
  await phone.tap('Todo salió bien');
  await phone.tap('Enviar calificación');
  // The record is read just once, so the app's return to this page has to be awaited first.
  await phone.see('Esta Semana');
  expect(await read('Citas/cita-3')).toMatchObject({
    Status: 'Concluida',
    'Calificacion profesional': '4',
    'Como estuvo la cita': 'Todo salió bien',
  });
});
