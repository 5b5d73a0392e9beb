/*
 * Draws the Android app anew in the middle of three tasks and checks that each can still be
 * finished. The local helper compares the screen's texts before and after a redraw, so a page that
 * loses its place or its entries fails there, and the backend is read to prove that later taps
 * still save. The steps share one phone and build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import type { Fault } from '../../../local-backend/faults';
import { os, startPhone } from '../start';

test.runIf(os === 'android')('with other letters the app is drawn anew, and its pages go on', async () => {
  const { phone, peer, read, backendUrl } = await startPhone({ signedInAs: 'activo@example.com' });
  const drawAnew = async () => {
    const before = phone.texts();
    phone.app.drawAnew();
    await phone.wait(1000);
    expect(phone.texts()).toEqual(before);
  };

  await phone.tap('Hoy');
  await phone.tap('17:30');
  const slow: Fault = { kind: 'callable', match: 'saveMemberData', mode: 'hold', times: 1 };
  await fetch(`${backendUrl}/faults`, { method: 'POST', body: JSON.stringify(slow) });
  await drawAnew();
  await phone.tap('Confirmar cita');
  expect(await read('Citas/cita-3/Status')).toBe('Confirmada');

  await phone.tap('Hoy');
  await phone.tap('17:30');
  await phone.tap('Marcar Como finalizada');
  await phone.tap('FINALIZAR');
  await phone.tap('4 estrellas');
  await phone.tap(({ props }) => props.accessibilityRole === 'combobox');
  await phone.tap('Todo salió bien');
  await drawAnew();
  await phone.tap('Enviar calificación');
  expect(await read('Citas/cita-3')).toMatchObject({
    'Calificacion profesional': '4',
    'Como estuvo la cita': 'Todo salió bien',
  });

  await drawAnew();
  await peer.chat('activo@example.com', '¿Mañana?');
  await phone.tapNotification('Nuevo mensaje');
  await phone.see('¿Mañana?');

  // This redraw falls into the start itself: "Esta Semana" must not be there yet, or the step
  // would only repeat the earlier ones.
  phone.close();
  await phone.open();
  expect(phone.shows('Esta Semana')).toBe(false);
  phone.app.drawAnew();
  await phone.see('Esta Semana');
});
