import { expect, test } from 'vitest';
import { chat } from '../../../src/app/definition/controlNames/chat';
import type { TestApp } from '../../driver';
import { setTimeLimits, shortenTimeLimits } from '../../timeLimits';
import {
  ana,
  bruno,
  me,
  messagesOf,
  openChat,
  rowsOf,
  send,
  storedWords,
  talkWith,
  tapBrunosMessage,
} from '../ways/chat';
import { expectNoNoticeOwed, type Scene, underBadConnections } from './conditions';

const field = (app: TestApp) => app.property(chat.message) ?? '';

async function prepare(): Promise<Scene> {
  const words = 'Hasta el jueves.';
  const app = await openChat();
  await app.type(chat.message, words);
  const [earlier, withBruno] = [await storedWords(app), await storedWords(app, bruno)];
  return {
    app,
    act: () => app.press('Enviar'),
    read: async () => [
      await storedWords(app),
      await app.database.read(`Lista de chats/${ana}/Lista de chats/${me}/Ultimo mensaje`),
      await storedWords(app, bruno),
    ],
    stored: [[...earlier, words], words, withBruno],
    pushes: [
      { targetUserUid: ana, title: 'Nuevo mensaje', body: words, appProcessParams: { 'id profesional': me } },
    ],
    failure: 'No se pudo enviar el mensaje',
    expectDone: () => {
      expect([field(app), messagesOf(app).slice(3)]).toEqual(['', [`> ${words}`]]);
      return expectNoNoticeOwed(app);
    },
    expectAfterRestart: expectNoNoticeOwed,
    openAnother: () => tapBrunosMessage(app),
  };
}

underBadConnections([{ name: 'Enviar', writes: 3, prepare }]);

test('an unanswered message holds up neither the next one nor another chat', async () => {
  const app = await openChat();
  const { length: earlier } = await app.messages();
  await app.fault({ kind: 'write', match: talkWith(ana), mode: 'hold' });
  for (const words of ['Uno', 'Dos', 'Dos']) {
    await send(app, words);
    expect(field(app)).toBe('');
  }
  await tapBrunosMessage(app);
  await send(app, 'Tres');
  await app.until(() => expect(messagesOf(app).at(-1)).toBe('> Tres'));
  await app.type(chat.message, 'Cuatro');

  await app.noFaults();
  const pushed = async () =>
    (await app.messages()).slice(earlier).map(({ targetUserUid, body }) => `${targetUserUid} ${body}`);
  await app.until(async () =>
    expect((await pushed()).sort()).toEqual([`${ana} Dos`, `${ana} Dos`, `${ana} Uno`, `${bruno} Tres`]),
  );
  expect((await storedWords(app)).slice(3).sort()).toEqual(['Dos', 'Dos', 'Uno']);
  expect([(await storedWords(app, bruno)).at(-1), field(app)]).toEqual(['Tres', 'Cuatro']);
});

test.each([
  { second: 'fails too', backIn: 'Uno Dos' },
  { second: 'is stored', backIn: 'Uno' },
])('a failed message comes back in the order of writing when the next one $second', async (one) => {
  const app = await openChat();
  await app.connection.cut();
  shortenTimeLimits();
  await send(app, 'Uno');
  if (one.second === 'is stored') setTimeLimits({ connection: 60_000 });
  await send(app, 'Dos');
  await app.until(() => expect(app.notes.alerts[0]?.message).toContain('“Uno”'));
  if (one.second === 'is stored') await app.connection.restore();
  await app.until(() => expect(field(app)).toBe(one.backIn));
});

const reopenAna = async (app: TestApp) => {
  app.back();
  await app.until(() => expect(app.texts()).toContain('Detalles'));
  await app.press('Ana Ejemplo');
  await app.until(() => expect(app.openPages().at(-1)).toBe('chat'));
  await app.settled();
};

test.each<{ where: string; go?: typeof reopenAna; comeBack?(app: TestApp): unknown; holds: string }>([
  { where: 'in the same chat', holds: 'Uno Dos' },
  { where: 'in another chat', go: tapBrunosMessage, comeBack: (app) => app.back(), holds: 'Uno' },
  { where: 'in the chat opened anew', go: reopenAna, comeBack: reopenAna, holds: 'Uno Dos' },
])('a message that fails while one types on $where comes back to its client', async (one) => {
  const app = await openChat();
  await app.fault({ kind: 'write', match: 'Chats', mode: 'hold' });
  await send(app, 'Uno');
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.until(() => expect(messagesOf(app)).toContain('> Uno'));
  const key = rowsOf(app, chat.list)[0].id.split('/').at(-1);
  await one.go?.(app);
  await app.type(chat.message, 'Dos');
  // A late refusal: the rules let nobody write over a message of the other.
  await app.database.write(`${talkWith(ana)}/${key}`, { ID_Usuario: ana, Mensaje: 'Hola', Time: Date.now() });
  await app.noFaults();
  await app.until(() =>
    expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo enviar el mensaje “Uno”'),
  );

  if (one.comeBack) expect(field(app)).toBe('Dos');
  await one.comeBack?.(app);
  await app.until(() => expect([field(app), messagesOf(app).slice(3)]).toEqual([one.holds, ['Hola']]));
});
