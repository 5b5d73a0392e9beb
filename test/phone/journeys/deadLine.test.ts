import { expect, test } from 'vitest';
import { os, startPhone } from '../start';

test('back on a line that died without a word, the chat goes on at once', async () => {
  const { phone, peer, read } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Mensajes');
  await phone.tap('Ana Ejemplo');
  phone.app.network.loseLines();
  await phone.type(/./, 'Antes');
  await phone.tap('Enviar');
  await phone.type(/./, 'Después');
  const { centre } = await phone.reach('Enviar');

  await phone.leave();
  await peer.chat('activo@example.com', 'Entretanto');
  phone.app.clock.sleep(30_000);
  phone.app.setState('active');
  await phone.touch(centre);

  await phone.see('Entretanto');
  await phone.settle();
  const stored = JSON.stringify(await read('Chats/cliente-ana/Chats/demo-activo'));
  expect(['Antes', 'Después'].filter((message) => stored.includes(message))).toEqual(['Antes', 'Después']);
  expect(phone.texts().join()).not.toMatch(/No se p/);
});

test.runIf(os === 'ios')('opened long after a push message woke it, the app is online at once', async () => {
  const { phone, peer } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see('Esta Semana');
  phone.close();
  await phone.wake();
  phone.app.network.loseLines();
  await peer.chat('activo@example.com', 'Entretanto');
  phone.app.clock.sleep(60 * 60_000);
  await phone.open();
  await phone.tap('Mensajes');
  await phone.see('Entretanto');
});
