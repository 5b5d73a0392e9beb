/*
 * Sends a message in a chat, has the other side answer and compares their places on the screen. As
 * y grows downwards, the answer needs a greater y than the message but a smaller one than the
 * keyboard's top.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../start';

test('a message is sent with the keyboard up, and the answer appears below it', async () => {
  const { phone, peer, read } = await startPhone({ signedInAs: 'activo@example.com' });
  const [message, answer] = ['Hola, ñandú 😀', 'Hasta mañana'];
  await phone.tap('Mensajes');
  await phone.tap('Ana Ejemplo');
  await phone.type(/./, message);
  await phone.tap('Enviar');
  expect(JSON.stringify(await read('Chats/cliente-ana/Chats/demo-activo'))).toContain(message);

  await peer.chat('activo@example.com', answer);
  const answered = await phone.see(answer);
  expect(answered.box.y).toBeGreaterThan((await phone.see(message)).box.y);
  expect(answered.box.y).toBeLessThan(phone.keyboard.top);
});
