/*
 * Pays for a plan with a receipt and looks at the request that reaches the backend, then checks
 * that a receipt from a full phone is turned down with a message.
 */
import { expect, test } from 'vitest';
import { os, startPhone } from '../start';

test('a recharge pays the offer that was tapped last, with a receipt from the gallery', async () => {
  const { phone, read } = await startPhone({ signedInAs: 'activo@example.com' });
  const earlier = await read('Solicitud_Wallet');
  await phone.tap('Suscripción');
  await phone.tap('Recargar');
  await phone.tap('Anual');
  await phone.type('00254', '71830');
  // The second offer replaces the first after the numbers were typed. The amount of 499 below
  // proves which one was sent.
  await phone.tap('Trimestral');
  await phone.tap(/^Adjuntar o tomar/);
  await phone.tap('Adjuntar imagen');
  await phone.tap('Enviar Pago');
  await phone.see('Recargar');

  // Requests that existed before are left out by their ids. The list must then match in length
  // too, so a payment sent twice fails.
  const sent = Object.entries(await read('Solicitud_Wallet')).filter(([id]) => !(id in earlier));
  expect(sent.map(([, recharge]) => recharge)).toMatchObject([
    { Status: 'Pendiente', Saldo_Enviado: 499, Comprobante: expect.stringMatching(/^http/) },
  ]);
});

test.runIf(os === 'android')('a receipt that a full phone has cut short is refused', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Suscripción');
  await phone.tap('Recargar');
  await phone.tap(/^Adjuntar o tomar/);
  // The phone fills up only now, when the sheet is open and the picture is about to be copied.
  phone.device.isFull = true;
  await phone.tap('Adjuntar imagen');
  await phone.see('No se pudo subir la imagen. Inténtalo de nuevo.');
});
