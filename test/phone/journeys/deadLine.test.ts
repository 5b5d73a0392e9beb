/*
 * Spoils the network in several ways and checks how the app gets back: lines that die unnoticed,
 * lost wifi, a router without internet, an upload without an answer. Faults are set through
 * `phone.app.network` or the backend, and time passes by `phone.wait` or `clock.sleep`. Where
 * speed matters, the tests look once with `phone.texts()`, because `phone.see` may wait and so
 * hide a slow return.
 */
import { expect, test } from 'vitest';
import type { Fault } from '../../../local-backend/faults';
import { os, startPhone } from '../start';

test('back on a line that died without a word, the chat goes on at once', async () => {
  const { phone, peer, read } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Mensajes');
  await phone.tap('Ana Ejemplo');
  phone.app.network.loseLines();
  await phone.type(/./, 'Antes');
  await phone.tap('Enviar');
  await phone.type(/./, 'Después');
  // Fetched now, so that the touch can follow the return at once, before the app has had time to
  // look around.
  const { centre } = await phone.reach('Enviar');

  await phone.leave();
  await peer.chat('activo@example.com', 'Entretanto');
  phone.app.clock.sleep(30_000);
  phone.app.setState('active');
  await phone.touch(centre);

  await phone.see('Entretanto');
  await phone.settle();
  const stored = JSON.stringify(await read('Chats/cliente-ana/Chats/demo-activo'));
  // Filtering the two messages, rather than testing each, lets a failure show which one is
  // missing.
  expect(['Antes', 'Después'].filter((message) => stored.includes(message))).toEqual(['Antes', 'Después']);
  expect(phone.texts().join()).not.toMatch(/No se p/);
});

test('whoever looks at another app while this one starts is told of no bad connection', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  phone.close();
  // Not awaited yet: the app has to go to the background while it is still starting.
  const opened = phone.open();
  phone.app.setState('background');
  await opened;
  await phone.wait(60_000);
  await phone.open();
  await phone.see('Esta Semana');
});

test.runIf(os === 'ios')('opened long after a push message woke it, the app is online at once', async () => {
  const { phone, peer } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see('Esta Semana');
  phone.close();
  await phone.wake();
  // The line dies before the message is sent, so the app can't have received it by the time it is
  // opened.
  phone.app.network.loseLines();
  await peer.chat('activo@example.com', 'Entretanto');
  phone.app.clock.sleep(60 * 60_000);
  await phone.open();
  await phone.tap('Mensajes');
  await phone.see('Entretanto');
});

test.runIf(os === 'ios')('whoever waits for an upload hears of it when the phone gives it up', async () => {
  const { phone, backendUrl } = await startPhone({ signedInAs: 'nuevo@example.com' });
  // A held upload gets no answer, so only the phone's own limit can end the wait, within the
  // minute that passes below.
  const unanswered: Fault = { kind: 'upload', match: '', mode: 'hold' };
  await fetch(`${backendUrl}/faults`, { method: 'POST', body: JSON.stringify(unanswered) });
  await phone.tap('Subir foto de perfil');
  await phone.tap('Adjuntar imagen');
  await phone.see('Envío pendiente');
  await phone.wait(60_000);
  await phone.see(/^No se pudo subir la imagen/);
});

const tenMinutes = 10 * 60_000;

test('the app is online again as soon as the phone is, and notices a line that died with its network', async () => {
  const { phone, peer } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap('Mensajes');
  await phone.tap('Ana Ejemplo');
  // Allows two seconds and then looks a single time.
  const expectAtOnce = async (message: string) => {
    await peer.chat('activo@example.com', message);
    await phone.wait(2000);
    expect(phone.texts()).toContain(message);
  };
  phone.app.network.cut();
  await phone.wait(tenMinutes);
  phone.app.network.restore();
  await expectAtOnce('Con señal');
  // The line made after the first cut belongs to the wifi, so it is lost here too and the app has
  // to make another.
  phone.app.network.leaveWifi();
  await expectAtOnce('En la calle');
});

test('after ten minutes in a network without internet, whoever asks is answered at once', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  phone.close();
  const opened = phone.open();
  phone.app.network.cutBehindRouter();
  await opened;
  await phone.wait(tenMinutes);
  phone.app.network.restore();
  await phone.tap('Ok');
  await phone.tap('Reintentar');
  await phone.wait(3000);
  expect(phone.texts()).toContain('Esta Semana');

  // This time the running app loses its connection, and nobody taps `Reintentar`: opening the
  // statistics must be enough.
  phone.app.network.cutBehindRouter();
  await phone.wait(tenMinutes);
  phone.app.network.restore();
  await phone.tap('Estadísticas');
  expect(phone.texts()).toContain('128');
});

test('where the line drops again and again, the app tries less and less often', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see('Esta Semana');
  const { network } = phone.app;
  // Bound before the property is replaced, so that the wrapper below still reaches the real
  // method.
  const connect = network.connect.bind(network);
  let lines = 0;
  network.connect = (url, headers) => {
    const line = connect(url, headers);
    if (!url.includes('/.ws')) return line;
    lines += 1;
    let messages = 0;
    // Each line lets one message through and ends at the second. To the app it has opened well, so
    // a delay that started afresh with every opened line would not grow.
    return line.on('message', () => ++messages > 1 && line.terminate());
  };
  // Ends the line that was opened before the wrapper was in place; the next ones go through it.
  network.close();
  await phone.wait(10 * 60_000);
  // Fewer than 30 lines in 600 seconds means more than 20 seconds for each on average.
  expect(lines).toBeLessThan(30);
});
